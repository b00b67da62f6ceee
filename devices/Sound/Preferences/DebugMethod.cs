/*
 * Writes plain values into Sounds.Preferences, whose properties pass changes on to the mixer.
 * Volumes are linear, 1 being unchanged and 0 silent. The setters store nothing;
 * SaveSoundPreferences does, without being waited for.
 */
using Ludaro.Engine;

namespace VelkSound;

/// <summary>Commands for those who work on the program.</summary>
public static class DebugMethod
{
    public static void ShowSoundPreferences()
    {
    }

    public static void SaveSoundPreferences() => Sounds.Preferences.Save().Detach();

    public static void SetMasterVolume(float volume) => Sounds.Preferences.MasterVolume.Value = volume;

    public static void SetEnableBgm(bool enable) => Sounds.Preferences.EnableBgm.Value = enable;

    public static void SetBgmVolume(float volume) => Sounds.Preferences.BgmVolume.Value = volume;

    public static void SetEnableSe(bool enable) => Sounds.Preferences.EnableSe.Value = enable;

    public static void SetSeVolume(float volume) => Sounds.Preferences.SeVolume.Value = volume;
}

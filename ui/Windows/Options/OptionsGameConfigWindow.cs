/*
 * Builds rows for volumes and switches whose changes go straight into the loaded settings, and for
 * volumes also into the running sound. Save compares the settings with a written snapshot taken at
 * opening or after the last save, and commits those that differ. It runs on the way back and again
 * on disposal, where it does nothing if all is stored.
 */
using VelkSound;

namespace Ui.Window;

/// <summary>
/// Volumes, vibration, chat. A change counts at once for everybody who reads the stored settings; the file is written when the
/// player leaves, or when the game ends under the open page.
/// </summary>
/// <param name="changeableChatState">Whether the player can switch the text chat here.</param>
/// <param name="barrier">Darkens what lies below the page, which then has a sheet of its own.</param>
public sealed class OptionsGameConfigWindow(IModel model, bool changeableChatState, bool barrier) : OptionsWindowBase(model)
{
    private static readonly (string Text, int Value)[] VolumeSteps = [("0", 0), ("1", 1), ("2", 2), ("3", 3), ("4", 4), ("5", 5)];

    public override ListType OptionListType => ListType.Element;

    /// <summary>
    /// The limits lie halfway between the values of NumberToVolume, so a step survives the way
    /// there and back: 2 gives 0.7, which is below 0.85 and gives 2. The lowest limit is 0.01
    /// instead, so a faint volume such as 0.05 shows as 1 and not as silence. Change both methods
    /// together.
    /// </summary>
    public static int VolumeToNumber(float volume) => volume switch
    {
        < 0.01f => 0,
        < 0.55f => 1,
        < 0.85f => 2,
        < 1.15f => 3,
        < 1.45f => 4,
        _ => 5,
    };

    /// <summary>
    /// Step 3 is the plain volume of 1. A number outside 0 to 5, even a negative one, gives 1.6.
    /// </summary>
    public static float NumberToVolume(int number) => number switch
    {
        0 => 0,
        1 => 0.4f,
        2 => 0.7f,
        3 => 1,
        4 => 1.3f,
        _ => 1.6f,
    };

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Base.Active = barrier;
        // With barrier set, the window must have a barrier with an image, or loading fails here.
        if (barrier)
            window.Barrier!.Get<Image>()!.Color = Color.Black.WithAlpha(0.5f);
        var sound = Static.Repository.LoadOrDefault(Tag<VelkSoundPreferences>.Type, () => VelkSoundPreferences.Default);
        var preferences = Static.Repository.LoadOrDefault(Tag<ZaboPreferences>.Type, () => ZaboPreferences.Default);
        // Both objects are changed in place, so a kept reference would always equal itself; the
        // written form holds the old values.
        var (soundBefore, preferencesBefore) = (Records.Write(sound), Records.Write(preferences));
        SetFrame(window, translator, translator.Get(UiText.MenuConfig), Save);
        Disposable.Create(() => Save().Detach()).AddTo(this);
        ui.ElementList.View.Enabled = false;
        List<OptionButton> buttons = [];
        using (var rows = ui.ElementList.Edit())
        {
            // The volume goes to two places: the record that Save stores and the live preferences,
            // which make it audible at once. Step 0 gives volume 0 and so switches the music off,
            // too.
            AddVolume(UiText.ConfigBgmVolume, sound.BgmVolume, volume =>
            {
                (sound.BgmVolume, sound.EnableBgm) = (volume, volume > 0);
                (Sounds.Preferences.BgmVolume.Value, Sounds.Preferences.EnableBgm.Value) = (volume, volume > 0);
            });
            AddVolume(UiText.ConfigSeVolume, sound.SeVolume, volume =>
            {
                (sound.SeVolume, sound.EnableSe) = (volume, volume > 0);
                (Sounds.Preferences.SeVolume.Value, Sounds.Preferences.EnableSe.Value) = (volume, volume > 0);
            });
            if (Controller.VibrationSupported)
                AddSwitch(UiText.ConfigEnableVibration, preferences.VibrationEnabled, on => preferences.VibrationEnabled = on);
            if (changeableChatState)
                AddSwitch(UiText.ConfigEnableTextChat, preferences.TextChatEnabled, on => preferences.TextChatEnabled = on);
            if (PlatformUtil.EnablePowerSaveOption(PlatformUtil.GetPlatform()))
                AddSwitch(UiText.ConfigPowerSave, preferences.PowerSave, on => preferences.PowerSave = on);

            // The row's own sound is off because ApplyVolume plays one after the new volume is
            // set; with both, the player would hear two.
            void AddVolume(UiText title, float volume, Action<float> set) => buttons.Add(rows.AddChoice(
                title, VolumeSteps, VolumeToNumber(volume), step => ApplyVolume(() => set(NumberToVolume(step))), enableSe: false));

            void AddSwitch(UiText title, bool isOn, Action<bool> set) =>
                buttons.Add(rows.AddChoice(title, OptionsRows.OnOff(translator), isOn, set));
        }
        var receiver = CreateReceiver(window, ui.ElementList);
        OptionSelector.SetupInOption(this, window, Model, translator, receiver, [.. buttons]);
        return Task.FromResult<IEventReceiver?>(receiver);

        async Task Save()
        {
            // Written out before the wait. A change made during the commit isn't in these
            // snapshots, so the next save still finds it.
            var (soundNow, preferencesNow) = (Records.Write(sound), Records.Write(preferences));
            var soundChanged = !soundNow.SequenceEqual(soundBefore);
            var preferencesChanged = !preferencesNow.SequenceEqual(preferencesBefore);
            if (!soundChanged && !preferencesChanged)
                return;
            // An unchanged record goes in as null, so only the changed one is written.
            await Static.Repository.Commit(
                soundChanged ? Command.Save(sound) : null, preferencesChanged ? Command.Save(preferences) : null);
            (soundBefore, preferencesBefore) = (soundNow, preferencesNow);
        }
    }

    /// <summary>Lets the player hear the new volume.</summary>
    private static async Task ApplyVolume(Action set)
    {
        set();
        // Some frames pass between setting and playing, so that the sound comes with the new
        // volume. The same sound follows a change of the music volume.
        for (var frame = 0; frame < 3; frame++)
            await Frame.Next();
        SoundHolder.Play(Se.Submit);
    }
}

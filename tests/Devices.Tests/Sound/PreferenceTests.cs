/*
 * Checks the record of the sound preferences, both as bytes and on its way between storage and
 * mixer. The nested Preferences class stands in for the storage and is handed to the static
 * repository, from which the program takes the volumes. Changed preferences reach the mixer at
 * once but the storage only through Save, while a record committed to the repository reaches the
 * mixer too.
 */
using VelkCore;
using VelkCore.Repository;
using VelkSound;

namespace Ludaro.Devices.Tests;

public sealed class PreferenceTests : IDisposable
{
    private readonly Preferences stored = new();
    private readonly SoundProgram program = new();

    /// <summary>
    /// The fields are made first, so the program already exists when it gets its storage; a record
    /// set before the first frames is still picked up.
    /// </summary>
    public PreferenceTests() => Static.Repository.SetStorage(stored);

    public void Dispose() => program.Dispose();

    [Fact]
    public void TheRecordHasItsExactBytesAndReadsFromShorterAndLongerOnes()
    {
        Assert.Equal("95CA3F800000C3CA3F800000C3CA3F800000", Convert.ToHexString(Records.Write(VelkSoundPreferences.Default)));
        Assert.Null(Records.Read<VelkSoundPreferences?>(new byte[] { 0xC0 }));
        // Members missing from the shorter record read as false and 0, not as the values of
        // Default, and what the longer one has beyond the five is ignored.
        var shorter = Records.Read<VelkSoundPreferences>(Convert.FromHexString("93CA3F000000C3CA3F800000"));
        Assert.Equal((0.5f, true, 1f, false, 0f), Fields(shorter));
        var longer = Records.Read<VelkSoundPreferences>(Convert.FromHexString("97CA3F000000C3CA3F800000C3CA3F8000009101A178"));
        Assert.Equal((0.5f, true, 1f, true, 1f), Fields(longer));
    }

    [Fact]
    public void TheStoredVolumesAreHeardFromTheSecondFrameOnAndChangesAtOnce()
    {
        stored.Record = new VelkSoundPreferences { MasterVolume = 0.5f, EnableBgm = false, BgmVolume = 0.8f, EnableSe = true, SeVolume = 0.5f };
        AssertVolumes(0, 0, 0);
        program.Frames(2);
        // A volume of 0.5 is -6.02 dB. Music that is switched off sits at -80 whatever its volume,
        // and its 0.8, or -1.94 dB, comes back once it is switched on.
        AssertVolumes(-6.02f, -80, -6.02f);
        Sounds.Preferences.EnableBgm.Value = true;
        AssertVolumes(-6.02f, -1.94f, -6.02f);
        // The mixer has followed the change, but nothing is stored before Save.
        Assert.False(stored.Record.EnableBgm);

        program.Await(async () =>
        {
            await Sounds.Preferences.Save();
            // The value only gives Await a result to return.
            return true;
        });
        Assert.Equal((0.5f, true, 0.8f, true, 0.5f), Fields(stored.Record));

        program.Await(async () =>
        {
            await Static.Repository.Commit(Command.Save(VelkSoundPreferences.Default));
            return true;
        });
        AssertVolumes(0, 0, 0);
    }

    private static (float, bool, float, bool, float) Fields(VelkSoundPreferences record) =>
        (record.MasterVolume, record.EnableBgm, record.BgmVolume, record.EnableSe, record.SeVolume);

    private static void AssertVolumes(float master, float music, float effects)
    {
        // The effects' volume is expected twice because jingles follow it. The master has a
        // parameter of its own and is not multiplied into the others.
        var expected = new[] { master, music, effects, effects };
        string[] names = ["MasterVolume", "BgmRootVolume", "SeRootVolume", "JingleRootVolume"];
        for (var i = 0; i < names.Length; i++)
            Assert.Equal(expected[i], Sounds.AudioMixer[names[i]], 0.01f);
    }

    /// <summary>A storage that holds this one record.</summary>
    private sealed class Preferences
        : IReadableStorageBackend<PreferenceStorage>, ICommitModifiableStorageBackend<PreferenceStorage>, ICommitStorageController<PreferenceStorage>
    {
        public VelkSoundPreferences? Record { get; set; }

        /// <summary>
        /// With no record, or one of another type, this returns false and the value is the default,
        /// so a caller must look at the result first.
        /// </summary>
        public bool TryLoad<TValue>(out TValue value)
            where TValue : IStorable<TValue, PreferenceStorage>
        {
            value = Record is TValue found ? found : default!;
            return Record is TValue;
        }

        /// <summary>
        /// Each command is given this storage and calls back into it; a save command ends in Save
        /// below, which replaces Record.
        /// </summary>
        public Task Commit(IReadOnlyList<ICommitCommand<PreferenceStorage>> commands)
        {
            foreach (var command in commands)
                command.Apply(this);
            return Task.CompletedTask;
        }

        public void Save<TValue>(TValue value)
            where TValue : IStorable<TValue, PreferenceStorage> => Record = value as VelkSoundPreferences;
    }
}

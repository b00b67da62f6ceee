/*
 * Checks how saves are made, opened, checked and refused, using real files in the test's save
 * folder. Open empties the static repository and reads the files again, so that a second start
 * within one test behaves like a new process. Start expects this to succeed and then commits the
 * initial data; ErrorAtStart expects a refusal and returns its kind. The steps in a test build on
 * the files that the earlier ones left.
 */
using Ludaro.Online;
using Multiplay;
using VelkTextMaster;
using Zabo.Misc;

namespace Ludaro.Shell.Tests;

public sealed class SaveTests : IDisposable
{
    private readonly TestProgram program = new();

    /// <summary>
    /// The name filter and the texts are set up before a test first starts. The texts are in
    /// volatile storage, which Open empties, so it carries them over.
    /// </summary>
    public SaveTests()
    {
        NgWordFilter.Init(new NgWordFilterNone());
        Static.Repository.Save<ITranslator, VolatileStorage>(program.Await(() => TextMasterLoader.Load("TextMaster_Release_en")));
    }

    /// <summary>
    /// Belongs to "mira", the user Open takes by default. Another user has a folder of their own.
    /// </summary>
    private string SaveFile => Path.Combine(program.SaveFolder, "mira", "Sync", "SaveData_v1.bin");

    public void Dispose()
    {
        // The account is static and would otherwise still be signed in for the next test.
        GooglePlay.Account = null;
        program.Dispose();
    }

    [Fact]
    public void TheFirstStartMakesAPlayerAndLaterOnesKeepIt()
    {
        Start();
        var profile = UserProfile.Get();
        Assert.Matches("^Ludaro[0-9]{4}$", profile.Name.ToString());
        Assert.Contains(profile.Icon, MainMaster.UserIconForInitializePlayer().Select(icon => icon.Id));
        Assert.Equal(0, UnlockedItems.Load().UnlockedForV3);
        // The player's id must follow from the secret that the device key gives for it, so the id
        // can be proved on this device.
        Assert.Equal(ProvenId.Create(DeviceKey.Get().GetSecret(profile.UserId)), profile.UserId.Value);
        var written = File.GetLastWriteTimeUtc(SaveFile);

        Start();
        Assert.Equal(profile, UserProfile.Get());
        // A second start with nothing new must not write the file again.
        Assert.Equal(written, File.GetLastWriteTimeUtc(SaveFile));
        Assert.True(File.Exists(SaveFile + ".back"));
    }

    [Fact]
    public void ThePlatformNamesWhoIsSignedIn()
    {
        GooglePlay.Account = new Account();
        Start();
        // The account's name is "Wilhelmina the Great", of which only the first word becomes the
        // player's name.
        Assert.Equal("Wilhelmina", UserProfile.Get().Name.ToString());
    }

    [Fact]
    public void AnUpdateIsNotedAndWhatWasBeforeStaysKnown()
    {
        Start();
        // Stands for a player who began with 4.1.0 and last used 4.2.0. The next start keeps that
        // pair as LoadedVersionMemo, while VersionMemo keeps the first version and takes the
        // running one as its second.
        Commit(new VersionMemo("4.1.0", "4.2.0"));
        Start();
        Assert.Equal(new LoadedVersionMemo("4.1.0", "4.2.0"), Static.Repository.Load(Tag<LoadedVersionMemo>.Type));
        Assert.Equal(new VersionMemo("4.1.0", ZaboCore.Version.ApplicationVersion()), Static.Repository.Load(Tag<VersionMemo>.Type));
    }

    [Fact]
    public void SavesThatCannotBeUsedAreNamedAndLeftAsTheyAre()
    {
        Start();
        Commit(new VersionMemo("1.0.0", "99.0.0"));
        Assert.Equal(SaveDataValidationError.ErrorType.NewVersionOfSavedData, ErrorAtStart());
        // A version that can't be read doesn't stop the start, unlike one that is newer than the
        // program.
        Commit(new VersionMemo("1.0.0", "no version at all"));
        Start();

        var noas = Path.Combine(program.SaveFolder, "noa", "Sync");
        Directory.CreateDirectory(noas);
        // The bytes are the same and only the user differs, which is enough for the save to be
        // refused.
        File.Copy(SaveFile, Path.Combine(noas, "SaveData_v1.bin"));
        Assert.Equal(SaveDataValidationError.ErrorType.ValidationError, ErrorAtStart("noa"));

        // With the backup gone, the damaged file is the only one left to open.
        File.Delete(SaveFile + ".back");
        var saved = File.ReadAllBytes(SaveFile);
        // Flips a single bit of the last byte, so 64 would become 65. The length stays the same
        // and the check must still notice.
        saved[^1] ^= 1;
        File.WriteAllBytes(SaveFile, saved);
        Assert.Equal(SaveDataValidationError.ErrorType.ValidationError, ErrorAtStart());
        // This is no save at all, so it fails on loading, before there is anything to validate.
        File.WriteAllText(SaveFile, "no save");
        program.Host.Loop.Failed = _ => { };
        Assert.Equal(SaveDataValidationError.ErrorType.LoadError, ErrorAtStart());
        Assert.Equal("no save", File.ReadAllText(SaveFile));
    }

    private void Start()
    {
        Assert.True(Open());
        program.Await(Init.Commit);
    }

    /// <summary>
    /// Stops after the refused opening and doesn't run Init.Commit, so no new player is written
    /// over the save in question.
    /// </summary>
    private SaveDataValidationError.ErrorType ErrorAtStart(string user = "mira")
    {
        Assert.False(Open(user));
        return Static.Repository.Load(Tag<SaveDataValidationError>.Type).Type;
    }

    /// <summary>As a new process would.</summary>
    private bool Open(string user = "mira")
    {
        // The texts are taken out before the storages are cleared and put back once there is a
        // volatile storage to hold them.
        var texts = Static.Repository.Load(Tag<ITranslator>.Type);
        Static.Repository.ClearStorages();
        Static.Repository.SetStorage(new VolatileStorageBackend<VolatileStorage>());
        Static.Repository.Save(texts);
        program.Await(() => SaveStorages.OpenSettings(user));
        return program.Await(() => SaveStorages.OpenGuarded(user));
    }

    private void Commit(VersionMemo memo) => program.Await(() => Static.Repository.Commit(Command.Save(memo)));

    private sealed class Account : IPlatformAccount
    {
        public bool IsSignedIn => true;

        public string DisplayName => "Wilhelmina the Great";

        public Task<bool> SignIn() => Task.FromResult(true);
    }
}

using Multiplay;
using Ui.Text;
using VelkCore.Random;
using Zabo.Misc;

namespace Zabo.Scene;

// What the first start writes into the save data, and a later one brings up to date. Each gives nothing when there is nothing to write.
public static partial class Init
{
    private const int DefaultNames = 10000;

    /// <summary>All of them in one commit.</summary>
    public static async Task Commit()
    {
        var memo = GenerateVersionMemo();
        ICommitCommand<SaveDataStorage>?[] commands = [GenerateProfile(), GenerateUnlockedItems(), memo];
        if (commands.Any(command => command != null))
            await Static.Repository.Commit(commands);
    }

    /// <summary>Keeps what it found as <see cref="LoadedVersionMemo"/>.</summary>
    public static ICommitCommand<SaveDataStorage>? GenerateVersionMemo()
    {
        var version = ZaboCore.Version.ApplicationVersion();
        var memo = Static.Repository.LoadOrDefault(Tag<VersionMemo>.Type);
        Static.Repository.Save(new LoadedVersionMemo(memo?.Init ?? version, memo?.Last ?? version));
        return memo?.Last == version ? null : Command.Save(new VersionMemo(memo?.Init ?? version, version));
    }

    public static ICommitCommand<SaveDataStorage>? GenerateProfile()
    {
        if (Static.Repository.Exists(Tag<UserProfile>.Type))
            return null;
        var number = LinqExtensions.DefaultRandom.NextRange(DefaultNames);
        var name = GooglePlay.GetName() is { IsSuccess: true, Value: var shown }
            ? shown
            : Texts.Of<SystemText>().Get(SystemText.NameDefault, $"{number:0000}");
        return Command.Save(new UserProfile(
            DeviceKey.Get().CreateUser(), UserName.Create(name), MainMaster.UserIconForInitializePlayer().Sample().Id, UserColor.Random()));
    }

    public static ICommitCommand<SaveDataStorage>? GenerateUnlockedItems()
    {
        var items = Static.Repository.LoadOrDefault(Tag<UnlockedItems>.Type);
        return items?.UnlockedForV3 != null ? null : Command.Save((items ?? new UnlockedItems([], [], null)) with { UnlockedForV3 = 0 });
    }
}

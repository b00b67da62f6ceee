/*
 * Takes saves through restarts, damage, locked files, failed writes and two programs that share
 * one file. Open stands for a restart: it drops the storages and loads Purse from disk, guarded by
 * an owner and a salt. Save commits records and waits until that is done, and Damaged gives
 * spoiled copies of the current file. Tests that call Purse.Load with only a file use saves
 * without that guard.
 */
using MessagePack;
using R3;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Core.Tests;

/// <summary>
/// Key is the place of the value in the written array, so another number would make existing saves
/// unreadable or wrong.
/// </summary>
[MessagePackObject]
public sealed record Coins([property: Key(0)] int Count) : IStorable<Coins, StorageTests.Purse>;

[MessagePackObject]
public sealed record Letters([property: Key(0)] string Text) : IStorable<Letters, StorageTests.Purse>;

/// <summary>A little of everything that saves hold.</summary>
[MessagePackObject]
public sealed record Diary(
    [property: Key(0), Count] int Pages,
    [property: Key(1)] string[] Friends,
    [property: Key(2)] Dictionary<string, int> Games,
    [property: Key(3)] string? Colour,
    [property: Key(4)] int Size,
    [property: Key(5)] Dictionary<int, Diary>? Older = null) : IStorable<Diary, StorageTests.Purse>;

public sealed class StorageTests : TestProgram
{
    private const string Location = "mira/Sync/Purse_v1.bin";

    private readonly Repository repository = new();

    private string FilePath => Path.Combine(SaveFolder, Location);

    /// <summary>
    /// A save is an array of five: version, time, data, owner and hash. Each record in the data is
    /// a pair of its name and its own bytes. The time has three lengths: whole seconds take four
    /// bytes; one tick more is 100 ns, stored shifted by two bits as 0x190; and a tick before 1970
    /// is second -1 plus 999999900 ns.
    /// </summary>
    public static TheoryData<string, FileStorageBinaryStructure> Files => new()
    {
        {
            "95 A5312E302E30 92D6FF5E0BE10000 90 C0C0",
            new() { Version = "1.0.0", Saved = new(2020, 1, 1, 0, 0, 0, default), Data = [] }
        },
        {
            "95 A5312E302E30 92D7FF000001905E0BE10000 91 92A5436F696E73C4029107 A46D697261 C403010203",
            new()
            {
                Version = "1.0.0",
                Saved = new DateTimeOffset(2020, 1, 1, 0, 0, 0, default).AddTicks(1),
                Data = [new("Coins", Records.Write(new Coins(7)))],
                OwnerId = "mira",
                Hash = [1, 2, 3],
            }
        },
        {
            "95 C0 92C70CFF3B9AC99CFFFFFFFFFFFFFFFF00 C0C0C0",
            new() { Saved = DateTimeOffset.UnixEpoch.AddTicks(-1) }
        },
    };

    [Theory]
    [MemberData(nameof(Files))]
    public void ASaveFileHasItsExactBytes(string bytes, FileStorageBinaryStructure save)
    {
        Assert.Equal(bytes.Replace(" ", ""), Convert.ToHexString(Records.Write(save)));
        Assert.Equal(save.Saved, Records.Read<FileStorageBinaryStructure>(Records.Write(save)).Saved);
    }

    [Fact]
    public void RecordsSurviveARestartAndDamageIsFound()
    {
        var first = Open();
        Assert.True(first.CheckHash() && first.CheckOwnerId());
        // There is no save yet that could be backed up.
        Assert.False(Await(first.CreateBackup));
        Save(new Coins(3), new Letters("a"));
        // Only Coins are saved here, and the Letters of the commit before must stay in the file.
        Save(new Coins(4));
        Assert.Equal(4, repository.Load(Tag<Coins>.Type).Count);

        var second = Open();
        Assert.True(second.CheckHash() && second.CheckOwnerId());
        Assert.Equal((4, "a"), (repository.Load(Tag<Coins>.Type).Count, repository.Load(Tag<Letters>.Type).Text));
        Assert.Same(repository.Load(Tag<Letters>.Type), repository.Load(Tag<Letters>.Type));
        // The file belongs to "mira". Another owner can still open it, and only the check tells.
        Assert.False(Open("noa").CheckOwnerId());

        var bytes = File.ReadAllBytes(FilePath);
        // After the 7 letters of the name come two bytes for the length of the data, one for the
        // array and one for the text's length, so 11 further on is the "a". Flipping two bits
        // makes it a "b", which reads well but no longer fits the hash.
        bytes[bytes.AsSpan().IndexOf("Letters"u8) + 11] ^= 3;
        File.WriteAllBytes(FilePath, bytes);
        Assert.False(Open().CheckHash());
        Assert.Equal("b", repository.Load(Tag<Letters>.Type).Text);
    }

    /// <summary>
    /// The backup holds 1 coin, and the save and its temp copy hold 2. An expected 2 thus means
    /// that the temp copy was used, which goes before the backup as it is newer. With null there is
    /// no good copy, and opening throws.
    /// </summary>
    [Theory]
    [InlineData("half", "", "back", 1)]
    [InlineData("half", "whole", "", 2)]
    [InlineData("half", "whole", "back", 2)]
    [InlineData("half", "half", "back", 1)]
    [InlineData("half", "changed", "back", 1)]
    [InlineData("half", "half", "", null)]
    [InlineData("changed", "", "back", 1)]
    [InlineData("nothing", "", "back", 1)]
    public void ADamagedGuardedSaveIsReadFromItsNewestGoodCopy(string save, string temp, string back, int? coins)
    {
        var reported = new List<Exception>();
        Host.Loop.Failed = reported.Add;
        Open();
        Save(new Coins(1));
        Await(Open().CreateBackup);
        Save(new Coins(2));
        if (temp != "")
            File.WriteAllBytes(FilePath + ".temp", Damaged(temp));
        if (back == "")
            File.Delete(FilePath + ".back");
        // Comes last, because Damaged makes the temp copy from the save while that is still good.
        File.WriteAllBytes(FilePath, Damaged(save));

        if (coins == null)
        {
            Assert.Throws<MessagePackSerializationException>(() => Open());
            return;
        }
        Assert.True(Open().CheckHash());
        Frames();
        Assert.Contains(Location, Assert.Single(reported).Message);
        Assert.Equal(coins, repository.Load(Tag<Coins>.Type).Count);
        // Without the backup the coins must still be there, so opening has to have repaired more
        // than what is in memory.
        File.Delete(FilePath + ".back");
        Open();
        Assert.Equal(coins, repository.Load(Tag<Coins>.Type).Count);
    }

    [Fact]
    public void ADamagedSaveThatNothingGuardsCountsAsMissingAndIsKept()
    {
        Host.Loop.Failed = _ => { };
        var file = new LocalFile(Location);
        // The first is no MessagePack save at all, the second is well formed but has nothing in
        // it. Both count as missing, and their bytes are kept in a file beside the save.
        foreach (var damaged in new[] { "no save"u8.ToArray(), Records.Write(new FileStorageBinaryStructure()) })
        {
            File.WriteAllBytes(FilePath, damaged);
            repository.ClearStorages();
            repository.SetStorage(Await(() => Purse.Load(file)));
            Assert.False(repository.Exists(Tag<Coins>.Type));
            Save(new Coins(5));
            Assert.Equal(damaged, File.ReadAllBytes(FilePath + ".unreadable"));
        }
        var save = Records.Read<FileStorageBinaryStructure>(File.ReadAllBytes(FilePath));
        Assert.Equal((null, null), (save.OwnerId, save.Hash));

        // 0xA1 announces a text of one byte that doesn't follow. Only Coins are lost by this; the
        // record beside them is still read.
        save.Data = [new("Coins", [0xA1]), new("Letters", Records.Write(new Letters("a")))];
        File.WriteAllBytes(FilePath, Records.Write(save));
        repository.ClearStorages();
        repository.SetStorage(Await(() => Purse.Load(file)));
        Assert.False(repository.Exists(Tag<Coins>.Type));
        Assert.True(repository.Exists(Tag<Letters>.Type));
    }

    [Fact]
    public void ASaveThatAnotherProgramHoldsForAMomentIsReadAfterwards()
    {
        Open();
        Save(new Coins(1));
        Host.Loop.WaitsForWorkers = false;
        var holder = File.Open(FilePath, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        repository.ClearStorages();
        repository.SetStorage(Await(() =>
        {
            var loading = Purse.Load(new LocalFile(Location));
            // The file is released only after loading has begun, so the first attempt can meet the
            // lock and has to be repeated.
            holder.Dispose();
            return loading;
        }));
        Assert.Equal(1, repository.Load(Tag<Coins>.Type).Count);
    }

    [Fact]
    public void ASaveWaitsUntilTheOldOneCanBeReplaced()
    {
        var file = new LocalFile(Location);
        Host.Loop.WaitsForWorkers = false;
        // A folder in the place of the save keeps it from being replaced. The scanner waits for
        // the temp file, which shows that the write has come that far, and removes the folder 200
        // ms later.
        Directory.CreateDirectory(FilePath);
        var scanner = Task.Run(() =>
        {
            SpinWait.SpinUntil(() => File.Exists(FilePath + ".temp"));
            Thread.Sleep(200);
            Directory.Delete(FilePath);
        });
        Await(() => Task.WhenAll(scanner, file.Write([1, 2])));
        Assert.Equal([1, 2], File.ReadAllBytes(FilePath));
    }

    [Fact]
    public void TwoCopiesOfTheProgramLoseNothingOfEachOther()
    {
        Open();
        Save(new Coins(1), new Letters("a"), new Diary(5, ["Ada", "Bo"], new() { ["Chess"] = 3 }, "red", 7));
        using Repository first = new(), second = new();
        foreach (var copy in new[] { first, second })
            copy.SetStorage(Await(() => Purse.Load(new LocalFile(Location), "mira", ZaboFileStorage.DamageSalt)));

        Write(first, Command.Save(new Coins(2)), Command.Save(new Diary(6, ["Bo", "Cy"], new() { ["Chess"] = 4, ["Go"] = 1 }, "red", 8)));
        // The second copy still starts from the first save, with 5 pages, and knows nothing of the
        // changes just written.
        Write(second, Command.Save(new Letters("b")), Command.Save(new Diary(7, ["Ada", "Bo", "Di"], new() { ["Chess"] = 5 }, "blue", 9)));
        // Against its own last write this copy changes only Pages and Go, so the "blue" and the 9
        // of the other one stay.
        Write(first, Command.Save(new Diary(7, ["Bo", "Cy"], new() { ["Chess"] = 4, ["Go"] = 2 }, "red", 8)));

        Assert.True(Open().CheckHash());
        Assert.Equal((2, "b"), (repository.Load(Tag<Coins>.Type).Count, repository.Load(Tag<Letters>.Type).Text));
        var diary = repository.Load(Tag<Diary>.Type);
        // Pages are marked as a count, so what each copy added is summed: 2 by the first and 2 by
        // the second. Size is not, and takes the value that was changed last.
        Assert.Equal((5 + 2 + 2, "blue", 9), (diary.Pages, diary.Colour, diary.Size));
        // Ada was removed by one copy and stays away, although the other still listed her.
        Assert.Equal(["Bo", "Cy", "Di"], diary.Friends);
        Assert.Equal(new() { ["Chess"] = 3 + 1 + 2, ["Go"] = 2 }, diary.Games);

        // Records within records.
        foreach (var copy in new[] { first, second })
            Write(copy, Command.Save(copy.Load(Tag<Diary>.Type) with { Older = new() { [2020] = new(4, [], [], null, 0) } }));
        Write(first, Command.Save(first.Load(Tag<Diary>.Type) with { Older = new() { [2020] = new(5, ["Ada"], [], null, 0) } }));
        // Both start from 4 pages and no friends. One adds 1 page and Ada, the other 2 pages and
        // Bo, which gives 7 pages and both names.
        Write(second, Command.Save(second.Load(Tag<Diary>.Type) with { Older = new() { [2020] = new(6, ["Bo"], [], null, 0) } }));
        Open();
        var older = repository.Load(Tag<Diary>.Type).Older![2020];
        Assert.Equal((4 + 1 + 2, "Ada, Bo"), (older.Pages, string.Join(", ", older.Friends)));

        void Write(Repository copy, params ICommitCommand<Purse>[] records) => Await(() => copy.Commit(records));
    }

    [Fact]
    public void AFailedWriteEndsItsCommitAndNoOther()
    {
        var reported = new List<Exception>();
        Host.Loop.Failed = reported.Add;
        Open();
        // A folder in the place of the temp file makes each write fail until it is deleted.
        Directory.CreateDirectory(FilePath + ".temp");
        Assert.ThrowsAny<Exception>(() => Save(new Coins(1)));
        // The commit threw, but the record stays in memory.
        Assert.Equal(1, repository.Load(Tag<Coins>.Type).Count);
        Frames();
        Assert.Single(reported);

        // Who can tell the player takes it over: then it counts for everybody else.
        var (unwritten, seen) = (new List<Exception>(), new List<int?>());
        // With a handler set, the failure goes there and the commit no longer throws.
        repository.Unwritten = unwritten.Add;
        using var observing = repository.GetObservable(Tag<Coins>.Type).Subscribe(change => seen.Add(change.Value?.Count));
        Save(new Coins(2));
        Assert.Equal([1, 2], seen);
        Assert.Single(unwritten);

        Directory.Delete(FilePath + ".temp");
        // This write also brings the 2 coins to disk that failed before, as the next Open shows.
        Save(new Letters("a"));
        Open();
        Assert.Equal((2, "a"), (repository.Load(Tag<Coins>.Type).Count, repository.Load(Tag<Letters>.Type).Text));
    }

    /// <summary>
    /// "changed" flips a bit in the last byte, which belongs to the hash, so the save can be read
    /// but fails its check. "half" cuts it off after 50 bytes, and "nothing" puts a nil where the
    /// array should begin.
    /// </summary>
    private byte[] Damaged(string how)
    {
        var bytes = File.ReadAllBytes(FilePath);
        if (how == "changed")
            bytes[^1] ^= 1;
        return how switch
        {
            "half" => bytes[..50],
            "nothing" => [0xC0, .. bytes[1..]],
            _ => bytes,
        };
    }

    private FileStorageBackend<Purse> Open(string owner = "mira")
    {
        // Must come first, since a storage of the same type can't be registered twice.
        repository.ClearStorages();
        var storage = Await(() => Purse.Load(new LocalFile(Location), owner, ZaboFileStorage.DamageSalt));
        repository.SetStorage(storage);
        return storage;
    }

    private void Save(params IEnumerable<object> records) => Await(async () =>
    {
        // The switch gives each record its own type again, as Command.Save takes it from there.
        // What is neither Coins nor Diary must be Letters, or the cast throws.
        await repository.Commit([.. records.Select(record => record switch
        {
            Coins coins => Command.Save(coins),
            Diary diary => Command.Save(diary),
            _ => Command.Save((Letters)record),
        })]);
        return true;
    });

    public sealed class Purse : FileStorage<Purse>;
}

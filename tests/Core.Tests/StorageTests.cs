using MessagePack;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Core.Tests;

[MessagePackObject]
public sealed record Coins([property: Key(0)] int Count) : IStorable<Coins, StorageTests.Purse>;

[MessagePackObject]
public sealed record Letters([property: Key(0)] string Text) : IStorable<Letters, StorageTests.Purse>;

public sealed class StorageTests : TestProgram
{
    private const string Location = "mira/Sync/Purse_v1.bin";

    private readonly Repository repository = new();

    private string FilePath => Path.Combine(SaveFolder, Location);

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
        Assert.False(Await(first.CreateBackup));
        Save(new Coins(3), new Letters("a"));
        Save(new Coins(4));
        Assert.Equal(4, repository.Load(Tag<Coins>.Type).Count);

        var second = Open();
        Assert.True(second.CheckHash() && second.CheckOwnerId());
        Assert.Equal((4, "a"), (repository.Load(Tag<Coins>.Type).Count, repository.Load(Tag<Letters>.Type).Text));
        Assert.Same(repository.Load(Tag<Letters>.Type), repository.Load(Tag<Letters>.Type));
        Assert.False(Open("noa").CheckOwnerId());

        var bytes = File.ReadAllBytes(FilePath);
        bytes[bytes.AsSpan().IndexOf("Letters"u8) + 11] ^= 3;
        File.WriteAllBytes(FilePath, bytes);
        Assert.False(Open().CheckHash());
        Assert.Equal("b", repository.Load(Tag<Letters>.Type).Text);
    }

    [Theory]
    [InlineData("", "back", 1)]
    [InlineData("temp", "", 2)]
    [InlineData("temp", "back", 2)]
    [InlineData("half", "back", 1)]
    [InlineData("half", "", null)]
    public void ADamagedGuardedSaveIsReadFromItsNewestGoodCopy(string temp, string back, int? coins)
    {
        var reported = new List<Exception>();
        Host.Loop.Failed = reported.Add;
        Open();
        Save(new Coins(1));
        Await(Open().CreateBackup);
        Save(new Coins(2));
        if (temp != "")
            File.WriteAllBytes(FilePath + ".temp", File.ReadAllBytes(FilePath)[..(temp == "half" ? ^20 : ^0)]);
        if (back == "")
            File.Delete(FilePath + ".back");
        File.WriteAllBytes(FilePath, File.ReadAllBytes(FilePath)[..50]);

        if (coins == null)
        {
            Assert.Throws<MessagePackSerializationException>(() => Open());
            return;
        }
        Assert.True(Open().CheckHash());
        Frames();
        Assert.Contains(Location, Assert.Single(reported).Message);
        Assert.Equal(coins, repository.Load(Tag<Coins>.Type).Count);
        File.Delete(FilePath + ".back");
        Open();
        Assert.Equal(coins, repository.Load(Tag<Coins>.Type).Count);
    }

    [Fact]
    public void ADamagedSaveThatNothingGuardsCountsAsMissingAndIsKept()
    {
        Host.Loop.Failed = _ => { };
        var file = new LocalFile(Location);
        File.WriteAllText(FilePath, "no save");
        repository.SetStorage(Await(() => Purse.Load(file)));
        Assert.False(repository.Exists(Tag<Coins>.Type));
        Save(new Coins(5));
        Assert.Equal("no save", File.ReadAllText(FilePath + ".unreadable"));
        var save = Records.Read<FileStorageBinaryStructure>(File.ReadAllBytes(FilePath));
        Assert.Equal((null, null), (save.OwnerId, save.Hash));

        save.Data = [new("Coins", [0xA1]), new("Letters", Records.Write(new Letters("a")))];
        File.WriteAllBytes(FilePath, Records.Write(save));
        repository.ClearStorages();
        repository.SetStorage(Await(() => Purse.Load(file)));
        Assert.False(repository.Exists(Tag<Coins>.Type));
        Assert.True(repository.Exists(Tag<Letters>.Type));
    }

    [Fact]
    public void AFailedWriteEndsItsCommitAndNoOther()
    {
        var reported = new List<Exception>();
        Host.Loop.Failed = reported.Add;
        Open();
        Directory.CreateDirectory(FilePath + ".temp");
        Assert.ThrowsAny<Exception>(() => Save(new Coins(1)));
        Assert.Equal(1, repository.Load(Tag<Coins>.Type).Count);
        Frames();
        Assert.Single(reported);

        Directory.Delete(FilePath + ".temp");
        Save(new Letters("a"));
        Open();
        Assert.Equal((1, "a"), (repository.Load(Tag<Coins>.Type).Count, repository.Load(Tag<Letters>.Type).Text));
    }

    private FileStorageBackend<Purse> Open(string owner = "mira")
    {
        repository.ClearStorages();
        var storage = Await(() => Purse.Load(new LocalFile(Location), owner, ZaboFileStorage.DamageSalt));
        repository.SetStorage(storage);
        return storage;
    }

    private void Save(params IEnumerable<object> records) => Await(async () =>
    {
        await repository.Commit([.. records.Select(record => record switch
        {
            Coins coins => Command.Save(coins),
            _ => Command.Save((Letters)record),
        })]);
        return true;
    });

    public sealed class Purse : FileStorage<Purse>;
}

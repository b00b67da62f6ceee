using Ludaro.Engine;
using MessagePack;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Soak;

/// <summary>The program that is killed: it says what it finds, then saves one state after the other and says when each is safe.</summary>
internal static class Saver
{
    public const string Argument = "saver";
    public const string Location = "soak/Sync/SaveData_v1.bin";

    public static async Task Run(string folder)
    {
        using var loop = new MainLoop();
        LocalFile.SaveDataDirectoryPath = folder;
        var storage = await SoakStorage.Load(new LocalFile(Location), "soak", ZaboFileStorage.DamageSalt);
        var number = storage.TryLoad<SoakState>(out var state) ? state.Number : 0;
        var isWhole = storage.CheckHash() && storage.CheckOwnerId()
            && (!storage.TryLoad<SoakBulk>(out var bulk) ? number == 0 : bulk.Bytes.AsSpan().SequenceEqual(MakeBulk(number)));
        Console.WriteLine(isWhole ? number : -1);
        await storage.CreateBackup();
        while (true)
        {
            number++;
            await storage.Commit([Command.Save(new SoakState(number)), Command.Save(new SoakBulk(MakeBulk(number)))]);
            Console.WriteLine(number);
        }
    }

    /// <summary>Enough that a write takes a while, and another length each time.</summary>
    private static byte[] MakeBulk(int number)
    {
        var bytes = new byte[new Random(number).Next(1_000_000)];
        Array.Fill(bytes, (byte)number);
        return bytes;
    }
}

public sealed class SoakStorage : FileStorage<SoakStorage>;

[MessagePackObject]
public sealed record SoakState([property: Key(0)] int Number) : IStorable<SoakState, SoakStorage>;

[MessagePackObject]
public sealed record SoakBulk([property: Key(0)] byte[] Bytes) : IStorable<SoakBulk, SoakStorage>;

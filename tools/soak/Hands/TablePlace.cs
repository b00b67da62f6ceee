using Ludaro.Engine;
using Ludaro.Testing;
using Master;
using VelkCore.Repository;
using VelkSound;
using ZaboCore;

namespace Ludaro.Soak;

/// <summary>
/// A game at this device, with a hand for each of its people, until it is over or left at any moment. Nothing of one that is left may sound
/// or fail, whoever goes on pressing.
/// </summary>
internal sealed class TablePlace : IPlace
{
    private const double SecondsAfterwards = 20;

    private readonly GameOnScreen game;
    private readonly double leaving;
    private bool isLeft;

    public TablePlace(GameTitle title, Random random, bool endsEarly)
    {
        var (people, computers) = PeopleAt(title);
        game = new GameOnScreen(title, people, computers);
        leaving = endsEarly ? random.Next(5, 300) : double.MaxValue;
        Hand = new RandomHand(game.Program, random, staysAtTable: true);
        Hand.Devices.AddRange(game.Join(GamepadFamily.Xbox, null, GamepadFamily.PlayStation));
        if (people == 1)
            Static.Repository.Save(new ControllerMap(null, null));

        // Without a device the program's own time ends the sounds.
        game.Program.Host.Sound.HasDevice = false;
    }

    public RandomHand Hand { get; }

    /// <summary>Whether the game can be played at one device.</summary>
    public static bool Has(GameTitle title)
    {
        var (people, computers) = PeopleAt(title);
        return people + computers >= MainMaster.Find(title).MinPlayer;
    }

    public bool Step()
    {
        if (isLeft ? Hand.Time > leaving + SecondsAfterwards : game.IsOver)
            return false;
        if (!isLeft && Hand.Time > leaving)
            Leave();
        Hand.Step();
        if (isLeft)
            return true;
        game.ThrowIfFailed();
        var match = game.Flow.Match;
        if (Hand.IsStuck((match.History.Count, match.Awaited.CurrentValue?.Number)))
        {
            throw new TimeoutException(
                $"The game doesn't go on after {match.History.Count} records and waits for {match.Awaited.CurrentValue}: "
                + $"{string.Join(" | ", game.Texts)}\n{match.State}");
        }
        return true;
    }

    public void Dispose() => game.Dispose();

    private static (int People, int Computers) PeopleAt(GameTitle title)
    {
        var master = MainMaster.Find(title);
        var people = master.AllowGuest ? 3 : 1;
        return (people, master.HasComputers && !master.NpcToPlayer ? Math.Max(master.MinPlayer - people, 1) : 0);
    }

    private void Leave()
    {
        isLeft = true;
        Hand.Note("the game is left");
        var state = game.Flow.Match.State;
        game.Leave();
        game.Program.Await(() => Sounds.Bgm.Stop(0));
        var sound = game.Program.Host.Sound;
        var heard = sound.Voices;
        game.Program.Pass(3);
        ThrowIfHeard(sound.Voices.Except(heard));

        // A fanfare that had just begun takes four seconds.
        game.Program.Pass(1.2);
        ThrowIfHeard(sound.Voices);

        void ThrowIfHeard(IEnumerable<string> voices)
        {
            if (voices.ToArray() is { Length: > 0 } sounds)
                throw new InvalidOperationException($"The game was left, but {string.Join(", ", sounds)} goes on.\n{state}");
        }
    }
}

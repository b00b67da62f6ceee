/*
 * Chooses a run by the first argument and turns its outcome into an exit code: 0 for a run that
 * got through, 1 for a fault found by pressing, 2 for arguments that can't be used. The cases are
 * tried from the top, so the narrower ones must stay above the wider ones. The saves, messages,
 * games and restless runs return 0 unless they throw.
 */
using Ludaro.Soak;
using Master;
using ZaboCore;

switch (args)
{
    case ["saves", .. var kills]:
        new SaveSoak(Console.WriteLine).Run(kills is [var given] ? int.Parse(given) : 500);
        return 0;
    case ["messages", .. var messages]:
        new MessageSoak(Console.WriteLine).Run(messages is [var number] ? long.Parse(number) : 10_000_000);
        return 0;
    // Must stay above the next case, which matches the same words. A name that is no game fails
    // both and ends at the help text.
    case ["games", var name, ..] when Enum.TryParse<GameTitle>(name, out var title) && !MainMaster.Find(title).HasComputers:
        Console.Error.WriteLine($"{title} is played by people alone. 'soak restless {title}' simulates them.");
        return 2;
    case ["games", var name, .. var games] when Enum.TryParse<GameTitle>(name, out var title):
        new GameSoak(title, Console.WriteLine).Run(games is [var many] ? int.Parse(many) : 100);
        return 0;
    // The second number is the first seed: "restless GAME 20 7" plays games 7 to 26.
    case [("restless" or "online") and var way, var name, .. var games] when Enum.TryParse<GameTitle>(name, out var title):
        new RestlessSoak(title, way == "online", Console.WriteLine).Run(
            games is [var times, ..] ? int.Parse(times) : 300, games is [_, var first] ? int.Parse(first) : 1);
        return 0;
    // All is true for no numbers too, so "hands" alone presses everywhere. A place isn't a number
    // and falls to the next case.
    case ["hands", .. var numbers] when numbers.All(number => int.TryParse(number, out _)):
        return Press(HandsSoak.Everywhere, numbers);
    case ["hands", var place, .. var numbers] when HandsSoak.Everywhere.Contains(place):
        return Press([place], numbers);
    case [HandsRun.Argument, var place, var seed]:
        var fault = new HandsRun(place, int.Parse(seed)).Play();
        Console.Write(fault);
        return fault == null ? 0 : 1;
    // Saver.Run saves in an endless loop; SaveSoak starts this process and kills it.
    case [Saver.Argument, var folder]:
        await Saver.Run(folder);
        return 0;
    default:
        Console.Error.WriteLine("""
            Looks for rare faults, a few minutes each. The first one ends the run.
              soak saves [500]             kills a program while it saves, so many times
              soak messages [10000000]     reads so many damaged messages
              soak games GAME [100]        plays so many games of computers in the running program
              soak restless GAME [300 [1]] so many games, from that number on, in which people leave and come back
              soak online GAME [300 [1]]   the same through the room service, which must run on this machine with --MostFromOne 10000
              soak hands [GAME] [9 [1]]    presses at random at that game, only in "menus", or without either everywhere: so many seeds from that number
                                           on, or until it is stopped. Goes on after a fault; its seed does the same again
            """);
        return 2;
}

static int Press(IReadOnlyList<string> places, string[] numbers)
{
    // Without a number the largest int stands for no limit.
    var seeds = numbers is [var given, ..] ? int.Parse(given) : int.MaxValue;
    return new HandsSoak(places, Console.WriteLine).Run(seeds, numbers is [_, var first] ? int.Parse(first) : 1) ? 0 : 1;
}

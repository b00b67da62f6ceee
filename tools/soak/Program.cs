using Ludaro.Soak;

switch (args)
{
    case ["saves", .. var kills]:
        new SaveSoak(Console.WriteLine).Run(kills is [var given] ? int.Parse(given) : 500);
        return 0;
    case ["messages", .. var messages]:
        new MessageSoak(Console.WriteLine).Run(messages is [var number] ? long.Parse(number) : 10_000_000);
        return 0;
    case ["games", .. var games]:
        new GameSoak(Console.WriteLine).Run(games is [var many] ? int.Parse(many) : 100);
        return 0;
    case [Saver.Argument, var folder]:
        await Saver.Run(folder);
        return 0;
    default:
        Console.Error.WriteLine("""
            Looks for rare faults, a few minutes each. The first one ends the run.
              soak saves [500]             kills a program while it saves, so many times
              soak messages [10000000]     reads so many damaged messages
              soak games [100]             plays so many games of six computers in the running program
            """);
        return 2;
}

using Ludaro.Play;

// Plays a game of computer players and prints it move by move.
if (args is not [var seedText, .. var rest] || !int.TryParse(seedText, out var seed) || seed <= 0)
{
    Console.Error.WriteLine("play SEED [PLAYERS] [expansion]     for example: play 12345 4");
    return 2;
}
var players = rest.Select(word => int.TryParse(word, out var number) ? number : 0).FirstOrDefault(number => number > 0, 4);
if (players is < 2 or > 6)
{
    Console.Error.WriteLine("Morvane is for two to six.");
    return 2;
}
new MorvaneGame(seed, players, rest.Contains("expansion"), Console.Out).Play();
return 0;

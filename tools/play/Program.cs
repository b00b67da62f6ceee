using Ludaro.Play;
using Master;

// Plays a game by itself and prints it move by move.
if (args is not [var name, var seedText, .. var rest] || !Enum.TryParse<GameTitle>(name, ignoreCase: true, out var title)
    || !int.TryParse(seedText, out var seed) || seed <= 0)
{
    Console.Error.WriteLine("play GAME SEED [PLAYERS [PEOPLE]]     for example: play Morvane 12345 4");
    return 2;
}
var game = MainMaster.Find(title);
var players = rest.Length > 0 ? int.Parse(rest[0]) : game.MinPlayer;
if (players < (game.SingleOfflineMode ? 1 : game.MinPlayer) || players > game.MaxPlayer)
{
    Console.Error.WriteLine($"{title} is for {game.PlayerString}.");
    return 2;
}
var people = rest.Length > 1 ? int.Parse(rest[1]) : game.HasComputers ? 0 : players;
new QuietGame(title, seed, players, people, Console.Out).Play();
return 0;

/*
 * Checks that a game counts once in the play record though its result is seen twice. For each of
 * two seeds three people play to an outcome, Toni leaves and sits down again, and SeeTheEnd runs
 * both times. The text of the options must then tell of two games, not four.
 */
using Ui;
using Zabo.Scene;

namespace Ludaro.Games.Tests;

public sealed class RecordTests : EveryGame
{
    /// <summary>Toni sits at this device. He leaves each game when its result is shown, and comes back to the same result.</summary>
    [Theory]
    [MemberData(nameof(Titles))]
    public void AfterTwoGamesTheOptionsTellOfTwo(GameTitle title)
    {
        using var program = new MenusProgram();
        // Set before the games, so that the commits below have a storage to go to.
        Static.Repository.SetStorage(program.Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        for (var seed = 1; seed <= 2; seed++)
        {
            using var table = new GameTable(program.Host, title, seed) { SecondsToThink = 20 };
            foreach (var name in (string[])["Mira", "Ada", "Toni"])
                table.Sit(name);
            table.Begin(players: HasComputers(title) ? 4 : 3);
            SeeTheEnd(table, seed);
            table.Leave(table.Seats[^1]);
            // The host must have noticed that he is gone before he comes back under the same name.
            table.PassUntil(() => table.Seats[0].Connection.Members.CurrentValue.Length == 2);
            table.Play(table.Sit("Toni"));
            SeeTheEnd(table, seed);
            table.PassToTheEnd();
        }
        var texts = Static.Repository.Load(Tag<ITranslator>.Type).GetTranslator<UiText>();
        Assert.Equal("Games played: 2", new PlayRecordText(texts, title).GetLines(RecordMode.Online).First());

        // As the program does it.
        void SeeTheEnd(GameTable table, int seed)
        {
            var toni = table.Seats[^1];
            table.PassUntil(() => toni.Match.Outcome.IsCompleted);
            // Room and seed identify the game. Both are the same when Toni sees the result again,
            // so nothing is committed a second time.
            if (MainFlowInGame.IsFirstEnd(new(toni.Model.RoomId, seed)))
                program.Await(() => Static.Repository.Commit(toni.Outcome.Record));
        }
    }
}

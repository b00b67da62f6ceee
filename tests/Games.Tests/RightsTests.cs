/*
 * Checks which members of a room could have sent the records of a played game. Traffic wraps the
 * game's rights, notes each record it is asked about while the game runs, and passes the question
 * on. After the end OwnerOf tells for whom a record speaks, and SpeakersOf asks the same rights
 * about three members made for the test. The result is compared with a table from owner to
 * speakers.
 */
using GameScene;
using MessagePack;
using Multiplay;
using VelkMultiplay;

namespace Ludaro.Games.Tests;

public sealed class RightsTests : EveryGame
{
    private const string Host = "the host";

    /// <summary>Mira is the host, Toni plays with her, and Ada is cut off after the first moves.</summary>
    [Theory]
    [MemberData(nameof(Titles))]
    public void EverybodySpeaksForThemselvesAndTheHostForWhoIsNotThere(GameTitle title)
    {
        using var program = new TestProgram();
        using var table = new GameTable(program.Host, title, seed: 1);
        var traffic = new Traffic();
        // Put in place before anybody sits down, so that the first records are noted too.
        Rights.Games[title] = setup => traffic.Listen(Find(title).RightsOf(setup));
        foreach (var name in (string[])["Mira", "Toni", "Ada"])
            table.Sit(name);
        table.Begin(players: HasComputers(title) ? 4 : 3);
        var match = table.Seats[0].Match;
        table.PassUntil(() => match.History.Count > 3);
        table.CutOff(table.Seats[2]);
        table.PassToTheEnd();

        // Toni is there, so not even the host may speak for him, while Ada's records are left to
        // Mira. Onlooker stands in no entry and may send none of these.
        var speakers = new Dictionary<string, string[]> { ["Mira"] = ["Mira"], ["Toni"] = ["Toni"], ["Ada"] = ["Mira"], [Host] = ["Mira"] };
        if (HasComputers(title))
            speakers["Computer 1"] = ["Mira"];
        // Records without an owner are left out. Distinct leaves a single entry only if the rights
        // answer alike for all records of an owner: one of Mira's that Toni could send as well
        // would add "Mira Toni".
        Assert.Equal(speakers, traffic.Said.GroupBy(said => OwnerOf(Read(title, said.Record), match)).Where(said => said.Key != null)
            .ToDictionary(said => said.Key!, said => said.Select(traffic.SpeakersOf).Distinct().ToArray()));
    }

    /// <summary>
    /// The type to read comes from the game's class, which must derive directly from a generic base
    /// with the record type as its first argument.
    /// </summary>
    private static object? Read(GameTitle title, byte[] record) =>
        MessagePackSerializer.Deserialize(Find(title).GetType().BaseType!.GenericTypeArguments[0], record, Records.Options);

    /// <summary>Who alone may say it, or nobody in particular.</summary>
    private static string? OwnerOf(object? record, IMatch match) => record switch
    {
        ISeatEvent move => $"{match.Seats[move.Player].Name}",
        IUserEvent answer => $"{answer.User}",
        IHostEvent => Host,
        ITemporaryInput<object> { Event: var passing } => OwnerOf(passing, match),
        _ => null,
    };

    /// <summary>All records of a game, and which of three members could have sent them: the host, a player, and somebody who watches.</summary>
    private sealed class Traffic : IGameRights
    {
        private readonly Speaker[] members = [Member("Mira", isHost: true), Member("Toni"), Member("Onlooker")];
        private IGameRights rights = null!;

        public List<(byte[] Record, CommandCode Code)> Said { get; } = [];

        public IGameRights Listen(IGameRights rights)
        {
            this.rights = rights;
            return this;
        }

        public bool Allows(byte[] record, CommandCode code, Speaker speaker)
        {
            // Noted before the rights are asked, so refused records are in the list as well.
            Said.Add((record, code));
            return rights.Allows(record, code, speaker);
        }

        /// <summary>
        /// Asks the wrapped rights and not Allows of this class, which would add the question to
        /// Said.
        /// </summary>
        public string SpeakersOf((byte[] Record, CommandCode Code) said) =>
            string.Join(' ', members.Where(member => rights.Allows(said.Record, said.Code, member)).Select(member => member.User));

        /// <summary>
        /// The last argument holds for Mira and Toni but not for Ada, which makes her the one who
        /// is missing.
        /// </summary>
        private static Speaker Member(string name, bool isHost = false) => new(new(name), isHost, user => user.Value is "Mira" or "Toni");
    }
}

/*
 * Checks whom Validator lets into a room and what it lets members change there. Questions about
 * joining go through Validate, which builds the state from the fields roomType, title, annsParty
 * and joining; a test sets these first. Questions about a running room use OpenAs, which opens an
 * offline room with the same validator. The validator remembers kicks and started games between
 * calls, so the order of the steps within a test matters. An answer of null means welcome, a
 * number is the reason for refusal.
 */
using Multiplay;
using VelkCore;
using VelkMultiplay;
using VelkMultiplay.Implement;
using ZaboCore;

namespace Ludaro.Multiplay.Tests;

/// <summary>Who may join a table of four, with Ann, Bo and a computer player there.</summary>
public sealed class ValidatorTests : TestProgram
{
    private readonly Validator validator = new();
    private readonly List<IReadOnlyDictionary<int, byte[]>?> joining = [];
    private RoomType roomType = RoomType.WithFriendsAllGames;
    private GameTitle title = GameTitle.Morvane;
    private int annsParty = 1;

    [Fact]
    public void ASeatIsFreeUntilSomeoneWhoIsJoiningHasIt()
    {
        // Ann, Bo and the computer player take three of four seats. Null is someone whose
        // properties haven't arrived and who takes no seat yet, so Cy fits alone but not as a
        // party of two. Once Di is known, she has the last seat.
        joining.Add(null);
        Assert.Null(Validate(Person("Cy")));
        Assert.Equal(0, Validate(Person("Cy", party: 2)));
        joining.Add(Person("Di"));
        Assert.Equal(0, Validate(Person("Cy")));
    }

    /// <summary>Otherwise one of them could close the table to everybody else.</summary>
    [Fact]
    public void WhoSitsThereHasOneSeatWhateverTheySay()
    {
        // Ann still counts as one, which leaves the fourth seat to Cy.
        annsParty = 200;
        Assert.Null(Validate(Person("Cy")));
    }

    /// <summary>Otherwise whoever comes first has it, and the one who has only lost the connection finds the table full.</summary>
    [Fact]
    public void AGameKeepsTheSeatOfOneWhoIsAway()
    {
        var room = OpenAs("Ann");
        var players = new[] { "Ann", "Cy" }.Select(name => new UserPlayer(new(name), new(name), default, default, false));
        var start = new GameStart(new GameSetupParams(
            GameRule.DefaultLocal(title), [.. players], 1, new Dictionary<UserId, ulong>(), new Dictionary<string, string>(), null));
        // Allowing the start also makes the validator note its players. Cy's seat is now kept
        // beside Ann, Bo and the computer player, so Di finds four taken.
        Assert.True(validator.Allows(room, room.Id, EventCode.Lobby, Records.Write<IMessage>(start)));
        Assert.Equal(0, Validate(Person("Di")));
        // Neither Eve's party of nine nor her block takes the kept seat from Cy. It is a single
        // seat, though: Cy with a companion is refused.
        joining.Add(Person("Eve", party: 9, blocked: "Cy"));
        Assert.Null(Validate(Person("Cy")));
        Assert.Equal(0, Validate(Person("Cy", party: 2)));
        joining.Clear();
        Assert.True(validator.IsMissed("Cy"));
        // Allowing the deletion of the whole range of codes ends the game for the validator and
        // frees the seat for Di. Eve had to be cleared first, or her party would fill the table.
        Assert.True(validator.AllowsDeletion(room, room.Id, EventCode.Min, EventCode.Max, 1));
        Assert.Null(Validate(Person("Di")));
    }

    [Fact]
    public void GuestsNeedATableThatAllowsThem()
    {
        roomType = RoomType.WithAnyone;
        // Two wouldn't fit at this table either, so reason 1 instead of 0 shows that this rule
        // comes before the count of seats.
        Assert.Equal(1, Validate(Person("Cy", party: 2)));
        Assert.Null(Validate(Person("Cy")));
    }

    [Fact]
    public void SomeGamesNeedFreeCommunication()
    {
        // The games are picked by their property, so the test doesn't depend on a certain title.
        title = Master.MainMaster.GameAll.First(game => game.FreeCommunication).Title;
        Assert.Equal(2, Validate(Person("Cy", isFree: false)));
        Assert.Null(Validate(Person("Cy")));
        title = Master.MainMaster.GameAll.First(game => !game.FreeCommunication).Title;
        Assert.Null(Validate(Person("Cy", isFree: false)));
    }

    [Fact]
    public void NobodySitsTwiceAndTheKickedStayOut()
    {
        // A party of nine is too large as well, yet sitting there already comes first, and having
        // been kicked comes before both.
        Assert.Equal(3, Validate(Person("Bo", party: 9)));
        validator.Kicked.Add(new UserId("Bo"));
        Assert.Equal(4, Validate(Person("Bo", party: 9)));
    }

    [Fact]
    public void NobodyJoinsAsSomebodyElseNorBecomesThem()
    {
        var room = OpenAs("Bo");
        // The last argument is the user who has been proven, or null. Cy may join with or without
        // proof, but a proven Cy can't come as Ann, and nobody can come as Bo, who is there.
        Assert.True(validator.AllowsJoin(room, new(3), Person("Cy"), "Cy"));
        Assert.True(validator.AllowsJoin(room, new(3), Person("Cy"), null));
        Assert.False(validator.AllowsJoin(room, new(3), Person("Ann"), "Cy"));
        Assert.False(validator.AllowsJoin(room, new(3), Person("Bo"), null));
        // Refused are a change to one's own key 0, to another member, and one that names no
        // member, which is left to the host. One's own key 9 may change.
        Assert.False(validator.AllowsChange(room, new(3), new(3), 0, [1]));
        Assert.False(validator.AllowsChange(room, new(3), new(1), 9, [1]));
        Assert.True(validator.AllowsChange(room, new(3), new(3), 9, [1]));
        Assert.False(validator.AllowsChange(room, new(3), null, 4, [1]));
    }

    /// <summary>They would hear everything, and nobody could send them away.</summary>
    [Fact]
    public void NobodyJoinsUnseen()
    {
        var room = OpenAs("Bo");
        // Each of these properties is emptied in turn; a missing and an overlong name follow. The
        // persons are built outside the lambda, so the exception has to come from AllowsJoin
        // itself.
        var damaged = new[] { 0, 1, 2, 3, 7 }.Select(key => new Dictionary<int, byte[]>(Person("Cy")) { [key] = [] });
        Assert.All([.. damaged, Person(null!), Person(new string('x', 1000))], person =>
            Assert.ThrowsAny<Exception>(() => validator.AllowsJoin(room, new(3), person, null)));
    }

    /// <summary>Otherwise one member makes it too large for those who come later.</summary>
    [Fact]
    public void ARoomHoldsOnlySoMuch()
    {
        var room = OpenAs("Bo");
        Assert.True(validator.AllowsChange(room, room.Id, null, 3, new byte[1000]));
        Assert.False(validator.AllowsChange(room, room.Id, null, 3, new byte[100_000]));
        // A single byte is refused here because of its key, not its size. Joining is held to both
        // limits too.
        Assert.False(validator.AllowsChange(room, room.Id, null, 1000, [1]));
        var person = Person("Cy").ToDictionary();
        Assert.False(validator.AllowsJoin(room, new(3), new Dictionary<int, byte[]>(person) { [1000] = [1] }, "Cy"));
        Assert.False(validator.AllowsJoin(room, new(3), new Dictionary<int, byte[]>(person) { [5] = new byte[100_000] }, "Cy"));
    }

    [Theory]
    [InlineData("Ann", 5)]
    [InlineData("Blocker", 5)]
    [InlineData("Eve", 6)]
    public void ThoseWhoHaveBlockedEachOtherDontMeet(string blocked, int reason)
    {
        // Ann, Bo, the computer player and Blocker leave one of five seats, so reason 0 can't get
        // in the way. Blocker has blocked Cy in each case: if Cy has blocked someone there, the
        // answer is 5; Eve isn't there, so the block against Cy counts and gives 6.
        joining.Add(Person("Blocker", blocked: "Cy"));
        Assert.Equal(reason, Validate(Person("Cy", blocked: blocked), maxPlayers: 5));
    }

    private IRoomConnection OpenAs(string name) => Await(() =>
        RoomConnection.ConnectHost(new OfflineRoomConnection(), validator, Person(name), new Dictionary<int, byte[]>())).Value;

    private static Dictionary<int, byte[]> Person(string name, int party = 1, bool isFree = true, string? blocked = null)
    {
        var profile = new UserProfile(new UserId(name), new UserName(name), default, default);
        var properties = MultiplayExtensions.SerializeUserProfile(profile, PlayMode.Local, party, 1, isFree);
        // Key 7 holds the blocked users in their short form.
        if (blocked != null)
            properties[7] = Records.Write(new[] { new UserId(blocked).CalcShortUserId() });
        return properties;
    }

    private int? Validate(Dictionary<int, byte[]> requester, int maxPlayers = 4)
    {
        var computer = new LobbyPlayer(new NpcPlayer(default, default, default, default, 1), LobbyPlayerState.Play);
        var room = MultiplayExtensions.SerializeRoomProperty(
            PlayMode.Local, roomType, GameRule.DefaultLocal(title), new LobbyPlayerList([computer]), maxPlayers, enableTextChat: true);
        var members = new Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>>
        {
            [new(1)] = Person("Ann", annsParty),
            [new(2)] = Person("Bo"),
        };
        // The requester is among those joining, as number 3, and must not be counted twice. The
        // others get 11, 12 and so on, clear of the members.
        var syncing = new Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>?> { [new(3)] = requester };
        foreach (var person in joining)
            syncing.Add(new(10 + syncing.Count), person);
        return validator.Validate(new ValidateState(new InRoomConnectionId(3), requester, room, members, syncing));
    }
}

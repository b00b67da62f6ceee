/*
 * Checks the rules of the domain without running a program: names, hashes, versions, time limits,
 * achievements, the master tables, lists of people, high scores, resolutions and emotes. Most
 * tests call static methods or small records directly and compare with fixed values, so a change
 * to a table or an enum shows up here. The word filter is static state, which the constructor sets
 * before each test. Only the last test reads files, the atlases in the asset folder.
 */
using Master;
using VelkCore;
using ZaboCore;

namespace Ludaro.Domain.Tests;

public sealed class DomainTests
{
    public DomainTests() => NgWordFilter.Init(new NgWordFilterNone());

    /// <summary>
    /// A name holds at most ten UTF-16 units and is cut before a character that does not fit whole.
    /// Nine digits and an emoji make 9 + 2 = 11 units, so the emoji goes and nine are left; five
    /// emojis fill the ten exactly.
    /// </summary>
    [Theory]
    [InlineData("Mirabellissima", "Mirabellis")]
    [InlineData("Pip", "Pip")]
    [InlineData("123456789😀", "123456789")]
    [InlineData("12345678👍🏽", "12345678")] // The hand and its colour are one character of four units.
    [InlineData("😀😀😀😀😀😀", "😀😀😀😀😀")]
    public void ANameIsCutBetweenItsCharacters(string given, string kept) => Assert.Equal(kept, UserName.Create(given).Value);

    [Fact]
    public void HashesAreThoseThatSavesAndOtherPlayersKnow()
    {
        Assert.Equal(0x92D837C7, FastHash.CalculateHash("abc"));
        // The lower half of the short id is the same 32-bit hash as above, so changing FastHash
        // would change both, as well as the ids of colours and guests.
        Assert.Equal(0xD4BD66FE92D837C7, new UserId("abc").CalcShortUserId());
        Assert.Equal(new ColorId(FastHash.CalculateHash("Color01")), MainMaster.UserColorAll[0].Id);
        var guest = new GuestPlayer(new("ab"), new("M"), default, default, 1, 0);
        // The guest's id in a room is the hash of the owner's id and the last two numbers, joined
        // by hyphens.
        Assert.Equal(FastHash.CalculateHash("ab-1-0"), guest.InRoomUniquePlayerId.Value);
    }

    [Fact]
    public void Versions()
    {
        Assert.Matches(@"^\d+\.\d+\.\d+$", ZaboCore.Version.ApplicationVersion());
        // Matching looks at the first two parts only, so 4.12.7 and 4.12.8 may meet.
        Assert.Equal("4.12", ZaboCore.Version.MatchingVersion("4.12.7"));
        // Each part gets three digits: 1 * 1000000 + 2 * 1000 + 3 = 1002003. A text without
        // exactly three parts gives -1.
        Assert.Equal([1002003, -1, -1], new[] { "1.2.3", "1.2", "1.2.3.4" }.Select(ZaboCore.Version.ToInt));
    }

    [Theory]
    [InlineData(GameTitle.Tessaly, 0, 90)]
    [InlineData(GameTitle.Pindle, 90, 90)]
    [InlineData(GameTitle.Morvane, 0, 30)]
    [InlineData(GameTitle.Ombrel, 0, 60)]
    public void TimeLimits(GameTitle title, int offline, int online)
    {
        Assert.Equal(offline, GameTitleExtension.GetTimeLimitInt(GameRule.DefaultOffline(title), title));
        Assert.Equal(online, GameTitleExtension.GetTimeLimitInt(GameRule.DefaultOnline(title), title));
    }

    [Fact]
    public void AchievementsTravelAsASet()
    {
        // Morvane1 is given twice and after Tumbrix5, but comes back once and first: neither
        // repeats nor the given order survive.
        var bytes = GameTitleExtension.SerializeAchievements([GameAchievement.Tumbrix5, GameAchievement.Morvane1, GameAchievement.Morvane1]);
        Assert.Equal("CF0000080000000001", Convert.ToHexString(bytes));
        Assert.Equal([GameAchievement.Morvane1, GameAchievement.Tumbrix5], GameTitleExtension.DeserializeAchievements(bytes));
        // The last part of the id is the medal's number within its game, so Zentro2 ends in -2.
        Assert.Equal("Game10-1", GameAchievement.Glimmet1.ToAchievementId().Value);
        Assert.Equal("Game3-2", GameAchievement.Zentro2.ToAchievementId().Value);
    }

    [Fact]
    public void GamesGuestsAndMedalsHaveTheirTexts()
    {
        ShippedTexts.Cover<GameTitle>();
        ShippedTexts.Cover(MainMaster.GuestAll.Select(guest => guest.Id));
        ShippedTexts.Cover(Enum.GetValues<GameAchievement>().Select(medal => new GameAchievementDescription(medal)));
        var english = new GameAchievementTranslator(ShippedTexts.English);
        // The names are not compared; the check is that GetName throws for no medal.
        Assert.All(Enum.GetValues<GameAchievement>(), medal => english.GetName(medal));
        Assert.Equal("Krandel Expert", english.GetName(GameAchievement.Krandel1));
    }

    [Fact]
    public void TheTablesHoldWhatTheGamePromises()
    {
        // Each title must be in the table exactly once, but the table may have its own order.
        Assert.Equal(Enum.GetValues<GameTitle>(), MainMaster.GameAll.Select(game => game.Title).Order());
        Assert.Equal(("2-6", "★★☆", 50.0), Summary(GameTitle.Morvane));
        Assert.Equal(("1-8", "★☆☆", 5 / 60.0 * 100), Summary(GameTitle.Ferrow));

        // With nothing won, the 119 icons that can be drawn and the 110 that a player has add up
        // to all 229, while an NPC may use every one.
        var nothingWon = new UnlockedItems([], [], 0);
        Assert.Equal(
            (229, 51, 119, 110, 229),
            (MainMaster.UserIconAll.Length, MainMaster.UserIconForV3Unlock().Length, MainMaster.UserIconForLot(nothingWon).Length,
                MainMaster.UserIconForPlayer(nothingWon).Length, MainMaster.UserIconForNpc(nothingWon).Length));
        var won = MainMaster.UserIconForV3Unlock()[0].Id;
        // An id in the first list is no longer drawn, and an id in the second is offered to the
        // player.
        Assert.DoesNotContain(won, MainMaster.UserIconForLot(new([won], [], 0)).Select(icon => icon.Id));
        Assert.Contains(won, MainMaster.UserIconForPlayer(new([], [won], 0)).Select(icon => icon.Id));
        Assert.False(MainMaster.Exists(new IconId("nobody")));

        var guests = GuestColorSelectorFactory.Create(new ColorId("Color01"));
        // Color01 is the first colour of the table, so the second guest gets the one after it.
        Assert.Equal(MainMaster.UserColorAll[1].Color, guests.Get(2));

        static (string, string, double) Summary(GameTitle title)
        {
            var game = MainMaster.Find(title);
            return (game.PlayerString, game.RuleDifficultyString, game.UnlockUserIconLot);
        }
    }

    [Fact]
    public void PeopleMetAndBlockedStayWithinTheirLimits()
    {
        // One more than the limit of 50, so the oldest, people[0], drops out of the recent list.
        var people = Enumerable.Range(0, 51).Select(n => new UserProfile(new($"{n}"), new($"{n}"), default, default)).ToArray();
        var together = PlayedTogether.Default;
        Assert.Equal(PlayedTogether.AddRecentlyResult.Success, together.AddRecently(people));
        Assert.Equal(people[1..], together.Recently);
        // Already the latest, this person changes nothing, even under a new name.
        Assert.Equal(PlayedTogether.AddRecentlyResult.NotChanged, together.AddRecently([people[50] with { Name = new("new") }]));
        // Someone further up the list moves to its end instead of being added twice.
        Assert.Equal(PlayedTogether.AddRecentlyResult.Success, together.AddRecently([people[7]]));
        Assert.Equal(people[7], together.Recently[^1]);

        foreach (var person in people[..50])
            Assert.Equal(PlayedTogether.AddBlockedResult.Success, together.AddBlocked(person));
        Assert.Equal(PlayedTogether.AddBlockedResult.Max, together.AddBlocked(people[50]));
        // The list is full here, but a person already in it is reported as such and not as Max.
        Assert.Equal(PlayedTogether.AddBlockedResult.AlreadyIncluded, together.AddBlocked(people[3]));
        Assert.Equal(PlayedTogether.RemoveBlockedResult.NotFound, together.RemoveBlocked(people[50].UserId));
        Assert.Equal(PlayedTogether.RemoveBlockedResult.Success, together.RemoveBlocked(people[3].UserId));
    }

    [Fact]
    public void TheBestEightResultsAreKeptAndEqualsStayBehindTheOlder()
    {
        static FerrowPlayRecordHighScore Score(int wrong, long time, long end) => new(default, default, default, time, 0, 0, wrong, end);
        // Eight results with 0 to 7 wrong, each with the time 10 and a later end than the one
        // before.
        var old = Enumerable.Range(0, 8).Select(n => Score(n, 10, n)).ToArray();
        // The ninth equals the last in wrong answers and time but ended later, so it is the one
        // cut off.
        Assert.Equal(old, FerrowPlayRecordHighScore.Sort([.. old, Score(7, 10, 99)]));
        // With 3 wrong and a time of 9 it beats the old result of 3 and 10, so it takes index 3
        // and the worst one drops out.
        Assert.Equal(99, FerrowPlayRecordHighScore.Sort([.. old, Score(3, 9, 99)])[3].UnixTime);
    }

    [Fact]
    public void TheResolutionNearestToTheDisplay()
    {
        // The nearest may be larger than the display: 1024 x 768 gives 1280 x 720.
        Assert.Equal(
            [new(1920, 1080), new(1600, 900), new(1440, 900), new(1280, 720)],
            new (int X, int Y)[] { (1920, 1080), (1600, 1000), (1440, 1080), (1024, 768) }
                .Select(display => ZaboDeviceSpecific.GetNearestSupportResolution(new(display.X, display.Y))));
    }

    [Fact]
    public void EmotesAreOfferedOnceEach()
    {
        var all = Emote.All();
        // All returns the order in which emotes are offered, from 48 to 7, and not the numeric
        // one.
        Assert.Equal((108, 108, 48, 7), (all.Length, all.Distinct().Count(), all[0], all[^1]));
        Assert.Empty(all.Intersect([57, 98, 99]));
    }
    [Fact]
    public void EveryIconAndEmoteHasItsPicture()
    {
        // The first line of an atlas file holds a leading word and then the names of its pictures.
        static string[] Names(string atlas) => File.ReadLines(Path.Combine(TestHost.AssetFolder, atlas)).First().Split(' ')[1..];
        Assert.Equal(MainMaster.UserIconAll.Select(icon => icon.Sprite).Append("unknown"), Names("UserIcon.atlas"));
        // The 110 pictures are the 108 emotes on offer with 98 and 99; 57 has none. Order counts
        // here, so icons and pictures must be added in step.
        Assert.Equal([.. Enumerable.Range(0, 111).Where(emote => emote != 57).Select(emote => $"{emote}")], Names("Emote.atlas"));
    }
}

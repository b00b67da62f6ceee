/*
 * Checks the house rules of the games, first as plain data and then through the options window of
 * a lobby. The theory builds HouseRules directly and tries the choices of a game. The other tests
 * call Sit, which opens the window over a sample room, then read the visible rows through Buttons
 * and Labels and compare them with the rules and requests the room holds.
 */
using Ludaro.Stage.Samples.Windows;
using R3;

namespace Ludaro.Menus.Tests;

public sealed class HouseRuleTests : OptionsHand
{
    private const string Seconds = "10 s, 20 s, 30 s, 40 s, 50 s, 60 s, No limit";

    /// <summary>
    /// Looked up anew on each access, because rows can change after an input. Sorted from top to
    /// bottom, so index 0 is the uppermost visible row.
    /// </summary>
    private static SceneObject[] Buttons =>
        [.. Page.FindAll("Option Button").Where(row => row.ActiveInTree).OrderByDescending(row => row.Rect.Position.Y)];

    private static string[] Labels => [.. Buttons.Select(row => WithSpaces(row.Find<VelkText>("Text").Text))];

    /// <summary>
    /// A string stands for one row, as title and choices, and the order of rows and choices counts.
    /// The data are for online play.
    /// </summary>
    [Theory]
    [InlineData(GameTitle.Zentro, $"Time limit: {Seconds}", "Rounds: 1, 3, 4, 12")]
    [InlineData(GameTitle.Morvane, "Dice: Classic dice, Special die", $"Time limit: {Seconds}")]
    [InlineData(
        GameTitle.Tessaly, "Time limit: 30 s, 60 s, 90 s, 120 s, 150 s, 180 s, No limit", "Difficulty: Very easy, Easy, Normal, Hard")]
    [InlineData(GameTitle.Ruskle, $"Time limit: {Seconds}")]
    [InlineData(GameTitle.Pindle, "Time limit: 30 s, 60 s, 90 s, 120 s, 150 s, 180 s, No limit", "Guessing: While it takes shape, When the face is done")]
    [InlineData(GameTitle.Oskary, $"Time limit: {Seconds}")]
    [InlineData(GameTitle.Ombrel, "Time limit: 20 s, 40 s, 60 s, 80 s, 100 s, 120 s, No limit", "Points to win: 20, 30, 40")]
    [InlineData(
        GameTitle.Halvex, "Time limit: 20 s, 40 s, 60 s, 80 s, 100 s, 120 s, No limit", "Rounds: Just one, One per player",
        "Theme: Circus theme, Classic theme")]
    [InlineData(
        GameTitle.Ferrow, "Goal: 15 points, 30 points, 60 points", "Extra time: 5 s, 10 s, 15 s, 20 s, 30 s, No limit",
        "Computer level: Normal, Strong, Amazing")]
    [InlineData(
        GameTitle.Glimmet, "Drawing time: 40 s, 80 s, 120 s, 160 s, 200 s, 240 s, No limit",
        "Searching time: 20 s, 40 s, 60 s, 80 s, 100 s, 120 s", "Differences: 3, 5")]
    [InlineData(GameTitle.Krandel, $"Time limit: {Seconds}", "Rounds: 1, 3, 5, 7, 9", "Computer level: Normal, Strong, Amazing")]
    [InlineData(GameTitle.Tumbrix, $"Time limit: {Seconds}", "Penalty limit: 1, 3, 5, 7, 9")]
    public void EveryChoiceOfAGameIsKeptInItsRules(GameTitle game, params string[] expected)
    {
        var texts = Texts.Of<UiText>();
        var start = GameRule.DefaultOnline(game);
        var rules = Of(start);
        Assert.Equal(expected, rules.Select(rule => WithSpaces($"{texts.Get(rule.Title)}: {string.Join(", ", rule.Choices)}")));
        // Applies each choice to the default rules, not to the result of the choice before. Then a
        // fresh HouseRules is built from the outcome, so Current is read from the rule itself. For
        // Zentro, choice 2 in row 1 must give "4" rounds and leave the time limit where it was.
        for (var row = 0; row < rules.Length; row++)
        {
            for (var choice = 0; choice < rules[row].Choices.Length; choice++)
            {
                var current = Of(rules[row].Choose(start, choice)).Select(rule => rule.Current).ToArray();
                Assert.Equal([.. rules.Select((rule, i) => i == row ? choice : rule.Current)], current);
            }
        }

        HouseRule[] Of(GameRule rule) => [.. new HouseRules(rule, PlayMode.Online, texts).All];
    }

    [Fact]
    public void AGamepadAloneChangesTheRulesOfTheRoom()
    {
        var room = Sit(GameTitle.Morvane, PlayMode.Online);
        Assert.Equal(["Classic dice", "Time limit: 30 s"], Labels);
        Assert.True(Buttons[0].Find("New Badge").Active);
        // Classic dice is the first of two choices, so Left goes round the end to the special die.
        Program.Press(UiControlInput.Left);
        // The badge goes out at some later frame, so the test waits for it instead of a fixed
        // time.
        Program.Await(() => Frame.Until(() => !Buttons[0].Find("New Badge").Active));
        Assert.True(Stored(Tag<PlayRecordFlags>.Type, "Records")!.HasFlag(PlayRecordFlags1.MorvaneExpansionDieSelected));

        Push(UiControlInput.Down);
        Push(UiControlInput.Down);
        Push(UiControlInput.Submit);
        Assert.Equal("Time limit", Title);
        // The list begins at the current 30 s, index 2, and four steps down reach index 6, "No
        // limit".
        for (var i = 0; i < 4; i++)
            Push(UiControlInput.Down);
        Push(UiControlInput.Submit);
        Assert.Equal(["Special die", "Time limit: No limit"], Labels);
        // From the last choice Right goes round to the first, and Left comes back to "No limit".
        Push(UiControlInput.Right);
        Push(UiControlInput.Left);
        // One request for each change: the die, the limit chosen from the list, and the two steps
        // just made. Opening the list asks for nothing.
        Assert.Equal(["UpdateGameRule Morvane", "UpdateGameRule Morvane", "UpdateGameRule Morvane", "UpdateGameRule Morvane"], room.Asked);
        var rule = room.GameRule.CurrentValue;
        Assert.Equal((DiceMorvane.ExpansionDie, GameTimeLimit.None), (rule.DiceMorvane, rule.GetTimeLimit(GameTitle.Morvane)));

        Push(UiControlInput.Cancel);
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
        // A new room has its rules at the default again, but the badge stays away because the flag
        // was stored with the records.
        Sit(GameTitle.Morvane, PlayMode.Online);
        Assert.False(Buttons[0].Find("New Badge").Active);

        // The room cannot be operated while a change is on its way, so the next input waits for it
        // and then for the animation.
        void Push(UiControlInput input)
        {
            Program.Press(input);
            Program.Await(() => Frame.Until(() => room.IsOperable().CurrentValue));
            Program.Pass(0.6);
        }
    }

    /// <summary>
    /// Two steps from 30 s give 50 s and one back gives 40 s. No time passes between the clicks, so
    /// quick clicks may not be lost.
    /// </summary>
    [Fact]
    public void TheArrowsStepThroughTheChoices()
    {
        Sit(GameTitle.Morvane, PlayMode.Online);
        Program.Click(Buttons[1].Find("More"));
        Program.Click(Buttons[1].Find("More"));
        Assert.Equal("Time limit: 50 s", Labels[1]);
        Program.Click(Buttons[1].Find("Less"));
        Assert.Equal("Time limit: 40 s", Labels[1]);
    }

    /// <summary>
    /// Offline, the guessing rule of Pindle cannot be changed: a click opens a text with an OK
    /// button, the labels stay the same and the room is asked for nothing.
    /// </summary>
    [Fact]
    public void AroundOneDeviceNobodyRacesToAnswer()
    {
        var room = Sit(GameTitle.Pindle, PlayMode.Offline);
        Program.Click(Buttons[1]);
        Program.Pass(0.5);
        Assert.NotNull(Page.Find<VelkText>("Content/Text").Text);
        Program.Click(Page.Find("OK Button"));
        Program.Pass(0.5);
        Assert.Equal(["Time limit: 90 s", "Guessing: When the face is done"], Labels);
        Assert.Empty(room.Asked);
    }

    /// <summary>Numbers stay in one line with their units.</summary>
    private static string WithSpaces(string text) => text.Replace('\u00A0', ' ').Replace('\u202F', ' ');

    /// <summary>
    /// The default rules differ between offline and other modes, so the mode picks them. Returns
    /// once the window is open, and the room can then be asked what it received.
    /// </summary>
    private SampleRoom Sit(GameTitle game, PlayMode mode)
    {
        var room = new SampleRoom(people: 2, computers: 0)
        {
            PlayMode = mode,
            GameRule = new ReactiveProperty<GameRule>(
                mode == PlayMode.Offline ? GameRule.DefaultOffline(game) : GameRule.DefaultOnline(game)),
        };
        Program.Await(() => WindowManager.Instance.OpenAsync(room, new LobbyOptionWindow(room), WindowLayer.Options));
        return room;
    }
}

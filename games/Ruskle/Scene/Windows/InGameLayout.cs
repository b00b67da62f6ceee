/*
 * Builds what lies over the studio during the game: the seats, the panels in the lower corners,
 * the balloons and the buttons for voting. Make places the large pieces and hands the repeated
 * ones to the Add methods, which mirror left and right through a 0 or 1. InGameUiElements finds
 * the objects by the names given here, such as "Turn/Value", so a name has to change in both.
 */
namespace GameScene.Ruskle;

/// <summary>The seats in two columns, below them what everybody draws; the middle belongs to the paper.</summary>
internal static class InGameLayout
{
    /// <summary>Of the plate of whose turn it is: less than elsewhere, because both sides are taken.</summary>
    public const float StepForward = 5;

    /// <summary>From one voter in a bar to the next.</summary>
    public const float VoterStep = 24;

    /// <summary>A voter's picture on a plate.</summary>
    public const float VoteSmall = 14;

    /// <summary>
    /// Also part of the height of what stands above the corner panels, so that those pieces move
    /// along when it changes.
    /// </summary>
    public const float Edge = 7;

    /// <summary>Of the title below the seats, in a tall window.</summary>
    public const float TitleHeight = 60;

    /// <summary>A piece of a player's line, beside the crayon.</summary>
    public static Vector2 Line { get; } = new(22, 7);

    private static readonly Vector2 VoteSize = new(64, 28);
    private static readonly Vector2 PanelSize = new(SeatLayout.Size.X, 56);

    public static void Make(SceneObject window)
    {
        window.AddTurnLine();
        window.AddAudiences();
        // Plates on the left face the middle with their right edge, 1, and those on the right with
        // their left edge, 0.
        window.AddSeatColumn("Players Left", HorizontalAlignment.Left, seat => AddDetails(seat, 1));
        window.AddSeatColumn("Players Right", HorizontalAlignment.Right, seat => AddDetails(seat, 0));
        AddWord(window, "Title", 0);
        AddWord(window, "Category", 1);
        // Stands 3 above the title's panel, at 7 + 56 + 3 = 66. With its height of 18 it ends at
        // 84, and the note begins at 7 + 56 + 24 = 87.
        window.Text("Role", 13, Palette.Paper, Vector2.Zero, new(Edge, Edge + PanelSize.Y + 3), new(PanelSize.X, 18)).Outlined();
        // The height is only a start: NoteUiElements replaces it with that of the text and a
        // margin as soon as a text is set. That is why the text inside may be 80 high on a card of
        // 56.
        var note = window.Box("Note", Vector2.Zero, new(Edge, Edge + PanelSize.Y + 24), PanelSize).With(Build.Paper(14));
        note.Text("Text", 12.5f, Palette.Ink, Build.Middle, default, new(PanelSize.X - 16, 80)).Wrapped(VerticalAlignment.Middle);
        AddCounter(window);
        window.AddWordEye(Vector2.Zero, new(Edge + PanelSize.X - 22, Edge + PanelSize.Y - 16), ButtonLook.Blue, 32);
        window.Box("Title Place", new(0.5f, 1), new(0, -74), default).PhaseTitle("Phase Title", Build.Middle, default);
        var navi = window.SelfOtherBalloon("Navi", new(0.5f, 0), new(0, 7));
        foreach (var whose in new[] { "Self", "Other" })
            navi.Find($"{whose}/Tip").Active = false;
        window.AddPlayerCall("Voter");
        window.Cover("Light");
        var found = window.Box("Found", Build.Middle, default, new(230, 52));
        found.Base("Base", Build.Plate(Palette.Ink));
        found.Text("Text", 30, Palette.Mine, Build.Middle, default, new(200, 42));
        found.Hidden();
        window.Description("Intro Desc", Build.Middle, default);
        window.AddPeekButton(Edge + 6);
        window.AddSecretCard(Palette.Paper);
    }

    /// <summary>What is drawn, and of which kind it is.</summary>
    private static void AddWord(SceneObject window, string name, float side)
    {
        // The side is the anchor and also picks the sign of the offset: 0 gives 7 from the left
        // edge, 1 gives -7 from the right one.
        var panel = window.Box(name, new(side, 0), new(side == 0 ? Edge : -Edge, Edge), PanelSize).Centered().With(Build.Paper(14));
        panel.Text("Title", 11.5f, Palette.Quiet, new(0.5f, 1), new(0, -5), new(PanelSize.X - 16, 15));
        panel.Text("Text", 19, Palette.Ink, new(0.5f, 0), new(0, 6), new(PanelSize.X - 14, 28));
        // Shares its place with the text. WordUiElements.Set shows it only for a null word, when
        // the text is empty, so the two don't cover each other.
        panel.Picture("Cross", Signs.EyeClosed, new(0.5f, 0), new(0, 6), new(28), Palette.Quiet);
        panel.Hidden();
    }

    private static void AddCounter(SceneObject window)
    {
        // Stands 8 above the category's panel, at 7 + 56 + 8 = 71.
        var counter = window.Box("Turn", new(1, 0), new(-Edge, Edge + PanelSize.Y + 8), new(64, 50)).Centered().With(Build.Paper(14));
        counter.Text("Title", 11.5f, Palette.Quiet, new(0.5f, 1), new(0, -5), new(56, 15));
        counter.Text("Value", 21, Palette.Number, new(0.5f, 0), new(0, 4), new(56, 28));
        counter.Hidden();
    }

    /// <param name="inside">The edge towards the middle: 1 for the right one.</param>
    private static void AddDetails(SceneObject seat, float inside)
    {
        // The line is a child of the crayon and reaches back to the left: 21 - 21 puts its start
        // at TextLeft. Being 22 wide, it ends 1 inside the crayon, so no gap shows between them.
        seat.Picture("Crayon", null, Vector2.Zero, new(SeatLayout.TextLeft + Line.X - 1, 4), new(13))
            .Picture("Line", null, Vector2.Zero, new(1 - Line.X, -1), Line);
        // The crayon ends at 21 + 13 = 34, the number fills 35 to 47 and the choice starts at 48.
        // A wider piece needs the ones after it moved.
        seat.Text("Number", 12, Palette.Quiet, Vector2.Zero, new(SeatLayout.TextLeft + 35, 1), new(12, 16));
        seat.Text("Choice", 11.5f, Palette.Quiet, Vector2.Zero, new(SeatLayout.TextLeft + 48, 1), new(59, 16), HorizontalAlignment.Left);
        for (var vote = 0; vote < PlayerUiElements.MostVotes; vote++)
            seat.Avatar($"Vote {vote + 1}", Vector2.Zero, new(SeatLayout.TextLeft, 2), VoteSmall);
        seat.Box("OK", Vector2.One, new(4, 4), new(20)).Centered().With(Build.Flat(Color.Hex("3CB54A")))
            .Picture("Sign", Signs.Check, Build.Middle, default, new(14));
        AddVoting(seat, inside);
    }

    /// <summary>Beside the plate: the button that accuses its player, and later the votes.</summary>
    private static void AddVoting(SceneObject seat, float inside)
    {
        const float Icon = 22;
        // Turns 0 and 1 into -1 and 1, the direction away from the plate, so that the same
        // distances serve both columns.
        var outwards = inside * 2 - 1;
        var button = seat.TextButton("Vote Button", ButtonLook.Blue, new(inside, 0.5f), new(outwards * (VoteSize.X + 9), 0), VoteSize, 13);
        button.Ring("Active", VoteSize.Y / 2, 3).Hidden();
        button.Hidden();
        var bar = seat.Box("Votes", new(inside, 0.5f), default, new(0, 30));
        // The pivot is on the side of the plate, so the bar keeps its distance of 9 and grows
        // outwards when it gets a width.
        bar.Rect.Pivot = new(1 - inside, 0.5f);
        bar.Rect.AnchoredPosition = new(outwards * 9, 0);
        bar.Base("Base", Build.Paper());
        bar.Text("Value", 19, Palette.Ink, new(1 - inside, 0.5f), new(outwards * 5, 0), new(27, 26));
        // The number takes 5 to 32, and the pictures follow at 33, 57, 81 and so on. With 22 for a
        // picture and a step of 24, 2 stay free between them.
        for (var vote = 0; vote < PlayerUiElements.MostVotes; vote++)
            bar.Avatar($"Voter {vote + 1}", new(1 - inside, 0.5f), new(outwards * (33 + vote * VoterStep), 0), Icon);
        bar.Hidden();
    }
}

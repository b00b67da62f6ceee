/*
 * Puts together the whole game window by calling the other layouts and the shared builders in
 * turn. The order of the calls in Make decides what covers what: the editing tools come first and
 * lie beneath the dark layer, the cards come after it and stay bright, and the notice comes last,
 * above everything else. Seats and balloons are made in their common form and then adjusted by
 * looking up their children by name, so those names have to match.
 */
namespace GameScene.Pindle;

/// <summary>
/// The seats at both sides, the cards below, what happens now above; the middle belongs to the face. The later, the higher it lies.
/// </summary>
internal static class InGameLayout
{
    public const float DescriptionBottom = 104;

    /// <summary>Between the left edge and the time.</summary>
    private const float NaviLeft = -28;

    /// <summary>Room for what everybody does, in letters that are read across a room.</summary>
    private const float SeatHeight = 41;

    public static void Make(SceneObject window)
    {
        EditLayout.Make(window);
        window.AddDark();
        window.GuideBalloon("Look Away", new(0.5f, 1), new(0, -8));
        CardLayout.Make(window);

        // What people say can be read over the cards, too.
        window.AddAudiences();
        // Both columns run the same changes on their seat, so left and right can't drift apart.
        AddColumn("Players Left", HorizontalAlignment.Left);
        AddColumn("Players Right", HorizontalAlignment.Right);
        window.SelfOtherBalloon("Navi", new(0.5f, 1), new(NaviLeft, -5))
            .Find("Self/Base").Avatar("Called", new(0, 0.5f), new(-29, 0), 40).Hidden();
        window.PhaseTitle("Phase Title", new(0.5f, 1), new(0, -6));
        window.Description("Phase Desc", new(0.5f, 0), new(0, DescriptionBottom));
        AnswerLayout.Make(window);
        AddResultText(window);
        RoundNaviLayout.Make(window);
        window.AddPlayerCall("Player Navi");
        window.AddSecretCard(CardLayout.Plate);
        window.AddShowButton("OK Button");
        AddNotice(window);

        void AddColumn(string name, HorizontalAlignment side) => window.AddSeatColumn(name, side, seat =>
        {
            seat.Rect.Size = new(SeatLayout.Size.X, SeatHeight);
            (seat.Find("Name").Rect.Size, seat.Find("Name").Get<Label>()!.Size) = (new(79, 19), 14.5f);
            seat.Find("Score").Rect.Put(Vector2.One, new(-10, -2), new(24, 20));
            seat.Find("Score").Get<Label>()!.Size = 17;
            // The three plates lie in the same place and none is hidden here; where several are
            // active, the later covers the earlier.
            AddRole(seat, "Maker", Palette.Orange.Lower, Palette.Paper);
            AddRole(seat, "Responder", Palette.Mist, Palette.Ink);
            AddRole(seat, "Choice", Palette.Title.Upper, Palette.Paper);
        });
    }

    private static void AddNotice(SceneObject window)
    {
        // Takes the usual description and only recolours it, so it follows any change to that
        // shape.
        var words = window.Description("Notice", new(0.5f, 1), new(0, -42));
        words.Find<Panel>("./Base").Paint(Palette.Orange);
        words.Find<VelkText>("./Text").Color = Palette.Paper;
    }

    private static void AddRole(SceneObject seat, string name, Color plate, Color ink)
    {
        // The text is 7 narrower than its plate, 3.5 on each side, so its box begins half a unit
        // right of TextLeft.
        var role = seat.Box(name, Vector2.Zero, new(SeatLayout.TextLeft - 3, 2.5f), new(77, 17)).Centered().With(Build.Flat(plate));
        role.Text("Text", 13.5f, ink, Build.Middle, default, new(70, 17));
    }

    private static void AddResultText(SceneObject window)
    {
        // Reaches from 196 - 175 = 21 to 371 right of the middle, before the tilt, and so leaves
        // the left half free.
        var words = window.Box("Result Text", Build.Middle, new(196, 0), new(350, 190)).Centered().With(Build.Paper(22));
        words.Transform.LocalRotation = Rotation.Euler(0, 0, 3);
        words.Text("Text", 34, Palette.Ink, Build.Middle, default, new(310, 160)).AsPhrase();
        words.Hidden();
    }
}

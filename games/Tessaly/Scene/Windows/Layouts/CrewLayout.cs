/*
 * Builds the window in which roles are chosen, in the measures of a wide window. Make lays the
 * mission plate, the question, the Pass button and the grid on one sheet, and AddCard puts a
 * single card into the grid. After that CrewSheet sizes and moves these parts at each update, and
 * GrowingGrid places the cards. CrewSheet finds the parts by name, so a name changed here must
 * change there too.
 */
namespace GameScene.Tessaly;

/// <summary>Beside the seats: the mission on top, and below it a card for everything that can be chosen.</summary>
internal static class CrewLayout
{
    private static readonly Vector2 Card = new(156, 105);

    public static void Make(SceneObject window)
    {
        var sheet = window.Cover("Sheet").With(new CrewSheet());
        sheet.Rect.Fill(left: 184, bottom: 8, right: 8, top: 52);
        // Anchored to both upper corners, the plate takes its width from the sheet: SizeDelta
        // holds 0 for the width and 52 for the height. CrewSheet relies on this when it sets
        // another height.
        var mission = sheet.Box("Mission", new(0, 1), default, new(608, 52));
        (mission.Rect.AnchorMax, mission.Rect.SizeDelta) = (Vector2.One, new(0, 52));
        mission.With(Build.Plate(Palette.Title, 14));
        mission.Text("Title", 11.5f, Palette.Paper, new(0, 1), new(12, -4), new(120, 14), HorizontalAlignment.Left);
        mission.Box("Tick", new(0, 0), new(11, 5), new(28)).With(Build.Flat(HeldThings.Good))
            .Picture("Sign", Signs.Check, Build.Middle, default, new(20));
        mission.Text("Count", 25, Palette.Paper, new(0, 0), new(43, 4), new(36, 30), HorizontalAlignment.Left);
        for (var star = 0; star < 4; star++)
            mission.Picture($"Star{star}", TessalySigns.Star, new(0, 0), new(80 + star * 13, 12), new(13), Palette.Mine);
        var text = mission.Cover("Text").With(new Label { Size = 13, Color = Palette.Paper, Wrap = true, BestFit = true, Vertical = VerticalAlignment.Middle })
            .With(new VelkText());
        text.Rect.Fill(left: 142, bottom: 5, right: 12, top: 5);

        var question = sheet.Text("Question", 16, Palette.Paper, new(0, 1), new(4, -57), new(404, 26), HorizontalAlignment.Left).Outlined();
        // CrewSheet places the question by its upper left corner, so the pivot has to lie there.
        question.Rect.SetPivotWithKeepingPosition(0, 1);
        sheet.TextButton("Pass", ButtonLook.White, Vector2.One, new(0, -57), new(196, 27), 13).WithKey();
        var cards = sheet.Cover("Cards").With(new GrowingGrid { Cell = Card, Gap = 6 });
        cards.Rect.Fill(top: 87);
        AddCard(cards);
    }

    private static void AddCard(SceneObject cards)
    {
        var card = cards.Press("Card", Build.Middle, default, Card);
        card.Base("Base", Build.Paper(12));
        card.Text("Name", 15, Palette.Ink, new(0, 1), new(9, -5), new(Card.X - 18, 20), HorizontalAlignment.Left);
        // It starts 10 from the bottom and is 105 - 35 = 70 high, so it ends at 80, just where the
        // name stops, 5 + 20 below the top.
        card.Text("Text", 12, Palette.Ink, new(0.5f, 0), new(0, 10), new(Card.X - 18, Card.Y - 35), HorizontalAlignment.Left, FontWeight.Medium).Wrapped();
        card.Picture("Die", Signs.Die, Build.Middle, new(0, -10), new(54), Palette.Ink);
        card.Picture("Star", TessalySigns.Star, Vector2.One, new(-7, -6), new(18), Color.Hex("F5A800"));
        card.Avatar("Avatar", Vector2.One, new(-4, -3), 24);
        card.Ring("Active", 12, 1).Hidden();
    }
}

/*
 * Builds the objects of the in-game window from fixed sizes, with Make calling one method for each
 * area. Positions count from an anchor and Y grows upwards, so distances from the top are
 * negative. Names are part of the contract: ShowAnswers, for one, finds the text under a button by
 * the name Hint.
 */
using System.Numerics;

namespace GameScene.Morvane;

/// <summary>The seats at the left, whose turn it is above, what the player can do below; the middle belongs to the table.</summary>
internal static class InGameLayout
{
    /// <summary>
    /// Sets only the width of the row; nothing here stops a fourth button. The back button is not
    /// counted.
    /// </summary>
    public const int MostButtons = 3;

    private const float SeatTop = 52;
    private const float SeatLeft = 7;
    private const float SeatGap = 6;
    private const float ButtonGap = 12;
    private const float ButtonBottom = 18;

    private static readonly Vector2 ButtonSize = new(162, 50);

    public static void Make(SceneObject window)
    {
        ExplorerLayout.AddName(window);
        ExplorerLayout.AddChat(window);
        ExplorerLayout.AddDice(window);
        AddAir(window);
        AddTurnLine(window);
        // Must come before the seats to lie behind them. The frame starts 4 further left and up
        // than the first seat and is 8 larger both ways, so 4 of it shows on each side.
        AddActivePlayer(window);
        AddAudiences(window);
        AddButtons(window);
        var seats = window.Box("Players", new(0, 1), new(SeatLeft, -SeatTop), SeatLayout.Size)
            .With(new LayoutGroup { Axis = LayoutAxis.Vertical, Spacing = SeatGap });
        SeatLayout.Make(seats);
        // Begins one gap to the right of the seats, at 7 + seat width + 6, so that labels kept
        // inside it do not cover them.
        window.Cover("Table Area").Rect.Fill(left: SeatLeft + SeatLayout.Size.X + SeatGap);
    }

    /// <summary>Hangs over the air marker on the table.</summary>
    private static void AddAir(SceneObject window)
    {
        var air = window.Box("AIR", new(0.5f, 1), new(0, -58), new(78, 28));
        // Puts the pivot a quarter of the height below the lower edge, 28 * 0.25 = 7. Placed on a
        // point, the counter therefore floats 7 above it and leaves room for the tip.
        air.Rect.SetPivotWithKeepingPosition(0.5f, -0.25f);
        air.Box("Tip", new(0.5f, 0), new(0, -9), new(14)).With(new Image { Sprite = Signs.Tip });
        air.Cover("Plate").With(Build.Paper(14));
        air.Text("Title", 11, Palette.Quiet, new(0, 0.5f), new(10, 0), new(30, 18));
        air.Text("Current", 20, Palette.Number, new(1, 0.5f), new(-8, 0.5f), new(30, 26)).Centered();
    }

    private static void AddTurnLine(SceneObject window)
    {
        var line = window.Box("Turn Line", new(0.5f, 1), new(0, -11), new(212, 35));
        line.Base("Base", Build.Plate(Palette.Orange));
        line.Text("Text", 16, Palette.Paper, Build.Middle, default, new(186, 26));
    }

    /// <summary>A yellow frame that goes from seat to seat, behind them.</summary>
    private static void AddActivePlayer(SceneObject window) => window
        .Box("Active Player", new(0, 1), new(SeatLeft - 4, -SeatTop + 4), SeatLayout.Size + new Vector2(8)).Centered()
        .With(new Panel { Color = Palette.Mine, ShadowDrop = 2.5f });

    private static void AddAudiences(SceneObject window)
    {
        var audiences = window.Box("Audiences", new(1, 1), new(-14, -120), new(150, 100));
        // Two places, 58 apart and 34 high, which leaves 24 between them for balloons and air. A
        // lookup has to use the names exactly as they are written here.
        for (var i = 0; i < 2; i++)
        {
            var place = audiences.Box($"Audiecne {i + 1}", new(1, 1), new(0, -i * 58), new(150, 34));
            place.Avatar("Avatar", new(1, 0.5f), default, 32);
            place.Text("Name", 11, Palette.Paper, new(1, 0.5f), new(-37, 0), new(90, 18), HorizontalAlignment.Right).Outlined();
            place.Balloon("Chat Message", new(1, 0.5f), new(-130, 7), HorizontalAlignment.Right);
        }
    }

    private static void AddButtons(SceneObject window)
    {
        // Room for three buttons and the two gaps between them: 3 * 162 + 2 * 12 = 510 wide, 50
        // high.
        var room = new Vector2(MostButtons * ButtonSize.X + (MostButtons - 1) * ButtonGap, ButtonSize.Y);
        var group = window.Box("Buttons", new(0.5f, 0), new(0, ButtonBottom), room)
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = ButtonGap });
        // One button is enough, because ShowAnswers creates one from it for each answer.
        var button = group.TextButton("Button", ButtonLook.Blue, new(0, 0.5f), default, ButtonSize);
        // The label moves up by 7 to make room for the hint, which is 14 high and stands 7 above
        // the lower edge.
        var label = button.Find("./Text").Rect;
        (label.AnchoredPosition, label.Size) = (new(0, 7), new(ButtonSize.X - 22, 24));
        button.Text(
            "Hint", 10, Palette.Paper, new(0.5f, 0), new(0, 7), new(ButtonSize.X - 20, 14), weight: FontWeight.Medium);
        // Stands 7 above the answers, 18 + 50 + 7 = 75 from the bottom.
        window.Text("Question", 16, Palette.Paper, new(0.5f, 0), new(0, ButtonBottom + ButtonSize.Y + 7), new(500, 24)).Outlined();
        // Raised by 6 to share the middle line of the higher answer buttons: 24 + 38 / 2 and 18 +
        // 50 / 2 are both 43.
        window.TextButton("Back Button", ButtonLook.White, new(0.5f, 0), new(-168, ButtonBottom + 6), new(104, 38), 15).WithKey();
    }
}

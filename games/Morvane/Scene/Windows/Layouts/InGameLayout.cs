namespace GameScene.Morvane;

/// <summary>The seats at the left, whose turn it is above, what the player can do below; the middle belongs to the table.</summary>
internal static class InGameLayout
{
    public static void Make(SceneObject window)
    {
        ExplorerLayout.AddName(window);
        ExplorerLayout.AddChat(window);
        ExplorerLayout.AddDice(window);
        AddAir(window);
        window.AddTurnLine();
        window.AddAudiences();
        window.AddAnswers();
        window.PhaseTitle("Round End", Build.Middle, new(0, 60));
        window.Description("What Happened", new(0.5f, 1), new(0, -10));
        window.AddSeats(DiverLayout.AddDetails);
    }

    /// <summary>Hangs over the air marker on the table.</summary>
    private static void AddAir(SceneObject window)
    {
        var air = window.Box("AIR", new(0.5f, 1), new(0, -58), new(78, 28));
        air.Rect.SetPivotWithKeepingPosition(0.5f, -0.25f);
        var balloon = air.Cover("Balloon");
        balloon.Box("Tip", new(0.5f, 0), new(0, -9), new(14)).With(new Image { Sprite = Signs.Tip });
        balloon.Cover("Plate").With(Build.Paper(14));
        balloon.Text("Title", 11.5f, Palette.Quiet, new(0, 0.5f), new(10, 0), new(30, 18));
        balloon.Text("Current", 20, Palette.Number, new(1, 0.5f), new(-8, 0.5f), new(30, 26)).Centered();
    }
}

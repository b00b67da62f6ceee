namespace GameScene.Tessaly;

/// <summary>On the plate of a seat the role, and below it the backpack with all that is in it.</summary>
internal static class ExplorerLayout
{
    public const float Slot = 24;

    /// <summary>From one plate to the next: the backpack lies between them.</summary>
    public const float Spacing = 31;

    private static readonly Vector2 Backpack = new(6 * Slot + 4, 25);

    public static void AddDetails(SceneObject seat)
    {
        seat.Text("Role", 11.5f, Palette.Quiet, Vector2.Zero, new(SeatLayout.TextLeft, 3), new(74, 15), HorizontalAlignment.Left);
        var hand = seat.Box("Hand", Vector2.Zero, new(2, -Backpack.Y - 1), Backpack);
        hand.Cover("Danger", -3).With(Build.Flat(Palette.Red.Upper, 9)).With(new Alarm()).Hidden();
        for (var slot = 0; slot < 6; slot++)
            hand.Box($"Slot{slot}", new(0, 0.5f), new(2 + slot * Slot, 0), new(Slot - 1.5f, 23)).With(Build.Flat(Palette.Ink.WithAlpha(0.62f), 5));
        hand.Box("Thing", new(0, 0.5f), default, new(17, 21)).Centered().WithThing(new(15.5f, 20));
    }
}

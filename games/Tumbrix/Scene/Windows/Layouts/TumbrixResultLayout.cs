namespace GameScene.Tumbrix;

/// <summary>The usual list with two numbers: the penalties that decide, and the chests that are left. Below it what the pile was like at its best.</summary>
internal static class TumbrixResultLayout
{
    /// <summary>Around the small chests, which may have the color of the plate below.</summary>
    public const float PaperEdge = 4;

    private const float RowWidth = 320;

    /// <summary>From the middle of the screen to that of what the list leaves free.</summary>
    private const float Aside = -176;

    public static void Make(SceneObject window)
    {
        ResultLayout.Make(window);
        var list = window.Find("Result");
        var row = list.Find("Player");
        (list.Rect.Size, row.Rect.Size) = (list.Rect.Size with { X = RowWidth }, row.Rect.Size with { X = RowWidth });
        row.Find("Coin").Destroy();
        row.Find("Name").Rect.Size = new(92, 26);
        row.Box("Penalties Paper", Vector2.Zero, new(92 - PaperEdge, 2), new(0, 15)).With(Build.Flat(Palette.Paper));
        row.Chests("Penalties", new(0, 0), new(92, 4), 92, 11);
        row.Picture("Lost", Signs.LostChest, new(1, 0.5f), new(-108, 0), new(21), Palette.Ink);
        row.Find("Score").Rect.Put(new(1, 0.5f), new(-78, 0), new(30, 32));
        row.Picture("Chest", Signs.Chest, new(1, 0.5f), new(-61, 0), new(17), Palette.Quiet);
        row.Text("Left", 15, Palette.Quiet, new(1, 0.5f), new(-38, 0), new(22, 24), HorizontalAlignment.Left);
        row.Text("Date", 11, Palette.Quiet, Vector2.Zero, new(92, 4), new(134, 15), HorizontalAlignment.Left).Hidden();
        row.Text("Time", 11, Palette.Quiet, Vector2.UnitX, new(-38, 4), new(66, 15)).Hidden();
        window.Find("Heading").Rect.AnchoredPosition = new(Aside, 78);
        window.AddReason();
        var back = window.Find("Back Button");
        back.Rect.Put(new(0.5f, 0), new(Aside + 72, 18), new(150, 42));
        back.Get<TallPlace>()!.Offset += new Vector2(72, 0);
        AddRecord(window);
        window.TextButton("Replay Button", ButtonLook.White, new(0.5f, 0), new(Aside - 78, 21), new(136, 36), 15).WithKey().ForEverybody()
            .With(new TallPlace { At = new(0.5f, 0), Offset = new(-78, 39) });
    }

    private static void AddRecord(SceneObject window)
    {
        var record = window.Box("Record", new(0, 1), new(14, -14), new(190, 54)).With(Build.Paper(16));
        record.Text("Title", 12, Palette.Quiet, new(0.5f, 1), new(0, -6), new(170, 16));
        record.Picture("Chest Sign", Signs.Chest, Vector2.Zero, new(16, 8), new(20), Palette.Ink);
        record.Text("Coffers", 16, Palette.Ink, Vector2.Zero, new(40, 7), new(34, 22), HorizontalAlignment.Left);
        record.Picture("Plank Sign", Signs.Plank, Vector2.Zero, new(84, 8), new(20), Palette.Ink);
        record.Text("Area", 16, Palette.Ink, Vector2.Zero, new(108, 7), new(70, 22), HorizontalAlignment.Left);
    }
}

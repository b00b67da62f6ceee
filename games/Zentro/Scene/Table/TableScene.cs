namespace GameScene.Zentro;

/// <summary>
/// The places of everything on the table. In the middle is the market, with the pile, the chips, and each card before who sold it. Around it
/// everybody has a part of the table for their cards and coins.
/// </summary>
public static class TableScene
{
    /// <summary>From the middle of the table to its edges.</summary>
    public static readonly Vector2 Half = new(4.55f, 2.55f);

    /// <summary>From there to the edges of the market.</summary>
    public static readonly Vector2 MarketHalf = new(2.96f, 0.87f);

    public static readonly Vector3 PileNumber = new(-1.62f, 0.006f, 1.06f);

    /// <summary>Of a card on the leather.</summary>
    private const float Lying = 0.004f;

    /// <summary>From the row of sold cards to the columns of the same player, with room for chips between them.</summary>
    private const float Behind = 1.22f;

    private const float CameraTilt = 60;
    private const float CameraDistance = 11.4f;
    private const float FieldOfView = 30;

    /// <summary>A hand is held that far from the camera.</summary>
    private const float HandDistance = 7;

    private static readonly Vector3 Aim = new(0, 0, -0.45f);

    public static SceneObject Build()
    {
        var scene = new SceneObject("Zentro");
        Put(scene, "TablePosition", Vector3.Zero);
        Put(scene, "Cards", Vector3.Zero);
        var positions = Put(scene, "Positions", Vector3.Zero);

        // The cards of the pile show their backs.
        Put(positions, "Pile", new Vector3(-1.62f, Lying, 0.42f), Rotation.About(Vector3.UnitZ, 180));
        Put(positions, "UnusedCards", new Vector3(-1.67f, Lying, -0.42f), Rotation.About(Vector3.UnitZ, 180));
        var chips = Put(positions, "InitChip", new Vector3(1.62f, Lying, 0));
        foreach (var (i, company) in Constant.Companies.Index())
            Put(chips, ComponentAsset.NameOf(company), new Vector3(-0.2f + i % 2 * 0.4f, 0, 0.42f - i / 2 * 0.42f));

        AddSeat(positions, 0, market: 0.41f, coins: new(-2.2f, -1.9f), hand: new(2.1f, -1.95f));
        AddSeat(positions, 1, market: 2.5f, coins: new(-3.8f, -1.8f), hand: new(-3.85f, 1.9f));
        AddSeat(positions, 2, market: 0.41f, coins: new(2.2f, 1.9f), hand: new(-2.1f, 1.95f));
        AddSeat(positions, 3, market: 2.5f, coins: new(3.8f, -1.8f), hand: new(3.85f, 1.9f));
        AddCamera(scene);
        return scene;
    }

    /// <param name="side">Near, left, far or right.</param>
    /// <param name="market">From the middle of the table to the row of sold cards.</param>
    /// <param name="coins">Where the heap is, on the table.</param>
    /// <param name="hand">Where the cards are held, over the table.</param>
    private static void AddSeat(SceneObject positions, int side, float market, Vector2 coins, Vector2 hand)
    {
        var seat = Put(positions, $"Player{side + 1}", Vector3.Zero, Rotation.About(Vector3.UnitY, 90 * side));
        Put(seat, "Market", new Vector3(0, Lying, -market));
        Put(seat, "Established", new Vector3(0, Lying, -market - Behind));

        // At the heads of the columns, so that it covers none of the cards that are counted.
        Put(seat, "Count", new Vector3(0, Lying, 0.7f - market - Behind));
        Put(seat, "Coin", seat.Transform.ToLocal(new Vector3(coins.X, 0, coins.Y)));

        // Seen from above they show their backs.
        Put(seat, "Hand", seat.Transform.ToLocal(new Vector3(hand.X, 0.45f, hand.Y)),
            Rotation.About(Vector3.UnitX, -20) * Rotation.About(Vector3.UnitZ, 180));
    }

    private static void AddCamera(SceneObject scene)
    {
        var (sin, cos) = MathF.SinCos(CameraTilt * MathF.PI / 180);
        var forward = new Vector3(0, -sin, cos);
        var pivot = Put(scene, "Camera Pivot", Aim - forward * CameraDistance, Rotation.Look(forward));
        var camera = new SceneObject("Main Camera", pivot);
        camera.Add(new Camera { FieldOfView = FieldOfView, NarrowestAspect = 1.7f, Near = 0.5f, Far = 40, Background = Color.Hex("F7A823") });
        var sun = Put(scene, "Sun", Vector3.Zero, Rotation.Look(new Vector3(0.6f, -1, -0.25f)));
        sun.Add(new Sun { Reach = 6, Softness = 0.05f, Color = Color.Hex("FFE9C4") });

        // The own hand is held before the camera, at the lower edge of the picture.
        var low = 0.78f * HandDistance * MathF.Tan(FieldOfView * MathF.PI / 360);
        var hand = Put(scene, "Own Hand", pivot.Transform.ToWorld(new Vector3(0.1f, -low, HandDistance)), Rotation.Look(pivot.Transform.Up, -forward));
        hand.Transform.LocalScale = new Vector3(1.9f, 1, 1);
    }

    private static SceneObject Put(SceneObject parent, string name, Vector3 position, Quaternion? rotation = null)
    {
        var place = new SceneObject(name, parent);
        (place.Transform.LocalPosition, place.Transform.LocalRotation) = (position, rotation ?? Quaternion.Identity);
        return place;
    }
}

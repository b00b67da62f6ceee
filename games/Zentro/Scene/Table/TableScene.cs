namespace GameScene.Zentro;

/// <summary>
/// The places of everything on the table, all of which can be read from where we sit. The others are along the far edge, the market goes across the
/// middle, and before us are our cards, between the bosses of the six companies.
/// </summary>
public static class TableScene
{
    /// <summary>From the middle of the table to its edges.</summary>
    public static readonly Vector2 Half = new(4.9f, 2.95f);

    /// <summary>The strip of the market, from its lower to its upper edge.</summary>
    public static readonly Vector2 MarketStrip = new(-0.72f, 0.2f);

    public static readonly Vector3 PileNumber = new(-2.92f, 0.006f, -0.26f);

    /// <summary>Opposite of us nobody sits when three play.</summary>
    public static readonly Vector3 FreeSeat = new(0, 0.006f, 1.5f);

    /// <summary>Of a card on the leather.</summary>
    private const float Lying = 0.004f;

    /// <summary>So low that it puts nothing into the shade.</summary>
    private const float HandHeight = 0.2f;

    private const float MarketRow = -0.26f;

    private const float CameraTilt = 60;
    private const float CameraDistance = 11.4f;
    private const float FieldOfView = 30;

    /// <summary>Also in our own turn, seen from closer by, a narrower picture shows the whole width.</summary>
    private const float NarrowestAspect = 1.78f;

    private static readonly Vector3 Aim = new(0, 0, -0.1f);

    public static SceneObject Build()
    {
        var scene = new SceneObject("Zentro");
        Put(scene, "TablePosition", Vector3.Zero);
        Put(scene, "Cards", Vector3.Zero);
        var positions = Put(scene, "Positions", Vector3.Zero);

        // The cards of the pile show their backs.
        Put(positions, "Pile", new Vector3(-3.5f, Lying, MarketRow), Rotation.About(Vector3.UnitZ, 180));
        Put(positions, "UnusedCards", new Vector3(-4.35f, Lying, MarketRow), Rotation.About(Vector3.UnitZ, 180));
        var chips = Put(positions, "InitChip", Vector3.Zero);
        foreach (var company in Constant.Companies)
            Put(chips, ComponentAsset.NameOf(company), BossOf(company) + new Vector3(0, Lying, -0.42f));

        AddSeat(positions, 0, new(0, -1.42f), market: -0.16f, coins: new(-1.6f, -2.35f), hand: new(2.1f, -2.3f));
        AddSeat(positions, 1, new(-3.2f, 1.02f), market: -1.98f, coins: new(-2.0f, 1.72f), hand: new(-2.09f, 2.3f));
        AddSeat(positions, 2, new(0, 1.02f), market: 1.66f, coins: new(1.24f, 1.72f), hand: new(1.25f, 2.3f));
        AddSeat(positions, 3, new(3.2f, 1.02f), market: 3.48f, coins: new(4.4f, 1.72f), hand: new(4.55f, 2.3f));
        AddCamera(scene);
        return scene;
    }

    /// <summary>
    /// Before the camera, at the lower edge of the picture as it is now. A high picture has room for larger cards below the table.
    /// </summary>
    public static Vector3 PlaceOfOwnHand()
    {
        var room = Math.Clamp(NarrowestAspect / ScreenUtility.GetAspectRate() - 1, 0, 0.8f) / 0.8f;
        var distance = float.Lerp(7, 5, room);
        return new Vector3(0.1f, -float.Lerp(0.78f, 1.35f, room) * distance * MathF.Tan(FieldOfView * MathF.PI / 360), distance);
    }

    /// <summary>Where the boss of a company stands, with its chip before the feet.</summary>
    public static Vector3 BossOf(Company company)
    {
        var (side, number) = int.DivRem((int)company, 3);
        return new Vector3((side == 0 ? -4.2f : 2.6f) + 0.8f * number, 0, -1.4f);
    }

    /// <param name="side">Near, left, far or right.</param>
    /// <param name="established">The middle of the heads of the columns.</param>
    /// <param name="market">The middle of what the player has sold, along the market.</param>
    /// <param name="coins">Where the heap is, on the table.</param>
    /// <param name="hand">Where the cards are held, over the table.</param>
    private static void AddSeat(SceneObject positions, int side, Vector2 established, float market, Vector2 coins, Vector2 hand)
    {
        var seat = Put(positions, $"Player{side + 1}", Vector3.Zero);
        Put(seat, "Market", new Vector3(market, Lying, MarketRow));
        Put(seat, "Established", new Vector3(established.X, Lying, established.Y));

        // At the heads of the columns, so that it covers none of the cards that are counted.
        Put(seat, "Count", new Vector3(established.X, Lying, established.Y + 0.7f));
        Put(seat, "Coin", new Vector3(coins.X, 0, coins.Y));

        // Seen from above they show their backs; cards leave them towards the table.
        var towards = Rotation.About(Vector3.UnitY, side == 0 ? 0 : 180);
        Put(seat, "Hand", new Vector3(hand.X, HandHeight, hand.Y), towards * Rotation.About(Vector3.UnitX, -20) * Rotation.About(Vector3.UnitZ, 180));
    }

    private static void AddCamera(SceneObject scene)
    {
        var (sin, cos) = MathF.SinCos(CameraTilt * MathF.PI / 180);
        var forward = new Vector3(0, -sin, cos);
        var pivot = Put(scene, "Camera Pivot", Aim - forward * CameraDistance, Rotation.Look(forward));
        var camera = new SceneObject("Main Camera", pivot);
        camera.Add(new Camera { FieldOfView = FieldOfView, NarrowestAspect = NarrowestAspect, Near = 0.5f, Far = 40, Background = Color.Hex("F7A823") });
        var sun = Put(scene, "Sun", Vector3.Zero, Rotation.Look(new Vector3(0.6f, -1, -0.1f)));
        sun.Add(new Sun { Reach = 6, Softness = 0.05f, Color = Color.Hex("FFE9C4") });

        Put(pivot, "Own Hand", PlaceOfOwnHand(), Rotation.Look(Vector3.UnitY, -Vector3.UnitZ)).Transform.LocalScale = new Vector3(1.9f, 1, 1);
    }

    private static SceneObject Put(SceneObject parent, string name, Vector3 position, Quaternion? rotation = null)
    {
        var place = new SceneObject(name, parent);
        (place.Transform.LocalPosition, place.Transform.LocalRotation) = (position, rotation ?? Quaternion.Identity);
        return place;
    }
}

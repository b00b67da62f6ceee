/*
 * Sets up the surfaces once the number of players is known: the felt with a floor under it, a
 * walled pad for the prize, one at each seat, and the tray. The walls are fixed physics boxes
 * without a mesh, so they stop dropped pieces but aren't drawn.
 */
namespace GameScene.Ombrel;

/// <summary>What the pieces lie on. Walls that nobody sees keep falling stones where they belong.</summary>
internal static class TableTop
{
    private const float WallHeight = 3;
    private const float WallThickness = 0.04f;

    private static readonly Vector2 HandSize = new(0.66f, 0.52f);
    private static readonly Vector2 AuctionSize = new(1.12f, 1.30f);

    /// <summary>With a pad for each player.</summary>
    /// <returns>The tray for the discarded stones.</returns>
    public static SceneObject Lay(SceneElements scene, ComponentAsset components, int players)
    {
        var felt = components.GetFelt.Instantiate(scene.World);
        // The box is centred on its place, so its upper face lies at -0.49 + 0.5 = 0.01.
        AddWall(scene.World, new Vector3(30, 1, 30), new Vector3(0, -0.49f, 0));
        Lay(components.GetAuction, scene.World, scene.BoardCenter.Position + new Vector3(0, 0, 0.06f), AuctionSize);
        foreach (var (seat, position) in scene.PlayerPositions.Index())
        {
            var place = position.Root.Transform;
            // The seat must move before its pad is laid, since the pad takes the seat's world
            // position. With three players the first one goes to -0.737 - 0.052 = -0.789.
            place.LocalPosition = place.LocalPosition with { X = TableScene.SeatX(seat, players) };
            position.Root.Active = seat < players;
            Lay(components.GetHand, position.Root, place.Position, HandSize);
        }
        var trayPlace = new SceneObject("Tray Place", scene.World);
        // Updating at once gives the tray its place and size before anything else reads them.
        trayPlace.Add(new TallWindow { Tray = trayPlace.Transform, TrayHome = scene.TrashPosition, Felt = felt.Get<MeshRenderer>()! }).Update();
        return components.GetTray.Instantiate(trayPlace);
    }

    private static void Lay(SceneObject template, SceneObject parent, Vector3 place, Vector2 inside)
    {
        var pad = template.Instantiate(parent);
        pad.Transform.Position = place;
        // Half the wall's thickness is added so that the inner faces enclose exactly the given
        // size: for a width of 0.66 the walls stand at 0.35, and their inner faces at 0.33.
        var middle = (inside + new Vector2(WallThickness)) / 2;
        foreach (var side in (int[])[-1, 1])
        {
            AddWall(pad, new Vector3(WallThickness, WallHeight, inside.Y), new Vector3(side * middle.X, WallHeight / 2, 0));
            AddWall(pad, new Vector3(inside.X, WallHeight, WallThickness), new Vector3(0, WallHeight / 2, side * middle.Y));
        }
    }

    private static void AddWall(SceneObject parent, Vector3 size, Vector3 place)
    {
        var wall = new SceneObject("Wall", parent);
        wall.Transform.LocalPosition = place;
        wall.Add(new PhysicsPiece { Shape = PhysicsShape.Box(size), Motion = PieceMotion.Fixed });
    }
}

/*
 * Builds one player's tray and tiles under a common root, with a shine on each tile and one
 * sparkle for the whole square. The constructor fills Tiles first and then gives that dictionary
 * to the animator, which lays the tiles out from the player's set. Wrong marks, the sparkle and
 * the shaking are handled here, apart from the animator.
 */
namespace GameScene.Ferrow;

/// <summary>A player's nine tiles on the table, with all that can happen to them.</summary>
public sealed class TileSquare
{
    private readonly Dictionary<TileId, ParticleBurst> shines = [];
    private readonly Sparkle sparkle;
    private readonly MeshRenderer rim;

    /// <param name="parent">Where all squares lie.</param>
    /// <param name="color">Of the tray's rim.</param>
    public TileSquare(SceneObject parent, Vector3 place, Player player, Color color, ComponentAsset component, FxAsset fx)
    {
        Root = new SceneObject($"TileRoot{player.Id}", parent);
        Root.Transform.LocalPosition = place;
        var tray = component.GetTray.Instantiate(Root);
        rim = tray.Find("Rim").Get<MeshRenderer>()!;
        rim.Color = color;
        foreach (var reference in Constant.TileReferences)
        {
            var piece = component.GetTile(reference.Id).Instantiate(Root);
            Tiles.Add(reference.Id, new TileObject(piece, reference.Id));
            // A child of the tile, so it goes wherever the tile is moved.
            var shine = fx.GetFinishFx.Instantiate(piece);
            shine.Transform.LocalPosition = new Vector3(0, 0.09f, 0);
            shines.Add(reference.Id, shine.Get<ParticleBurst>()!);
        }
        sparkle = fx.GetCompleteFx.Instantiate(Root).Get<Sparkle>()!;
        sparkle.Transform.LocalPosition = new Vector3(0, 0.3f, 0);
        Animator = new Tile3dAnimator(Tiles);
        Animator.Reset(player.TileSet);
    }

    public SceneObject Root { get; }

    public Dictionary<TileId, TileObject> Tiles { get; } = [];

    public Tile3dAnimator Animator { get; }

    /// <summary>In the world.</summary>
    public Vector3 PlaceOf(Position position) => Root.Transform.ToWorld(TableScene.PlaceOf(position));

    public void Celebrate(TileSet tiles)
    {
        Animator.Celebrate(tiles);
        foreach (var shine in shines.Values)
            shine.Emit(1, Core.Host.Random);
        sparkle.Play();
    }

    /// <summary>No, it says.</summary>
    public void Shake()
    {
        var (root, home) = (Root.Transform, Root.Transform.LocalPosition);
        // Six times pi gives three full swings, which shrink as way grows: at a quarter of the
        // time the offset is -1 * 0.75 * 0.09 = -0.0675. At the end it is exactly 0, so the square
        // rests at home again.
        Tween.Run(0.4f, Ease.Linear, way =>
            root.LocalPosition = home + new Vector3(way < 1 ? MathF.Sin(way * 6 * MathF.PI) * (1 - way) * 0.09f : 0, 0, 0)).Detach();
    }

    /// <summary>Shows the winner's tiles, whose square this may not have been.</summary>
    public void ShowWinner(TileSet tiles, Color color)
    {
        // Must come before Play, as it also stops the sparkle.
        Clear();
        rim.Color = color;
        Animator.Reset(tiles);
        sparkle.Play();
    }

    /// <summary>
    /// Only adds marks; those set earlier stay until Clear.
    /// </summary>
    public void SetWrong(IEnumerable<TileId> tiles)
    {
        foreach (var id in tiles)
            Tiles[id].Wrong = true;
    }

    /// <summary>The round is over: nothing is marked any more.</summary>
    public void Clear()
    {
        sparkle.Stop();
        foreach (var tile in Tiles.Values)
            tile.Wrong = false;
    }
}

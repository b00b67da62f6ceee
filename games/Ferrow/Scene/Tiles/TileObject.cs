namespace GameScene.Ferrow;

/// <summary>A tile on the table. Only its mesh turns over; the marks around it stay.</summary>
public sealed class TileObject
{
    /// <summary>Of a tile that a hand has taken.</summary>
    private const float LiftedSize = 1.08f;

    private readonly SceneObject selecting;
    private readonly SceneObject wrong;
    private IDisposable beating = Disposable.Empty;

    public TileObject(SceneObject root, TileId id)
    {
        (Root, Id) = (root, id);
        (MeshTransform, selecting, wrong) = (root.Find("Mesh").Transform, root.Find("Selecting"), root.Find("Wrong"));
        selecting.Active = wrong.Active = false;
    }

    public SceneObject Root { get; }

    public TileId Id { get; }

    public Transform Transform => Root.Transform;

    public Transform MeshTransform { get; }

    /// <summary>It is the one that something will happen to.</summary>
    public bool Selecting
    {
        get => selecting.Active;
        set
        {
            if (selecting.Active == value)
                return;
            selecting.Active = value;
            beating.Dispose();
            beating = value ? UiAnimation.Beat(selecting, scale: 0.25f) : Disposable.Empty;
        }
    }

    /// <summary>A hand is on it.</summary>
    public bool IsLifted
    {
        set => Transform.LocalScale = new Vector3(value ? LiftedSize : 1);
    }

    /// <summary>It isn't what the pattern wants.</summary>
    public bool Wrong
    {
        set => wrong.Active = value;
    }
}

namespace GameScene.Ferrow;

/// <summary>A tile on the table. Only its mesh turns over; the marks around it stay.</summary>
public sealed class TileObject
{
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

    /// <summary>It isn't what the pattern wants.</summary>
    public bool Wrong
    {
        set => wrong.Active = value;
    }
}

namespace GameScene.Tessaly;

/// <summary>
/// In a tall window the piles of cards lie before the way and not beside it, and the camera comes closer: so the way fills the whole width,
/// below the seats.
/// </summary>
public sealed class TableShape : Component, IUpdate
{
    private static readonly (string Name, Vector3 Wide, Vector3 Tall)[] Places =
    [
        ("Pile Position", new(2.04f, 0, 0.9f), new(-0.55f, 0, -1.2f)),
        ("Discard Position", new(2.01f, 0, 0.28f), new(0.2f, 0, -1.2f)),
        ("Storm Position", new(1.98f, 0, -0.34f), new(0.95f, 0, -1.2f)),
        ("Camera Pivot", new(0, 0, 0.04f), new(0.2f, 0, 0.73f)),
    ];

    private readonly Subject<Unit> changed = new();
    private bool? isTall;

    /// <summary>What lies on the piles has to follow.</summary>
    public Observable<Unit> Changed => changed;

    public void Update()
    {
        var isTall = ScreenUtility.IsTall;
        if (isTall == this.isTall)
            return;
        this.isTall = isTall;
        foreach (var (name, wide, tall) in Places)
            Object.Find(name).Transform.LocalPosition = isTall ? tall : wide;
        Object.Find<Camera>("Camera").NarrowestAspect = isTall ? 1.22f : 1.78f;
        changed.OnNext(Unit.Default);
    }

    protected override void OnEnabled() => Update();
}

namespace GameScene.Oskary;

/// <summary>A person tile on the table.</summary>
public sealed class PersonTileObject
{
    private const float EyeSeconds = 0.3f;
    private const float Risen = 0.1f;

    private readonly SceneObject eye;
    private CancellationTokenSource pulse = new();

    public PersonTileObject(SceneObject root)
    {
        Root = root;
        (Watermark, Guilty, eye) = (root.Find("Watermark"), root.Find("Guilty"), root.Find("Eye"));
        Watermark.Active = Guilty.Active = eye.Active = false;
    }

    public SceneObject Root { get; }

    public Transform Transform => Root.Transform;

    /// <summary>Its value, faint on the back, for whoever has seen it.</summary>
    public SceneObject Watermark { get; }

    /// <summary>A red frame around the criminal.</summary>
    public SceneObject Guilty { get; }

    /// <summary>It rises and hovers while it can be chosen, and settles again.</summary>
    /// <param name="height">Where it lies.</param>
    public async Task SetSelecting(bool isSelecting, float height)
    {
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(Tween.Renew(this), Root.Lifetime);
        if (!isSelecting)
        {
            await Transform.MoveAxisTo(1, height, 0.2f, Ease.OutQuart, ended.Token);
            return;
        }
        await Transform.MoveAxisTo(1, height + Risen, 0.3f, Ease.OutQuart, ended.Token);
        await Tween.Swing(
            1.2f, rest: 0, Ease.OutSine, way => Transform.Position = Transform.Position with { Y = height + Risen * (1 - 0.8f * way) },
            ended.Token);
    }

    /// <summary>Marks the suspect that the next player may not look at. Ends when the mark is there or gone.</summary>
    public async Task SetEyeVisible(bool isVisible, CancellationToken token, SkipToken skipToken)
    {
        if (eye.Active == isVisible)
            return;
        pulse.Cancel();
        if (!isVisible)
        {
            await eye.Transform.ScaleTo(0, EyeSeconds, Ease.OutQuart, token, skipToken);
            eye.Active = false;
            return;
        }
        pulse = CancellationTokenSource.CreateLinkedTokenSource(eye.Lifetime);
        (eye.Active, eye.Transform.LocalScale) = (true, Vector3.Zero);
        await eye.Transform.ScaleTo(1, EyeSeconds, Ease.OutQuart, token, skipToken);
        Pulse(pulse.Token).Detach();
    }

    private Task Pulse(CancellationToken token) =>
        Tween.Swing(0.8f, rest: 0, Ease.OutSine, way => eye.Transform.LocalScale = new Vector3(1 - 0.1f * way), token);
}

namespace Ui;

/// <summary>Where players point and click in the scene, whichever pointer they use.</summary>
public sealed class InputActionManager : Component
{
    private ZaboInputAction? actions;

    [NotCopied]
    public InGameActions InGame =>
        actions?.InGame ?? throw new InvalidOperationException($"{Object.FullPath} isn't in a scene yet.");

    protected override void OnCreated()
    {
        actions = new ZaboInputAction(Core.Host.Input);
        InGame.Get.Enable(InGame.Point, InGame.Click, InGame.RightClick);
    }

    protected override void OnDestroyed() => actions?.Dispose();
}

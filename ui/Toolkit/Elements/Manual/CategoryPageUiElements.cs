namespace Ui.UiElements;

/// <summary>Lit while its page is shown.</summary>
public sealed class CategoryPageUiElements : ElementSet
{
    public SceneObject Active { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Active = mapper.Get("Active");
    }
}

namespace Ui.UiElements;

/// <summary>A game in the row of icons.</summary>
public sealed class GameIconUiElements : ElementSet
{
    public VelkButton Button { get; private set; } = null!;
    public VelkImage Image { get; private set; } = null!;
    public SceneObject NewBadge { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Get<VelkButton>();
        Image = mapper.Get<VelkImage>("Image");
        NewBadge = mapper.Get("New Badge");
    }
}

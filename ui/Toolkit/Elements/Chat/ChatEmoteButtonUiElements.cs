namespace Ui.UiElements;

public sealed class ChatEmoteButtonUiElements : ElementSet
{
    public VelkImage Image { get; private set; } = null!;
    public VelkButton Button { get; private set; } = null!;
    public SceneObject Active { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Image = mapper.Get<VelkImage>("Text");
        Button = mapper.Get<VelkButton>();
        Active = mapper.Get("Active");
    }
}

namespace Ui.UiElements;

/// <summary>A text button under a cover while it can't be pressed.</summary>
public sealed class DisableableTextButtonUiElements : TextButtonUiElements
{
    public SceneObject Disabled { get; private set; } = null!;
    public VelkText DisabledTextObject { get; private set; } = null!;

    public string DisabledText
    {
        set => DisabledTextObject.Text = value;
    }

    public override bool Interactable
    {
        set
        {
            base.Interactable = value;
            Disabled.Active = !value;
        }
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Disabled = mapper.Get("Disabled");
        DisabledTextObject = mapper.Get<VelkText>("Disabled/Text");
        Disabled.Active = false;
    }
}

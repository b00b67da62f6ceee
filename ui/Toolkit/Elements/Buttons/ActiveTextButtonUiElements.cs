using System.Numerics;

namespace Ui.UiElements;

/// <summary>Begins with the mark as its layout has it.</summary>
public sealed class ActiveTextButtonUiElements : ButtonUiElements, IActiveButtonUiElements, ITextButtonUiElements
{
    public VelkText TextObject { get; private set; } = null!;
    public SceneObject ActiveObject { get; private set; } = null!;
    public Vector3 ActiveObjectLocalPosition { get; private set; }

    public string Text
    {
        set => TextObject.Text = value;
    }

    public bool Active
    {
        get => ActiveObject.Active;
        set => ActiveObject.Active = value;
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        TextObject = mapper.Get<VelkText>("Text");
        ActiveObject = mapper.Get("Active");
        ActiveObjectLocalPosition = ActiveObject.Transform.LocalPosition;
    }
}

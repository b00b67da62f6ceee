using System.Numerics;

namespace Ui.UiElements;

public sealed class ActiveButtonUiElements : ButtonUiElements, IActiveButtonUiElements
{
    public SceneObject ActiveObject { get; private set; } = null!;
    public Vector3 ActiveObjectLocalPosition { get; private set; }

    public bool Active
    {
        get => ActiveObject.Active;
        set => ActiveObject.Active = value;
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        ActiveObject = mapper.Get("Active");
        ActiveObject.Active = false;
        ActiveObjectLocalPosition = ActiveObject.Transform.LocalPosition;
    }
}

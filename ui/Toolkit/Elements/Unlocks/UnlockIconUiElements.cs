using System.Numerics;

namespace Ui.UiElements;

/// <summary>Tells of a new avatar.</summary>
public sealed class UnlockIconUiElements : ElementSet, IWindowUiElements, IUnlockItemUiElements
{
    public const string StaticAddress = "New Icon";

    public string Address => StaticAddress;

    public SceneObject NoticeRoot { get; private set; } = null!;
    public RectTransform Light { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public VelkText Title { get; private set; } = null!;
    public VelkText Description { get; private set; } = null!;
    public Vector2 DefaultPosition { get; set; }

    public Transform IconRoot => Icon.Root.Transform;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        NoticeRoot = mapper.Get("New Icon Notice");
        Light = mapper.Get<RectTransform>("Light");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Title = mapper.Get<VelkText>("Text");
        Description = mapper.Get<VelkText>("Desc");
        DefaultPosition = NoticeRoot.Rect.AnchoredPosition;
    }
}

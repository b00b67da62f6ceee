using System.Numerics;

namespace Ui.UiElements;

/// <summary>Tells of a new medal.</summary>
public sealed class UnlockMedalUiElements : ElementSet, IWindowUiElements, IUnlockItemUiElements
{
    public const string StaticAddress = "New Medal";

    public string Address => StaticAddress;

    public SceneObject NoticeRoot { get; private set; } = null!;
    public RectTransform Light { get; private set; } = null!;
    public RectTransform IconBody { get; private set; } = null!;
    public VelkImage Icon { get; private set; } = null!;
    public VelkText Title { get; private set; } = null!;
    public VelkText Description { get; private set; } = null!;
    public Vector2 DefaultPosition { get; set; }

    public Transform IconRoot => IconBody;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        NoticeRoot = mapper.Get("New Medal Notice");
        Light = mapper.Get<RectTransform>("Light");
        IconBody = mapper.Get<RectTransform>("Icon");
        Icon = mapper.Get<VelkImage>("Icon/Icon Group/Masked Image/Image");
        Title = mapper.Get<VelkText>("Text");
        Description = mapper.Get<VelkText>("Desc");
        DefaultPosition = NoticeRoot.Rect.AnchoredPosition;
    }
}

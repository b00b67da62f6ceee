namespace GameScene.Tessaly;

/// <summary>Keeps what is said and pressed close below the table, in the middle of what the seats leave free. A tall window has room for more.</summary>
public sealed class BelowTable : Component, IUpdate
{
    private const float Aside = 84;
    private const float Tall = 1.25f;

    public void Update()
    {
        var isTall = ScreenUtility.IsTall;
        Object.Rect.AnchoredPosition = new(isTall ? 0 : Aside, 0);
        Object.Rect.LocalScale = new Vector3(isTall ? Tall : 1);
    }

    protected override void OnEnabled() => Update();
}

namespace GameScene.Ombrel;

/// <summary>Stays upright in a hand that lies.</summary>
public sealed class Upright : Component, IUpdate
{
    /// <summary>Where it is then, unless that is left to others.</summary>
    public Vector2? Aside { get; set; }

    public float Size { get; set; }

    public void Update()
    {
        Transform.LocalRotation = Rotation.Euler(0, 0, ScreenUtility.IsTall ? -90 : 0);
        if (Aside is not { } aside)
            return;
        Object.Rect.AnchoredPosition = ScreenUtility.IsTall ? aside : default;
        Transform.LocalScale = new Vector3(ScreenUtility.IsTall ? Size : 1);
    }
}

using System.Numerics;

namespace GameScene;

/// <summary>A tall window has room above the table, and is farther away: there its object is larger.</summary>
public sealed class TallSize : Component, IUpdate
{
    public const float Usual = 1.25f;

    /// <summary>That of most, now.</summary>
    public static float Factor => ScreenUtility.IsTall ? Usual : 1;

    public float Larger { get; set; } = Usual;

    public void Update() => Transform.LocalScale = new Vector3(ScreenUtility.IsTall ? Larger : 1);
}

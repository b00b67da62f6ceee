using System.Numerics;

namespace GameScene;

/// <summary>A tall window has room above the table, and is farther away: there its object is a quarter larger.</summary>
public sealed class TallSize : Component, IUpdate
{
    /// <summary>Now.</summary>
    public static float Factor => ScreenUtility.IsTall ? 1.25f : 1;

    public void Update() => Transform.LocalScale = new Vector3(Factor);
}

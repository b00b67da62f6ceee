using System.Numerics;

namespace GameScene;

/// <summary>A tall window has room above the table, and is farther away: there its object is a quarter larger.</summary>
public sealed class TallSize : Component, IUpdate
{
    private const float Size = 1.25f;

    public void Update() => Transform.LocalScale = new Vector3(ScreenUtility.IsTall ? Size : 1);
}

namespace GameScene.Ombrel;

/// <summary>
/// A tall window shows more of the table behind the prize: there the tray of discarded stones lies, more than twice as large, and the table
/// reaches that far, and below the own hand, which lies before the players.
/// </summary>
public sealed class TallWindow : Component, IUpdate
{
    /// <summary>Names where the table ends at the back.</summary>
    public const string Back = "back";

    /// <summary>Names where it ends before the players.</summary>
    public const string Front = "front";

    private const float UsualBack = 2;
    private const float FarBack = 4.6f;
    private const float UsualFront = 1.36f;
    private const float NearFront = 2.05f;
    private const float Size = 2.3f;

    private static readonly Vector3 BehindPrize = new(0, 0, 2.85f);

    /// <summary>Holds the tray.</summary>
    public Transform Tray { get; set; } = null!;

    /// <summary>Where that is in other windows.</summary>
    public Vector3 TrayHome { get; set; }

    public MeshRenderer Felt { get; set; } = null!;

    public void Update()
    {
        (Tray.Position, Tray.LocalScale) = ScreenUtility.IsTall ? (BehindPrize, new(Size)) : (TrayHome, Vector3.One);
        (Felt[Back], Felt[Front]) = ScreenUtility.IsTall ? (FarBack, NearFront) : (UsualBack, UsualFront);
    }
}

namespace GameScene.Ferrow;

/// <summary>Looks at one player's square from nearby, or at those of all who play here, in any window.</summary>
public sealed class Cameraman : DisposableDisposer
{
    private const float Distance = 7.9f;

    /// <summary>A finger needs larger tiles than a cursor.</summary>
    private const float TouchDistance = 7.25f;

    /// <summary>One square fills half of the height.</summary>
    private const float FieldOfView = 26;

    private const float Widest = 16 / 9f;
    private const float WinnerDistance = 9;
    public const float CanvasHeight = 450;

    /// <summary>From one square to the next in a tall window, where they lie in two columns, and two players' in one.</summary>
    private const float TallApart = 2.16f;

    /// <summary>From the middle of a square to its card, and how much of the window's width that takes.</summary>
    private const float ToCard = 1.1f;
    private const float CardShare = 0.104f;

    /// <summary>Of the canvas, above and below the squares.</summary>
    private const float TallMargins = 340;

    private static readonly float[] PaddingX = [4, 4, 4.8f, 4.8f, 5, 4, 4, 4];
    private static readonly float[] OffsetX = [0, 0, 0, 0, 0, 0.6f, 0.6f, 0.6f];

    private readonly SceneElements scene;
    private readonly bool allowTouch;
    private Vector2[] places = [];
    private Vector3? winner;

    /// <summary>From the first column of squares to the last, and from row to row.</summary>
    private Vector2 spread;

    public Cameraman(SceneElements scene, bool allowTouch)
    {
        (this.scene, this.allowTouch) = (scene, allowTouch);
        Observable.EveryUpdate().Subscribe(_ => Follow()).AddTo(this);
    }

    /// <summary>Where the squares lie, for each number of them: x to the right, y down the picture.</summary>
    public static IReadOnlyList<Vector2[]> DefinedTilePositions { get; } =
    [
        [new(0, 0)],
        [new(-0.45f, 0), new(0.45f, 0)],
        [new(-0.75f, -0.5f), new(0.75f, -0.5f), new(0, 0.5f)],
        [new(-0.75f, -0.5f), new(0.75f, -0.5f), new(-0.75f, 0.5f), new(0.75f, 0.5f)],
        [new(-1.1f, -0.5f), new(0, -0.5f), new(1.1f, -0.5f), new(-0.55f, 0.5f), new(0.55f, 0.5f)],
        [new(-1.8f, -0.6f), new(-0.6f, -0.6f), new(0.6f, -0.6f), new(1.8f, -0.6f), new(-1.2f, 0.5f), new(1.2f, 0.5f)],
        [new(-1.8f, -0.6f), new(-0.6f, -0.6f), new(0.6f, -0.6f), new(1.8f, -0.6f), new(-1.2f, 0.5f), new(0, 0.5f), new(1.2f, 0.5f)],
        [
            new(-1.8f, -0.6f), new(-0.6f, -0.6f), new(0.6f, -0.6f), new(1.8f, -0.6f), new(-1.8f, 0.5f), new(-0.6f, 0.5f), new(0.6f, 0.5f),
            new(1.8f, 0.5f),
        ],
    ];

    /// <summary>The middle of a square, on the table, in a window of the present shape.</summary>
    public static Vector3 PlaceOf(int square, int squares)
    {
        if (ScreenUtility.IsTall && squares > 1)
        {
            var (columns, rows) = TallGrid(squares);
            var column = square == squares - 1 && square % columns == 0 ? 0 : square % columns - (columns - 1) / 2f;
            return new Vector3(-column, 0, square / columns - (rows - 1) / 2f) * TallApart;
        }
        var place = DefinedTilePositions[squares - 1][square];
        return new Vector3(place.X * -3, 0, place.Y * 2);
    }

    /// <summary>In a tall window, how far the squares go up from its middle, in units of the canvas.</summary>
    public static float TallReach(int squares) =>
        TallGrid(squares).Rows * TallApart / 2 / GetTallHeight(squares) * 800 / ScreenUtility.GetAspectRate();

    /// <param name="squares">How many squares there are to be seen.</param>
    public void Setup(int squares)
    {
        places = DefinedTilePositions[squares - 1];
        spread = new Vector2(
            places.Max(place => place.X) - places.Min(place => place.X), places.Max(place => place.Y) - places.Min(place => place.Y));
        scene.MainCamera.NarrowestAspect = squares == 1 ? Widest : 0;
        Follow();
    }

    /// <summary>Goes to a square that then lies at the left of the result, or above it.</summary>
    public void ShowWinner(Vector3 square)
    {
        (places, winner) = ([], square);
        Follow();
    }

    private void Follow()
    {
        if (winner is { } square)
            ShowSquare(square);
        if (places.Length == 1)
            ShowSingle(OnlinePlaces.Now);
        if (places.Length < 2)
            return;
        var height = ScreenUtility.IsTall ? GetTallHeight(places.Length) : GetFittingHeight();
        scene.MainCamera.Transform.LocalPosition =
            new Vector3(0, height / 2 / MathF.Tan(scene.MainCamera.FieldOfView * MathF.PI / 360), 0);
        scene.CameraPivot.LocalPosition = new Vector3(ScreenUtility.IsTall ? 0 : OffsetX[places.Length - 1], 0, 0);
    }

    private void ShowSquare(Vector3 square)
    {
        var (camera, height) = (scene.MainCamera, WinnerDistance / TallResult.Factor);
        (camera.NarrowestAspect, camera.FieldOfView) = (Widest, FieldOfView);
        camera.Transform.LocalPosition = new Vector3(0, height, 0);
        var unit = camera.HeightAt(height) / CanvasHeight * MathF.Min(ScreenUtility.GetAspectRate() / Widest, 1);
        var aside = ScreenUtility.IsTall
            ? new Vector3(0, 0, (WinnerFrame.AboveList.Y - 0.5f) * camera.HeightAt(height))
            : new Vector3(FerrowResultLayout.WinnerX, 0, FerrowResultLayout.WinnerY) * unit;
        scene.CameraPivot.LocalPosition = square + aside;
    }

    /// <summary>The window says where the square has to be, and how large.</summary>
    private void ShowSingle(OnlinePlaces window)
    {
        var distance = allowTouch && InputManager.Mode.CurrentValue == InputMode.Touch ? TouchDistance : Distance;
        var slope = MathF.Tan(FieldOfView * MathF.PI / 360) / window.SquareSize;
        scene.MainCamera.FieldOfView = MathF.Atan(slope) * 360 / MathF.PI;
        scene.MainCamera.Transform.LocalPosition = new Vector3(0, distance, 0);
        scene.CameraPivot.LocalPosition = new Vector3(window.Square.X, 0, window.Square.Y) * (2 * distance * slope / CanvasHeight);
    }

    /// <summary>Three or four squares fill the height while their cards have room beside them, all others the width.</summary>
    private float GetFittingHeight()
    {
        var count = places.Length;
        var width = 3 * spread.X + PaddingX[count - 1];
        var tall = count is 3 or 4 ? 2 * spread.Y + 4 : 0;
        
        // A wider window has more room at the sides; above and below stands the pattern.
        return MathF.Max(width / MathF.Min(ScreenUtility.GetAspectRate(), Widest), tall);
    }

    private static (int Columns, int Rows) TallGrid(int squares) => squares == 2 ? (1, 2) : (2, (squares + 1) / 2);

    /// <summary>The squares and their cards fill the width, or the height between the patterns.</summary>
    private static float GetTallHeight(int squares)
    {
        var ((columns, rows), canvas) = (TallGrid(squares), 800 / ScreenUtility.GetAspectRate());
        var width = ((columns - 1) * TallApart + 2 * ToCard) / (1 - 2 * CardShare);
        return MathF.Max(width / ScreenUtility.GetAspectRate(), rows * TallApart * canvas / (canvas - TallMargins));
    }
}

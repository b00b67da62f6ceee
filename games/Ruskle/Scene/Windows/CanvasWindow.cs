namespace GameScene.Ruskle.Window;

/// <summary>The paper, as large as there is room between the seats. It comes from the easel and goes back there.</summary>
public sealed class CanvasWindow(SharedPicture picture, Texture crayon) : DisposableDisposer, IWindowView<CanvasUiElements, RuskleText>, INoBarrier
{
    private CanvasUiElements ui = null!;

    /// <summary>Where everybody draws.</summary>
    public DrawController Drawing { get; private set; } = null!;

    /// <summary>A stroke has begun; true for one of this device.</summary>
    public event Action<bool>? Begun;

    public Task<IEventReceiver?> LoadAsync(IWindow window, CanvasUiElements ui, ICategoryTranslator<RuskleText> text)
    {
        this.ui = ui;
        picture.Texture.Subscribe(texture => ui.Picture.Sprite = new Sprite(texture)).AddTo(this);
        ui.Brush.Sprite = new Sprite(crayon);
        Drawing = ui.Paper.Add(new DrawController(picture, ui.Brush.Object.Add<BrushCursor>(), isOwn => Begun?.Invoke(isOwn)));
        ui.Paper.Add(new PaperPlace(picture));
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <param name="easel">The middle of the paper there, and its height.</param>
    public async Task Show((Vector3 Middle, float Height) easel, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var place = ui.Paper.Get<PaperPlace>()!;
        (place.Easel, place.Side) = (easel, PaperPlace.Drawing);
        ui.Paper.Active = true;
        await Tween.Run(0, 1, 0.7f, Ease.InOutQuart, way => place.Way = way, cancellationToken, skipToken);
    }

    /// <summary>Leaves room for what stands beside the seats.</summary>
    public Task StepBack(CancellationToken cancellationToken, SkipToken skipToken)
    {
        var place = ui.Paper.Get<PaperPlace>()!;
        return Tween.Run(place.Side, PaperPlace.Voting, 0.5f, Ease.InOutQuart, side => place.Side = side, cancellationToken, skipToken);
    }

    public async Task Hide(CancellationToken cancellationToken, SkipToken skipToken)
    {
        var place = ui.Paper.Get<PaperPlace>()!;
        await Tween.Run(1, 0, 0.7f, Ease.InOutQuart, way => place.Way = way, cancellationToken, skipToken);
        ui.Paper.Active = false;
    }
}

/// <summary>Fits the paper into the window.</summary>
public sealed class PaperPlace(SharedPicture picture) : Component, IUpdate
{
    /// <summary>What the seats take at each side, while somebody draws and with buttons beside them.</summary>
    public const float Drawing = 174;
    public const float Voting = 244;

    private const float Above = 54;
    private const float Below = 8;

    public float Side { get; set; } = Drawing;

    /// <summary>From the easel, 0, to its full size.</summary>
    public float Way { get; set; } = 1;

    /// <summary>The paper on the easel: its middle and its height.</summary>
    public (Vector3 Middle, float Height) Easel { get; set; }

    public void Update()
    {
        var (rect, window) = (Object.Rect, Object.Parent!.Rect);
        var pixels = window.Scale.X;
        picture.SetResolution(MathF.Round(Fit(window.Size, Drawing) * pixels * 4) / 4);
        var (size, place) = (Fit(window.Size, Side), new Vector2(0, (Below - Above) / 2));
        if (Way < 1 && Tree.MainCamera is { } camera)
        {
            var distance = Vector3.Dot(Easel.Middle - camera.Transform.Position, camera.Transform.Forward);
            var there = Easel.Height / camera.HeightAt(distance) * window.Size.Y / Constant.Paper.Y;
            var middle = window.ToLocal(camera.WorldToScreen(Easel.Middle));
            (size, place) = (there + (size - there) * Way, Vector2.Lerp(middle, place, Way));
        }
        rect.LocalScale = new Vector3(size, size, 1);
        rect.LocalPosition = new Vector3(place, 0);
    }

    protected override void OnEnabled() => Update();

    private static float Fit(Vector2 window, float side) =>
        MathF.Min((window.X - 2 * side) / Constant.Paper.X, (window.Y - Above - Below) / Constant.Paper.Y);
}

public sealed class CanvasUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Ruskle Canvas";

    public string Address => StaticAddress;

    public SceneObject Paper { get; private set; } = null!;
    public Image Picture { get; private set; } = null!;

    /// <summary>Stands on its tip.</summary>
    public Image Brush { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Paper, Picture, Brush) = (mapper.Get("Paper"), mapper.Get<Image>("Picture"), mapper.Get<Image>("Brush"));
        Paper.Active = Brush.Object.Active = false;
    }
}

internal static class CanvasLayout
{
    public static void Make(SceneObject window)
    {
        var paper = window.Box("Paper", Build.Middle, default, Constant.Paper);
        paper.Cover("Edge", -5).With(Build.Plate(Palette.Paper, 8));
        paper.Cover("Picture").With(new Image());
        var brush = paper.Box("Brush", Build.Middle, default, new(74)).With(new Image());
        brush.Rect.Pivot = Vector2.Zero;
    }
}

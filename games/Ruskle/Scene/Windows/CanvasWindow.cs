namespace GameScene.Ruskle.Window;

/// <summary>The paper, as large as there is room. It comes from the easel and goes back there.</summary>
/// <param name="seats">How many there are.</param>
public sealed class CanvasWindow(SharedPicture picture, Texture crayon, int seats) : DisposableDisposer, IWindowView<CanvasUiElements, RuskleText>, INoBarrier
{
    private CanvasUiElements ui = null!;

    /// <summary>Where everybody draws.</summary>
    public DrawController Drawing { get; private set; } = null!;

    /// <summary>A stroke has begun; true for one of this device.</summary>
    public event Action<bool>? Begun;

    /// <summary>A player of this device only tapped the paper.</summary>
    public event Action? Slipped;

    /// <summary>Somebody's controller went out, and the stroke begins again.</summary>
    public event Action? Lost;

    public Task<IEventReceiver?> LoadAsync(IWindow window, CanvasUiElements ui, ICategoryTranslator<RuskleText> text)
    {
        this.ui = ui;
        picture.Texture.Subscribe(texture => ui.Picture.Sprite = new Sprite(texture)).AddTo(this);
        ui.Brush.Sprite = new Sprite(crayon);
        ui.Key.Set(UiControlInput.Submit);
        Drawing = ui.Paper.Add(new DrawController(
            picture, ui.Brush.Object.Add(new BrushCursor(ui.Key)), isOwn => Begun?.Invoke(isOwn), () => Slipped?.Invoke(), () => Lost?.Invoke()));
        ui.Paper.Add(new PaperPlace(picture, seats));
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <param name="easel">The middle of the paper there, and its height.</param>
    public async Task Show((Vector3 Middle, float Height) easel, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var place = ui.Paper.Get<PaperPlace>()!;
        (place.Easel, place.Aside) = (easel, 0);
        ui.Paper.Active = true;
        await Tween.Run(0, 1, 0.7f, Ease.InOutQuart, way => place.Way = way, cancellationToken, skipToken);
    }

    /// <summary>Leaves room for what stands beside the seats.</summary>
    public Task StepBack(CancellationToken cancellationToken, SkipToken skipToken)
    {
        var place = ui.Paper.Get<PaperPlace>()!;
        return Tween.Run(0, 1, 0.5f, Ease.InOutQuart, aside => place.Aside = aside, cancellationToken, skipToken);
    }

    public async Task Hide(CancellationToken cancellationToken, SkipToken skipToken)
    {
        var place = ui.Paper.Get<PaperPlace>()!;
        await Tween.Run(1, 0, 0.7f, Ease.InOutQuart, way => place.Way = way, cancellationToken, skipToken);
        ui.Paper.Active = false;
    }
}

/// <summary>Fits the paper into the window: between the seats, or below them where the window is tall.</summary>
public sealed class PaperPlace(SharedPicture picture, int seats) : Component, IUpdate
{
    /// <summary>What the seats take at each side, while somebody draws and with buttons beside them.</summary>
    private const float Drawing = 174;
    private const float Voting = 244;

    private const float Edge = 8;
    private const float TurnLine = 54;

    /// <summary>Says what to do.</summary>
    private const float Balloon = 58;

    /// <summary>The words in the lower corners, and what is written above them.</summary>
    private const float Words = 175;

    /// <summary>From 0, while somebody draws, to 1, when there are buttons beside the seats.</summary>
    public float Aside { get; set; }

    /// <summary>From the easel, 0, to its full size.</summary>
    public float Way { get; set; } = 1;

    /// <summary>The paper on the easel: its middle and its height.</summary>
    public (Vector3 Middle, float Height) Easel { get; set; }

    public void Update()
    {
        var (rect, window) = (Object.Rect, Object.Parent!.Rect);
        var (drawing, voting) = (Fit(window.Size, Drawing, 0), Fit(window.Size, Voting, InGameLayout.TitleHeight));
        picture.SetResolution(MathF.Round(drawing.Z * window.Scale.X * 4) / 4);
        var place = Vector3.Lerp(drawing, voting, Aside);
        if (Way < 1 && Tree.MainCamera is { } camera)
        {
            var distance = Vector3.Dot(Easel.Middle - camera.Transform.Position, camera.Transform.Forward);
            var there = Easel.Height / camera.HeightAt(distance) * window.Size.Y / Constant.Paper.Y;
            place = Vector3.Lerp(new(window.ToLocal(camera.WorldToScreen(Easel.Middle)), there), place, Way);
        }
        rect.LocalScale = new Vector3(place.Z, place.Z, 1);
        rect.LocalPosition = place with { Z = 0 };
    }

    protected override void OnEnabled() => Update();

    /// <summary>The middle of the paper, and as Z its size.</summary>
    /// <param name="title">The height of what stands below the seats where there is no room between them.</param>
    private Vector3 Fit(Vector2 window, float side, float title)
    {
        var plates = SeatLayout.HeightOf((seats + 1) / 2, ScreenUtility.IsTall);
        var (between, below) = (Fit(window, side, TurnLine, Balloon), Fit(window, Edge, plates + title, Words));
        return between.Z > below.Z ? between : below;
    }

    private static Vector3 Fit(Vector2 window, float side, float above, float below) => new(
        0, (below - above) / 2, MathF.Min((window.X - 2 * side) / Constant.Paper.X, (window.Y - above - below) / Constant.Paper.Y));
}

public sealed class CanvasUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Ruskle Canvas";

    public SceneObject Paper { get; } = mapper.Get("Paper").Hidden();
    public Image Picture { get; } = mapper.Get<Image>("Picture");

    /// <summary>Stands on its tip.</summary>
    public Image Brush { get; } = mapper.Get<Image>("Brush").Hidden();

    public KeymapUiElements Key { get; } = mapper.Child<KeymapUiElements>("./Paper/Key");
}

internal static class CanvasLayout
{
    public static void Make(SceneObject window)
    {
        var paper = window.Box("Paper", Build.Middle, default, Constant.Paper);
        paper.Cover("Board", -11).With(new Panel
        {
            Radius = 9, Color = Color.Hex("EDB673"), LowerColor = Color.Hex("CF8D48"), ShadowDrop = 5, ShadowBlur = 10,
        });
        paper.Cover("Edge", -3).With(Build.Plate((Color.Hex("FFFDF6"), Color.Hex("F4EEDF")), 3));
        paper.Cover("Picture").With(new Image());
        var brush = paper.Box("Brush", Build.Middle, default, new(74)).With(new Image());
        brush.Rect.Pivot = Vector2.Zero;
        paper.Key("Key", Build.Middle, default, 22);
    }
}

namespace Ui.UiElements;

/// <summary>A page with a film.</summary>
public sealed class VideoUiElements : ElementSet
{
    public VelkButton PlayButton { get; private set; } = null!;
    public SceneObject PlayButtonPlayIcon { get; private set; } = null!;
    public SceneObject PlayButtonPauseIcon { get; private set; } = null!;
    public VelkButton StopButton { get; private set; } = null!;
    public VelkButton OverVideoButton { get; private set; } = null!;
    public VelkImage MovieLoading { get; private set; } = null!;
    public TextButtonUiElements ForwardButton { get; private set; } = null!;
    public TextButtonUiElements BackwardButton { get; private set; } = null!;
    public KeymapUiElements PlayPauseKeymap { get; private set; } = null!;
    public KeymapUiElements ForwardKeymap { get; private set; } = null!;
    public KeymapUiElements BackwardKeymap { get; private set; } = null!;
    public KeymapUiElements StopKeymap { get; private set; } = null!;
    public RectTransform VideoContainer { get; private set; } = null!;
    public VelkImage Thumbnail { get; private set; } = null!;
    public HorizontalGaugeUiElements SeekBar { get; private set; } = null!;
    public VelkText Notice { get; private set; } = null!;
    public VelkImage Splash { get; private set; } = null!;
    public VelkText Time { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        PlayButton = mapper.Get<VelkButton>("Play Pause Button");
        PlayButtonPlayIcon = mapper.Get("Play Pause Button/Play");
        PlayButtonPauseIcon = mapper.Get("Play Pause Button/Pause");
        StopButton = mapper.Get<VelkButton>("Stop Button");
        OverVideoButton = mapper.Get<VelkButton>("Video Button");
        MovieLoading = mapper.Get<VelkImage>("Loading");
        ForwardButton = mapper.Child<TextButtonUiElements>("Forward Button");
        BackwardButton = mapper.Child<TextButtonUiElements>("Backward Button");
        PlayPauseKeymap = mapper.Child<KeymapUiElements>("Play Pause Keymap");
        ForwardKeymap = mapper.Child<KeymapUiElements>("Forward Keymap");
        BackwardKeymap = mapper.Child<KeymapUiElements>("Backward Keymap");
        StopKeymap = mapper.Child<KeymapUiElements>("Stop Keymap");
        VideoContainer = mapper.Get<RectTransform>("Video Container");
        Thumbnail = mapper.Get<VelkImage>("Video Container/Video");
        SeekBar = mapper.Child<HorizontalGaugeUiElements>("Seek Bar");
        Notice = mapper.Get<VelkText>("Notice");
        Splash = mapper.Get<VelkImage>("Splash");
        Time = mapper.Get<VelkText>("Time");

        // Films have one speed.
        mapper.Child<TextButtonUiElements>("Speed Button").SetActive(false);
        mapper.Child<KeymapUiElements>("Speed Keymap").SetActive(false);
    }
}

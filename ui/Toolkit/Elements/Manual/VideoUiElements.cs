/*
 * Gives typed access to the parts of a film page, which VideoLayout builds. The property
 * initialisers look them up by path while the object is constructed, so the parts must exist
 * before that. The properties have no setters, so what was found then stays for the life of this
 * object.
 */
namespace Ui.UiElements;

/// <summary>A page with a film.</summary>
public sealed class VideoUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkButton PlayButton { get; } = mapper.Get<VelkButton>("Play Pause Button");
    /// <summary>
    /// This sign and the next are children of the one button, so either can be shown or hidden
    /// without touching the button.
    /// </summary>
    public SceneObject PlayButtonPlayIcon { get; } = mapper.Get("Play Pause Button/Play");
    public SceneObject PlayButtonPauseIcon { get; } = mapper.Get("Play Pause Button/Pause");
    public VelkButton StopButton { get; } = mapper.Get<VelkButton>("Stop Button");
    public VelkButton OverVideoButton { get; } = mapper.Get<VelkButton>("Video Button");
    public VelkImage MovieLoading { get; } = mapper.Get<VelkImage>("Loading");
    public TextButtonUiElements ForwardButton { get; } = mapper.Child<TextButtonUiElements>("Forward Button");
    public TextButtonUiElements BackwardButton { get; } = mapper.Child<TextButtonUiElements>("Backward Button");
    public KeymapUiElements PlayPauseKeymap { get; } = mapper.Child<KeymapUiElements>("Play Pause Keymap");
    public KeymapUiElements ForwardKeymap { get; } = mapper.Child<KeymapUiElements>("Forward Keymap");
    public KeymapUiElements BackwardKeymap { get; } = mapper.Child<KeymapUiElements>("Backward Keymap");
    public KeymapUiElements StopKeymap { get; } = mapper.Child<KeymapUiElements>("Stop Keymap");
    public RectTransform VideoContainer { get; } = mapper.Get<RectTransform>("Video Container");
    public VelkImage Thumbnail { get; } = mapper.Get<VelkImage>("Video Container/Video");
    public HorizontalGaugeUiElements SeekBar { get; } = mapper.Child<HorizontalGaugeUiElements>("Seek Bar");
    public VelkText Notice { get; } = mapper.Get<VelkText>("Notice");
    /// <summary>
    /// Lies inside "Video Button", a step which the path leaves out.
    /// </summary>
    public VelkImage Splash { get; } = mapper.Get<VelkImage>("Splash");
    public VelkText Time { get; } = mapper.Get<VelkText>("Time");
}

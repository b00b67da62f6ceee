namespace GameScene;

/// <summary>Says whose turn it is for as long as it lasts.</summary>
public sealed class TurnLineUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public Panel Base { get; } = mapper.Get<Panel>("./Base");
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");

    /// <summary>Of whoever is called, where several share this device.</summary>
    public UserIconUiElements Face { get; } = mapper.Child<UserIconUiElements>("Avatar");
}

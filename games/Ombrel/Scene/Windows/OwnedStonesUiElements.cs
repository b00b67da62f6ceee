namespace GameScene.Ombrel;

/// <summary>The stones of this device's player, and the button that bids those chosen.</summary>
public sealed class OwnedStonesUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public OwnedStonesElementUiElements Element { get; } = mapper.Child<OwnedStonesElementUiElements>("./Jewel");
    public ActiveTextButtonUiElements Ok { get; } = mapper.Child<ActiveTextButtonUiElements>("OK Button");
    public VelkText TotalTitle { get; } = mapper.Get<VelkText>("Total Count/Text");
    public VelkText TotalCount { get; } = mapper.Get<VelkText>("Total Count/Value");
    public SceneObject TotalRoot { get; } = mapper.Get("Total Count");
}

/// <summary>One stone of the hand.</summary>
public sealed class OwnedStonesElementUiElements(UiMapper mapper) : ElementSet(mapper), IPoolableMappedObject
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>("Jewel Button");
    public VelkImage Graphic { get; } = mapper.Get<VelkImage>("Graphic");

    /// <summary>A rim of light while a controller points at the stone.</summary>
    public VelkImage Active { get; } = mapper.Get<VelkImage>("./Active");

    /// <summary>Lies over a stone that can't be bid, and says why.</summary>
    public VelkButton Barred { get; } = mapper.Get<VelkButton>("Barred Button");

    /// <summary>It is chosen for the bid.</summary>
    public SceneObject Selected { get; } = mapper.Get("Selected");

    /// <summary>There are, or would be, too many of its colour.</summary>
    public SceneObject Overeager { get; } = mapper.Get("Overeager");

    public void OnBeforeRent()
    {
        Active.SetActive(false);
        Barred.SetActive(false);
        Selected.Active = Overeager.Active = Button.Interactable = false;
    }

    public void OnBeforeReturn() => Root.StopActiveAnimation();
}

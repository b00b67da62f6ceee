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
public sealed class OwnedStonesElementUiElements : ElementSet, IPoolableMappedObject
{
    public VelkButton Button { get; private set; } = null!;
    public VelkImage Graphic { get; private set; } = null!;

    /// <summary>A rim of light while a controller points at the stone.</summary>
    public VelkImage Active { get; private set; } = null!;

    /// <summary>Lies over a stone that can't be bid, and says why.</summary>
    public VelkButton Barred { get; private set; } = null!;

    /// <summary>It is chosen for the bid.</summary>
    public SceneObject Selected { get; private set; } = null!;

    /// <summary>There are, or would be, too many of its colour.</summary>
    public SceneObject Overeager { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Get<VelkButton>("Jewel Button");
        (Graphic, Active) = (mapper.Get<VelkImage>("Graphic"), mapper.Get<VelkImage>("./Active"));
        Barred = mapper.Get<VelkButton>("Barred Button");
        (Selected, Overeager) = (mapper.Get("Selected"), mapper.Get("Overeager"));
    }

    public void OnBeforeRent()
    {
        Active.SetActive(false);
        Barred.SetActive(false);
        Selected.Active = Overeager.Active = Button.Interactable = false;
    }

    public void OnBeforeReturn() => Root.StopActiveAnimation();
}

/*
 * Draws one carried thing, either an oxygen card or a supply chip, with a single element that has
 * a half for each. The two Show overloads switch one half on and the other off, so an element can
 * change from one kind to the other. Held names such a thing by its id, and the conversions let
 * callers pass either id directly.
 */
namespace GameScene.Tessaly;

/// <summary>A card or a supply that somebody carries.</summary>
public readonly record struct Held(CardId? Card, SupplyChipId? Supply)
{
    /// <summary>
    /// Each conversion fills one id and leaves the other null; a default Held has neither.
    /// </summary>
    public static implicit operator Held(CardId card) => new(card, null);

    public static implicit operator Held(SupplyChipId supply) => new(null, supply);
}

public sealed class HeldThingUiElements(UiMapper mapper) : ElementSet(mapper), IListItem
{
    private readonly SceneObject card = mapper.Get("Card");
    private readonly VelkImage plate = mapper.Get<VelkImage>("Card/Plate");
    private readonly VelkText number = mapper.Get<VelkText>("Card/Number");
    private readonly SceneObject supply = mapper.Get("Supply");
    private readonly VelkImage body = mapper.Get<VelkImage>("Supply/Body");
    private readonly VelkImage sign = mapper.Get<VelkImage>("Supply/Sign");
    private readonly SceneObject good = mapper.Get("Supply/Good");
    private readonly SceneObject bad = mapper.Get("Supply/Bad");

    public RectTransform Rect => LayoutRect;

    /// <summary>Only where things can be pressed.</summary>
    public VelkButton Button => Root.Get<VelkButton>()!;

    /// <summary>A ring around what is about to go somewhere.</summary>
    public SceneObject Chosen { get; } = mapper.Get("Chosen");

    /// <summary>
    /// Above 2 the plate takes the stronger colour: 3 gets MuchOxygen, 2 still gets Oxygen.
    /// </summary>
    public void Show(OxygenCard oxygen)
    {
        (card.Active, supply.Active) = (true, false);
        (number.Text, plate.Color) = ($"{oxygen.Oxygen}", oxygen.Oxygen > 2 ? HeldThings.MuchOxygen : HeldThings.Oxygen);
    }

    /// <param name="isOpen">Whether it is damaged can be seen.</param>
    public void Show(SupplyChip chip, bool isOpen)
    {
        (card.Active, supply.Active) = (false, true);
        // Areas is indexed from zero while areas count from FirstArea, so a chip of FirstArea
        // reads entry 0.
        var area = HeldThings.Areas[chip.Area - Constant.FirstArea];
        (body.Color, sign.Color, sign.Picture) = (area.Body, area.Sign, area.Shape);
        (good.Active, bad.Active, sign.Object.Active) = (isOpen && chip.Undamaged, isOpen && !chip.Undamaged, !isOpen);
    }

    public void Activate()
    {
    }

    /// <summary>
    /// Drops the click handlers; an element without a button is passed over, whereas Button expects
    /// one.
    /// </summary>
    public void Deactivate() => Root.Get<VelkButton>()?.ClearClickEvents();
}

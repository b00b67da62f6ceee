namespace Ui.UiElements;

/// <summary>A page with a picture and a text.</summary>
public sealed class ImageTextUiElements : ElementSet
{
    public VelkText Description { get; private set; } = null!;
    public Label DescriptionRaw { get; private set; } = null!;
    public VelkImage Image { get; private set; } = null!;
    public VelkText PagerValue { get; private set; } = null!;
    public VelkButton PagerPrev { get; private set; } = null!;
    public VelkButton PagerNext { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Description = mapper.Get<VelkText>("Desc/Text");
        DescriptionRaw = mapper.Get<Label>("Desc/Text");
        Image = mapper.Get<VelkImage>("Image Container/Image");
        PagerValue = mapper.Get<VelkText>("Pager/Value");
        PagerPrev = mapper.Get<VelkButton>("Pager/Prev Button");
        PagerNext = mapper.Get<VelkButton>("Pager/Next Button");
    }
}

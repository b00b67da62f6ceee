/*
 * Maps the picture, the text and the pager that ManualLayout builds in AddPage.
 */
namespace Ui.UiElements;

/// <summary>A page with a picture and a text.</summary>
public sealed class ImageTextUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Description { get; } = mapper.Get<VelkText>("Desc/Text");
    /// <summary>
    /// The label on the same object as Description, for settings that are made on the label itself.
    /// </summary>
    public Label DescriptionRaw { get; } = mapper.Get<Label>("Desc/Text");
    public VelkImage Image { get; } = mapper.Get<VelkImage>("Image Container/Image");
    public VelkText PagerValue { get; } = mapper.Get<VelkText>("Pager/Value");
    public VelkButton PagerPrev { get; } = mapper.Get<VelkButton>("Pager/Prev Button");
    public VelkButton PagerNext { get; } = mapper.Get<VelkButton>("Pager/Next Button");
}

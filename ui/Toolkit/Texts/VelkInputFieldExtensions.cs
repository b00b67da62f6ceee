namespace Ui;

public static class VelkInputFieldExtensions
{
    /// <summary>Gives a text field the caret of this program.</summary>
    public static VelkInputField SetupForZabo(this VelkInputField field)
    {
        (field.Raw.CaretColor, field.Raw.CaretWidth) = (ColorPalette.ActiveButton, 4);
        return field;
    }
}

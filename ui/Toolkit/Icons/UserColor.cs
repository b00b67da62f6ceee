using Master;
using VelkCore.Random;

namespace Ui;

public static class UserColor
{
    /// <summary>A colour that this version doesn't know shows as the first of the table.</summary>
    public static Color32 Get(ColorId color) =>
        (MainMaster.UserColorAll.FirstOrDefault(row => row.Id == color) ?? MainMaster.UserColorAll[0]).Color;

    public static ColorId Random() => MainMaster.UserColorAll.Where(row => row.Random).ToArray().Sample().Id;
}

/*
 * Looks up players' colors in the master data; Random draws only from rows marked for it.
 */
using Master;
using VelkCore.Random;

namespace Ui;

public static class UserColor
{
    public static Color32 Get(ColorId color) => MainMaster.Find(color).Color;

    public static ColorId Random() => MainMaster.UserColorAll.Where(row => row.Random).ToArray().Sample().Id;
}

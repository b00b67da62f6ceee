/*
 * Lists the player colours, whose order matters: MainMaster.Find gives the first row for an
 * unknown id, and guests get theirs from the top down.
 */
namespace Master;

internal static class UserColorTable
{
    public static UserColorMaster[] Rows { get; } =
    [
        Row("Color01", new(38, 144, 228)),
        Row("Color02", new(228, 60, 72)),
        Row("Color03", new(255, 229, 7)),
        Row("Color04", new(65, 131, 0)),
        Row("Color05", new(255, 138, 0)),
        Row("Color06", new(138, 0, 255)),
        Row("Color09", new(255, 106, 215)),
        Row("Color10", new(154, 105, 13)),
        Row("Color11", new(0, 64, 198)),
        Row("Color12", new(0, 198, 145)),
        Row("Color07", new(243, 243, 243), random: false),
        Row("Color08", new(25, 25, 25), random: false),
    ];

    /// <summary>
    /// A row can be given by chance unless it says otherwise, as the near-white and near-black ones
    /// do.
    /// </summary>
    private static UserColorMaster Row(string name, Color32 color, bool random = true) => new(new ColorId(name), color, random);
}

/*
 * Draws the game's own signs from path data and picks the one for an action. Each property makes
 * its sprite when first asked and hands out the same one afterwards. Signs.Own takes two paths,
 * and "M0 0", which only moves and draws nothing, fills the place of the one a sign doesn't need.
 */
namespace GameScene.Tessaly;

/// <summary>The signs of the actions, and what is marked with them.</summary>
internal static class TessalySigns
{
    public static Sprite Walk => field ??= Signs.Own("M0 0", "M4 12H19.2M13 5.4L19.6 12L13 18.6", 3.4f);

    /// <summary>
    /// The second path ends in a line only 0.01 long, there for its width alone.
    /// </summary>
    public static Sprite Air => field ??= Signs.Own(
        "M15.8 3.4A3.4 3.4 0 1 0 15.8 10.2A3.4 3.4 0 1 0 15.8 3.4Z", "M8.8 9.6A5.6 5.6 0 1 0 8.8 20.8A5.6 5.6 0 1 0 8.8 9.6ZM18.4 16.4H18.41", 2.8f);

    public static Sprite Slabs => field ??= Signs.Own("M2.6 15H8.6V20H2.6ZM9.2 9.6H15.2V14.6H9.2ZM15.8 4.2H21.8V9.2H15.8Z", "M0 0");

    public static Sprite Swap => field ??= Signs.Own("M0 0", "M3.6 8H20M15.6 3.4L20.2 8L15.6 12.6M20.4 16H4M8.4 11.4L3.8 16L8.4 20.6", 2.8f);

    public static Sprite Home => field ??= Signs.Own("M12 4L21 11.6H18.6V20H14V15H10V20H5.4V11.6H3Z", "M0 0");

    public static Sprite Bolt => field ??= Signs.Own("M14.4 2.6L5 13.6H11.2L9.4 21.4L19 9.8H12.6Z", "M0 0");

    public static Sprite Star => field ??= Signs.Own(
        "M12 2.8L14.8 9L21.4 9.6L16.4 14L17.9 20.6L12 17.1L6.1 20.6L7.6 14L2.6 9.6L9.2 9Z", "M0 0");

    public static Sprite Round => field ??= Signs.Own("M12 3A9 9 0 1 0 12 21A9 9 0 1 0 12 3Z", "M0 0");

    /// <summary>
    /// An action without a line of its own gets the eye and raises no error, so a new one has to be
    /// added here to be told apart.
    /// </summary>
    public static Sprite Of(ActionType action) => action switch
    {
        ActionType.Move => Walk,
        ActionType.ActivateOgs => Air,
        ActionType.DevelopRoute => Slabs,
        ActionType.ContainerSharing => Swap,
        ActionType.GatherSupply => Signs.Take,
        ActionType.AbandonSupply => Signs.PutDown,
        _ => Signs.Eye,
    };
}

/*
 * Binds the base selector's lower and higher indices to Left and Right; Up and Down go to a nested
 * element or pass on to the caller.
 */
namespace VelkUi;

/// <summary>A row of controls.</summary>
public sealed class HorizontalSelector(IVelkUi[] elements, int defaultIndex, DirectionalSelectorOption option)
    : DirectionalSelector(elements, defaultIndex, option)
{
    public HorizontalSelector(IVelkUi[] elements, DirectionalSelectorOption option = DirectionalSelectorOption.None)
        : this(elements, 0, option)
    {
    }

    protected override UiDirection Minus => UiDirection.Left;

    protected override UiDirection Plus => UiDirection.Right;
}

/*
 * Binds the base selector's lower and higher indices to Up and Down; Left and Right go to a nested
 * element or pass on.
 */
namespace VelkUi;

/// <summary>A column of controls.</summary>
public sealed class VerticalSelector(IVelkUi[] elements, int defaultIndex, DirectionalSelectorOption option)
    : DirectionalSelector(elements, defaultIndex, option)
{
    public VerticalSelector(IVelkUi[] elements, DirectionalSelectorOption option = DirectionalSelectorOption.None)
        : this(elements, 0, option)
    {
    }

    protected override UiDirection Minus => UiDirection.Up;

    protected override UiDirection Plus => UiDirection.Down;
}

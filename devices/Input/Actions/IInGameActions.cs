/*
 * Receives the changes that InGameActions passes on. The empty bodies let a class write out just
 * the actions it cares about. Releases arrive here as well as presses, so an implementation has to
 * look at the action's Phase itself.
 */
namespace Zabo.Input;

/// <summary>Told of every change of every action; what isn't written out is ignored.</summary>
public interface IInGameActions
{
    void OnNavigate(InputAction action)
    {
    }

    void OnSubmit(InputAction action)
    {
    }

    void OnCancel(InputAction action)
    {
    }

    void OnTriangle(InputAction action)
    {
    }

    void OnSquare(InputAction action)
    {
    }

    void OnClick(InputAction action)
    {
    }

    void OnRightClick(InputAction action)
    {
    }

    void OnPoint(InputAction action)
    {
    }

    void OnR1(InputAction action)
    {
    }

    void OnL1(InputAction action)
    {
    }

    void OnDebugRight(InputAction action)
    {
    }

    void OnDebugLeft(InputAction action)
    {
    }

    void OnMenu(InputAction action)
    {
    }

    void OnScroll(InputAction action)
    {
    }

    /// <summary>
    /// Comes from a press of either stick, not from tilting one.
    /// </summary>
    void OnStick(InputAction action)
    {
    }

    void OnSubNavigate(InputAction action)
    {
    }
}

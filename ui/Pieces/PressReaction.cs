using System.Numerics;
using Ludaro.Engine;

namespace Ludaro.Ui.Pieces;

/// <summary>Lets a button give way under the finger, and spring back.</summary>
public sealed class PressReaction : Component
{
    private const float Pressed = 0.93f;

    /// <summary>The movement of a press that no finger made.</summary>
    public void Tap()
    {
        Transform.LocalScale = new Vector3(Pressed);
        Spring();
    }

    protected override void OnCreated()
    {
        if (Object.Get<Button>() is not { } button)
            return;
        button.Down += _ => Transform.ScaleTo(Pressed, 0.06f, Ease.OutQuad, Tween.Renew(this)).Detach();
        button.Up += _ => Spring();
    }

    private void Spring() => Transform.ScaleTo(1, 0.3f, Ease.OutBack, Tween.Renew(this)).Detach();
}

using R3;

namespace Ui;

/// <summary>A screen of the title menu. It leaves the header above it in use.</summary>
public interface IOutGameMenuView : INoBarrier
{
    /// <summary>What the players choose. The menu takes the first answer after it has begun to listen.</summary>
    Observable<IOutGameMenuOperation> Operation { get; }

    /// <summary>What comes in when the screen is shown, and leaves with it.</summary>
    AnimationUiElements AnimationUiElements { get; }
}

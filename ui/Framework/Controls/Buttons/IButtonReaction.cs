using Ludaro.Engine;
using VelkCore.Repository;
using VelkSound;

namespace VelkUi;

/// <summary>How a button shows what happens to it.</summary>
public interface IButtonReaction
{
    void OnInteractableChanged(bool isInteractable);

    void OnPointerDown(PointerEvent pointer);

    void OnPointerUp(PointerEvent pointer);

    void OnPointerExit(PointerEvent pointer);

    /// <summary>Pressed without a pointer.</summary>
    void OnSelect();

    void OnButtonDisabled();
}

/// <summary>Makes the reactions of all buttons that are created from now on.</summary>
public sealed record ButtonReaction(Func<VelkButton, IButtonReaction?>? ReactionFactory) : IStorable<ButtonReaction, VolatileStorage>;

/// <summary>The click of all buttons without a sound of their own.</summary>
public sealed record DefaultButtonClickSe(SeClip? SeClip) : IStorable<DefaultButtonClickSe, VolatileStorage>;

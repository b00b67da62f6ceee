using System.Numerics;
using Ludaro.Engine;
using R3;
using VelkCore;
using VelkCore.Repository;
using VelkSound;
using VelkUi.SceneComponent;

namespace VelkUi;

/// <summary>A button whose clicks count only while its window's model is operable.</summary>
public sealed class VelkButton : VelkSelectable, ILateUpdate
{
    private readonly Subject<Unit> onSelect = new();
    private bool isInteractable = true;

    public override Observable<Unit> OnSelect => onSelect;

    public override bool IsActive => !Object.IsDestroyed && Object.ActiveInTree && Interactable;

    public Button Raw => field ??= Object.GetOrAdd<Button>();

    public RectTransform LayoutRect => Object.Rect;

    [NotCopied]
    public IButtonReaction? ButtonReaction { get; set; }

    /// <summary>The button's own click sound.</summary>
    public SeClip? ClickSe { get; set; }

    /// <summary>For a button whose action is heard itself.</summary>
    public bool Silent { get; set; }

    /// <summary>The button's own switch; its look follows in the next frame.</summary>
    [NotCopied]
    public bool Interactable
    {
        get => Raw.Interactable;
        set => Raw.Interactable = value;
    }

    /// <summary>How far inside its edges it begins to be hit: left, bottom, right, top; below zero it can be hit from outside.</summary>
    [NotCopied]
    public Vector4 RaycastPadding
    {
        get => -Target.HitPadding;
        set => Target.HitPadding = -value;
    }

    private Graphic Target => Object.Get<Graphic>() ?? throw new InvalidOperationException($"{Object.FullPath} can't be hit.");

    private bool IsUsable => isInteractable && Raw.IsUsable;

    public void SetActive(bool active) => Object.Active = active;

    /// <summary>Calls the action at every click that counts, until disposed.</summary>
    public IDisposable OnClickEvent(IModel model, Action action) => Bind(model, () =>
    {
        Answer();
        action();
    });

    /// <summary>Starts the task at every click that counts; the model takes no inputs until it has ended.</summary>
    public IDisposable OnClickEvent(IModel model, Func<Task> action) => Bind(model, () => Run(model, action).Detach());

    public void PlayClickSe()
    {
        if (!Silent)
            (ClickSe ?? Static.Repository.LoadOrDefault(Tag<DefaultButtonClickSe>.Type)?.SeClip)?.Play();
    }

    public void ClearClickEvents() => Raw.ClearClicked();

    /// <summary>Presses the button.</summary>
    public override void Select()
    {
        if (!IsUsable || !IsMeant)
            return;
        ButtonReaction?.OnSelect();
        Raw.Click();
    }

    public override void Unselect()
    {
    }

    public void LateUpdate()
    {
        if (isInteractable == Raw.IsUsable)
            return;
        isInteractable = !isInteractable;
        ButtonReaction?.OnInteractableChanged(isInteractable);
    }

    protected override void OnCreated()
    {
        ButtonReaction = Static.Repository.LoadOrDefault(Tag<ButtonReaction>.Type)?.ReactionFactory?.Invoke(this)
            ?? new DefaultButtonReaction(this);
        Raw.Down += pointer => React(pointer, static (reaction, pointer) => reaction.OnPointerDown(pointer));
        Raw.Up += pointer => React(pointer, static (reaction, pointer) => reaction.OnPointerUp(pointer));
        Raw.Left += pointer => React(pointer, static (reaction, pointer) => reaction.OnPointerExit(pointer));
    }

    protected override void OnDisabled() => ButtonReaction?.OnButtonDisabled();

    private void React(PointerEvent pointer, Action<IButtonReaction, PointerEvent> tell)
    {
        if (IsUsable && ButtonReaction != null)
            tell(ButtonReaction, pointer);
    }

    private IDisposable Bind(IModel model, Action click)
    {
        void Clicked()
        {
            if (Interactable && model.IsOperable().CurrentValue && IsMeant)
                click();
        }
        Renew();
        Raw.Clicked += Clicked;
        return Disposable.Create(() => Raw.Clicked -= Clicked);
    }

    private async Task Run(IModel model, Func<Task> action)
    {
        using var busy = model.DisableInputs();
        Answer();
        await action();
    }

    private void Answer()
    {
        Core.Host.Presses.NoteAnswer();
        PlayClickSe();
        onSelect.OnNext(Unit.Default);
    }
}

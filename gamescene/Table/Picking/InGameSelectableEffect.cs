using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>The highlight of a piece: one look while it can be picked, another while it has the focus. It breathes.</summary>
public sealed class InGameSelectableEffect : Component, IUpdate
{
    private const float Breath = 0.8f;

    private InGameSelectingEffect? selectingEffect;
    private float time;

    public SceneObject SelectableLook { get; set; } = null!;

    public SceneObject SelectingLook { get; set; } = null!;

    public float DefaultScale { get; set; } = 1;

    /// <summary>At the height of a breath, for the default scale.</summary>
    public float MaxScale { get; set; } = 1.1f;

    public bool IsAnimatesSelectable { get; set; } = true;

    public bool IsAnimatesSelecting { get; set; } = true;

    /// <summary>Picked already, and offered once more: looks as if it had the focus, wherever that is.</summary>
    public bool IsChosen { get; set; }

    public bool IsSelectable { get; private set; }

    public bool IsSelecting { get; private set; }

    public void Selectable() => Show(isSelectable: true);

    public void Selecting()
    {
        (IsSelectable, IsSelecting) = (false, true);
        Apply();
        selectingEffect?.EnterSelecting(default).Detach();
    }

    public void None() => Show(isSelectable: false);

    public void Apply() => (SelectableLook.Active, SelectingLook.Active) = (IsSelectable, IsSelecting || IsChosen);

    public void SetOrder(int order)
    {
        SetOrder(Object);

        void SetOrder(SceneObject item)
        {
            item.Get<MeshRenderer>()?.Order = order;
            foreach (var child in item.Children)
                SetOrder(child);
        }
    }

    /// <summary>Lets the piece settle and takes the highlight away; nobody waits for it.</summary>
    public void LeaveSelectingWithDestroy(SkipToken skipToken = default)
    {
        Leave().Detach();

        async Task Leave()
        {
            if (selectingEffect != null)
                await selectingEffect.LeaveSelecting(skipToken);
            if (Exists)
                Core.Destroy(Object);
        }
    }

    public void Update()
    {
        time = (time + GameTime.DeltaTime) % (2 * Breath);
        var height = time < Breath ? Ease.OutSine.At(time / Breath) : 1 - Ease.InSine.At(time / Breath - 1);
        var breathes = (IsSelectable && IsAnimatesSelectable) || (IsSelecting && IsAnimatesSelecting);
        Transform.LocalScale = new Vector3(DefaultScale * (breathes ? 1 + (MaxScale - 1) * height : 1));
    }

    protected override void OnCreated() =>
        selectingEffect = Object.GetAbove<InGameSelectable>()?.Object.Get<InGameSelectingEffect>();

    protected override void OnDestroyed() => selectingEffect?.Remove();

    private void Show(bool isSelectable)
    {
        var hadFocus = IsSelecting;
        (IsSelectable, IsSelecting) = (isSelectable, false);
        Apply();
        if (hadFocus)
            selectingEffect?.LeaveSelecting(default).Detach();
    }
}

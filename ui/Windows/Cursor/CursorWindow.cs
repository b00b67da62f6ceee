/*
 * Keeps one pointer on the focused control of the window on top. The subscription in LoadAsync
 * hands a new uppermost cursor selector to Set, which drops the wiring to the former window and
 * builds it for the new one. From then on its Selecting values drive Follow, which places the
 * cursor through PointAt and tracks the control frame by frame with Surround. The two halves meet
 * in hasTarget: Follow writes it, and the combined condition in Set turns it into calls of Show.
 * Idle runs beside all this and moves only an inner part of the cursor.
 */
using System.Numerics;

namespace Ui.Window;

/// <summary>
/// Points at the control that has the focus in the uppermost window that knows one, and glides with it. There is one for the whole
/// program; it lies directly above the window that it points into.
/// </summary>
public sealed class CursorWindow : DisposableDisposer, IWindowView<CursorUiElements, UiText>, INoBarrier
{
    private const float RingMargin = 3;
    private const float GlideSeconds = 0.15f;
    private const float IdleWay = -10;
    private const float IdleSeconds = 0.8f;
    private const float SamePlaceSquared = 0.001f;

    private readonly ReactiveProperty<bool> hasTarget = new(false);
    private CompositeDisposable attachment = [];
    private SceneObject root = null!;
    private CursorBodyUiElements body = null!;
    private Panel ring = null!;
    private Image[] keys = [];
    private (SceneObject? Control, Vector3 Place) previous;
    private int visibilityFrame;

    /// <summary>Off while the chat is open; windows above the chat keep their cursor.</summary>
    public ReactiveProperty<bool> ActiveForChat { get; } = new(true);

    public Task<IEventReceiver?> LoadAsync(IWindow window, CursorUiElements ui, ICategoryTranslator<UiText> translator)
    {
        (root, body, ring, keys) = (window.Root, ui.CursorBodyUiElements, ui.Ring, ui.Keys);
        body.Root.Active = false;
        Idle().Detach();
        // Windows that come or go without changing the uppermost selector cause no new Set, so the
        // cursor isn't reset for them.
        WindowManager.Instance.Windows
            .Select(windows => windows.FirstOrDefault(open => !open.Window.Root.IsDestroyed && open.Receiver is ICursorSelector))
            .Select(open => (open.Layer, Selector: open.Receiver as ICursorSelector))
            .DistinctUntilChanged()
            .Subscribe(next =>
            {
                if (next.Selector != null)
                    Set(next.Layer, next.Selector);
            })
            .AddTo(this);
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <summary>From now on points into this window.</summary>
    public void Set(int layer, ICursorSelector selector)
    {
        attachment.Dispose();
        // Giving up a window also clears the target, so its successor starts hidden until its own
        // Follow has found a control.
        attachment = [Disposable.Create(() => hasTarget.Value = false)];
        MoveAbove(selector.Window.Root);
        (previous, visibilityFrame) = (default, int.MinValue);
        selector.ShowCursor
            .CombineLatest(ActiveForChat, hasTarget, InputManager.IsFocusingOnInputField, (shown, noChat, pointing, writing) =>
                shown && (noChat || layer > WindowLayer.Chat) && pointing && !writing)
            .Subscribe(Show)
            .AddTo(attachment);
        // The first value takes effect at once; only later changes fade, because the time is
        // raised after the first tween has been made.
        var fadeSeconds = 0f;
        selector.ShowCursorWithAnimation.SubscribeToTask((shown, token) =>
        {
            var fade = body.Image.TintTo(body.Image.Color.WithAlpha(shown ? 1 : 0), fadeSeconds, Ease.OutQuart, token);
            fadeSeconds = GlideSeconds;
            return fade;
        }).AddTo(attachment);
        selector.Selecting.SubscribeToTask((control, token) => Follow(control, selector.CustomSe ?? Se.Cursor, token)).AddTo(attachment);
        attachment.AddTo(selector);
    }

    public override void Dispose()
    {
        // The subscription to the windows must end first, or a late Set could create an attachment
        // that nobody disposes.
        base.Dispose();
        attachment.Dispose();
    }

    private void MoveAbove(SceneObject window)
    {
        root.Parent = window.Parent;
        // Taking the cursor out from below the window shifts the window's index, so this comes
        // before the index is read. With the cursor at 2 and the window at 5, the window drops to
        // 4 and the cursor gets 5.
        root.Transform.MoveToFront();
        root.Transform.SiblingIndex = window.Transform.SiblingIndex + 1;
    }

    private void Show(bool shown)
    {
        if (body.Root.IsDestroyed || body.Root.Active == shown)
            return;
        body.Root.Active = shown;
        // Hiding takes the ring along, but showing doesn't bring it back: Surround decides that.
        ring.Object.Active &= shown;
        ShowKeys(null);
        visibilityFrame = Core.FrameCount;
    }

    private async Task Follow(VelkSelectable? control, Se se, CancellationToken token)
    {
        if (control == null)
        {
            hasTarget.Value = false;
            return;
        }
        await Frame.LastUpdate(token);
        PointAt(control, se);
        // The loop goes on while the control is inactive, so the cursor returns when the control
        // does. It ends through the token or with the root.
        while (!root.IsDestroyed)
        {
            // A control that is gone has no place any more.
            hasTarget.Value = control is { Exists: true, Object.ActiveInTree: true };
            if (hasTarget.Value)
            {
                root.Transform.Position = control.Transform.Position;
                Surround(control);

                // One mark is enough.
                body.Image.Object.Active = !ring.Object.Active;
            }
            await Frame.LastUpdate(token);
        }
    }

    /// <summary>Glides there, or jumps when the cursor was not to be seen.</summary>
    private void PointAt(VelkSelectable control, Se se)
    {
        // The root jumps to the control while the body is put back where it was. The glide then
        // runs in the root's local space and still arrives if the control moves meanwhile.
        var (from, to) = (body.Root.Transform.Position, control.Transform.Position);
        // A rebuilt list may put a new control where the old one was. Within about 0.03 units (the
        // root of 0.001) that makes no sound, provided the old one is gone or inactive.
        var isSamePlace = Vector3.DistanceSquared(to, previous.Place) < SamePlaceSquared
            && (previous.Control == control.Object || previous.Control is not { ActiveInTree: true });
        previous = (control.Object, to);
        root.Transform.Position = to;
        body.Root.Transform.Position = from;
        if (hasTarget.Value && !isSamePlace)
            SoundHolder.Play(se);
        // A body that became visible in this very frame has no earlier place worth gliding from.
        var glides = body.Root.Active && visibilityFrame != Core.FrameCount;
        var place = BesideOf(control);
        body.Root.Transform.MoveLocalTo(place, glides ? GlideSeconds : 0, Ease.OutExpo, Tween.Renew(body)).Detach();
    }

    private void Surround(VelkSelectable control)
    {
        // The shift trims the left side only. A control 200 wide with its corner at -100 and a
        // shift of 40 gets a ring 166 wide around 20, so from -63 to 103: three units outside -60
        // and 100.
        var (rect, place, shift) = (control.Object.Rect, ring.Object.Rect, new Vector2(ShiftOf(control), 0));
        ring.Object.Active = body.Root.Active && body.Image.Color.A > 0.5f;
        ring.Radius = (control.Object.GetBelow<Panel>()?.Radius ?? 0) + RingMargin;
        place.Size = rect.Size - shift + new Vector2(RingMargin * 2);
        // Sizes are in the control's units but the ring lives under the root, so a control drawn
        // at 1.2 times the root's scale needs 1.2 here.
        var scale = UnitOf(rect) / UnitOf(root.Transform);
        (place.LocalPosition, place.LocalScale) = (new Vector3(scale * (rect.Corner + (rect.Size + shift) / 2), 0), new Vector3(scale));
        ShowKeys(ring.Object.Active ? control.Object.GetBelow<KeymapImage>() : null);
    }

    /// <summary>The signs at the control's edge lie above the ring.</summary>
    private void ShowKeys(KeymapImage? signs)
    {
        // Signs and keys are paired by index. Keys without a visible partner are switched off, and
        // null switches off all of them.
        for (var i = 0; i < keys.Length; i++)
        {
            var (key, place) = (keys[i], keys[i].Object.Rect);
            var sign = signs is { Object: { ActiveInTree: true } shown } && i < shown.Children.Count ? shown.Children[i].Get<Image>() : null;
            key.Object.Active = sign is { Object.ActiveInTree: true };
            if (!key.Object.Active)
                continue;
            var rect = sign!.Object.Rect;
            (key.Sprite, place.Pivot, place.Size) = (sign.Sprite, rect.Pivot, rect.Size);
            (place.LocalScale, place.Position) = (new Vector3(UnitOf(rect) / UnitOf(root.Transform)), rect.Position);
        }
    }

    private static float ShiftOf(VelkSelectable control) => control.Object.Get<CursorPosition>()?.X ?? 0;

    /// <summary>
    /// World length of one local step along X, with the scales of all parents in it. Callers use it
    /// for every axis, which presumes even scaling.
    /// </summary>
    private static float UnitOf(Transform item) => Vector3.Distance(item.ToWorld(Vector3.UnitX), item.ToWorld(Vector3.Zero));

    /// <summary>The cursor's right edge meets the left one of the control, at half its height.</summary>
    private Vector3 BesideOf(VelkSelectable control)
    {
        var (rect, own) = (control.Object.Rect, body.LayoutRect);
        // With the control's corner at -100, a shift of 40 and a body 50 wide whose corner is at
        // -25, X becomes -85, and the body's right edge lies at -60.
        return new Vector3(ShiftOf(control) + rect.Corner.X - own.Corner.X - own.Size.X, rect.Corner.Y + rect.Size.Y / 2, 0);
    }

    private async Task Idle()
    {
        var (place, token) = (body.Base.Transform, body.Base.Lifetime);
        while (true)
        {
            // Swings from 0 to 1 in 0.8 seconds and back in another 0.8. It is applied to Base, so
            // it never competes with the glide, which moves the body's root.
            var way = (1 - Math.Cos(Core.Host.Loop.Time.Elapsed * Math.PI / IdleSeconds)) / 2;
            place.LocalPosition = new Vector3((float)way * IdleWay, 0, 0);
            await Frame.Next(token);
        }
    }
}

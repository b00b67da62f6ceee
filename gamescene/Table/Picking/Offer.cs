using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>
/// Pieces that a player can pick, highlighted for as long as they are on offer, whatever changes meanwhile. It tells what the player does;
/// what that means, and which pieces are lit, is up to the game.
/// </summary>
public sealed class Offer : DisposableDisposer
{
    /// <summary>Where they were at first: a piece that rises under the focus must not lead it astray.</summary>
    private readonly Vector2[] places;

    internal Offer(GameObjectSelector picking, IEnumerable<SceneObject> pieces, bool inRow)
    {
        InGameSelectable[] selectables = [.. pieces.Select(piece => piece.Get<InGameSelectable>()
            ?? throw new InvalidOperationException($"{piece.Name} don't have InGameSelectable"))];
        Highlights = [.. selectables.Select((selectable, i) => selectable.Selectable(i))];
        Disposable.Create(TakeAway).AddTo(this);
        places = [.. Highlights.Select(
            (highlight, i) => inRow ? new Vector2(i, 0) : picking.TargetCamera.WorldToViewport(highlight.Transform.Position))];
        var touches = picking.Touched.Select(touch => (Piece: IndexOf(touch.Highlight), touch.IsNew));
        Touched = touches.Where(touch => touch.IsNew).Select(touch => touch.Piece);
        Crossed = touches.Select(touch => touch.Piece).DistinctUntilChanged().Where(piece => piece >= 0);
        Pointed = picking.Pointed.Select(highlight => highlight == null ? -1 : IndexOf(highlight)).DistinctUntilChanged();
        Keys = InputManager.Controllers
            .Select(controllers => controllers.Select(controller => controller.InGame.Input).Merge())
            .Switch()
            .Where(_ => picking.Takes(null, byFocus: true));
    }

    public IReadOnlyList<InGameSelectableEffect> Highlights { get; }

    /// <summary>Which piece a finger or a click picks; -1 for something that belongs to another offer.</summary>
    public Observable<int> Touched { get; }

    /// <summary>As a finger goes over them, one after the other, beginning with the one that was touched.</summary>
    public Observable<int> Crossed { get; }

    /// <summary>The piece under the mouse, or -1.</summary>
    public Observable<int> Pointed { get; }

    /// <summary>What the player presses on a controller.</summary>
    public Observable<InGameInput> Keys { get; }

    /// <summary>The next piece in the direction in which a controller points.</summary>
    public int? Next(int from, InGameInput direction) => DirectionalFocus.Find(places, from, direction);

    /// <param name="isLit">Chosen, or under the focus.</param>
    public void Show(int piece, bool isLit)
    {
        if (Highlights[piece] is not { Exists: true } highlight || highlight.IsSelecting == isLit)
            return;
        if (isLit)
            highlight.Selecting();
        else
            highlight.Selectable();
    }

    private int IndexOf(SceneObject highlight)
    {
        for (var i = 0; i < Highlights.Count; i++)
        {
            if (Highlights[i].Object == highlight)
                return i;
        }
        return -1;
    }

    private void TakeAway()
    {
        foreach (var highlight in Highlights.Where(highlight => highlight.Exists))
            highlight.LeaveSelectingWithDestroy();
    }
}

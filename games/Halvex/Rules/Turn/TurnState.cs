namespace GameScene.Halvex;

/// <summary>
/// How far the turn player has come on the way to a move. Every step and its way back leads to another state; a step that doesn't fit
/// changes nothing. What lies on the table follows from the state alone.
/// </summary>
/// <param name="Table">As it was when the turn began.</param>
/// <param name="Select">What the player has chosen to do; none at first.</param>
/// <param name="Taken">The card from the set on the table, as it is held now.</param>
/// <param name="InsertIndex">Where in the hand it is tried.</param>
/// <param name="IsInserted">It stays there, and cards can be shown.</param>
/// <param name="Shown">The neighbours that are marked.</param>
public sealed record TurnState(
    Tableau Table, PlayerId Player, NaviSelect? Select = null, CardWithOrientation? Taken = null, int InsertIndex = 0,
    bool IsInserted = false, (int Index, int Length) Shown = default)
{
    public bool IsShowing => Select == NaviSelect.Show || (Select == NaviSelect.HalvexAndShow && IsInserted);

    private IReadOnlyList<CardWithOrientation> Hand => Table.HandOf(Player).Cards;

    public static TurnState Begin(Board board) => new(Tableau.Of(board), board.TurnPlayer.Id);

    public TurnState Apply(ITurnAction? action) => action switch
    {
        SelectAction { Select: var select } when Select == null && Enum.IsDefined(select) => this with { Select = select },
        RevertSelectAction when Taken == null => new(Table, Player),
        HalvexDrawCardAction { Card: { } card } when Select is not (null or NaviSelect.Show) && Taken == null && IsEnd(card) =>
            this with { Taken = card },
        RevertHalvexDrawCardAction when Taken != null && !IsInserted => this with { Taken = null, InsertIndex = 0 },
        HalvexThinkingInsertAction { HalvexCard: { } card } thought when !IsInserted => Insert(card, thought.HalvexInsertIndex),
        HalvexSubmitAction { HalvexCard: { } card } submit
            when !IsInserted && Insert(card, submit.HalvexInsertIndex) is { Taken: not null } placed => placed with { IsInserted = true },

        // It is turned again as it was in the set.
        RevertHalvexSubmitAction when IsInserted =>
            this with { Taken = Table.ActiveSet[PlaceInSet(Taken!)], IsInserted = false, Shown = default },
        ShowThinkingSelectAction thought when Select == NaviSelect.Show => Show(thought.ShowIndex, thought.ShowLength),
        HalvexAndShowThinkingSelectAction thought when IsInserted => Show(thought.ShowIndex, thought.ShowLength),
        _ => this,
    };

    /// <summary>What everybody sees now.</summary>
    public Tableau Look()
    {
        var isTaking = Select is NaviSelect.Halvex or NaviSelect.HalvexAndShow;
        if (Taken is not { } taken)
            return Table.With(Player, hand => hand with { Marked = Marks(Shown.Index, Shown.Length) }) with { IsOffered = isTaking };
        var place = PlaceInSet(taken);
        var look = Table.With(Player, hand => hand with
        {
            Cards = [.. hand.Cards.Take(InsertIndex), taken, .. hand.Cards.Skip(InsertIndex)],
            Marked = IsInserted ? Marks(Shown.Index, Shown.Length) : Marks(InsertIndex, 1),
        });
        look = look with { ActiveSet = [.. look.ActiveSet.Where((_, i) => i != place)] };
        return IsInserted ? look.With(look.Owner, owner => owner with { Chips = owner.Chips + 1 }) : look with { LaidChip = place };
    }

    /// <summary>Whether the marked cards would win.</summary>
    public bool IsWinning() => IsShowing && Look() is var look && Tableau.StrengthOf(look.HandOf(Player).MarkedCards) > look.ActiveStrength;

    /// <summary>The move that the player is about to make; none if something is still missing.</summary>
    public Move? ToMove()
    {
        var take = Taken is { } taken ? new Move.Halvex(PlaceInSet(taken), taken.Orientation, InsertIndex) : null;
        var show = IsWinning() ? new Move.Show(Shown.Index, Shown.Length) : null;
        return Select switch
        {
            NaviSelect.Halvex => take,
            NaviSelect.Show => show,
            NaviSelect.HalvexAndShow when take != null && show != null => new Move.HalvexAndShow(take, show),
            _ => null,
        };
    }

    /// <summary>What the player was about to do, or something alike when time runs out or the player has left.</summary>
    /// <param name="onlyWhole">Cards that belong to a longer set aren't shown as they were marked.</param>
    public Move Finish(Board board, bool onlyWhole = false) =>
        (onlyWhole && IsShowing && !IsWhole() ? null : ToMove())
        ?? QuickNpc.ThinkAction(board, Select == NaviSelect.Halvex ? ThinkActionType.Halvex : ThinkActionType.HalvexOrShow);

    /// <summary>The steps that lead from the beginning of the turn to a move, and what each comes to.</summary>
    public IEnumerable<(ITurnAction Action, TurnState State)> StepsTo(Move move)
    {
        var state = new TurnState(Table, Player);
        foreach (var action in ActionsOf(move))
            yield return (action, state = state.Apply(action));
    }

    /// <summary>Those of them that are still missing. Where cards were tried elsewhere, they only go to their places.</summary>
    public IEnumerable<(ITurnAction Action, TurnState State)> StepsLeftTo(Move move)
    {
        var steps = StepsTo(move).ToList();
        return steps.Skip(1 + steps.FindLastIndex(
            known => known.State == this || (known.Action is not IThinkingAction && known.State.IsAsFarAs(this))));
    }

    private bool IsAsFarAs(TurnState other) => (Select, Taken?.Id, IsInserted) == (other.Select, other.Taken?.Id, other.IsInserted);

    private IEnumerable<ITurnAction> ActionsOf(Move move)
    {
        var (select, take, show) = move switch
        {
            Move.Halvex halvex => (NaviSelect.Halvex, halvex, null),
            Move.Show only => (NaviSelect.Show, null, only),
            Move.HalvexAndShow both => (NaviSelect.HalvexAndShow, both.MoveHalvex, both.MoveShow),
            _ => throw new ArgumentOutOfRangeException(nameof(move), move, null),
        };
        yield return new SelectAction(select);
        if (take != null)
        {
            var card = Table.ActiveSet[take.CardIndex];
            var turned = card with { Orientation = take.Orientation };
            yield return new HalvexDrawCardAction(card);
            yield return new HalvexThinkingInsertAction(take.InsertIndex, turned);
            yield return new HalvexSubmitAction(take.InsertIndex, turned, show != null);
            if (show != null)
                yield return new HalvexAndShowThinkingSelectAction(take.InsertIndex, turned, show.Index, show.Length);
        }
        else if (show != null)
        {
            yield return new ShowThinkingSelectAction(show.Index, show.Length);
        }
    }

    /// <summary>No neighbour of the marked cards would make their set longer.</summary>
    private bool IsWhole() => SegmentCollection.ExtractSegments([.. Look().HandOf(Player).Cards.Select(card => card.Value)])
        .Any(segment => (segment.Index, segment.Length) == Shown);

    private static Range Marks(int index, int length) => index..(index + length);

    private TurnState Insert(CardWithOrientation card, int index) =>
        card.Id == Taken?.Id && Enum.IsDefined(card.Orientation) && index >= 0 && index <= Hand.Count
            ? this with { Taken = card, InsertIndex = index }
            : this;

    private TurnState Show(int index, int length) =>
        index >= 0 && length >= 0 && length <= Hand.Count + (IsInserted ? 1 : 0) - index ? this with { Shown = (index, length) } : this;

    private bool IsEnd(CardWithOrientation card) =>
        Enum.IsDefined(card.Orientation) && PlaceInSet(card) is >= 0 and var place && (place == 0 || place == Table.ActiveSet.Count - 1);

    private int PlaceInSet(CardWithOrientation card) => Table.ActiveSet.Select(held => held.Id).ToList().IndexOf(card.Id);
}

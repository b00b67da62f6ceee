/*
 * Shows the mission and a grid of cards, from which the turn player takes a role or a place in the
 * order. LoadAsync has to run first, as it sets the fields that the rest uses. Show fills the
 * cards from the board, and Ask calls it before waiting for a press. On the other devices Consider
 * marks the card that the player thinks about. All of them rely on cards, whose indices are also
 * those of the grid, the choices and the numbers from Looks.
 */
namespace GameScene.Tessaly.Window;

/// <summary>Before the game: what the mission is, who is what, and who goes when. The others see what is considered.</summary>
public sealed class CrewWindow(ILobbyModel model, IReadOnlyDictionary<PlayerId, IPlayer> seats, Board board)
    : DisposableDisposer, IWindowView<CrewUiElements, TessalyText>, INoBarrier
{
    /// <summary>What they do is easy to understand and helps at any time.</summary>
    private static readonly Role[] Easy = [Role.Carrier, Role.Veteran, Role.Athlete];

    /// <summary>Stands for any of those that are free.</summary>
    private const int Surprise = -1;

    /// <summary>They stand close together.</summary>
    private const float Breath = 1.02f;

    private CrewUiElements ui = null!;
    private ICategoryTranslator<TessalyText> texts = null!;
    private MenuEventReceiver receiver = null!;
    private IWindow opened = null!;
    /// <summary>
    /// Value is a role or an order, depending on the phase, or Surprise for the last card. Barred
    /// names who has taken it, or is null.
    /// </summary>
    private (int Value, CrewCardUiElements Card, string? Barred)[] cards = [];

    public Task<IEventReceiver?> LoadAsync(IWindow window, CrewUiElements ui, ICategoryTranslator<TessalyText> text)
    {
        (opened, this.ui, texts, receiver) = (window, ui, text, new MenuEventReceiver(model, window));
        receiver.EscapeOpensMenu = true;
        ui.Title.Text = text.Get(TessalyText.WordMission);
        ui.Text.Text = text.Get(TessalyText.MissionText, board.MissionConditionUndamagedSupplies);
        ui.Mission.Show(board);
        ui.Pass.Text = text.Get(TessalyText.ButtonPass);
        ui.Pass.ShowCancelKey();
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    public Task Opening(CancellationToken cancellationToken, SkipToken skipToken) =>
        ui.Mission.Root.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);

    public Task Closing(CancellationToken cancellationToken, SkipToken skipToken) => ui.Root.PopOut(0.3f, cancellationToken, skipToken);

    /// <summary>
    /// Does nothing when the window is gone already.
    /// </summary>
    public void Close()
    {
        if (!opened.Root.IsDestroyed)
            opened.CloseImmediate();
    }

    /// <summary>Shows everything that there is to choose, and who has taken what.</summary>
    public void Show(Board board)
    {
        var isRole = board.Phase == Phase.AssignRole;
        var isAsked = seats[board.TurnPlayer.Id].IsHere(model);
        ui.Question.Text = texts.Get(
            isRole ? isAsked ? TessalyText.TitleSelectRole : TessalyText.NaviRoleSelectingOther
            : isAsked ? TessalyText.TitleSelectOrder : TessalyText.NaviOrderSelectingOther);
        using var edit = ui.Cards.Edit();
        // Orders count from 0 but are shown from 1. Their holders are sought only among those
        // before the turn player: with A, B, C and B's turn, only A's DecidedOrder matters.
        cards =
        [
            .. isRole ? Constant.Roles.Select(role => Fill(
                edit.Create(), (int)role, texts.Get(role.ToName()), texts.Get(role.ToDesc()),
                board.Players.Values.FirstOrDefault(player => player.Role == role), board.CanAssignRole(board.TurnPlayer.Id, role)))
            : Enumerable.Range(0, board.Players.Count).Select(order => Fill(
                edit.Create(), order, $"{order + 1}", texts.Get(Wording.ToOrder(order)),
                board.PlayerOrder.TakeWhile(player => player != board.TurnPlayer).FirstOrDefault(player => player.DecidedOrder == order),
                board.CanDecidePlayerOrder(board.TurnPlayer.Id, order))),
            Fill(edit.Create(), Surprise, texts.Get(TessalyText.ButtonRandom), "", null, isFree: true),
        ];
        // Relies on the surprise card being filled last.
        cards[^1].Card.Base.Paint(SeatLayout.Gold);
        foreach (var (value, card, barred) in cards)
        {
            // The value is a role only while roles are chosen; without isRole, an order with the
            // same number could get a star.
            card.Star.Active = isRole && barred == null && Easy.Contains((Role)value);
            card.Button.Object.SetActiveAnimationMaxScale(Breath);
        }
    }

    /// <summary>Marks what the turn player looks at.</summary>
    public void Consider(int value)
    {
        // Where the turn player sits, this changes nothing. Elsewhere the mark moves: the same
        // pass sets it on the matching card and takes it from the others.
        if (!seats[board.TurnPlayer.Id].IsHere(model))
        {
            foreach (var card in cards)
                card.Card.Active.Active = card.Value == value;
        }
    }

    /// <param name="look">Hears what the player looks at.</param>
    /// <returns>Nothing when others choose first.</returns>
    public async Task<int?> Ask(Board board, IPlayer profile, Action<int> look, CancellationToken cancellationToken)
    {
        Show(board);
        // The grid is updated by hand after Show has filled it, because its columns are read a few
        // lines below and can't wait for the frame's own update.
        ui.Grid.LateUpdate();
        var isRole = board.Phase == Phase.AssignRole;
        // A null role asks the board whether passing is allowed. For orders it isn't offered, and
        // Questions.ChooseOrder counts on that.
        var canPass = isRole && board.CanAssignRole(board.TurnPlayer.Id, null);
        ui.Pass.Root.Active = canPass;
        var choices = new Choices(model, receiver)
        {
            // What was chosen has a sound of its own.
            Pressed = Se.None,
            Explain = reason => ui.Question.Text = reason,
        };
        var columns = ui.Grid.Columns;
        // Indices into cards, not values. The first focus and the surprise both draw from them, so
        // at least one card has to be free.
        var free = cards.Index().Where(card => card.Item is { Value: not Surprise, Barred: null }).Select(card => card.Index).ToArray();
        try
        {
            // Turns an index into column and row: with 4 columns, card 6 is at column 2, row 1.
            var asking = choices.Ask(
                Choices.Grid(cards.Select((_, i) => new Vector2Int(i % columns, i / columns)), free[0]),
                [.. cards.Select(card => new Choice<int?>(card.Card.Button, card.Value, card.Barred))], profile, cancellationToken,
                canPass ? new Choice<int?>(ui.Pass.Button, null) : null);
            var latest = Surprise;
            using var looks = Looks.Follow(receiver, [.. cards.Select(card => card.Card.Button)], number =>
            {
                // Tells only real news: looking away, the surprise, taken cards and the card told
                // last are passed over. Looking at 2, at nothing and at 2 again tells 2 once.
                if (number < 0 || cards[number].Value == latest || cards[number] is { Value: Surprise } or { Barred: not null })
                    return;
                latest = cards[number].Value;
                look(latest);
            });
            var chosen = await asking;
            // The surprise is resolved here, so the caller gets a real value: with free cards 1
            // and 3 and a random 1, it is the value of card 3. Null from passing goes through
            // unchanged.
            return chosen == Surprise ? cards[free[Core.Host.Random.Next(free.Length)]].Value : chosen;
        }
        finally
        {
            // The window may be destroyed while the question is open.
            if (!ui.Root.IsDestroyed)
                ui.Pass.Root.Active = false;
        }
    }

    /// <summary>
    /// Fills one card and returns its entry for cards. It leaves the card not interactable, so
    /// showing alone doesn't open it for a press.
    /// </summary>
    private (int Value, CrewCardUiElements Card, string? Barred) Fill(
        CrewCardUiElements card, int value, string name, string text, Player? holder, bool isFree)
    {
        (card.Name.Text, card.Text.Text, card.Icon.Root.Active) = (name, text, holder != null);
        (card.Interactable, card.Die.Active) = (false, value == Surprise);
        if (holder != null)
            card.Icon.Icon = UserIcon.Get(seats[holder.Id].Icon, seats[holder.Id].Color);
        if (!isFree)
            card.Base.Paint(Color.Hex("A9AEC4"));
        // A holder alone doesn't bar a card: if the board still allows it, the holder's icon is
        // shown but Barred stays null.
        return (value, card, isFree || holder == null ? null : texts.Get(TessalyText.TakenBy, seats[holder.Id].Name));
    }
}

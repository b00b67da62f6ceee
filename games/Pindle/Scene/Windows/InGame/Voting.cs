namespace GameScene.Pindle.Window;

/// <summary>Lets one player of this device choose a card; the first click is final.</summary>
internal sealed class Voting(CardRow row, ILobbyModel model, MenuEventReceiver receiver)
{
    private readonly Choices cards = new(model, receiver) { MarksAll = true };
    private TaskCompletionSource<CardId>? given;

    private VelkButton[] Buttons => [.. row.Cards.Select(card => card.Ui.Button)];

    /// <returns>The card, and the milliseconds that it took.</returns>
    public async Task<(CardId Card, int Time)> Choose(IPlayer player, CancellationToken cancellationToken)
    {
        var began = GameTime.Time;
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        var chosen = cards.Ask(
            Order(first: 0), [.. row.Cards.Select(card => new Choice<CardId>(card.Ui.Button, card.Card))], player, ended.Token);
        given = new TaskCompletionSource<CardId>();
        try
        {
            var card = await await Task.WhenAny(chosen, given.Task);
            ended.Cancel();
            return (card, TimeSince(began));
        }
        finally
        {
            given = null;
        }
    }

    /// <summary>The cards lie otherwise now, and a controller goes from one to the next as they do.</summary>
    public void OrderAnew()
    {
        if (given != null)
            receiver.Set(Order(Math.Max(Array.IndexOf(Buttons, receiver.Selecting.CurrentValue), 0))(Buttons), null);
    }

    /// <summary>Answers for whoever is choosing now: there is nothing left to guess.</summary>
    public void GiveUp(CardId card) => given?.TrySetResult(card);

    private Func<VelkButton[], IUiSelector> Order(int first) =>
        Choices.Grid(row.Cards.Select((_, i) => new Vector2Int(i % row.InRow, i / row.InRow)), first);

    public static int TimeSince(double began) => (int)Math.Round((GameTime.Time - began) * 1000);
}

namespace GameScene.Pindle.Window;

/// <summary>Lets one player of this device choose a card; the first click is final.</summary>
internal sealed class Voting(CardRow row, ILobbyModel model, MenuEventReceiver receiver)
{
    private TaskCompletionSource<CardId>? answer;

    /// <returns>The card, and the milliseconds that it took.</returns>
    public async Task<(CardId Card, int Time)> Choose(int localIndex, CancellationToken cancellationToken)
    {
        var chosen = answer = new TaskCompletionSource<CardId>();
        var began = GameTime.Time;
        using var offer = Offer(chosen, localIndex);
        var card = await chosen.Task.WaitAsync(cancellationToken);
        return (card, TimeSince(began));
    }

    /// <summary>Answers for whoever is choosing now: there is nothing left to guess.</summary>
    public void GiveUp(CardId card) => answer?.TrySetResult(card);

    public static int TimeSince(double began) => (int)Math.Round((GameTime.Time - began) * 1000);

    /// <summary>Until disposed. Pointers can choose any card, and a controller the one that is lit.</summary>
    private CompositeDisposable Offer(TaskCompletionSource<CardId> chosen, int localIndex)
    {
        var offer = new CompositeDisposable();
        var cards = row.Cards;
        foreach (var (card, ui) in cards)
        {
            ui.Button.Interactable = true;
            offer.Add(ui.Button.OnClickEvent(model, Se.Submit, () => chosen.TrySetResult(card)));
        }
        receiver.Set(localIndex, new HorizontalSelector([.. cards.Select(card => card.Ui.Button)], DirectionalSelectorOption.Loop));
        offer.Add(InputManager.Mode.CombineLatest(receiver.Selecting, ValueTuple.Create).Subscribe(now =>
        {
            foreach (var (_, ui) in cards)
                Light(ui, now.Item1 == InputMode.Touch || ui.Button == now.Item2);
        }));
        offer.Add(Disposable.Create(() =>
        {
            receiver.Set(new NullSelector(), null);
            foreach (var (_, ui) in cards.Where(card => !card.Ui.Root.IsDestroyed))
            {
                ui.Button.Interactable = false;
                Light(ui, false);
            }
        }));
        return offer;
    }

    private static void Light(CardUiElements card, bool isLit)
    {
        card.Active.Active = isLit;
        card.Root.SetActiveAnimation(isLit);
    }
}

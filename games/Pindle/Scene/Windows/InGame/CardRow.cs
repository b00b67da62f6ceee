using VelkCore.Random;

namespace GameScene.Pindle.Window;

/// <summary>
/// The six cards of a round. They are dealt large over the empty table, where the face maker learns which one is meant, and then lie at the
/// lower edge, with the pictures of those who chose them.
/// </summary>
/// <param name="leftEdge">What is left of it isn't free.</param>
internal sealed class CardRow(
    InGameUiElements ui, ICategoryTranslator<PindleText> text, IReadOnlyDictionary<PlayerId, IPlayer> players, float leftEdge)
{
    private const int Columns = 2;
    private const float Dealt = 1.5f;

    /// <summary>Than the middle of the screen: a title stands above them, and a button below.</summary>
    private const float Lower = 8;

    private static readonly Vector2 DealtStep = new(212, 112);

    private readonly ICategoryTranslator<PindleCardId> phrases = text.GetTranslator<PindleCardId>(Tag<IHashedId>.Type);

    /// <summary>Who was last seen on each card, in the order of the places.</summary>
    private readonly Dictionary<CardId, PlayerId[]> seen = [];
    private (CardId Card, CardUiElements Ui)[] cards = [];

    /// <summary>As they lie in a wide window.</summary>
    private Vector2[] places = [];
    private Vector2[] row = [];
    private Vector2 middle;
    private bool isOnItsWay;
    private CancellationTokenSource pulse = new();

    public IReadOnlyList<(CardId Card, CardUiElements Ui)> Cards => cards;

    /// <summary>So many lie beside each other at the lower edge.</summary>
    public int InRow { get; private set; }

    /// <summary>How much larger than in a wide window.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Up to the upper edge of the pictures on them, from where it is in a wide window.</summary>
    public float Rise { get; private set; }

    public bool IsAtRight(CardId card) => Array.FindIndex(cards, one => one.Card == card) >= cards.Length / 2;

    public string PhraseOf(CardId card) => phrases.Get(new PindleCardId(card.GetTranslateKey()));

    /// <param name="isShuffled">In an order that only this device has, so that no look at a place gives the card away.</param>
    public async Task Deal(IReadOnlyList<CardId> options, bool isShuffled, CancellationToken token, SkipToken skip)
    {
        var order = isShuffled ? options.Shuffle(LinqExtensions.DefaultRandom) : [.. options];
        using (var edit = ui.Cards.Edit())
            cards = [.. order.Select(card => (card, edit.Create()))];
        places = [.. cards.Select(card => card.Ui.LayoutRect.AnchoredPosition)];
        Arrange();
        foreach (var (card, element) in cards)
        {
            element.Text.SetPhrase(PhraseOf(card));
            (element.Button.Interactable, element.Active.Active, element.Root.Active) = (false, false, false);
        }
        SoundHolder.Play(Se.PindleCardDisplay, skip);
        await Task.WhenAll(cards.Index().Select(card => Appear(card.Item.Ui, card.Index)).ToArray());

        async Task Appear(CardUiElements card, int number)
        {
            card.LayoutRect.AnchoredPosition = DealtPlace(number);
            await Tween.Wait(0.1f * number, token, skip);
            card.Root.Active = true;
            await Tween.Run(0, Dealt, 0.5f, Ease.OutBack, scale => card.Root.Transform.LocalScale = new Vector3(scale), token, skip);
        }
    }

    /// <summary>Lets one card stand out under its marker until it has been read. In the end they are all alike again.</summary>
    public async Task ShowTarget(CardId target, Func<Task> read, CancellationToken token, SkipToken skip)
    {
        var card = cards.Single(card => card.Card == target).Ui;
        card.Root.Transform.MoveToFront();
        SoundHolder.Play(Se.PindleThemeDisplay, skip);
        using var bobbing = CancellationTokenSource.CreateLinkedTokenSource(token, ui.Root.Lifetime);
        Tween.Swing(0.8f, rest: 0, Ease.OutSine, way => ui.TitleMarker.Position = card.LayoutRect.Position
            + new Vector3(0, CardLayout.Size.Y * Dealt * Scale * 0.6f + 6 + 4 * way, 0) * ui.Root.Rect.Scale, bobbing.Token).Detach();
        await Task.WhenAll([
            .. cards.Select(other => other.Ui.Root.Transform.ScaleTo(
                other.Ui == card ? Dealt * 1.2f : Dealt * 0.66f, 0.8f, other.Ui == card ? Ease.OutBack : Ease.OutQuart, token, skip)),
            ui.TitleMarker.Object.PopIn(0.5f, Ease.OutBack, token, skip)]);
        await read();
        await Task.WhenAll([
            .. cards.Select(other => other.Ui.Root.Transform.ScaleTo(Dealt, 0.5f, Ease.OutQuart, token, skip)),
            ui.TitleMarker.Object.PopOut(0.5f, token, skip)]);
        bobbing.Cancel();

        // None lies above the others on the way down.
        foreach (var (_, other) in cards)
            other.Root.Transform.MoveToFront();
    }

    /// <summary>From one moment to the next no card is there, until the target is shown again.</summary>
    public void HideTarget()
    {
        ui.TitleMarker.Object.Active = false;
        foreach (var (_, card) in cards)
            card.Root.Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>Down to the lower edge, out of the way of the face.</summary>
    public async Task LayDown(CancellationToken token, SkipToken skip)
    {
        isOnItsWay = true;
        await Task.WhenAll(cards.Zip(row, (card, place) => Task.WhenAll(
            card.Ui.LayoutRect.SlideTo(place, 0.7f, Ease.InOutQuart, token, skip),
            card.Ui.Root.Transform.ScaleTo(1, 0.7f, Ease.InOutQuart, token, skip))).ToArray());
        isOnItsWay = false;
    }

    /// <summary>Arranges them as the window is now, unless they move.</summary>
    public bool ArrangeAnew()
    {
        var isDown = AreAt(number => row[number]);
        if (isOnItsWay || (!isDown && !AreAt(DealtPlace)))
            return false;
        if (cards.Length == 0)
            return true;
        Arrange();
        foreach (var (number, (_, card)) in cards.Index())
            card.LayoutRect.AnchoredPosition = isDown ? row[number] : DealtPlace(number);
        return true;
    }

    /// <summary>Reminds the face maker of the own card, until the cards go.</summary>
    public void Pulse(CardId target)
    {
        pulse = CancellationTokenSource.CreateLinkedTokenSource(ui.Root.Lifetime);
        var own = cards.Single(card => card.Card == target).Ui.Root.Transform;
        Tween.Swing(0.8f, rest: 0, Ease.OutSine, way => own.LocalScale = new Vector3(1 + 0.08f * way), pulse.Token).Detach();
    }

    public void EndPulse()
    {
        pulse.Cancel();
        foreach (var (_, card) in cards)
            card.Root.Transform.LocalScale = Vector3.One;
    }

    /// <summary>Puts the pictures of those who chose a card on it. Who was there already keeps still.</summary>
    /// <param name="areEqual">Otherwise the first is larger than the others.</param>
    /// <param name="isResult">All come at once, with less ado.</param>
    public void ShowVotes(IReadOnlyList<(PlayerId Player, CardId? Card)> votes, bool areEqual, bool isResult, SkipToken skip)
    {
        foreach (var (card, element) in cards)
        {
            var before = seen.GetValueOrDefault(card, []);
            PlayerId[] now = [.. votes.Where(vote => vote.Card == card).Select(vote => vote.Player)];
            var large = areEqual ? now.Length : Math.Min(now.Length, 1);
            Fill(element.BigPlayer, now[..large]);
            Fill(element.MiniPlayers, now[large..]);
            foreach (var (place, head) in element.Heads.Index())
            {
                if (before.ElementAtOrDefault(place) != now[place] || place >= before.Length)
                    Pop(head.Root.Transform, isResult, Tween.Renew(head.Root), skip).Detach();
            }
            seen[card] = now;
        }
    }

    public async Task Hide(CancellationToken token, SkipToken skip)
    {
        await Task.WhenAll(cards.Select(card => card.Ui.LayoutRect.SlideTo(
            card.Ui.LayoutRect.AnchoredPosition - new Vector2(0, 200), 0.5f, Ease.InQuart, token, skip)).ToArray());
        EndPulse();
        cards = [];
        ui.Cards.Edit().Dispose();
    }

    private static async Task Pop(Transform head, bool isResult, CancellationToken token, SkipToken skip)
    {
        head.LocalScale = new Vector3(isResult ? 1.5f : 3);
        if (!isResult)
        {
            await head.ScaleTo(1.5f, 0.75f, Ease.OutElastic, token, skip);
            await Tween.Wait(0.1f, token, skip);
        }
        await head.ScaleTo(1, 0.2f, Ease.OutQuart, token, skip);
    }

    private bool AreAt(Func<int, Vector2> place) => cards.Index().All(card => card.Item.Ui.LayoutRect.AnchoredPosition == place(card.Index));

    /// <summary>In a tall window they lie in two rows, twice as large. Where there is a chat, they lie beside its button.</summary>
    private void Arrange()
    {
        row = places;
        var lowest = (row[0] + row[^1]) / 2;
        (InRow, Scale, Rise) = (cards.Length, 1, 0);
        if (ui.Root.Rect.Size.Y > CardLayout.TallWindow)
        {
            (InRow, Scale) = (3, CardLayout.TallScale);
            Rise = (2 * CardLayout.TallStep.Y - CardLayout.Size.Y) * Scale;
            row = [.. row.Select((_, i) => lowest + new Vector2(i % InRow - 1, 1 - i / InRow) * CardLayout.TallStep)];
        }
        var (canvas, width) = (ui.Root.Rect.Size, row.Max(place => place.X) - row.Min(place => place.X) + CardLayout.Size.X);
        Scale = MathF.Min(Scale, (canvas.X - leftEdge - CardLayout.Gap) / width);
        var aside = MathF.Max(leftEdge - (canvas.X - width * Scale) / 2, 0);
        var parent = cards[0].Ui.Root.Parent!.Rect;
        (parent.LocalScale, parent.AnchoredPosition) = (new Vector3(Scale), parent.AnchoredPosition with { X = aside });

        // Of the screen, seen from the row at its lower edge.
        middle = lowest + new Vector2(-aside / Scale, (canvas.Y / 2 - CardLayout.Bottom - Lower) / Scale - CardLayout.Size.Y / 2);
    }

    private Vector2 DealtPlace(int number)
    {
        var (column, line) = (number % Columns - (Columns - 1) / 2f, number / Columns - (cards.Length / Columns - 1) / 2f);
        return middle + new Vector2(column, -line) * DealtStep;
    }

    private void Fill(UiLayout<UserIconUiElements> heads, PlayerId[] voters)
    {
        using var edit = heads.Edit();
        foreach (var voter in voters)
            edit.Create().Icon = UserIcon.Get(players[voter].Icon, players[voter].Color);
    }
}

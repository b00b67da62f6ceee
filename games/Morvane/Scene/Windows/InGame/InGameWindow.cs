using Ui.Window;

namespace GameScene.Morvane.Window;

/// <summary>
/// Lies over the table for the whole game: the seats, the air, whose turn it is, and the questions to the players of this device. It
/// decides nothing and sends nothing: the answers go to whoever asks.
/// </summary>
/// <param name="skipTokenFactory">Whether answers come and go at once.</param>
public sealed partial class InGameWindow(ILobbyModel model, IChatModel chatModel, Func<SkipToken> skipTokenFactory)
    : TableWindow<InGameUiElements, MorvaneText>(model, chatModel)
{
    private const int MostSeats = 6;

    /// <summary>From here on players should turn back.</summary>
    private const int LittleAir = 10;

    private const float RoundEndSeconds = 1.2f;

    private static readonly Color Danger = Color.Hex("E3323F");

    private readonly ReactiveProperty<PlayerId?> putMyExplorerSelecting = new(null);
    private Answers answers = null!;
    private PlayerUiElements[] panels = [];

    /// <summary>The air counter; it belongs over the air marker.</summary>
    public RectTransform AirRoot => Ui.AirRoot;

    /// <summary>The number that was rolled; it shrinks with every step.</summary>
    public DiceUiElements Dice => Ui.Dice;

    public IReadOnlyDictionary<PlayerId, PlayerNameUiElements> PlayerIdToNameUiElements => names;

    /// <summary>Whose explorer is being placed.</summary>
    public ReadOnlyReactiveProperty<PlayerId?> PutMyExplorerSelecting => putMyExplorerSelecting;

    /// <summary>Whom the opening's banner calls.</summary>
    public ReactiveProperty<IPlayer?> Called { get; } = new(null);

    protected override void Fill()
    {
        using (var seats = Ui.Players.Edit())
            panels = [.. Enumerable.Range(0, MostSeats).Select(_ => seats.Create())];
        foreach (var seat in panels)
            seat.Root.Active = false;
        Ui.PlayerName.Name.HorizontalAlignment = HorizontalAlignment.Center;
        Ui.AirBalloon.Add(new KeepInScreen { Area = Ui.TableArea });
        Ui.PlayerName.Root.Active = Ui.PlayerChat.Root.Active = Ui.Dice.Root.Active = false;
        answers = new Answers(Ui.Answers, Model, Receiver, skipTokenFactory);
    }

    /// <summary>Shows what those who only watch say.</summary>
    public void SetAudience() => Seats.SetAudience(Ui.Audiences);

    public void SetAir(int air)
    {
        Ui.AirText.Text = $"{air}";
        Ui.AirText.Color = air < LittleAir ? Danger : Palette.Number;
        Ui.AirText.Transform.LocalScale = new(1.33f);
        Ui.AirText.Transform.ScaleTo(1, 0.5f, Ease.OutBack, Tween.Renew(Ui.AirText)).Detach();
    }

    /// <summary>Says why the round is over; ends when it could be read.</summary>
    public Task ShowRoundEnd(MorvaneText reason, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.RoundEnd.Text.Text = Text.Get(reason);
        return Ui.RoundEnd.Show(RoundEndSeconds, cancellationToken, skipToken);
    }

    /// <summary>Says what becomes of a diver, in place of what was said before.</summary>
    public Task ShowFate(PlayerId diver, int lostTreasures, bool isHome, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var fate = (isHome, lostTreasures) switch
        {
            (true, _) => MorvaneText.EndHome,
            (_, 0) => MorvaneText.EndNotHome,
            (_, 1) => MorvaneText.EndLosesOne,
            _ => MorvaneText.EndLoses,
        };
        Ui.WhatHappened.HideSoon();
        Ui.WhatHappened.Text.Text = Text.Get(fate, profiles[diver].Name, lostTreasures);
        return DescriptionUiElements.ShowOnly(Ui.WhatHappened.Root, cancellationToken, skipToken);
    }

    public Task HideFate(CancellationToken cancellationToken, SkipToken skipToken) =>
        DescriptionUiElements.HideOnly(Ui.WhatHappened.Root, cancellationToken, skipToken);

    public void RoundFinish()
    {
        Seats.RoundFinish();
        Line.Hide();
    }
}

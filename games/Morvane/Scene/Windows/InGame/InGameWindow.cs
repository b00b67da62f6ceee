using Ui.Window;

namespace GameScene.Morvane.Window;

/// <summary>
/// Lies over the table for the whole game: the seats, the air, whose turn it is, and the questions to the players of this device. It
/// decides nothing and sends nothing: the answers go to whoever asks.
/// </summary>
/// <param name="skipTokenFactory">Whether answers come and go at once.</param>
public sealed partial class InGameWindow(ILobbyModel model, IChatModel chatModel, Func<SkipToken> skipTokenFactory)
    : DisposableDisposer, IWindowView<InGameUiElements, MorvaneText>, INoBarrier
{
    private const int MostSeats = 6;

    /// <summary>From here on players should turn back.</summary>
    private const int LittleAir = 10;

    private const float RoundEndSeconds = 1.2f;

    private static readonly Color Danger = Color.Hex("E3323F");

    private readonly ReactiveProperty<PlayerId?> putMyExplorerSelecting = new(null);
    private InGameUiElements ui = null!;
    private IWindow window = null!;
    private Answers answers = null!;
    private PlayerUiElements[] panels = [];

    public SeatPanels Seats { get; private set; } = null!;

    public TurnLine Line { get; private set; } = null!;

    /// <summary>The air counter; it belongs over the air marker.</summary>
    public RectTransform AirRoot => ui.AirRoot;

    /// <summary>The number that was rolled; it shrinks with every step.</summary>
    public DiceUiElements Dice => ui.Dice;

    public ICategoryTranslator<MorvaneText> Text { get; private set; } = null!;

    public IReadOnlyDictionary<PlayerId, PlayerNameUiElements> PlayerIdToNameUiElements => names;

    /// <summary>Whose explorer is being placed.</summary>
    public ReadOnlyReactiveProperty<PlayerId?> PutMyExplorerSelecting => putMyExplorerSelecting;

    public ReadOnlyReactiveProperty<IPlayer?> PutMyExplorerSelectingPlayer =>
        putMyExplorerSelecting.Select(seat => seat is { } id ? profiles[id] : null).ToReadOnlyReactiveProperty();

    public Task<IEventReceiver?> LoadAsync(IWindow window, InGameUiElements ui, ICategoryTranslator<MorvaneText> text)
    {
        (this.window, this.ui, Text) = (window, ui, text);
        using (var seats = ui.Players.Edit())
            panels = [.. Enumerable.Range(0, MostSeats).Select(_ => seats.Create())];
        foreach (var seat in panels)
            seat.Root.Active = false;
        ui.ActivePlayer.Active = ui.TurnLine.Root.Active = false;
        ui.PlayerName.Name.HorizontalAlignment = HorizontalAlignment.Center;
        ui.AirBalloon.Add(new KeepInScreen { Area = ui.TableArea });
        ui.PlayerName.Root.Active = ui.PlayerChat.Root.Active = ui.Dice.Root.Active = false;
        var receiver = new MenuEventReceiver(model, window);
        Seats = new SeatPanels(model, chatModel, ui.ActivePlayer).AddTo(this);
        Line = new TurnLine(ui.TurnLine, model);
        answers = new Answers(ui.Answers, model, receiver, skipTokenFactory);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>Shows what those who only watch say.</summary>
    public void SetAudience() => Seats.SetAudience(ui.Audiences);

    public void SetAir(int air)
    {
        ui.AirText.Text = $"{air}";
        ui.AirText.Color = air < LittleAir ? Danger : Palette.Number;
        ui.AirText.Transform.LocalScale = new(1.33f);
        ui.AirText.Transform.ScaleTo(1, 0.5f, Ease.OutBack, Tween.Renew(ui.AirText)).Detach();
    }

    /// <summary>Says why the round is over; ends when it could be read.</summary>
    public Task ShowRoundEnd(MorvaneText reason, CancellationToken cancellationToken, SkipToken skipToken)
    {
        ui.RoundEnd.Text.Text = Text.Get(reason);
        return ui.RoundEnd.Show(RoundEndSeconds, cancellationToken, skipToken);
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
        ui.WhatHappened.HideSoon();
        ui.WhatHappened.Text.Text = Text.Get(fate, profiles[diver].Name, lostTreasures);
        return DescriptionUiElements.ShowOnly(ui.WhatHappened.Root, cancellationToken, skipToken);
    }

    public Task HideFate(CancellationToken cancellationToken, SkipToken skipToken) =>
        DescriptionUiElements.HideOnly(ui.WhatHappened.Root, cancellationToken, skipToken);

    public void RoundFinish()
    {
        Seats.RoundFinish();
        Line.Hide();
    }

    /// <summary>On the beach nobody needs the air any more; the seats stay, for what people say.</summary>
    public void GameFinish() => ui.AirRoot.Object.Active = false;
}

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
    private const int Seats = 6;

    /// <summary>From here on players should turn back.</summary>
    private const int LittleAir = 10;

    private static readonly Color Danger = Color.Hex("E3323F");

    private readonly ReactiveProperty<PlayerId?> putMyExplorerSelecting = new(null);
    private InGameUiElements ui = null!;
    private IWindow window = null!;
    private MenuEventReceiver menuEventReceiver = null!;

    /// <summary>Where balloons appear.</summary>
    public enum ChatPosition
    {
        /// <summary>Over the explorer.</summary>
        Model,

        /// <summary>Beside the seat.</summary>
        Ui,
    }

    /// <summary>The seats from the top, hidden until players take them.</summary>
    public PlayerUiElements[] PlayerUiElements { get; private set; } = [];

    /// <summary>The air counter; it belongs over the air marker.</summary>
    public RectTransform AirRoot => ui.AirRoot;

    public DiceUiElements Dice => ui.Dice;

    public ICategoryTranslator<MorvaneText> Text { get; private set; } = null!;

    public ReactiveProperty<ChatPosition> ChatFrom { get; } = new(ChatPosition.Ui);

    public IReadOnlyDictionary<PlayerId, PlayerNameUiElements> PlayerIdToNameUiElements => names;

    /// <summary>Whose explorer is being placed.</summary>
    public ReadOnlyReactiveProperty<PlayerId?> PutMyExplorerSelecting => putMyExplorerSelecting;

    public ReadOnlyReactiveProperty<IPlayer?> PutMyExplorerSelectingPlayer =>
        putMyExplorerSelecting.Select(seat => seat is { } id ? profiles[id] : null).ToReadOnlyReactiveProperty();

    public Task<IEventReceiver?> LoadAsync(IWindow window, InGameUiElements ui, ICategoryTranslator<MorvaneText> text)
    {
        (this.window, this.ui, Text) = (window, ui, text);
        using (var seats = ui.Players.Edit())
            PlayerUiElements = [.. Enumerable.Range(0, Seats).Select(_ => seats.Create())];
        foreach (var seat in PlayerUiElements)
            seat.Root.Active = false;
        ui.ActivePlayer.Active = ui.TurnLine.Root.Active = ui.Question.Object.Active = false;
        ui.PlayerName.Name.HorizontalAlignment = HorizontalAlignment.Center;
        ui.PlayerName.Root.Active = ui.PlayerChat.Root.Active = ui.Dice.Root.Active = false;
        ui.Back.SetActive(false);
        ui.Back.Set(UiControlInput.Cancel);
        answers = new AnswerAnimation(ui);
        menuEventReceiver = new MenuEventReceiver(model, window);
        return Task.FromResult<IEventReceiver?>(menuEventReceiver);
    }

    /// <summary>Shows what those who only watch say.</summary>
    public void SetAudience() => UiAnimation.ChatAudience(chatModel, ui.Audiences, [.. playingUsers]).AddTo(this);

    public void SetAir(int air)
    {
        ui.AirText.Text = $"{air}";
        ui.AirText.Color = air < LittleAir ? Danger : Palette.Number;
        ui.AirText.Transform.LocalScale = new(1.33f);
        ui.AirText.Transform.ScaleTo(1, 0.5f, Ease.OutBack, Tween.Renew(ui.AirText)).Detach();
    }
}

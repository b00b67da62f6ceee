using GameScene.StageComponent;

namespace GameScene.Ruskle.Window;

/// <content>Where several share this device, whoever draws can look at the own word once more.</content>
public sealed partial class InGameWindow
{
    /// <summary>The pen is down: nothing darkens the paper below it, whoever presses.</summary>
    public bool IsDrawing { get; set; }

    /// <summary>Until it is disposed, for as long as the button is held. The others look away first.</summary>
    public IDisposable OfferWord(Board board, IUserOrGuestPlayer drawer)
    {
        var role = board.TurnPlayer.Role;
        Ui.OwnWord.Marker = GetName(role);
        IsDrawing = false;
        var offered = new CancellationTokenSource();
        Follow(role == Role.Artist ? words.GetText(board.Category, board.Title) : "?", drawer.ToOperator(), offered.Token).Detach();
        return Disposable.Create(offered.Cancel);
    }

    private async Task Follow(string word, Operator drawer, CancellationToken token)
    {
        var button = Ui.Peek.Root.Get<TouchImage>()!;
        var isHeld = new ReactiveProperty<bool>(false);
        using var showing = isHeld.Skip(1).SubscribeToTask((held, shown) => Ui.OwnWord.Show(held ? word : null, isShared: true, shown));
        try
        {
            while (true)
            {
                Ui.Peek.Root.Active = !IsDrawing;
                isHeld.Value = !IsDrawing && WindowManager.Instance.AllowTouchObjectInGame()
                    && (button.Holding || OneHand.FindController(drawer)?.InGame.R3Pressing == true);
                await Frame.Next(token);
            }
        }
        finally
        {
            if (!Ui.Root.IsDestroyed)
                Ui.Peek.Root.Active = Ui.OwnWord.Root.Active = false;
        }
    }
}

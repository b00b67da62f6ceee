/*
 * Shows whose turn it is. TurnStart recolours the seats and the line through ShowTurn, brings the
 * frame to the seat and then starts the icon animation. TurnFinish stops only that animation;
 * frame and colours stay until the next TurnStart or until RoundFinish clears them. The player
 * must have been seated before.
 */
using Ui.Text;
using Ui.Window;
using VelkCore.Repository;

namespace GameScene.Morvane.Window;

/// <content>Whose turn it is: a yellow seat, a beating picture, and a line above the table.</content>
public sealed partial class InGameWindow
{
    /// <summary>
    /// Starts as an empty disposable, so that the first TurnStart has something to dispose.
    /// </summary>
    private IDisposable turnIconAnimation = Disposable.Empty;

    /// <summary>Ends when the frame has reached the player's seat.</summary>
    public async Task TurnStart(PlayerId turn, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var (marker, seat) = (ui.ActivePlayer.Transform, seats[turn]);
        ShowTurn(turn);
        // Only the height comes from the seat, as the seats stand in one column.
        var target = marker.Position with { Y = seat.Base.Transform.Position.Y };
        // A visible frame slides over from the last seat; a hidden one, as after RoundFinish, is
        // put in place directly.
        if (ui.ActivePlayer.Active)
            await marker.MoveTo(target, 0.2f, Ease.OutQuart, cancellationToken, skipToken);
        else
            marker.Position = target;
        ui.ActivePlayer.Active = true;
        turnIconAnimation.Dispose();
        turnIconAnimation = UiAnimation.TurnIconAnimation(seat.Icon);
    }

    public void TurnFinish() => turnIconAnimation.Dispose();

    public void RoundFinish()
    {
        ui.ActivePlayer.Active = false;
        ShowTurn(null);
    }

    private void ShowTurn(PlayerId? turn)
    {
        // With null the line is hidden, and as no id equals null, all seats go back to the paper
        // colour.
        ShowLine(turn);
        foreach (var (id, seat) in seats)
        {
            var plate = seat.Base.Get<VelkImage>()!;
            plate.ToColor(id == turn ? Palette.Mine : Palette.Paper, 0.2f, Ease.OutQuad, Tween.Renew(plate)).Detach();
        }
    }

    private bool IsHere(IPlayer player) => player is IUserOrGuestPlayer human && human.Id == model.UserId;

    private void ShowLine(PlayerId? turn)
    {
        ui.TurnLine.Root.Active = turn != null;
        if (turn is not { } player)
            return;
        var isHere = IsHere(profiles[player]);
        var texts = Static.Repository.Load(Tag<ITranslator>.Type).GetTranslator<UiText>();
        ui.TurnLine.Text.Text = CommonInGameWindow.GetTurnText(model, texts, isHere, profiles[player]).Text;
        ui.TurnLine.Text.Color = isHere ? Palette.Paper : Palette.Ink;
        ui.TurnLine.Base.Paint(isHere ? Palette.Orange : Palette.Paper);
    }
}

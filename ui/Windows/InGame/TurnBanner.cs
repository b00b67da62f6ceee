/*
 * Words the message for the player whose turn it is and moves the banner that carries it across
 * the screen. GetTurnText chooses text and icon without touching the banner, Write puts them in,
 * and Fly animates, so Write belongs before Fly. Flights may overlap: the counter lets only the
 * latest one put the banner away.
 */
using System.Numerics;

namespace Ui.Window;

/// <summary>Flies in when a player of this device has to act, stays for a moment and flies out.</summary>
internal sealed class TurnBanner
{
    private const float Way = 750;
    private const float InSeconds = 0.33f;
    private const float StaySeconds = 0.66f;
    private const float OutSeconds = 0.33f;
    private const float TextBesideIcon = 15;

    private readonly YourTurnUiElements ui;
    private readonly Vector3 home;
    private int flights;

    /// <summary>
    /// The resting place is read here, before any flight has moved the banner; every offset and the
    /// final reset start from it.
    /// </summary>
    public TurnBanner(YourTurnUiElements ui)
    {
        (this.ui, home) = (ui, ui.Root.Transform.LocalPosition);
        ui.Root.Active = false;
    }

    /// <summary>What it says, and whether it shows who is meant.</summary>
    public static (string Text, bool ShowIcon) GetTurnText(
        ILobbyModel model, ICategoryTranslator<UiText> texts, bool needOperation, IPlayer player)
    {
        if (!needOperation)
            return (texts.Get(UiText.InGameOtherPlayerTurn, player.Name), false);
        // The order matters: a guest who plays for a computer is named first, whatever its id, and
        // only then are ids compared. A user with the own id and no guests reaches the last case,
        // which needs neither name nor icon.
        return player switch
        {
            GuestPlayer { IsNpcToPlayerConverted: true } => (texts.Get(UiText.InGameYourTurnNeedOperation, player.Name), true),
            IUserOrGuestPlayer human when human.Id != model.UserId => (texts.Get(UiText.InGameYourTurnNeedOperation, player.Name), true),
            IUserOrGuestPlayer { HasGuest: true } => (texts.Get(UiText.InGameYourTurnGuest, player.Name), true),
            _ => (texts.Get(UiText.InGameYourTurn), false),
        };
    }

    public void Write(string text, bool showIcon, IPlayer player)
    {
        ui.Text.Text = text;
        ui.Text.Transform.LocalPosition = new Vector3(showIcon ? TextBesideIcon : 0, 0, 0);
        ui.Icon.Root.Active = showIcon;
        ui.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
        ui.Indicator.Set(player);
    }

    /// <summary>However it ends, the banner is at home and out of sight afterwards, unless the next one flies already.</summary>
    public async Task Fly(Action arrived, CancellationToken token, SkipToken skip)
    {
        var flight = ++flights;
        var place = ui.Root.Transform;
        ui.Root.Active = true;
        try
        {
            await Move(Way, 0, InSeconds, Ease.OutBack);
            // Not reached when the way in ends with an exception, such as a cancellation.
            arrived();
            await Tween.Wait(StaySeconds, token, skip);
            await Move(0, -Way, OutSeconds, Ease.InBack);
        }
        finally
        {
            // If flight 1 ends after flight 2 has begun, flights is 2 and flight 1 resets nothing,
            // or it would hide the newer banner.
            if (flight == flights && !ui.Root.IsDestroyed)
                (place.LocalPosition, ui.Root.Active) = (home, false);
        }

        Task Move(float from, float to, float seconds, Ease ease) => Tween.Run(
            from, to, seconds, ease, way => place.LocalPosition = home + new Vector3(way, 0, 0), token, skip);
    }
}

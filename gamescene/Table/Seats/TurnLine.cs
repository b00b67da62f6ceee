using Ui.Text;
using Ui.Window;

namespace GameScene;

/// <summary>Says at every moment whose decision is awaited: one player's, or that of several at once.</summary>
public sealed class TurnLine(TurnLineUiElements ui, ILobbyModel model)
{
    private readonly ICategoryTranslator<UiText> texts = Static.Repository.Load(Tag<ITranslator>.Type).GetTranslator<UiText>();

    /// <summary>Keeps the line right until the game has been decided. Between the decisions of a turn it stays.</summary>
    public IDisposable Follow(IMatch match) => match.Awaited.Subscribe(decision =>
    {
        if (match.Outcome.IsCompleted)
            Hide();
        else if (decision != null)
            Show([.. match.Seats.Where(seat => IsAwaited(decision, seat.Key, seat.Value)).Select(seat => seat.Value)]);
    });

    public void Show(params IReadOnlyList<IPlayer> awaited)
    {
        ui.Root.Active = awaited.Count > 0;
        if (awaited.Count == 0)
            return;
        var here = awaited.Where(player => player.IsHere(model)).ToArray();
        ui.Text.Text = (here, awaited) switch
        {
            ([var own, ..], _) => CommonInGameWindow.GetTurnText(model, texts, needOperation: true, own).Text,
            (_, [var other]) => CommonInGameWindow.GetTurnText(model, texts, needOperation: false, other).Text,
            _ => texts.Get(UiText.InGameWaitingFor, string.Join(", ", awaited.Select(player => player.Name))),
        };
        ui.Text.Color = here.Length > 0 ? Palette.Paper : Palette.Ink;
        ui.Base.Paint(here.Length > 0 ? Palette.Orange : Palette.Paper);
    }

    public void Hide() => ui.Root.Active = false;

    private static bool IsAwaited(Decision decision, PlayerId seat, IPlayer player) =>
        decision.Seats.Contains(seat) || (player is IUserOrGuestPlayer person && decision.Users.Contains(person.Id));
}

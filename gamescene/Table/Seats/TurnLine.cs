using Ui.Text;
using Ui.Window;

namespace GameScene;

/// <summary>Says at every moment whose decision is awaited: one player's, or that of several at once.</summary>
public sealed class TurnLine(TurnLineUiElements ui, ILobbyModel model)
{
    /// <summary>More don't fit into the line, and nobody would read them.</summary>
    private const int MostNames = 2;

    private readonly ICategoryTranslator<UiText> texts = Texts.Of<UiText>();

    /// <summary>
    /// Keeps the line right until the game has been decided. Between the decisions of a turn it stays. Several at one device are called in the
    /// order in which they are asked.
    /// </summary>
    /// <param name="between">What is said while a decision is nobody's turn.</param>
    public IDisposable Follow(IMatch match, Func<string?>? between = null)
    {
        HideAtEnd().Detach();
        return match.Awaited.Where(decision => decision != null && !match.Outcome.IsCompleted).Subscribe(decision =>
        {
            if (between?.Invoke() is { } words)
                Say(words);
            else
                Show([.. decision!.Seats.Select(seat => match.Seats[seat]).Union(match.Seats.Values.Where(player => IsAwaited(decision, player)))]);
        });

        async Task HideAtEnd()
        {
            await match.Outcome;
            Hide();
        }
    }

    public void Show(params IReadOnlyList<IPlayer> awaited)
    {
        ui.Root.Active = awaited.Count > 0;
        if (awaited.Count == 0)
            return;
        var here = awaited.Where(player => player.IsHere(model)).ToArray();
        (ui.Text.Text, var hasFace) = (here, awaited) switch
        {
            ([var own, ..], _) => CommonInGameWindow.GetTurnText(model, texts, needOperation: true, own),
            (_, [var other]) => CommonInGameWindow.GetTurnText(model, texts, needOperation: false, other),
            _ => (texts.Get(UiText.InGameWaitingFor, awaited.Count > MostNames
                ? texts.Get(UiText.SelectPlayerNumPlural, awaited.Count)
                : texts.List(awaited.Select(player => $"{player.Name}"))), false),
        };
        ui.Root.FitTurnLine(hasFace);
        if (hasFace)
            ui.Face.Icon = UserIcon.Get(here[0].Icon, here[0].Color);
        ui.Text.Color = here.Length > 0 ? Palette.Paper : Palette.Ink;
        ui.Base.Paint(here.Length > 0 ? Palette.Orange : Palette.Paper);
    }

    public void Hide() => ui.Root.Active = false;

    private void Say(string words)
    {
        ui.Root.Active = true;
        ui.Text.Color = Palette.Ink;
        ui.Base.Paint(Palette.Paper);
        ui.Root.FitTurnLine(hasFace: false, isWide: true);
        ui.Text.Text = words;
    }

    private static bool IsAwaited(Decision decision, IPlayer player) =>
        player is IUserOrGuestPlayer person && decision.Users.Contains(person.Id);
}

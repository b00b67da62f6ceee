/*
 * Plays the opening of a round from start to end: Show fills in the texts and pictures, pops in
 * the number, then the maker and the guessers, waits, and pops everything out. The same elements
 * serve round after round, so each run first restores their scale and hides the two lower parts.
 * Unskipped, it lasts about 7.2 seconds, or longer if showRoles does.
 */
using Ui.Text;

namespace GameScene.Pindle.Window;

/// <summary>Begins a round: its number, then who makes the face, then who guesses.</summary>
internal sealed class RoundBanner(
    RoundNaviUiElements ui, ICategoryTranslator<PindleText> text, ILobbyModel model, IReadOnlyDictionary<PlayerId, IPlayer> players)
{
    private const float Seconds = 0.4f;

    /// <param name="showRoles">At the seats, while they are named here.</param>
    public async Task Show(Board board, Func<Task> showRoles, CancellationToken token, SkipToken skip)
    {
        var maker = players[board.FaceMaker.Id];
        var isOwn = maker.IsOwnAlone(model);
        Fill(board, maker, isOwn);
        (ui.Root.Active, ui.Root.Transform.LocalScale) = (true, Vector3.One);
        // Hidden before the first wait, or last round's parts would stand beside the new number.
        ui.MakerInfoRoot.Active = ui.ResponderInfoRoot.Active = false;
        await ui.RoundRoot.PopIn(0.5f, Ease.OutBack, token, skip);
        await Tween.Wait(1.6f, token, skip);
        SoundHolder.Play(isOwn ? Se.PindleRoundStartMe : Se.PindleRoundStart, skip);
        // Both start together, and the slower decides when the last wait begins; the names alone
        // take 0.4 + 0.8 + 0.4 = 1.6 seconds.
        await Task.WhenAll(showRoles(), ShowNames());
        await Tween.Wait(3, token, skip);
        await ui.Root.PopOut(0.5f, token, skip);

        async Task ShowNames()
        {
            await ui.MakerInfoRoot.PopIn(Seconds, Ease.OutBack, token, skip);
            await Tween.Wait(0.8f, token, skip);
            await ui.ResponderInfoRoot.PopIn(Seconds, Ease.OutBack, token, skip);
        }
    }

    private void Fill(Board board, IPlayer maker, bool isOwn)
    {
        ui.RoundText.Text = $"{text.GetTranslator<UiText>().Get(UiText.RoundTitle)} {board.Round}/{board.TotalRound}";
        (ui.NameText.Text, ui.MakerText.Text) = ($"{maker.Name}", text.Get(PindleText.WordFaceMaker));
        ui.MakerPlate.Paint(isOwn ? Palette.Mine : Palette.Orange);
        ui.NameText.Color = ui.MakerText.Color = isOwn ? Palette.Ink : Palette.Paper;
        ui.ResponderText.Text = text.Get(PindleText.WordGuesser);
        ui.Icon.Icon = UserIcon.Get(maker.Icon, maker.Color);
        ui.Indicator.Set(maker);
        // Everybody on the board but the maker gets a picture; a guesser missing from players
        // throws.
        using var edit = ui.Responders.Edit();
        foreach (var guesser in board.Players.Keys.Where(id => id != board.FaceMaker.Id))
            edit.Create().Icon = UserIcon.Get(players[guesser].Icon, players[guesser].Color);
    }
}

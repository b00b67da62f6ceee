using GameScene.Glimmet.Window;
using VelkCore.Random;

namespace GameScene.Glimmet;

/// <summary>Where the players of this device choose a picture and hide lines in it, one after the other.</summary>
public sealed class Workplace(Match match, GlimmetWindows windows, Desk desk, PictureStore pictures, CursorSelector cursor)
{
    private static readonly Vector2 Below = new(0, -1.1f);

    private readonly InGameWindow window = windows.InGame;
    private (IllustId Illust, DrawController Hand)? drawing;

    public async Task<InputMakeDifference> Draw(PlayerId seat, CancellationToken cancellationToken)
    {
        // Whoever follows at the same device has as much time.
        windows.Time.Stop();
        StartTime();
        try
        {
            await desk.ShowOptions(match.Board.Players[seat], pictures, window, cancellationToken, default);
            if (match.Board.ScreenMode == ScreenMode.Exclusive && match.MyPlayerIds.Count > 1)
            {
                await window.CallDrawer(seat, cancellationToken);
                StartTime();
            }
            var illust = await Choose(seat, cancellationToken);
            window.ShowSeats(false);
            return new InputMakeDifference(seat, illust, await Draw(illust, (IUserOrGuestPlayer)match.Seats[seat], cancellationToken));
        }
        finally
        {
            window.ShowSeats(!match.IsMakeOnly);
            window.Guide.Hide();
            desk.HideOptions();
        }
    }

    /// <summary>The time is over: what has been drawn counts, and the game adds what is missing.</summary>
    public InputMakeDifference Interrupt(PlayerId seat)
    {
        if (drawing is { } open)
            return new InputMakeDifference(seat, open.Illust, open.Hand.Interrupt());
        var (illust, strokes) = StandIn.Draw(match.Board.Players[seat].IllustOptions, match.Board.Differences, LinqExtensions.DefaultRandom);
        return new InputMakeDifference(seat, illust, strokes);
    }

    private void StartTime() => windows.Time.Start(match.MakeTimeLimit, match.MakeTimeLimit, enableSe: true, myTurn: true);

    private async Task<IllustId> Choose(PlayerId seat, CancellationToken cancellationToken)
    {
        SoundHolder.Play(Se.GlimmetExplainChoosePict);
        var number = await window.ChoosePicture(match.Seats[seat], match.Board.Differences, cancellationToken);
        await Task.WhenAll(desk.Options.Select(async (option, other) =>
        {
            await Tween.Wait(other == number ? 0.4f : 0, cancellationToken);
            await option.Go(Below, 0.5f, Ease.InQuart, cancellationToken, default);
        }));
        return match.Board.Players[seat].IllustOptions[number];
    }

    private async Task<LineStroke[]> Draw(IllustId illust, IUserOrGuestPlayer player, CancellationToken cancellationToken)
    {
        using var sketch = new Sketch(
            Illustration.Get(illust), await pictures.Get(illust), desk.Edit, window.Place("Edit"), match.Board.Differences);
        sketch.Begin();
        SoundHolder.Play(Se.GlimmetChoosePictExpand);
        await desk.Edit.Come(Below, 0.7f, Ease.OutQuart, cancellationToken, default);
        SoundHolder.Play(Se.GlimmetExplainGameplay1);
        LineStroke[] lines;
        using (var ui = window.StartDrawing(player))
        using (var hand = new DrawController(sketch, ui, player.ToOperator()))
        {
            drawing = (illust, hand);
            try
            {
                using (cursor.Setup(hand))
                    lines = await hand.Finished.WaitAsync(cancellationToken);
            }
            finally
            {
                drawing = null;
            }
        }
        await desk.Edit.Go(Below, 0.5f, Ease.InQuart, cancellationToken, default);
        return lines;
    }
}

/*
 * Leads one player at this device through a turn: the options are shown, one is picked, lines are
 * drawn in it, and the picture comes back with its strokes. Draw runs this as a chain of awaits,
 * while Interrupt can end the same turn from outside and build the input itself. They share the
 * fields drawing, picture, chosen and turns. Both raise turns, so a Draw that resumes with an
 * older number sees that its turn has passed and returns without strokes.
 */
using GameScene.Glimmet.Window;
using VelkCore.Random;

namespace GameScene.Glimmet;

/// <summary>Where the players of this device choose a picture and hide lines in it, one after the other.</summary>
public sealed class Workplace(Match match, GlimmetWindows windows, Desk desk, PictureStore pictures, CursorSelector cursor)
{
    private static readonly Vector2 Below = new(0, -1.1f);

    private readonly InGameWindow window = windows.InGame;
    private (IllustId Illust, DrawController Hand, IDisposable Tools)? drawing;
    /// <summary>
    /// Starts as an empty disposable, so that Interrupt can dispose it even if no sketch was ever
    /// made.
    /// </summary>
    private IDisposable picture = Disposable.Empty;
    private IllustId? chosen;
    private int turns;

    public async Task<InputMakeDifference> Draw(PlayerId seat, CancellationToken cancellationToken)
    {
        var turn = ++turns;
        chosen = null;

        // Whoever follows at the same device has as much time.
        windows.Time.Stop();
        StartTime();

        // Whoever comes back isn't asked again what was answered before.
        await Frame.Until(() => match.IsSynced, cancellationToken);
        try
        {
            await desk.ShowOptions(match.Board.Players[seat], pictures, window, cancellationToken, default);
            if (match.Board.ScreenMode == ScreenMode.Exclusive && match.MyPlayerIds.Count > 1)
            {
                await window.CallDrawer(seat, cancellationToken);
                // The full limit begins anew, so the wait until the right player has the device
                // isn't taken from their time.
                StartTime();
            }
            var illust = await Choose(seat, cancellationToken);
            if (turn != turns)
                return new InputMakeDifference(seat, illust, []);
            window.ShowSeats(false);
            return new InputMakeDifference(seat, illust, await Draw(illust, seat, turn, cancellationToken));
        }
        finally
        {
            // After Interrupt the numbers differ: it has called Leave already, and a second call
            // could clear away what a following turn shows.
            if (turn == turns && !windows.IsDisposed)
                Leave();
        }
    }

    /// <summary>The time is over: what has been drawn counts, and the game adds what is missing.</summary>
    public InputMakeDifference Interrupt(PlayerId seat)
    {
        // Whatever still goes on there must not reach into what follows.
        turns++;
        Leave();
        if (drawing is { } open)
        {
            // The strokes are taken from the hand before its tools and the picture are disposed.
            var made = new InputMakeDifference(seat, open.Illust, open.Hand.Interrupt());
            drawing = null;
            open.Tools.Dispose();
            picture.Dispose();
            return made;
        }
        picture.Dispose();
        // No hand was open yet, so StandIn draws: in the chosen picture if there is one, otherwise
        // it is given the options of the seat to work with.
        var (illust, strokes) = StandIn.Draw(
            chosen is { } only ? [only] : match.Board.Players[seat].IllustOptions, match.Board.Differences, LinqExtensions.DefaultRandom);
        return new InputMakeDifference(seat, illust, strokes);
    }

    private void Leave()
    {
        window.Spotting.HideBanner();
        window.ShowSeats(!match.IsMakeOnly);
        window.Guide.Hide();
        desk.HideOptions();
    }

    private void StartTime() => windows.Time.Start(match.MakeTimeLimit, match.MakeTimeLimit, enableSe: true, myTurn: true);

    private async Task<IllustId> Choose(PlayerId seat, CancellationToken cancellationToken)
    {
        SoundHolder.Play(Se.GlimmetExplainChoosePict);
        var number = await window.ChoosePicture(match.Seats[seat], match.Board.Differences, cancellationToken);
        var illust = match.Board.Players[seat].IllustOptions[number];
        chosen = illust;
        // The options that weren't picked leave at once and are gone after 0.5 seconds; the picked
        // one waits 0.4 first and so is gone after 0.9.
        await Task.WhenAll(desk.Options.Select(async (option, other) =>
        {
            await Tween.Wait(other == number ? 0.4f : 0, cancellationToken);
            await option.Go(Below, 0.5f, Ease.InQuart, cancellationToken, default);
        }));
        return illust;
    }

    private async Task<LineStroke[]> Draw(IllustId illust, PlayerId seat, int turn, CancellationToken cancellationToken)
    {
        var player = (IUserOrGuestPlayer)match.Seats[seat];
        // Get takes no cancellation token, so only the number of the turn tells afterwards whether
        // to go on.
        var plain = await pictures.Get(illust);
        if (turn != turns)
            return [];
        var sketch = new Sketch(Illustration.Get(illust), plain, desk.Edit, window.Place("Edit"), match.Board.Differences);
        // The field and the using hold the same disposable: Interrupt can take the sketch down
        // while this method still waits, and the using does so on each way out.
        using var shown = picture = Disposable.Create(sketch.Dispose);
        sketch.Begin();
        SoundHolder.Play(Se.GlimmetChoosePictExpand);
        await desk.Edit.Come(Below, 0.7f, Ease.OutQuart, cancellationToken, default);
        if (turn != turns)
            return [];
        await window.AnnounceDrawing(player, cancellationToken);
        if (turn != turns)
            return [];
        var ui = window.StartDrawing(player);
        var hand = new DrawController(sketch, ui, player.ToOperator());
        var held = cursor.Setup(hand);
        using var tools = Disposable.Create(() =>
        {
            held.Dispose();
            ui.Dispose();
        });
        drawing = (illust, hand, tools);
        try
        {
            if (match.MyPlayerIds.Count > 1)
                await DrawAlone(seat, hand, ui, cancellationToken);
            var lines = await hand.Finished.WaitAsync(cancellationToken);
            // Interrupt clears drawing, and a later turn puts its own hand there. In both cases
            // the clock and the sheet no longer belong to this call, so it leaves them alone.
            if (drawing?.Hand != hand)
                return lines;

            // Nobody runs out of time who is done.
            windows.Time.Stop();
            // Disposed ahead of the using, so that cursor and drawing controls are gone before the
            // sheet moves away.
            tools.Dispose();
            await desk.Edit.Go(Below, 0.5f, Ease.InQuart, cancellationToken, default);
            return lines;
        }
        finally
        {
            if (drawing?.Hand == hand)
                drawing = null;
        }
    }

    /// <summary>Whoever opens a menu looks at the screen: the picture goes, until the others are told to close their eyes again.</summary>
    private async Task DrawAlone(PlayerId seat, DrawController hand, EditUi ui, CancellationToken cancellationToken)
    {
        // As long as the answer is false, the same hand pauses and goes on after the next call, so
        // the sketch keeps its lines.
        while (!await SecretCall.ShowAlone(alone => hand.Finished.WaitAsync(alone), cancellationToken))
        {
            hand.Rest();
            ui.Offer();
            ui.Ui.Root.Active = desk.Edit.Object.Active = false;
            await window.CallDrawer(seat, cancellationToken);

            // The time may have run out meanwhile.
            if (hand.Finished.IsCompleted)
                return;
            ui.Ui.Root.Active = desk.Edit.Object.Active = true;
            hand.GoOn();
        }
    }
}

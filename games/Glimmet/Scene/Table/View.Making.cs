using Ui.Text;

namespace GameScene.Glimmet;

/// <content>Everybody hides lines: at once, or one after the other at a device that they share.</content>
public sealed partial class View
{
    /// <summary>By then everybody has heard it, and the others needn't wait.</summary>
    private const float SecondsToOpenEyes = 8;

    private readonly HashSet<PlayerId> drawing = [];

    /// <summary>Since when somebody draws at each device.</summary>
    private readonly Dictionary<UserId, double> begun = [];

    private CancellationTokenSource? eyesAreOpen;
    private Task eyesOpen = Task.CompletedTask;

    /// <summary>One draws, and the others close their eyes.</summary>
    private async Task SetupMakeDifferences(SetupMakeDifferences setup, CancellationToken token)
    {
        Play(Music.Making);
        windows.Common.Round.Current = RoundOf(setup.Board.MainPlayer!);
        await Task.WhenAll(
            window.SortPlayerOrder(setup.Board, setup.Player, token, SkipToken),
            desk.ShowOptions(setup.Board.Players[setup.Player], pictures, window, token, SkipToken));
        desk.CloseEyes(!match.IsMakeOnly);
    }

    private void StartMakeDifferences(StartMakeDifferences start)
    {
        desk.CloseEyes(false);
        drawing.UnionWith(start.Players);
        foreach (var seat in start.Players)
            begun[UserOf(seat)] = GameTime.Time;
        if (match.MyPlayerIds.Count == 0)
            ShowTimeOfOthers(isNew: true);
        ShowDrawing();
    }

    private async Task FinishMakeDifferences(FinishMakeDifferences finish, CancellationToken token)
    {
        var isHere = match.IsHere(finish.Player);
        drawing.Remove(finish.Player);
        window.ShowDrawing(drawing);
        begun[UserOf(finish.Player)] = GameTime.Time;
        Play(isHere ? Se.GlimmetSubmitPictMe : Se.GlimmetSubmitPictOthers);
        var isDone = !match.MyPlayerIds.Any(drawing.Contains);
        if (isDone)
            ShowTimeOfOthers(isNew: isHere);
        if (isDone && isHere && !match.IsMakeOnly)
            await ShowOwn(finish.Board, finish.Player, token);
        ShowDrawing();
    }

    private UserId UserOf(PlayerId seat) => match.Users.GetValueOrDefault(seat);

    /// <summary>Whoever is done sees how long the others still have: those who share a device draw there one after the other.</summary>
    /// <param name="isNew">Or else only less counts: whoever came late has the time from the host.</param>
    private void ShowTimeOfOthers(bool isNew)
    {
        var left = drawing.GroupBy(UserOf)
            .Select(seats => seats.Count() * match.MakeTimeLimit - (int)(GameTime.Time - begun[seats.Key])).DefaultIfEmpty().Max();
        if (left <= 0)
            windows.Time.Hide();
        else if (isNew || left + 1 < windows.Time.Left)
            windows.Time.Start(left, enableSe: false, myTurn: false);
    }

    /// <summary>Who is done looks at the own picture meanwhile; where others sit beside, at the picture alone.</summary>
    private async Task ShowOwn(Board board, PlayerId seat, CancellationToken token)
    {
        desk.HideOptions();
        var own = await Take(board.Players[seat]);
        var isAlone = match.MyPlayerIds.Count == 1;
        desk.Edit.Lay(window.Place("Waiting"), isAlone ? own.Texture : own.Plain, own.Illustration.Orientation);
        await desk.Edit.Come(Above, 0.6f, Ease.OutQuart, token, SkipToken);
        desk.Edit.Owl.IsAsleep = !isAlone;
        if (board.ScreenMode == ScreenMode.Share || isAlone || !match.IsSynced || match.SimulatedSeconds != null)
            return;
        eyesAreOpen = CancellationTokenSource.CreateLinkedTokenSource(token);
        eyesOpen = window.OpenEyes(seat, eyesAreOpen.Token);
    }

    /// <summary>Says who still draws, and whoever is done here for whom they wait.</summary>
    private void ShowDrawing()
    {
        var isDone = !match.MyPlayerIds.Any(drawing.Contains);
        window.ShowDrawing(drawing);
        if (isDone && drawing.Count > 0)
        {
            var names = Texts.Of<UiText>().List(drawing.Select(id => $"{match.Seats[id].Name}"));
            window.Guide.Say(Get(GlimmetText.NaviWaitingOtherEdit, names), isCall: false);
        }
    }

    private async Task SetupFinishMakeDifferencesAll(SetupFinishMakeDifferencesAll all, CancellationToken token)
    {
        windows.Time.Hide();
        window.Guide.Hide();
        sounds.Stop(1);
        await Task.WhenAny(eyesOpen, Tween.Wait(eyesOpen.IsCompleted ? 0 : SecondsToOpenEyes, token));
        eyesAreOpen?.Cancel();
    }

    private async Task StartFinishMakeDifferencesAll(StartFinishMakeDifferencesAll all, CancellationToken token)
    {
        desk.HideOptions();
        desk.Edit.Owl.IsAsleep = false;
        if (desk.Edit.Object.Active)
            await desk.Edit.Go(Below, 0.5f, Ease.InQuart, token, SkipToken);
    }

    /// <summary>Somebody alone sees the own picture framed before being told that it is ready.</summary>
    private async Task MakeOnlySetup(MakeOnlySetup setup, CancellationToken token)
    {
        var own = await Take(setup.MainPlayer);
        Play(Music.Appreciation);
        await Task.WhenAll(ShowFrames(own, token), desk.Color.ChangeColor(TableColor.AppreciateColor, token, SkipToken));
    }

    /// <summary>Then they look at it, with the lines marked or not.</summary>
    private void MakeOnlyStart(MakeOnlyStart start)
    {
        window.Guide.Say(Get(GlimmetText.NaviMakeOnlyScreenshot, start.Board.Differences), isCall: false);
        window.SignPicture(match.Seats[start.MainPlayer.Id]);

        // Whoever is handed the device looks for them first.
        var areMarked = false;
        window.ShowWayBack(Compare);
        AnyPress.Observe().Subscribe(_ => Compare()).AddTo(this);

        void Compare()
        {
            areMarked = !areMarked;
            if (areMarked)
                lines!.ShowAll();
            else
                lines!.ShowBlack();
        }
    }
}

/*
 * Shows each event of a round in turn: TurnStart deals the cards, MakeFace clears the face and
 * lets the maker's hand be watched, MakeFaceResult ends that, and Guess and GuessUpdate collect
 * the votes. Setup must run first, as it fills the face and chips that the others move. The clock,
 * the camera and the calls to voters depend on whether all play at one device and whether guessing
 * is allowed while the face is made.
 */
namespace GameScene.Pindle;

/// <content>A round up to the finished face, and the guesses.</content>
public sealed partial class View
{
    /// <summary>For those who have not yet guessed when the face is done.</summary>
    private const int LastSeconds = 10;

    private void Setup(Setup setup)
    {
        look = (CameraHome, Ahead);
        scene.CameraPivot.Position = CameraHome + Ahead;
        backdrop.Object.Active = false;
        face = Add(components.GetFaceBase, scene.FaceBase);
        foreach (var (id, shape) in Constant.FaceParts)
        {
            var chip = Add(components.GetFaceChip(shape), scene.ChipInitPositions[id]);
            chip.Object.Name = $"Chip{id.Value:00}";
            chips.Add(id, chip);
        }
        window.SetPlayer(setup.Board);
        // Comes after the loop, because the hands are given the filled dictionary of chips.
        Hands.Setup(match, scene, window.Edit, chips);
        (windows.Common.Round.Current, windows.Common.Round.Total) = (1, setup.Board.TotalRound);
    }

    /// <summary>Nobody sees it before the first face is made.</summary>
    private Transform Add(SceneObject template, SceneObject place)
    {
        var piece = template.Instantiate(place).Transform;
        // Only the world position changes; the piece stays a child of its slot, so ClearFace
        // brings it there by setting its local position to zero.
        piece.Position = scene.ChipSpawn;
        return piece;
    }

    private async Task GameStart(GameStart start, CancellationToken token)
    {
        Play(Music.Theme);
        await Wait(0.4f, token);
        await window.ShowPlayers(isShown: true, token, SkipToken);
    }

    private async Task TurnStart(TurnStart start, CancellationToken token)
    {
        var board = start.Board;
        Play(Music.Theme);
        // In the first round Setup has already placed the camera there.
        if (board.Round > 1)
            await MoveCameraHome(Ahead, 1, Ease.InOutQuart, token);
        windows.Common.Round.Current = board.Round;
        await window.TurnStart(board, token, SkipToken);
        await window.ShowCards(board, () => sounds.Stop(0.5f), token, SkipToken);
    }

    private async Task MakeFace(MakeFace making, CancellationToken token)
    {
        var (board, maker) = (making.Board, making.Board.FaceMaker.Id);
        Play(Music.Make);
        Play(Se.PindleMakePhaseStart);
        ClearFace(board);
        // No offset: the camera comes back from the empty felt ahead to the face.
        await MoveCameraHome(default, 1, Ease.InOutQuart, token);
        await window.MakePhaseStart(board, token, SkipToken);
        var isOwn = match.IsHere(maker);
        isOthersTime.Value = !isOwn;
        StartTime(match.TimeLimit, isOwn);
        Hands.Watch(maker);
    }

    /// <summary>All chips wait again, each with either side up.</summary>
    private void ClearFace(Board board)
    {
        var turned = ChipPlaces.TurnedAtFirst(match.RandomSeed, board.Round);
        Hands.Clear();
        face.LocalPosition = Vector3.Zero;
        foreach (var (id, chip) in chips)
        {
            // Renewed before the chip is placed, so that a glide still running from a cancelled
            // move doesn't carry on over the new place.
            Tween.Renew(chip);
            (chip.LocalPosition, chip.LocalRotation) = (Vector3.Zero, ChipPlaces.Turned(0, turned.Contains(id)));
        }
    }

    private async Task MakeFaceResult(MakeFaceResult made, CancellationToken token)
    {
        var board = made.Board;
        Hands.MakeFaceFinish();
        windows.Time.Hide();
        sounds.Stop(1);
        if (made.Skip)
            window.EndVote(NpcController.WrongCard(board));
        await window.MakePhaseFinish(board, made.Skip, token, SkipToken);
        // Everybody but the maker has voted: with 4 players that is 3 votes. Then, as after a
        // skip, no time for guessing is started.
        if (made.Skip || board.Votes.Count + 1 == board.Players.Count)
            return;
        Play(Music.Answer);
        isOthersTime.Value = false;
        // The clock counts as one's own only if somebody here is neither the maker nor among those
        // who voted.
        if (match.GuessesWhileMaking && match.TimeLimit > 0)
            StartTime(LastSeconds, match.MyPlayerIds.Any(id => board.FaceMaker.Id != id && board.Votes.All(vote => vote.Player.Id != id)));
    }

    private async Task Guess(Guess guess, CancellationToken token)
    {
        var board = guess.Board;
        // One after the other; CallNextVoter starts the clock for each of them.
        if (match.IsAtOneDevice && !match.GuessesWhileMaking)
        {
            await CallNextVoter(board, token);
            return;
        }
        window.ShowThinking(board);
        // The last seconds were already started in MakeFaceResult, so the clock must not be
        // started again here.
        if (match.GuessesWhileMaking)
            return;
        StartTime(match.TimeLimit, isOwn: true);
        using var pause = windows.Time.Pause(token);
        // Only a single player here who isn't the maker is called. The maker, onlookers and
        // several players at one device wait for the votes instead.
        if (match.MyPlayerIds is [var own] && own != board.FaceMaker.Id)
            await Call(own, token);
        else
            await window.WaitForVotes();
    }

    private async Task GuessUpdate(GuessUpdate update, CancellationToken token)
    {
        window.VoteUpdate(update.Board, update.Input, update.Skip, SkipToken);
        if (!match.IsAtOneDevice || match.GuessesWhileMaking)
            return;
        // The clock of the one who has just guessed goes before the next is called, who gets the
        // full time again.
        windows.Time.Hide();
        await Wait(0.5f, token);
        await CallNextVoter(update.Board, token);
    }

    /// <summary>At one device they guess one after the other.</summary>
    private async Task CallNextVoter(Board board, CancellationToken token)
    {
        var next = board.TurnPlayer;
        // The turn has come to the maker, who doesn't guess, so nobody is called and no clock
        // starts.
        if (next == board.FaceMaker)
            return;
        StartTime(match.TimeLimit, isOwn: true);
        // Held until the method ends, which is after the voter has answered the call.
        using var pause = windows.Time.Pause(token);
        window.ShowThinking(board, next.Id);
        await Call(next.Id, token);
    }

    /// <summary>Who already knows that they are to guess presses, and may guess at once.</summary>
    private Task Call(PlayerId voter, CancellationToken token) => ShowUntilPressed(() => window.CallVoter(voter, token, SkipToken));

    private void StartTime(int seconds, bool isOwn)
    {
        // A limit of 0 means play without a clock, whatever number of seconds is passed.
        if (match.TimeLimit != 0)
            windows.Time.Start(seconds, isOwn, SkipToken);
    }
}

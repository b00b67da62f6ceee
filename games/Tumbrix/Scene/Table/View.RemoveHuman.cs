using GameScene.Tumbrix.Text;

namespace GameScene.Tumbrix;

/// <content>Somebody is lifted, and what rested on them follows.</content>
public sealed partial class View
{
    /// <summary>In units of the pile.</summary>
    private const float LiftHeight = 5;

    /// <summary>With so many chests at stake a lift takes twice as long.</summary>
    private const float ManyChests = 10;

    private (Transform Human, Vector3 From) lifted;

    private async Task StartRemoveHuman(StartRemoveHuman start, CancellationToken token)
    {
        var board = start.Board;
        var liftable = board.LiftableHumans;
        window.Selecting.Value = null;
        window.ShowHumanSymbols(People.Where(human => liftable.Contains(human.Key)).ToDictionary());
        var isInWater = !board.Humans[liftable[0]].Placed;
        window.Say(
            start.TurnPlayer, isInWater ? TumbrixText.NaviRemoveHumanDroppedSelf : TumbrixText.NaviRemoveHumanGroundSelf,
            isInWater ? TumbrixText.NaviRemoveHumanDroppedOthers : TumbrixText.NaviRemoveHumanGroundOthers);
        await Look(PilePicture.Choosing, 0.3f / Pace, token);
        StartClock(start.TurnPlayer);

        // Computers decide at once: what others do has to be read before.
        if (!match.IsHere(start.TurnPlayer))
            await Wait(0.5f, token);
    }

    /// <summary>
    /// The view leans towards whoever is thought of. Who chooses with a pointer finds everybody where they were, and a tall window has no room at the sides.
    /// </summary>
    private void LeanTo(HumanId? human)
    {
        if (ScreenUtility.IsTall || (match.IsHere(match.Board.TurnPlayer.Id) && InputManager.Mode.CurrentValue != InputMode.Gamepad))
            return;
        if (human is { } chosen && People.TryGetValue(chosen, out var person))
        {
            var place = person.Transform.LocalPosition * (TableScene.Scale * 0.3f);
            scene.GazePoint.Move(PilePicture.Of(match.Pile, PilePicture.Choosing) with { Place = place }, 0.4f, default, SkipToken).Detach();
        }
    }

    private void ShowSelecting(RemoveHumanSelecting selecting)
    {
        if (match.IsHere(selecting.Player))
            return;
        if (window.Selecting.Value is { } before && before != selecting.HumanId)
            Play(Se.TumbrixHumanListCursor);
        window.Selecting.Value = selecting.HumanId;
    }

    private async Task RemoveHumanNotice(RemoveHumanNotice notice, CancellationToken token)
    {
        Play(Se.TumbrixHumanListDecision);
        windows.Time.Hide();
        window.SayNothing();
        window.Selecting.Value = notice.RemoveHumanId;
        BeginSuspense(notice.NeedsDrumRoll);
        await Wait((notice.NeedsDrumRoll ? 0.7f : 0.25f) / Pace, token);
        window.HideHumanSymbols();
        var human = People[notice.RemoveHumanId].Transform;
        lifted = (human, human.LocalPosition);
        BeginProcessing();
    }

    private async Task RemoveHuman(RemoveHuman remove, CancellationToken token)
    {
        EndProcessing();
        var (board, animation, human) = (remove.Board, remove.SceneAnimation, lifted.Human);
        var pace = Pace / (remove.NeedsDrumRoll ? 1 + Math.Clamp(board.PlacedChestsCount / ManyChests, 0, 1) : 1);
        await Lift(pace, isHeard: true, token, SkipToken);
        if (animation != null && (remove.NeedsDrumRoll || remove.Result.HasDroppedAnyObject))
            await PhysicsAnimation(board, remove.TurnPlayer, animation!, remove.Result, Lift, hasPlaced: false, token);
        else if (animation != null)
            manager.ResetPosition(animation, animation.Seconds + 1);

        Play(Se.TumbrixHumanDisplayOff);
        await human.ScaleTo(0, 0.3f / Pace, Ease.InOutQuart, token, SkipToken);
        Keep(animation, Lift, board);
        manager.RemoveHuman(remove.RemoveHumanId);
        floating.Remove(remove.RemoveHumanId);
        await ShowFallen(board, remove.TurnPlayer, animation, remove.Result, token);

        // Whose turn ends like that leaves the lifted person in the water.
        if (board.Phase != Phase.PutObjects && !board.Humans[remove.RemoveHumanId].Placed)
            await Float([(remove.RemoveHumanId, lifted.From)], token);
        EndSuspense();
    }

    /// <summary>Up into the air, slowly enough to hold one's breath.</summary>
    private async Task Lift(float speed, bool isHeard, CancellationToken token, SkipToken skip)
    {
        var (human, from) = lifted;
        human.LocalPosition = from;
        human.LocalScale = Vector3.One;
        if (isHeard)
            SoundHolder.Play(from.Y < Raft.Top ? Se.TumbrixHumanPickFromSea : Se.TumbrixHumanPick, skip);
        else
            await Tween.Wait(1, token, skip);
        await human.MoveLocalTo(from + new Vector3(0, LiftHeight / 2, 0), 0.3f / speed, Ease.InQuart, token, skip);
        await human.MoveLocalTo(from + new Vector3(0, LiftHeight, 0), 0.3f / speed, Ease.OutBack, token, skip);
    }

    /// <summary>They come up one after the other, near to where they fell.</summary>
    private async Task Float(IEnumerable<(HumanId Human, Vector3 FellAt)> fallen, CancellationToken token)
    {
        foreach (var (human, fellAt) in fallen)
        {
            var swimmer = floating.Add(human, fellAt).Transform;
            var surface = swimmer.LocalPosition;
            swimmer.LocalPosition = surface - new Vector3(0, 2, 0);
            Play(Se.TumbrixJudgePHumanFloat);
            await swimmer.MoveLocalTo(surface, 0.7f, Ease.OutElastic, token, SkipToken);
        }
    }
}

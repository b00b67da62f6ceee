using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <content>The end as a picture: the winner's chest tops the pile, and the last fall can be seen again.</content>
public sealed partial class View
{
    /// <summary>Of the winner's chest.</summary>
    private const float Size = 3.4f;

    /// <summary>Of each, when several win together.</summary>
    private const float SharedSize = 2.5f;

    private (SceneAnimation Animation, PreAnimation Before)? lastFall;
    private readonly List<SceneObject> trophies = [];

    /// <summary>Of the others' chests, which bob around the raft.</summary>
    private const float SmallSize = 2;

    /// <summary>After the last move its pieces stay, so that it can be shown again.</summary>
    private void Keep(SceneAnimation? animation, PreAnimation before, Board board)
    {
        if (board.Phase != Phase.GameResult || animation == null)
            return;
        lastFall = (animation, before);
        manager.KeepsObjects = true;
    }

    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        Hands.CameraControlEnabled = false;
        window.StartGameResult();
        await Task.WhenAll(Common.ResultWindowMusic(SkipToken, token), ShowWinner(result.Board, token));
        windows.Time.StartGameResult(match.Model.PlayMode);
        using var pause = windows.Time.Pause(token);
        await windows.ShowResult(result, colors, ReplayLastFall, token, SkipToken);
    }

    /// <summary>It comes down from above, onto the highest thing in the middle.</summary>
    private async Task ShowWinner(Board board, CancellationToken token)
    {
        PlayerId[] best = [.. board.GetRanking().Where(place => place.Rank == 1).Select(place => place.Player.Id).OrderByDescending(match.IsHere)];
        var size = best.Length > 1 ? SharedSize : Size;
        var top = match.Pile.Objects.Where(piece => MathF.Abs(piece.Position.X) < 4 && MathF.Abs(piece.Position.Z) < 4)
            .Select(piece => piece.Position.Y + piece.Shape.Half).DefaultIfEmpty(Raft.Top).Max();
        var place = new Vector3(0, MathF.Max(top, Raft.Top) + PieceShape.Chest.Half * size, 0);
        AddOthers(board.PlayerOrder.Select(player => player.Id).Except(best));
        scene.GazePoint.Turn = 0;
        await Task.WhenAll(
        [
            scene.GazePoint.Move(BesideList(), 0.9f, token, SkipToken),
            .. best.Select((player, i) => Land(player, new Vector3((i - (best.Length - 1) / 2f) * PieceShape.Chest.Size.X * size * 1.05f, 0, 0))),
        ]);

        var shape = ScreenUtility.TallChanges.Skip(1).Where(_ => trophies[0].Active).Subscribe(_ => scene.GazePoint.Shot = BesideList());
        trophies[0].Destroyed += shape.Dispose;

        Task Land(PlayerId player, Vector3 aside)
        {
            var chest = AddTrophy(player, size);
            chest.LocalPosition = place + aside + new Vector3(0, 9, 0);
            return chest.MoveLocalTo(place + aside, 0.9f, Ease.OutBounce, token, SkipToken);
        }
    }

    /// <summary>The list lies at the right, or below in a tall window, and the heading above: the pile makes room for them.</summary>
    private Shot BesideList()
    {
        var shot = PilePicture.Of(match.Pile, PilePicture.Side);
        var (distance, aside) = ScreenUtility.IsTall
            ? (shot.Distance * 0.92f, new Vector3(0, 0, -0.28f))
            : (shot.Distance * 1.2f, new Vector3(0.21f, 0, 0));
        return shot with { Place = aside * distance, Distance = distance };
    }

    /// <summary>In front of the raft, half in the water.</summary>
    private void AddOthers(IEnumerable<PlayerId> others)
    {
        var (radius, players) = (match.Pile.Raft.Width / 2 * 1.45f, others.ToArray());
        foreach (var (i, player) in players.Index())
        {
            var way = (i + 0.5f) / players.Length * MathF.PI;
            var chest = AddTrophy(player, SmallSize);
            chest.LocalPosition = new Vector3(-MathF.Cos(way) * radius, 0.5f, -MathF.Sin(way) * radius * 0.95f);
            chest.LocalRotation = Rotation.Euler(8, i % 2 * 30 - 15, i % 2 * 14 - 7);
        }
    }

    private Transform AddTrophy(PlayerId owner, float size)
    {
        var chest = manager.CreateChest(owner);
        chest.Transform.LocalScale = new Vector3(size);
        trophies.Add(chest);
        return chest.Transform;
    }

    /// <summary>What only belongs to the end isn't there while the last fall is seen again. Who swam before the fall does so in it, too.</summary>
    private void ShowEnd(bool isShown)
    {
        foreach (var item in trophies.Concat(floating.People.Where(human => manager.GetHumanObject(human.Key) != null).Select(human => human.Value)))
            item.Active = isShown;
    }

    private async Task ReplayLastFall(CancellationToken closed)
    {
        if (lastFall is not var (animation, before))
            return;
        ShowEnd(false);
        scene.GazePoint.Shot = PilePicture.Of(match.Pile, PilePicture.Side);
        try
        {
            await Replay(animation, before, enableSkipButton: false, closed);
        }
        finally
        {
            if (!trophies[0].IsDestroyed)
            {
                ShowEnd(true);
                if (before == Lift)
                    lifted.Human.LocalScale = default;
                scene.GazePoint.Shot = BesideList();
                Common.ResultWindowMusicNoWait(default).Detach();
            }
        }
    }
}

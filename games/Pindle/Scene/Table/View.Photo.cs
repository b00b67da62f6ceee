/*
 * Ends a round, and the game, on the table. GuessResult shows the votes; GainPoints keeps a copy
 * of the face in gallery, shows the points and has TakePhoto lift the face towards the camera and
 * put everything back. ShowGameResult hangs up what gallery holds and leaves the camera above it.
 * Both scenes share the camera pivot and the backdrop, which must be active before ShowBackdrop
 * fades it in, since that sets nothing but its alpha.
 */
using GameScene.StageComponent;

namespace GameScene.Pindle;

/// <content>The answer, and a picture of the face beside the words that it meant.</content>
public sealed partial class View
{
    private const float Lift = 0.85f;

    /// <summary>From the lifted face to the camera, which then looks straight down.</summary>
    private const float PhotoDistance = 2.55f;

    private const float ResultDistance = 3.3f;
    private const float TallResultDistance = 2.15f;

    /// <summary>The windows are laid out for this one.</summary>
    private const float Aspect = 16 / 9f;

    /// <summary>Of the picture's width: the face stands in its left half, the words in its right.</summary>
    private const float Aside = 0.24f;

    /// <summary>
    /// Seen along the Y axis, Y can't also be the upper side, so Z is: a camera that moves to a
    /// lower Z sees the face higher in the picture.
    /// </summary>
    private static readonly Quaternion StraightDown = Rotation.Look(-Vector3.UnitY, Vector3.UnitZ);

    private async Task GuessResult(GuessResult result, CancellationToken token)
    {
        windows.Time.Hide();
        sounds.Stop(1);
        await window.VoteResult(result.Board, token, SkipToken);
    }

    private async Task GainPoints(GainPoints scored, CancellationToken token)
    {
        var board = scored.Board;
        // The spread copies the face, so the gallery keeps it as it was in this round, whatever
        // match.Face holds later.
        gallery.Add(new MadeFace(board.FaceMaker.Id, board.CorrectCard, [.. match.Face]));
        await window.ShowResult(board, token, SkipToken);
        Play(Music.Photo, 1);
        await TakePhoto(board, token);
        await windows.ShowRoundResult(board, () => sounds.Stop(0.5f), token, SkipToken);
    }

    private async Task TakePhoto(Board board, CancellationToken token)
    {
        // A chip within 0.0001 of its parent's origin (the root of 1e-8) isn't lifted.
        Transform[] lifted = [face, .. chips.Values.Where(chip => chip.LocalPosition.LengthSquared() > 1e-8f)];
        // Read before anything moves and in the order of lifted: Raise pairs the two by index and
        // adds to these heights, so Raise(0) brings each piece back to its own.
        float[] heights = [.. lifted.Select(piece => piece.Position.Y)];
        var (camera, gaze) = (scene.CameraPivot, scene.CameraPivot.Rotation);
        // Also taken before the lift: 0.85 + 2.55 = 3.4 above the resting face leaves 2.55 to the
        // lifted one.
        var above = face.Position + new Vector3(0, Lift + PhotoDistance, 0);
        var aside = new Vector3(AsideAt(PhotoDistance), 0, 0);
        backdrop.Object.Active = true;
        Play(Se.PindleSsEffectLine);
        await Task.WhenAll(
            ShowBackdrop(0, 1, 1.2f, token), Raise(Lift, 1.2f, Ease.OutQuart), MoveCamera(above, 1.2f, Ease.OutQuart, token),
            Turn(camera, StraightDown, 1.2f, Ease.OutQuart, token), window.HideCards(token, SkipToken),
            window.ShowPlayers(isShown: false, token, SkipToken));
        await Wait(2, token);
        await Task.WhenAll(ShowWords(), MoveCamera(above + aside, 1, Ease.InOutQuart, token));
        await Wait(4, token);
        // MoveCamera would go to a fixed place. MoveCameraHome works out CameraHome at each step
        // and notes it in look, so a window reshaped during the photo is allowed for, and
        // KeepTableInPicture finds the camera at the table again.
        await Task.WhenAll(
            window.HideResultText(token, SkipToken), MoveCameraHome(default, 0.6f, Ease.OutQuart, token),
            Turn(camera, gaze, 0.6f, Ease.OutQuart, token), FadeOut(), Raise(0, 0.6f, Ease.InQuart),
            window.ShowPlayers(isShown: true, token, SkipToken));
        backdrop.Object.Active = false;

        Task Raise(float height, float seconds, Ease ease) => Task.WhenAll(
            lifted.Zip(heights, (piece, ground) => Rise(piece, ground + height, seconds, ease, token)).ToArray());

        // 0.3 s of waiting and 0.3 s of fading end together with the movements of 0.6 s.
        async Task FadeOut()
        {
            await Wait(0.3f, token);
            await ShowBackdrop(1, 0, 0.3f, token);
        }

        // The words start halfway through the camera's move of 1 s, when room for them is opening.
        async Task ShowWords()
        {
            await Wait(0.5f, token);
            await window.ShowResultText(board, token, SkipToken);
        }
    }

    /// <summary>
    /// Beyond 16:9 the shift stops growing. If HeightAt gives 2, windows of 16:9 and wider get 2 ×
    /// 1.78 × 0.24 = 0.85, a square one 0.48.
    /// </summary>
    private float AsideAt(float distance) =>
        scene.MainCamera.HeightAt(distance) * MathF.Min(ScreenUtility.GetAspectRate(), Aspect) * Aside;

    private Task ShowBackdrop(float from, float to, float seconds, CancellationToken token) =>
        Tween.Run(from, to, seconds, Ease.OutQuart, alpha => backdrop.Alpha = alpha, token, SkipToken);

    /// <summary>At the end all faces are seen once more, with their cards.</summary>
    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        await Task.WhenAll(window.ShowPlayers(isShown: false, token, SkipToken), Common.ResultWindowMusic(SkipToken, token));
        backdrop.Object.Active = true;
        await Task.WhenAll(
            ShowBackdrop(0, 1, 1, token), ShowGallery(token), MoveCamera(BeforeGallery(), 1, Ease.InOutQuart, token),
            Turn(scene.CameraPivot, StraightDown, 1, Ease.InOutQuart, token));
        // Starts after the camera's tween, or both would set its position. It outlives this
        // method, so it is disposed with the camera pivot.
        var shape = Observable.EveryUpdate().Select(_ => ScreenUtility.GetAspectRate()).DistinctUntilChanged()
            .Subscribe(_ => scene.CameraPivot.Position = BeforeGallery());
        scene.CameraPivot.Object.Destroyed += shape.Dispose;
        windows.Time.StartGameResult(match.Model.PlayMode);
        using var pause = windows.Time.Pause(token);
        await windows.ShowResult(result, token, SkipToken);
    }

    /// <summary>The faces are seen beside the list of the result, or larger above it.</summary>
    private Vector3 BeforeGallery()
    {
        // In a tall window the shift runs along Z, the picture's height: with AboveList.Y at 0.7
        // it is -0.2 of that height, which puts the faces above the middle.
        var distance = ScreenUtility.IsTall ? TallResultDistance : ResultDistance;
        var aside = ScreenUtility.IsTall
            ? new Vector3(0, 0, (0.5f - WinnerFrame.AboveList.Y) * scene.MainCamera.HeightAt(distance))
            : new Vector3(AsideAt(distance), 0, 0);
        return face.Position + aside + new Vector3(0, Lift + distance, 0);
    }

    private Task ShowGallery(CancellationToken token)
    {
        foreach (var chip in chips.Values)
            chip.Position = scene.ChipSpawn;
        // Without any kept face there is nothing to hang, so the table's own face rises, cleared
        // of its chips.
        if (gallery.Faces.Count == 0)
            return Rise(face, face.Position.Y + Lift, 1, Ease.OutQuart, token);
        face.Object.Active = false;
        var wall = new SceneObject("Gallery", scene.FaceBase);
        (wall.Transform.Position, wall.Transform.LocalScale) = (face.Position + new Vector3(0, Lift, 0), Vector3.Zero);
        // At least 1, so that a game without points has no winner. With 3, 5 and 5 points there
        // are two.
        var best = Math.Max(match.Board.Players.Values.Max(player => player.Point), 1);
        PlayerId[] winners = [.. match.Board.Players.Values.Where(player => player.Point == best).Select(player => player.Id)];
        window.ShowGallery(gallery.Faces.Zip(gallery.Hang(wall, winners)), winners);
        return wall.Transform.ScaleTo(1, 1, Ease.OutBack, token, SkipToken);
    }
}

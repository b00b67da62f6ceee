/*
 * Wires the selection in SelectingGameRaw to everything the player sees and hears of the shelf.
 * LoadShelf calls React once, after the shelf, the menu scene and the badges exist; React then
 * sets up the subscriptions and ties them to this object's lifetime with AddTo. One change of the
 * selection thus starts several tasks side by side: the camera glide, the turning and dressing of
 * the box, the light, the field of view and the sounds. A change of title and a change of info are
 * told apart, so that turning a box doesn't relight the shelf.
 */
using System.Numerics;

namespace Zabo.Scene;

/// <content>How the shelf answers a selection: the camera glides, boxes turn and open, the light follows.</content>
public sealed partial class OutGameBackground
{
    /// <summary>
    /// Shared, together with Ease.OutQuart, by the glide, the zoom, the vertical offset and the
    /// light, so that they start and settle as one movement.
    /// </summary>
    private const float Seconds = 0.2f;
    private const float NearLight = 1.25f;

    /// <summary>For all boxes but the chosen one while a lobby lies over them.</summary>
    private const float LobbyLight = 0.35f;

    private CameraOperator WorldCamera => menuScene.WorldCamera;

    private void React()
    {
        PlaySounds();
        // Handed to the first glide, which has no earlier selection to come from; once a glide has
        // ended, the following ones run with the default.
        var skip = SkipToken.Always;
        SelectingGameRaw.SubscribeToTask(async (game, token) =>
        {
            await Frame.Next(token);
            // Starts from where the camera is now, not from the previous box, so a glide that
            // begins in the middle of another one doesn't jump.
            var (from, to) = (WorldCamera.TargetPosition, shelf.Boxes[game.Title].Body.Transform.Position);
            await Tween.Run(Seconds, Ease.OutQuart, way => WorldCamera.TargetPosition = Vector3.Lerp(from, to, way), token, skip);
            skip = default;
        }).AddTo(this);
        WorldCamera.ScreenPositionAnchor = [GameSelect.View.PrevRoot, GameSelect.View.NextRoot];
        // Runs again when the scrollbar state, the selection or the list of new games changes.
        // With the state Hide only the chosen box stays.
        GameSelect.View.EnableSelect.CombineLatest(SelectingGameRaw, newGames, (select, game, marked) => (select, game.Title, marked))
            .Subscribe(now => ShowBoxes(now.select != ScrollbarState.Hide, now.Title, now.marked)).AddTo(this);
        Static.Repository.GetObservable(Tag<PlayRecordCommon>.Type).Subscribe(_ => UpdateNewGames()).AddTo(this);
        SelectingGameRaw.SubscribeToTask((game, token) => Present(game.Title, game.Info, token)).AddTo(this);
        // The info is dropped before DistinctUntilChanged, so only another title or entering or
        // leaving the lobby starts a new change of light.
        SelectingGameRaw.Select(game => game.Title).CombineLatest(isLobby, (game, isLobby) => (game, isLobby)).DistinctUntilChanged()
            .SubscribeToTask((now, token) => shelf.Light(now.game, now.isLobby ? LobbyLight : 1, token)).AddTo(this);

        // They would look out between the buttons.
        isLobby.Subscribe(now => menuScene.Toys.Active = !now).AddTo(this);
        MoveNearer();
        FollowDie();
    }

    /// <summary>Not for what was chosen before anybody saw the shelf.</summary>
    private void PlaySounds()
    {
        var previous = SelectingGameRaw.Value.Title;
        // A reactive property hands out its present value on subscription; Skip(1) drops that one.
        // If the title is the same as before, only the info changed and the box turns.
        SelectingGameRaw.Skip(1).Subscribe(game =>
        {
            if (!mainFlowOperator.IsLoading)
                SoundHolder.Play(game.Title == previous ? Se.CommonBoxTurn : Se.CommonChangeGame);
            // Kept up to date while loading too, so that the next sound is chosen against the real
            // predecessor.
            previous = game.Title;
        }).AddTo(this);
    }

    /// <summary>The large pictures come before a box is looked at closely; otherwise when the player has stopped at it.</summary>
    private async Task Present(GameTitle game, GameTitleInfo info, CancellationToken token)
    {
        if (info != GameTitleInfo.Front)
            await shelf.Dress(game, LanguageMemo.Language, token);
        await shelf.Turn(game, info, token);
        await shelf.Dress(game, LanguageMemo.Language, token);
    }

    private void ShowBoxes(bool all, GameTitle chosen, GameTitle[] marked)
    {
        foreach (var (game, box) in shelf.Boxes)
        {
            // A badge needs both: a box that is shown and a game that is marked. Otherwise it
            // would float where no box is.
            var isShown = all || game == chosen;
            box.Body.Active = isShown;
            GameSelect.View.NewBadge[game].Root.Active = isShown && marked.Contains(game);
        }
    }

    private void MoveNearer()
    {
        var (camera, light) = (WorldCamera.Camera, menuScene.DirectionalLightFront);
        // Read once, before any tween has touched them, because Front returns to these values.
        // Read inside the subscription, they could already be the zoomed ones.
        var (farView, normalLight) = (camera.FieldOfView, light.Strength);
        var info = SelectingGameRaw.Select(game => game.Info).DistinctUntilChanged();
        // Switch drops the previous source, so zoomViewOffset moves the camera only during
        // BackZoom. The last case is worked out when the info changes: an aspect rate of 1.78
        // gives 0.05 - 0.30, about -0.25.
        info.Select(now => now switch
        {
            GameTitleInfo.Front => Observable.Return(0f),
            GameTitleInfo.BackZoom => zoomViewOffset,
            _ => Observable.Return(0.05f - 0.17f * ScreenUtility.CalcAspectRate()),
        }).Switch().SubscribeToTask((offset, token) => Tween.Run(
            WorldCamera.VerticalOffset, offset, Seconds, Ease.OutQuart, now => WorldCamera.VerticalOffset = now, token)).AddTo(this);
        info.SubscribeToTask((now, token) =>
        {
            var view = now switch
            {
                GameTitleInfo.Front => farView,
                GameTitleInfo.FrontWithMedal or GameTitleInfo.BackWithMedal => 20,
                GameTitleInfo.BackZoom => 10,
                var p => throw new ArgumentOutOfRangeException(nameof(p), p, null),
            };
            var strength = now == GameTitleInfo.BackZoom ? NearLight : normalLight;
            return Task.WhenAll(
                camera.ToFieldOfView(view, Seconds, Ease.OutQuart, token),
                Tween.Run(light.Strength, strength, Seconds, Ease.OutQuart, value => light.Strength = value, token));
        }).AddTo(this);
    }

    /// <summary>The expansion die falls onto its box and rocks a little.</summary>
    private void FollowDie()
    {
        var morvane = (GameBoxDecorationMorvaneElements)shelf.Decorations[GameTitle.Morvane];
        var (die, floor, normal) = (morvane.ExpansionDie, morvane.ExpansionDieDefaultY, morvane.ExpansionDieDefaultLocalRotation);
        ExpansionOperator.ShowMorvaneExpansionDie.SubscribeToTask(die.Lifetime, async (isShown, token) =>
        {
            die.Active = isShown;
            if (!isShown)
                return;
            die.Transform.Position = die.Transform.Position with { Y = floor + 0.5f };
            await Task.WhenAll(die.Transform.MoveAxisTo(1, floor, 0.5f, Ease.OutBounce, token), Rock(token));
        }).AddTo(this);

        async Task Rock(CancellationToken token)
        {
            var random = Core.Host.Random;
            // Between 20 and 38 degrees, to either side: a draw of 0.5 gives 29.
            var angle = (20 + random.NextSingle() * 18) * (random.Next(2) == 0 ? -1 : 1);
            die.Transform.LocalRotation = normal;
            // The wait and both turns take 0.15 + 0.15 + 0.2 = 0.5 seconds, as long as the fall
            // that runs beside them.
            await Tween.Wait(0.15f, token);
            await die.Transform.TurnLocalTo(normal * Rotation.Euler(0, 0, angle), 0.15f, Ease.OutSine, token);
            await die.Transform.TurnLocalTo(normal, 0.2f, Ease.OutSine, token);
        }
    }
}

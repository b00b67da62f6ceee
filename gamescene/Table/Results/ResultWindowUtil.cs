using Ui.Text;

namespace GameScene;

/// <summary>How the window of a result learns that everyone is done with it, and shows who is.</summary>
public static class ResultWindowUtil
{
    /// <summary>Keeps the mark in a player's row right for as long as there is the row. Computer players are always done.</summary>
    public static void SetupCheckMark(
        IRoomModel model, IPlayer profile, RectTransform root, SceneObject check,
        ReadOnlyReactiveProperty<UserId[]> closedByNetwork, ReactiveProperty<int[]> closedByLocal)
    {
        var watching = closedByNetwork.CombineLatest(closedByLocal, IsDone).Subscribe(isDone => check.Active = isDone);
        root.Object.Destroyed += watching.Dispose;

        bool IsDone(UserId[] users, int[] localIndexes) => profile is not IUserOrGuestPlayer player
            || users.Contains(player.Id)
            || (player.Id == model.UserId && localIndexes.Contains(player.LocalIndex));
    }

    /// <summary>
    /// Each player of this device confirms with their own controller, once the button is there; then that takes over. Until then it names those who
    /// are missing, and has their keys.
    /// </summary>
    /// <param name="pressedEarly">Told of each key that confirms nothing, as the button isn't there yet.</param>
    public static void UpdateMenuEventReceiver(
        MenuEventReceiver menuEventReceiver, KeymapTextButtonUiElements back, ReactiveProperty<int[]> closedByLocal, bool needOperation,
        IEnumerable<IPlayer> players, UserId user, IReadOnlyDictionary<UiControlInput, VelkButton>? buttonMap = null,
        Action? pressedEarly = null)
    {
        IUserOrGuestPlayer[] here = [.. players.OfType<IUserOrGuestPlayer>().Where(player => player.Id == user)];
        int[] localIndexes = [.. here.Select(player => player.LocalIndex)];
        if (needOperation)
            closedByLocal.Subscribe(TellMissing).AddTo(menuEventReceiver);
        menuEventReceiver.CustomEvent[UiControlInput.Submit] = pressed =>
        {
            if (!back.Root.ActiveInTree)
                pressedEarly?.Invoke();
            else if (needOperation && back.Button.IsMeant)
                Confirm(pressed.LocalIndex);
            return UiEventType.Used;
        };
        menuEventReceiver.Set(new NullSelector(), null, buttonMap);

        void TellMissing(int[] closed)
        {
            IUserOrGuestPlayer[] missing = [.. here.Where(player => !closed.Contains(player.LocalIndex))];
            if (missing.Length == 0)
                return;
            AskedPlayers.Current?.Ask(missing, here.Except(missing));
            var texts = Texts.Of<UiText>();
            if (closed.Length > 0)
                back.Text = texts.Get(UiText.InGameWaitingFor, texts.List(missing.Select(player => $"{player.Name}")));
        }

        void Confirm(int? localIndex)
        {
            var before = closedByLocal.Value;
            if (!HasOwnControllers())
                closedByLocal.Value = localIndexes;
            else if (localIndex is { } player && !before.Contains(player))
                closedByLocal.Value = [.. before, player];

            if (localIndexes.All(closedByLocal.Value.Contains))
                back.Button.Select();
            else if (closedByLocal.Value.Length > before.Length)
            {
                Core.Host.Presses.NoteAnswer();
                SoundHolder.Play(Se.Submit);
            }
        }
    }

    /// <summary>Notes a press of the button. A mouse counts for its owner, and where it has none for all.</summary>
    /// <returns>Whether nobody of this device is missing any more.</returns>
    public static bool IsConfirmed(ReactiveProperty<int[]> closedByLocal, IEnumerable<IPlayer> players, UserId user)
    {
        if (!InputManager.Active || Core.Host.Presses.Latest?.With is not PointerKind.Mouse || InputManager.FindPlayer(PointerKind.Mouse) is not { } owner)
            return true;
        if (!closedByLocal.Value.Contains(owner))
            closedByLocal.Value = [.. closedByLocal.Value, owner];
        return players.OfType<IUserOrGuestPlayer>().Where(player => player.Id == user).All(player => closedByLocal.Value.Contains(player.LocalIndex));
    }

    /// <summary>Where nobody has chosen a controller, anyone's counts for all.</summary>
    private static bool HasOwnControllers() =>
        Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type)?.GetUsingControllerIds().Length > 0;
}

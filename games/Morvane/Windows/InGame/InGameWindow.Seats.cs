/*
 * Seats the players and shows what they say. SetPlayer records the profile and seat, fills in the
 * seat, adds a name label and a chat label that follow the explorer, and lets FollowPlayer
 * subscribe to the player's balloons. Each balloon reaches Say, which shows it beside the seat or
 * over the explorer as ChatFrom tells. Turns and questions look players up in the same
 * dictionaries, so SetPlayer must come before either.
 */
using System.Numerics;

namespace GameScene.Morvane.Window;

/// <content>Who sits where, and what they say.</content>
public sealed partial class InGameWindow
{
    /// <summary>Labels float over the heads of the explorers.</summary>
    private static readonly Vector3 Head = new(0, 0.2f, 0);
    private static readonly Vector2 OverHead = new(0, 3);

    private readonly Dictionary<PlayerId, IPlayer> profiles = [];
    private readonly Dictionary<PlayerId, PlayerUiElements> seats = [];
    private readonly Dictionary<PlayerId, PlayerNameUiElements> names = [];
    /// <summary>
    /// Filled only for profiles of type UserPlayer. SetAudience takes a copy.
    /// </summary>
    private readonly List<UserId> playingUsers = [];

    /// <summary>Gives a player a seat, and labels over the explorer. What they say is shown until the handle is disposed.</summary>
    public IDisposable SetPlayer(PlayerId id, PlayerUiElements u, IPlayer profile, Color color, SceneObject explorerObject)
    {
        (profiles[id], seats[id]) = (profile, u);
        var isOwn = profile.IsOwnAlone(model);
        u.Root.Active = true;
        u.Name.Text = $"{profile.Name}";
        u.Explorer.Color = color;
        u.Icon.Icon = UserIcon.Get(profile.Icon, profile.Color);
        (u.Self.Active, u.Crown.Active, u.ChatBalloon.Root.Active) = (isOwn, false, false);
        AddName(id, $"{profile.Name}", isOwn, explorerObject);
        return FollowPlayer(u, profile, AddChat(explorerObject));
    }

    private void AddName(PlayerId id, string text, bool isOwn, SceneObject explorer)
    {
        // The label in the layout is a hidden pattern, so each copy has to be made active.
        var label = ui.PlayerName.Duplicate();
        label.Root.Active = true;
        label.RectTransform.Follow3dObject(explorer, OverHead, Head);
        (label.Name.Text, label.Name.Color) = (text, isOwn ? ColorPalette.Mine : Color.White);
        // Keeps the choice labels within the table area, which begins to the right of the seats.
        label.ChoiceRoot.Add(new StageComponent.KeepInScreen { Area = ui.TableArea });
        names[id] = label;
    }

    private PlayerChatUiElements AddChat(SceneObject explorer)
    {
        var label = ui.PlayerChat.Duplicate();
        label.Root.Active = true;
        label.RectTransform.Follow3dObject(explorer, OverHead, Head);
        // Label and balloon are separate: the label is active from the start, the balloon stays
        // hidden until there is something to say.
        label.ChatBalloon.Root.Active = false;
        label.ChatBalloon.Root.Add(new StageComponent.KeepInScreen { Area = ui.TableArea });
        return label;
    }

    private CompositeDisposable FollowPlayer(PlayerUiElements seat, IPlayer profile, PlayerChatUiElements label)
    {
        // Holds the subscriptions, not the labels: disposing it stops new balloons and online
        // states from arriving.
        var following = new CompositeDisposable();
        ReadOnlyReactiveProperty<ChatBalloon?> said;
        if (profile is UserPlayer member)
        {
            playingUsers.Add(member.Id);
            model.OnlineMembers
                .Subscribe(online => seat.Icon.SetState(online.Contains(member.Id) ? UserState.Online : UserState.Offline))
                .AddTo(following);
            said = chatModel.GetChatBalloon(member.Id);
        }
        else
        {
            // Other players have no online state here, and their balloons are found by their id
            // within the room.
            said = chatModel.GetChatBalloonForNpc(profile.InRoomUniquePlayerId);
        }
        // Null balloons are dropped first, so nothing runs before the player has spoken. After
        // that a new balloon or a new ChatFrom each gives the latest pair.
        said.WhereNotNull().CombineLatest(ChatFrom, (balloon, from) => (balloon, from))
            .SubscribeToTask((latest, token) => Say(seat, label, latest.balloon, latest.from, token))
            .AddTo(following);
        return following;
    }

    private static async Task Say(
        PlayerUiElements seat, PlayerChatUiElements label, ChatBalloon balloon, ChatPosition from, CancellationToken cancellationToken)
    {
        // A change of ChatFrom brings the last balloon again, however old. One that ran until 100
        // would reappear at 130 without this check.
        if (balloon.Until < ChatTime.Time)
            return;
        var (shown, other) = from == ChatPosition.Ui ? (seat.ChatBalloon, label.ChatBalloon) : (label.ChatBalloon, seat.ChatBalloon);
        // The same balloon may still be showing at the other place when ChatFrom changes.
        other.Root.Active = false;
        // Brings the newest speaker's label in front of the others.
        label.RectTransform.MoveToFront();
        await UiAnimation.ChatPlayer(shown, balloon.Message, balloon.Frame, balloon.Until, cancellationToken);
    }
}

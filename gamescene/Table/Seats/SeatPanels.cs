using System.Numerics;
using Ui.Text;

namespace GameScene;

/// <summary>The seats of a game: who sits where, who is there, what they say, and whose turn it is.</summary>
/// <param name="frame">The frame that goes to the seat whose turn it is, where a game has turns.</param>
public sealed class SeatPanels(ILobbyModel model, IChatModel chatModel, TurnFrame? frame = null) : DisposableDisposer
{
    private readonly ICategoryTranslator<UiText> texts = Texts.Of<UiText>();
    private readonly Dictionary<PlayerId, SeatUiElements> seats = [];
    private readonly Dictionary<PlayerId, IPlayer> people = [];
    private readonly List<UserId> users = [];
    private readonly Dictionary<PlayerId, Vector2> homes = [];
    private readonly ReactiveProperty<IReadOnlyDictionary<IPlayer, ChatBalloonUiElements>> elsewhere =
        new(new Dictionary<IPlayer, ChatBalloonUiElements>());

    private IDisposable beating = Disposable.Empty;

    /// <summary>Whether balloons come out of the pieces instead of the seats.</summary>
    public ReactiveProperty<bool> ChatFromPieces { get; } = new(false);

    /// <summary>Gives a player a seat.</summary>
    /// <param name="overPiece">The balloon over the player's piece, if the game has one.</param>
    /// <param name="piece">The colour of that piece: the picture at the seat has it too.</param>
    public void Seat(PlayerId id, IPlayer player, SeatUiElements seat, ChatBalloonUiElements? overPiece = null, Color? piece = null)
    {
        (seats[id], people[id], homes[id]) = (seat, player, seat.LayoutRect.AnchoredPosition);
        seat.Root.Active = true;
        seat.Name.Text = $"{player.Name}";
        seat.Icon.Icon = UserIcon.Get(player.Icon, piece is { } color ? PieceColors.ToColor32(color) : player.Color);
        seat.Base.Get<VelkImage>()!.Color = player.IsOwnAlone(model) ? Palette.Mine : Palette.Paper;
        seat.SelfText.Text = texts.Get(UiText.InGameYou);
        (seat.Self.Active, seat.Crown.Active, seat.ChatBalloon.Root.Active) = (player.IsOwnAlone(model), false, false);
        if (overPiece != null)
            overPiece.Root.Active = false;
        Listen(player, seat, overPiece);
    }

    /// <summary>Shows what those who only watch say.</summary>
    public void SetAudience(IAudiencesUiElements audiences) => UiAnimation.ChatAudience(chatModel, audiences, [.. users]).AddTo(this);

    /// <summary>Puts the seats below or beside each other in a new order.</summary>
    public Task Sort(IReadOnlyList<PlayerId> order, CancellationToken cancellationToken, SkipToken skipToken) =>
        Arrange(order.Zip(homes.Values.OrderByDescending(home => home.Y).ThenBy(home => home.X)).ToDictionary(), cancellationToken, skipToken);

    /// <summary>Lets plates go to new places; who moves up passes over the others.</summary>
    public Task Arrange(
        IReadOnlyDictionary<PlayerId, Vector2> places, CancellationToken cancellationToken, SkipToken skipToken, float seconds = 1) =>
        Task.WhenAll(places.Where(place => homes[place.Key] != place.Value).ToArray().Select(move =>
        {
            var (id, place) = move;
            if (place.Y > homes[id].Y)
                seats[id].Root.Transform.MoveToFront();
            homes[id] = place;
            return seats[id].LayoutRect.SlideTo(place, seconds, Ease.InOutQuart, cancellationToken, skipToken);
        }));

    /// <summary>Ends when the frame has reached the player's seat.</summary>
    /// <param name="playing">Who plays for whoever sits there; none: they themselves.</param>
    public async Task TurnStart(PlayerId turn, CancellationToken cancellationToken, SkipToken skipToken, IPlayer? playing = null)
    {
        ShowTurn([turn]);
        frame!.Object.Get<Panel>()!.Paint((playing ?? people[turn]).IsHere(model) ? Palette.Orange : Palette.Title);
        await frame.GoTo(seats[turn].LayoutRect, cancellationToken, skipToken);
        beating.Dispose();
        beating = UiAnimation.TurnIconAnimation(seats[turn].Icon);
    }

    public void TurnFinish() => beating.Dispose();

    /// <summary>Nobody has the turn.</summary>
    public void RoundFinish()
    {
        TurnFinish();
        frame?.Object.Active = false;
        ShowTurn([]);
    }

    /// <summary>The plates of those who decide now step forward.</summary>
    public void ShowTurn(IReadOnlyCollection<PlayerId> deciding)
    {
        foreach (var (id, seat) in seats)
        {
            var (plate, decides, moved) = (seat.LayoutRect, deciding.Contains(id), Tween.Renew(seat.LayoutRect));
            var (from, forward) = (plate.AnchoredPosition, decides ? seat.Forward : Vector2.Zero);

            // Its home can change meanwhile.
            Tween.Run(0.3f, Ease.OutQuart, way => plate.AnchoredPosition = Vector2.Lerp(from, homes[id] + forward, way), moved).Detach();
            plate.ScaleTo(decides ? seat.ForwardScale : 1, 0.3f, Ease.OutQuart, moved).Detach();
        }
    }

    /// <summary>The plates go, so that the end is a picture.</summary>
    /// <param name="balloons">Where people are heard from now on.</param>
    public void MakeWay(IReadOnlyDictionary<IPlayer, ChatBalloonUiElements> balloons)
    {
        frame?.Object.Active = false;
        foreach (var seat in seats.Values)
            seat.Root.Active = false;
        elsewhere.Value = balloons;
    }

    /// <summary>The plates are there again, for another round.</summary>
    public void ComeBack()
    {
        foreach (var seat in seats.Values)
            seat.Root.Active = true;
        elsewhere.Value = new Dictionary<IPlayer, ChatBalloonUiElements>();
    }

    /// <summary>The plates stay where they are until somebody else moves them.</summary>
    public void LetGo()
    {
        foreach (var seat in seats.Values)
        {
            Tween.Renew(seat.LayoutRect);
            seat.LayoutRect.LocalScale = Vector3.One;
        }
    }

    public override void Dispose()
    {
        beating.Dispose();
        base.Dispose();
    }

    private void Listen(IPlayer player, SeatUiElements seat, ChatBalloonUiElements? overPiece)
    {
        ReadOnlyReactiveProperty<ChatBalloon?> said;
        if (player is UserPlayer user)
        {
            users.Add(user.Id);
            model.OnlineMembers
                .Subscribe(online => seat.Icon.SetState(online.Contains(user.Id) ? UserState.Online : UserState.Offline))
                .AddTo(this);
            said = chatModel.GetChatBalloon(user.Id);
        }
        else
        {
            said = chatModel.GetChatBalloonForNpc(player.InRoomUniquePlayerId);
        }
        var place = ChatFromPieces.CombineLatest(elsewhere, (fromPiece, others) =>
            others.GetValueOrDefault(player) ?? (fromPiece && overPiece != null ? overPiece : seat.ChatBalloon));
        said.WhereNotNull().CombineLatest(place, (balloon, place) => (balloon, place)).SubscribeToTask((latest, token) =>
        {
            seat.ChatBalloon.Root.Active = false;
            overPiece?.Root.Active = false;
            return latest.balloon.Until < ChatTime.Time ? Task.CompletedTask : Say(latest.place, latest.balloon, token);
        }).AddTo(this);
    }

    private static Task Say(ChatBalloonUiElements place, ChatBalloon balloon, CancellationToken cancellationToken)
    {
        place.Root.Parent!.Transform.MoveToFront();
        place.Root.Transform.MoveToFront();
        return UiAnimation.ChatPlayer(place, balloon.Message, balloon.Frame, balloon.Until, cancellationToken);
    }
}

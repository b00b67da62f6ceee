using VelkCore.Random;

namespace GameScene.Ombrel;

/// <summary>Plays a seat: a computer thinks, and somebody who is away passes when all who are here have bid.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    private readonly Board board = match.Board;

    protected override async Task<IGameInputEvent> Think(CancellationToken cancellationToken)
    {
        var bid = PlayOutNpc.Think(Id, board);
        await GameTime.Delay(LinqExtensions.DefaultRandom.NextRange(0.5f, 5f), cancellationToken);
        return bid;
    }

    /// <summary>Until then there is time to come back.</summary>
    protected override async Task<IGameInputEvent> ThinkForUser(CancellationToken cancellationToken)
    {
        await Frame.Until(() => !match.Users.Any(seat => !board.Players[seat.Key].HasBid && IsHere(seat.Value)), cancellationToken);
        return QuickThink();
    }

    protected override IGameInputEvent QuickThink() => QuickActionNpc.Action(Id, board);

    private bool IsHere(UserId user) => match.Connection.Members.CurrentValue.Any(member => member.Profile.UserId == user);
}

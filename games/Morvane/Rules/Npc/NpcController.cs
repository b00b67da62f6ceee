/*
 * Plays a seat by handing the choice to the static deciders: PlayOutNpc for a considered move,
 * QuickActionNpc for an immediate one. Rolls are answered here, because PlayOutNpc throws in that
 * phase.
 */
namespace GameScene.Morvane;

/// <summary>Plays a seat; computers and divers whose users are away are equally clever.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    private const int HopefulEmote = 25;
    private const int PrayingEmote = 49;

    private readonly IReadOnlyBoard board = match.Board;

    protected override async Task<IGameInputEvent> Think(CancellationToken cancellationToken)
    {
        if (board.Phase == Phase.RollDiceAndMove)
        {
            // An emote goes out only if this may be the last turn and the roll needed is high: 7
            // or more sends the first, 5 or 6 the second, 4 or less none.
            var (lastTurn, needed) = PlayOutNpc.GetLastTurnRequiredDice(board);
            if (lastTurn && needed >= 5)
                await Comment(needed >= 7 ? HopefulEmote : PrayingEmote, cancellationToken);
            return new InputRollDiceAndMove(Id, board.SampleRollDiceForNpc());
        }
        // A negative emote means that there is nothing to send.
        var (input, emote) = await PlayOutNpc.Think(Id, board, cancellationToken);
        if (emote >= 0)
            await Comment(emote, cancellationToken);
        return input;
    }

    protected override IGameInputEvent QuickThink() => QuickActionNpc.Action(Id, board);

    protected override Task<IGameInputEvent> ThinkForUser(CancellationToken cancellationToken) => Think(cancellationToken);

    private async Task Comment(int emote, CancellationToken cancellationToken)
    {
        SendChat(emote);
        await Frame.Delay(2, cancellationToken);
    }
}

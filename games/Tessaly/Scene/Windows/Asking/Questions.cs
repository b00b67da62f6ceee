/*
 * Turns the turn player's decisions, apart from the actions, into input events for the game.
 * ControllerRunner picks the public method by the board's phase; the method asks through a window,
 * awaits the answer and wraps it with the player's id. What is only considered goes out through
 * tell in the meantime. RollDice and ReRollDice share Shake and start over when the dice are put
 * down again.
 */
namespace GameScene.Tessaly;

/// <summary>What the people of this device are asked besides their actions.</summary>
/// <param name="tell">Shows the others what the player thinks about.</param>
internal sealed class Questions(Match match, Window.TessalyWindows windows, Action<IGameViewTemporaryEvent> tell)
{
    private readonly Board board = match.Board;
    private readonly Window.InGameWindow window = windows.InGame;

    /// <summary>
    /// Read from the board at each use, so that one object serves all turns.
    /// </summary>
    private Player Player => board.TurnPlayer;

    private IPlayer Profile => match.Seats[Player.Id];

    public async Task<IGameInputEvent> ChooseRole(CancellationToken cancellationToken)
    {
        // Null stands for passing and goes into the input as it is.
        var role = await windows.Crew!.Ask(board, Profile, considered => tell(new SelectRole(Player.Id, (Role)considered)), cancellationToken);
        return new InputAssignRole(Player.Id, (Role?)role);
    }

    public async Task<IGameInputEvent> ChooseOrder(CancellationToken cancellationToken)
    {
        var order = await windows.Crew!.Ask(board, Profile, considered => tell(new SelectOrder(Player.Id, considered)), cancellationToken);
        // Passing is offered for roles only, so there is an order here.
        return new InputDecidePlayerOrder(Player.Id, order!.Value);
    }

    public async Task<IGameInputEvent> MoveRobot(CancellationToken cancellationToken)
    {
        window.Guide.Say(window.Text.Get(TessalyText.NaviMoveRobotSelf));
        var from = BoardPlaces.PositionOf(board, board.Robot.Position);
        // The place is absolute but the value is the step: from 5, a step of 2 offers place 7 and
        // answers 2.
        var place = await window.Places.Ask(
            [.. board.Robot.GetAvailableMoveSteps().Select(way => new PlaceOffer<int>(TrackPlace.On(from + way.Step), way.Step))],
            TessalySigns.Walk, from, Profile,
            canGoBack: false, cancellationToken);
        return new InputMoveRobot(Player.Id, place!.Value);
    }

    /// <summary>The dice are in the player's hand as soon as there is a card for them, and can be put down again.</summary>
    public async Task<IGameInputEvent> RollDice(CancellationToken cancellationToken)
    {
        // Kept over the rounds, so that the focus returns to the card that was put back.
        Held? chosen = null;
        while (true)
        {
            window.Guide.Say(window.Text.Get(TessalyText.NaviSelectCardSelf));
            chosen = await window.Trays.AskForOne(Player, Profile, thing => thing.Card != null, chosen, canGoBack: false, cancellationToken);
            var card = Player.OxygenCards.First(card => card.Id == chosen!.Value.Card);
            window.Guide.Hide();
            // Only a real roll leaves the loop; going back opens the tray once more.
            if (await Shake(card.Id, card.Oxygen, cancellationToken))
                return new InputRollDice(Player.Id, card.Id);
        }
    }

    public async Task<IGameInputEvent> ReRollDice(CancellationToken cancellationToken)
    {
        while (true)
        {
            var again = await window.Answers.Ask(
                Profile, window.Text.Get(TessalyText.AskReRoll, Player.ActionPoint),
                [
                    new Answer<bool>(window.Text.Get(TessalyText.ButtonKeep), false, Sign: Signs.Check),
                    new Answer<bool>(
                        window.Text.Get(TessalyText.ActionReRollDice), true, window.Text.Get(TessalyText.HintRollAgain), Sign: Signs.Reload,
                        Sound: Se.TessalySkillActivate),
                ], cancellationToken);
            // Keeping ends the question without Shake, as || stops at the first true. Who takes
            // the dice and puts them down is asked again whether to keep. There is no card to name
            // here: the number of dice comes from the oxygen consumed last.
            if (!again || await Shake(null, Player.LastConsumedOxygen!.Oxygen, cancellationToken))
                return new InputReRollDice(Player.Id, again);
        }
    }

    public async Task<IGameInputEvent> ReplenishOxygen(CancellationToken cancellationToken)
    {
        // An empty pile is made of the used cards.
        var cards = board.DrawPile.Count > 0 ? board.DrawPile : board.DiscardPile;
        // The storm cards come first, then the whole pile, such as 2 and 9.
        var hint = window.Text.Get(TessalyText.HintDraw, cards.Count(card => card is MagneticStormCard), cards.Count);
        return new InputReplenishOxygen(Player.Id, await window.QuickAnswers.Ask(
            Profile, window.Text.Get(TessalyText.AskDraw, Player.AvailableCapacity),
            [
                new Answer<bool>(window.Text.Get(TessalyText.ActionReplenishOxygen), true, hint, Sign: TessalySigns.Air),
                new Answer<bool>(window.Text.Get(TessalyText.ActionTurnEnd), false, Sign: Signs.Check),
            ], cancellationToken));
    }

    /// <summary>
    /// Announces the dice in the hand, asks for the roll and returns whether it happens. Only going
    /// back sends DiceRollStop, which takes the announcement back; after a roll the caller's input
    /// event follows instead.
    /// </summary>
    private async Task<bool> Shake(CardId? card, int dice, CancellationToken cancellationToken)
    {
        tell(new DiceRollStart(Player.Id, card, View.SeedOf(board, card), dice));
        var rolls = await window.Answers.Ask(
            Profile, window.Text.Get(TessalyText.AskRoll, dice),
            [
                new Answer<bool>(window.Text.Get(TessalyText.ButtonRollDice), true, Sign: Signs.Die),
                new Answer<bool>(window.Text.Get(TessalyText.ButtonBack), false, IsBack: true),
            ], cancellationToken);
        if (!rolls)
            tell(new DiceRollStop(Player.Id));
        return rolls;
    }
}

using GameScene.Tessaly.Window;

namespace GameScene.Tessaly;

/// <summary>A game of Tessaly with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    private TessalyWindows windows = null!;

    /// <summary>The last turn that the clock has ended, step by step.</summary>
    private int endedTurn;

    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        DiceAnimationAsset[] dice =
            [await Load<DiceAnimationAsset>(DiceAnimationAsset.Address(dice: 2)), await Load<DiceAnimationAsset>(DiceAnimationAsset.Address(dice: 3))];
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        windows = new TessalyWindows(Match, model, chatModel, scene).AddTo(this);
        await windows.Open(transition);
        new View(Match, scene, components, dice, windows, sounds).AddTo(this);

        // Who only watches can become the host, and then plays for those who are away.
        new ControllerRunner(Match, windows, model).AddTo(this);
    }

    /// <summary>In a turn nothing is decided: it is over. Who hasn't rolled yet has spent a card for it all the same.</summary>
    protected override void TellTimeRanOut(ILobbyModel model, PlayerId? late)
    {
        var turn = Match.Board.TurnCount;
        if (Match.Board.Phase is Phase.AssignRole or Phase.DecidePlayerOrder)
        {
            base.TellTimeRanOut(model, late);
        }
        else if (endedTurn != turn)
        {
            endedTurn = turn;
            var isBeforeRoll = Match.Board.Phase is Phase.MoveRobot or Phase.ConsumeOxygen;
            var decided = Texts.Of<TessalyText>().Get(isBeforeRoll ? TessalyText.TellTimeOverCard : TessalyText.TellTimeOver);
            windows.InGame.ShowNotice(TimeOver(late, decided), 3, default, default).Detach();
        }
    }
}

/*
 * Turns the events of a match into animations on the table. The constructor registers a handler
 * for each kind of event, and the handlers share the pieces kept in the fields here. Setup must be
 * played first, as it fills the dictionaries and sets submarine, airMarker and cameraHome. The
 * handlers read the board that comes with an event, which already shows the state after it, and
 * only move the pieces to match.
 */
namespace GameScene.Morvane;

/// <summary>The sea with its treasures and divers.</summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    /// <summary>Chips are piled that far apart.</summary>
    private const float ChipHeight = 0.025f;

    /// <summary>The submarine waits there while the sea changes.</summary>
    private const float BoardWaitHeight = 2;

    private readonly Match match;
    private readonly SceneElements scene;
    private readonly ComponentAsset components;
    private readonly DiceAnimationAsset diceThrows;
    private readonly Window.MorvaneWindows windows;
    private readonly Window.InGameWindow window;
    private readonly TableSounds sounds;
    private readonly Dictionary<PlayerId, DiverUi> playerUis = [];
    private readonly Dictionary<PlayerId, HeldChips> heldChips = [];
    /// <summary>
    /// The objects are kept from round to round: RoundStart moves the same ones again, and chips
    /// brought home are only switched off.
    /// </summary>
    private readonly Dictionary<ChipId, SceneObject> chips = [];
    private readonly Dictionary<PlayerId, SceneObject> explorers = [];
    private readonly Dictionary<PlayerId, CircleShadow> shadows = [];
    /// <summary>
    /// Null until AddSubmarine has run, just like airMarker, so nothing may touch them before
    /// Setup.
    /// </summary>
    private BoardElements submarine = null!;
    private Transform airMarker = null!;
    private Vector3 cameraHome;

    /// <param name="scene">Set up and empty.</param>
    public View(
        Match match, SceneElements scene, ComponentAsset components, DiceAnimationAsset diceThrows, Window.MorvaneWindows windows,
        TableSounds sounds)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.components, this.diceThrows) = (match, scene, components, diceThrows);
        (this.windows, window, this.sounds) = (windows, windows.InGame, sounds);
        // Each method is tied to the event type of the same name, so an event without a line here
        // has no handler from this constructor.
        On<Setup>(Setup);
        On<RoundStart>(RoundStart);
        On<PutMyExplorer>(PutMyExplorer);
        On<PutMyExplorerAll>(PutMyExplorerAll);
        On<TurnStart>(TurnStart);
        On<ReduceAir>(ReduceAir);
        On<ChangeDirection>(ChangeDirection);
        On<RollDiceAndMove>(RollDiceAndMove);
        On<Search>(Search);
        On<TurnFinish>(TurnFinish);
        On<PointCalculation>(PointCalculation);
        On<ShowGameResult>(ShowGameResult);
        OnSynced<Synced>();
        On<DiceRollStart>(DiceRollStart);
        On<DiceRollStop>(DiceRollStop);
    }

    protected override (Vector3 Low, Vector3 High) CloseUpArea => (new(-0.75f, 0, -0.35f), new(0.2f, 1, 0.25f));

    private void Play(Music music, float fadeTime = 0) => sounds.Play((int)music, fadeTime);

    private void TurnFinish(TurnFinish finished)
    {
        // Ends whatever was held for the turn. Setting it to null lets a second call, or one
        // without a turn, pass without effect.
        turn?.Dispose();
        turn = null;
        window.Seats.TurnFinish();
        // Walk shows names by the room at each position; between turns all of them are hidden.
        foreach (var ui in playerUis.Values)
            ui.NameIsShown = false;
        windows.Time.Stop();
        windows.Common.TurnFinish();
    }
}

/*
 * Lets the Morvane table run in tests without its real windows. It implements both window
 * interfaces: the table's calls either return at once or leave a trace, such as Air, Players and
 * the Looks of a player, which a test can read afterwards. Texts and rows are real scene objects
 * below the given root, so code that moves or fills them has something to work on. Round and time
 * come from the common elements passed in.
 */
using System.Numerics;
using Game;
using Game.Morvane;
using GameScene.Morvane;
using Ludaro.Engine;
using R3;
using Ui.UiElements;
using VelkUi;
using ZaboCore;

namespace Ludaro.Morvane.Tests;

/// <summary>As much of the windows over the table as the table itself needs; questions are answered by nobody.</summary>
internal sealed class BareWindow(SceneObject root, CommonInGameUiElements common) : IInGameWindow, ICommonInGameWindow
{
    private readonly Text dice = new(root, "Dice");

    /// <summary>
    /// A test sets this to play the part of the person selecting; the table sees the same property
    /// through PutMyExplorerSelecting, read-only.
    /// </summary>
    public ReactiveProperty<PlayerId?> Selecting { get; } = new(null);

    public ReadOnlyReactiveProperty<PlayerId?> PutMyExplorerSelecting => Selecting;

    public RectTransform AirRoot { get; } = new Text(root, "Air").Item.Rect;

    public VelkText DiceText => dice.Item.Get<VelkText>()!;

    public SceneObject DiceRoot => dice.Item;

    public bool ChatFromExplorers { get; set; }

    public int Air { get; private set; }

    public Dictionary<PlayerId, PlayerUi> Players { get; } = [];

    public RoundUiElements Round => common.Round;

    public TimeUiElements Time => common.Time;

    /// <summary>
    /// Keeps the player's elements under the id, so a test can find them. A second call with the
    /// same id replaces the entry. Player, colour and explorer are not used.
    /// </summary>
    public IPlayerUi SetPlayer(PlayerId id, IPlayer player, Color color, SceneObject explorer) =>
        Players[id] = new PlayerUi(new SceneObject($"{id}", root, ui: true));

    public void SetAudience()
    {
    }

    public void SetAir(int air) => Air = air;

    /// <summary>
    /// Already complete, like the other tasks here, so the table goes on without waiting for an
    /// animation or an answer. The tokens are not looked at.
    /// </summary>
    public Task TurnStart(PlayerId turn, CancellationToken cancellationToken, SkipToken skipToken) => Task.CompletedTask;

    public void TurnFinish()
    {
    }

    public void RoundFinish()
    {
    }

    public Task ShowDirections(IReadOnlyBoard board, IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken) =>
        Task.CompletedTask;

    public Task ConfirmDirection(IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken) => Task.CompletedTask;

    public Task ShowSearches(IReadOnlyBoard board, IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken) =>
        Task.CompletedTask;

    public Task ConfirmSearch(
        IReadOnlyPlayer player, SearchOperation operation, CancellationToken cancellationToken, SkipToken skipToken) => Task.CompletedTask;

    public Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken) => Task.CompletedTask;

    public Task TurnStart(IPlayer player, TimeUiElements time, CancellationToken cancellationToken, SkipToken skipToken) => Task.CompletedTask;

    internal sealed class PlayerUi(SceneObject root) : IPlayerUi
    {
        public VelkText Score { get; } = new Text(root, "Score").Item.Get<VelkText>()!;

        public SceneObject Crown { get; } = new SceneObject("Crown", root, ui: true) { Active = false };

        /// <summary>
        /// Made together with the player, unlike NameChip.
        /// </summary>
        public RectTransform PanelChip { get; } = Chip(root);

        public float PanelChipsWidth { get; set; }

        public RectTransform NamePlate { get; } = new SceneObject("Name Plate", root, ui: true).Rect;

        public VelkText Name { get; } = new Text(root, "Name").Item.Get<VelkText>()!;

        public float NameInitY => 0;

        /// <summary>
        /// Created on the first read and kept, so later reads give the same chip and a name plate
        /// without use of it stays empty.
        /// </summary>
        public RectTransform NameChip => field ??= Chip(NamePlate.Object);

        /// <summary>
        /// Remembers the last of the three calls as a word: Reset gives "down", which is also the
        /// start, Back gives "back" and Return gives "home".
        /// </summary>
        public string Looks { get; private set; } = "down";

        public void Reset() => Looks = "down";

        public void Back() => Looks = "back";

        public void Return() => Looks = "home";

        public void Dispose()
        {
        }

        /// <summary>
        /// Builds a row with one inactive chip of 8 by 8 inside it. The chip has the children
        /// Level1 to Level4, which can be found by name.
        /// </summary>
        private static RectTransform Chip(SceneObject parent)
        {
            var row = new SceneObject("Chips", parent, ui: true);
            var chip = new SceneObject("Owned Chip", row, ui: true) { Active = false };
            chip.Rect.SizeDelta = new Vector2(8);
            for (var level = 1; level <= 4; level++)
                _ = new SceneObject($"Level{level}", chip, ui: true);
            return chip.Rect;
        }
    }

    /// <summary>
    /// Creates a scene object that carries both a Label and a VelkText. Because the constructor
    /// adds them, the lookups of VelkText above may rely on a result that is not null.
    /// </summary>
    private sealed class Text
    {
        public Text(SceneObject parent, string name)
        {
            Item = new SceneObject(name, parent, ui: true);
            Item.Add(new Label());
            Item.Add(new VelkText());
        }

        public SceneObject Item { get; }
    }
}

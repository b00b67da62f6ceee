/*
 * Keeps the addresses under which the game's assets are registered and loaded, so that both sides
 * use the same constants. Provide ties each address to a loader, and MainFlow later asks for the
 * scene, table, components and pictures by these names. Sounds take another way: LoadSounds hands
 * the effect names and the music tracks to TableSounds.
 */
namespace GameScene.Oskary;

/// <summary>Where everything of Oskary that is not code is found.</summary>
public static class AddressableAssets
{
    public const string Scene = "Scene/Oskary";
    public const string Table = "Game/Oskary/Table";
    public const string Component = "Game/Oskary/Component";
    public const string Manual = "Manual/Oskary";
    public const string Pictures = "Game/Oskary/WindowPictures";

    /// <summary>
    /// Built once, when the class is first used. The index initialiser overwrites on a repeated key
    /// instead of throwing, so a doubled entry would silently lose its first sound name.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.OskaryChipReady] = "szabo_osk_chip_ready",
        [Se.OskaryTileAppearA] = "szabo_osk_tile_appear_a",
        [Se.OskaryTileAppearB] = "szabo_osk_tile_appear_b",
        [Se.OskaryPhaseCallOccur] = "szabo_osk_phase_call_occur",
        [Se.OskaryLightOn] = "szabo_osk_light_on",
        [Se.OskaryTileCheckMe] = "szabo_osk_tile_check_me",
        [Se.OskaryTileCheckOthers] = "szabo_osk_tile_check_others",
        [Se.OskaryTileRotateAlibi] = "szabo_osk_tile_rotate_alibi",
        [Se.OskaryPhaseCallAlibi] = "szabo_osk_phase_call_alibi",
        [Se.OskaryTileMemoAlibi] = "szabo_osk_tile_memo_alibi",
        [Se.OskaryTileBackMe] = "szabo_osk_tile_back_me",
        [Se.OskaryTileBackOthers] = "szabo_osk_tile_back_others",
        [Se.OskaryPhaseCallDetective] = "szabo_osk_phase_call_detective",
        [Se.OskaryTileSuspectSelect] = "szabo_osk_tile_suspect_select",
        [Se.OskaryTileSuspectDecision] = "szabo_osk_tile_suspect_decision",
        [Se.OskaryChipSet1] = "szabo_osk_chip_set_1",
        [Se.OskaryChipSet2] = "szabo_osk_chip_set_2",
        [Se.OskaryChipSet3] = "szabo_osk_chip_set_3",
        [Se.OskaryChipSet4] = "szabo_osk_chip_set_4",
        [Se.OskaryChipSet5] = "szabo_osk_chip_set_5",
        [Se.OskaryPhaseCallTruth] = "szabo_osk_phase_call_truth",
        [Se.OskaryTileTurnDead] = "szabo_osk_tile_turn_dead",
        [Se.OskaryTileTurn1] = "szabo_osk_tile_turn_1",
        [Se.OskaryTileTurn2] = "szabo_osk_tile_turn_2",
        [Se.OskaryTileTurn3] = "szabo_osk_tile_turn_3",
        [Se.OskaryTileTurnCriminal] = "szabo_osk_tile_turn_criminal",
        [Se.OskaryChipTurn] = "szabo_osk_chip_turn",
        [Se.OskaryChipFall] = "szabo_osk_chip_fall",
        [Se.OskaryResultAppear] = "szabo_osk_result_appear",
        [Se.OskaryResultIconDown] = "szabo_osk_result_icon_down",
        [Se.OskaryResultIconTo5] = "szabo_osk_result_icon_to5",
        [Se.OskaryResultIconDraw] = "szabo_osk_result_icon_draw",
        [Se.OskaryResultEnd] = "szabo_osk_result_end",
    };

    /// <summary>With the music of each phase, in the order of <see cref="Music"/>.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, new Dictionary<Jingle, string>(), "zabo_music_ingame_osk_alibi", "zabo_music_ingame_osk_det",
        "zabo_music_ingame_osk_truth", "zabo_music_ingame_osk_result");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // The loaders here are lambdas, so registering them builds nothing yet. Build returns its
        // scene directly and is wrapped in a finished task to fit the others, which are
        // asynchronous.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        assets.Provide(Table, () => TableAsset.Load(assets));
        assets.Provide(Component, () => ComponentAsset.Load(assets));
        // Each group pairs a chapter name with its pages in order, here four chapters with three,
        // three, four and three pages.
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Oskary", ("Case", ["Goal", "Culprit", "Five"]), ("Alibi", ["Look", "Pass", "Two"]),
            ("Turn", ["Look", "Accuse", "Watch", "Audience"]), ("Truth", ["Right", "Wrong", "End"])));
        // The type needs its namespace in front, because inside this class plain Pictures means
        // the address constant.
        assets.Provide(Pictures, () => Oskary.Pictures.Load(assets));
    }
}

/// <summary>
/// The order is a contract with LoadSounds, which passes its four tracks by position and not by
/// name. A value added, removed or moved here needs the same change in that argument list, or the
/// phases after it get the wrong music.
/// </summary>
public enum Music
{
    /// <summary>
    /// Counts from 0, so Alibi goes with the first track, ending in "alibi", and Result, as 3, with
    /// the last, ending in "result".
    /// </summary>
    Alibi,
    Detective,
    Truth,
    Result,
}

/*
 * Keeps the addresses and sound names of Ferrow in one place. Provide registers a loader under
 * each address, and MainFlow.SetTable later loads the scene, table, components and effects by the
 * same constants, so the two stay in step when a value changes. Sounds take another way:
 * LoadSounds hands both name lists and the music tracks straight to TableSounds.
 */
namespace GameScene.Ferrow;

/// <summary>Where everything of Ferrow that is not code is found.</summary>
public static class AddressableAssets
{
    public const string Scene = "Scene/Ferrow";
    public const string Table = "Game/Ferrow/TableOriginal";
    public const string Component = "Game/Ferrow/ComponentOriginal";
    public const string Fx = "Game/Ferrow/Fx";
    public const string Manual = "Manual/Ferrow";
    /// <summary>
    /// Look names up here rather than deriving them from the key: FerrowTileCancel, for one, stands
    /// for a name that ends in tile_move. A key entered twice would not fail, since the indexer
    /// form lets the later entry replace the earlier one.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.FerrowCompCorrect1St] = "szabo_frw_se_comp_correct_1st",
        [Se.FerrowCompCorrect2Nd] = "szabo_frw_se_comp_correct_2nd",
        [Se.FerrowCompPushKeep1] = "szabo_frw_se_comp_pushkeep_1",
        [Se.FerrowCompPushKeep2] = "szabo_frw_se_comp_pushkeep_2",
        [Se.FerrowCompPushKeep3] = "szabo_frw_se_comp_pushkeep_3",
        [Se.FerrowCompPushKeep4] = "szabo_frw_se_comp_pushkeep_4",
        [Se.FerrowCompWrong] = "szabo_frw_se_comp_wrong",
        [Se.FerrowCursorMove] = "szabo_frw_se_cursor_move",
        [Se.FerrowInfoCountdown] = "szabo_frw_se_info_countdown",
        [Se.FerrowInfoExplain] = "szabo_frw_se_info_explain",
        [Se.FerrowInfoNewRecord] = "szabo_frw_se_info_new_record",
        [Se.FerrowInfoObjective] = "szabo_frw_se_info_objective",
        [Se.FerrowInfoReady] = "szabo_frw_se_info_ready",
        [Se.FerrowInfoRoundEnd] = "szabo_frw_se_info_round_end",
        [Se.FerrowInfoStart] = "szabo_frw_se_info_start",
        [Se.FerrowModeChange] = "szabo_frw_se_mode_change",
        [Se.FerrowPlayerAppear] = "szabo_frw_se_player_appear",
        [Se.FerrowPlayerNobodyCorrect] = "szabo_frw_se_player_nobody_correct",
        [Se.FerrowPlayerPtAdd] = "szabo_frw_se_player_pt_add",
        [Se.FerrowPlayerPtDisplay1St] = "szabo_frw_se_player_pt_disp_1st",
        [Se.FerrowPlayerPtDisplayOthers] = "szabo_frw_se_player_pt_disp_others",
        [Se.FerrowPlayerReach] = "szabo_frw_se_player_reach",
        [Se.FerrowPlayerTimeDisplay] = "szabo_frw_se_player_time_disp",
        [Se.FerrowPlayerTimeEmp1St] = "szabo_frw_se_player_time_emp_1st",
        [Se.FerrowTileFlip] = "szabo_frw_se_tile_flip",
        [Se.FerrowTileCancel] = "szabo_frw_se_tile_move",
        [Se.FerrowTilePick] = "szabo_frw_se_tile_pick",
        [Se.FerrowTilePut] = "szabo_frw_se_tile_put",
        [Se.FerrowTileVsFlipL] = "szabo_frw_se_tile_vs_flip_L",
        [Se.FerrowTileVsFlipR] = "szabo_frw_se_tile_vs_flip_R",
        [Se.FerrowTileVsPutL] = "szabo_frw_se_tile_vs_put_L",
        [Se.FerrowTileVsPutR] = "szabo_frw_se_tile_vs_put_R",
    };

    /// <summary>
    /// Apart from the effects because TableSounds.Load takes jingles as a list of their own; the
    /// time attack result has its own entry, with the ending _b.
    /// </summary>
    public static IReadOnlyDictionary<Jingle, string> JingleList { get; } = new Dictionary<Jingle, string>
    {
        [Jingle.FerrowInfoGameResult] = "szabo_frw_se_info_game_result",
        [Jingle.FerrowInfoGameResultTimeAttack] = "szabo_frw_se_info_game_result_b",
    };

    /// <summary>With the music of each phase, in the order of <see cref="Music"/>.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, JingleList, "zabo_music_ingame_frw_main", "zabo_music_ingame_frw_countdown", "zabo_music_ingame_frw_roundresult");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // Only functions are handed over, so nothing is built until one of them is called. The
        // scene and the table are made synchronously and wrapped in a finished task; the others
        // return the task of their own loading.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        assets.Provide(Table, () => Task.FromResult(new TableAsset()));
        assets.Provide(Component, () => ComponentAsset.Load(assets));
        assets.Provide(Fx, () => FxAsset.Load(assets));
        // Each group is a name with its pictures, ten in all: four for Race, three for Points, one
        // for Solo and two for Controls.
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Ferrow", ("Race", ["Goal", "Flip", "Swap", "Done"]), ("Points", ["First", "Time", "Wrong"]),
            ("Solo", ["Time"]), ("Controls", ["Chain", "Direct"])));
    }
}

/// <summary>
/// The values are places in the track list of LoadSounds: Countdown is 1 and goes with the second
/// track. A member put in between shifts those after it, so its track must go in at the same place.
/// </summary>
public enum Music
{
    /// <summary>While everybody plays.</summary>
    Main,

    /// <summary>Somebody is done, and time runs out for the others.</summary>
    Countdown,
    RoundResult,
}

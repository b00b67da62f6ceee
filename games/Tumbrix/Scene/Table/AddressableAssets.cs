/*
 * Ties the addresses and sound names of the game to what is loaded for them. Provide registers a
 * factory with the store for the scene, the table, the pieces and the manual, and MainFlow later
 * asks for the first three by the same constants. It therefore has to run before the table is set.
 * Sounds take another way: LoadSounds hands SeList and the music names directly to TableSounds.
 */
namespace GameScene.Tumbrix;

/// <summary>Where everything of Tumbrix that is not code is found.</summary>
public static class AddressableAssets
{
    /// <summary>
    /// Provider and loader both use these constants, so an address can be changed here without the
    /// two coming apart.
    /// </summary>
    public const string Scene = "Scene/Tumbrix";
    public const string Table = "Game/Tumbrix/Table";
    public const string Component = "Game/Tumbrix/Component";
    public const string Manual = "Manual/Tumbrix";

    /// <summary>
    /// A name can't be derived from its key, since the two use different words: Human is "fig",
    /// Treasure is "tbox" and Lumber is "board", so TumbrixEditLumberSet plays "edit_board_set". A
    /// key entered twice would not fail, as the later line replaces the earlier one. Looking up a
    /// key that is not listed throws.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.TumbrixEditBoardMoveBEnd] = "zabo_se_tumbrix_edit_board_move_b_end",
        [Se.TumbrixEditBackToPrevStep] = "zabo_se_tumbrix_edit_back_to_prev_step",
        [Se.TumbrixEditBoardMoveB] = "zabo_se_tumbrix_edit_board_move_b",
        [Se.TumbrixEditHumanSet] = "zabo_se_tumbrix_edit_fig_set",
        [Se.TumbrixEditPiecesMove] = "zabo_se_tumbrix_edit_pieces_move",
        [Se.TumbrixEditPiecesRot] = "zabo_se_tumbrix_edit_pieces_rot",
        [Se.TumbrixEditTreasureSet] = "zabo_se_tumbrix_edit_tbox_set",
        [Se.TumbrixEditUiOn] = "zabo_se_tumbrix_edit_ui_on",
        [Se.TumbrixHumanDisplayOff] = "zabo_se_tumbrix_fig_disp_off",
        [Se.TumbrixHumanPickFromSea] = "zabo_se_tumbrix_fig_pick_from_sea",
        [Se.TumbrixHumanPick] = "zabo_se_tumbrix_fig_pick",
        [Se.TumbrixHumanListCursor] = "zabo_se_tumbrix_figlist_cursor",
        [Se.TumbrixHumanListDecision] = "zabo_se_tumbrix_figlist_decision",
        [Se.TumbrixHumanListOn] = "zabo_se_tumbrix_figlist_on",
        [Se.TumbrixGamePurpose] = "zabo_se_tumbrix_game_purpose",
        [Se.TumbrixJudgeDrumrollEnd] = "zabo_se_tumbrix_judge_drum_rool_end",
        [Se.TumbrixJudgeDrumroll] = "zabo_se_tumbrix_judge_drum_roll",
        [Se.TumbrixJudgeFailure] = "zabo_se_tumbrix_judge_failure",
        [Se.TumbrixJudgeLTreasureLast1] = "zabo_se_tumbrix_judge_l_tbox_last_1",
        [Se.TumbrixJudgeLTreasureList] = "zabo_se_tumbrix_judge_l_tbox_list",
        [Se.TumbrixJudgeLTreasureMinus1] = "zabo_se_tumbrix_judge_l_tbox_minus_1",
        [Se.TumbrixJudgeLTreasurePlus1] = "zabo_se_tumbrix_judge_l_tbox_plus_1",
        [Se.TumbrixJudgeLTreasureZero] = "zabo_se_tumbrix_judge_l_tbox_zero",
        [Se.TumbrixJudgePHumanFloat] = "zabo_se_tumbrix_judge_p_fig_float",
        [Se.TumbrixJudgePTreasureFull] = "zabo_se_tumbrix_judge_p_tbox_full",
        [Se.TumbrixJudgePTreasurePlus1] = "zabo_se_tumbrix_judge_p_tbox_plus_1",
        [Se.TumbrixJudgeSTreasureDisplayOff] = "zabo_se_tumbrix_judge_s_tbox_disp_off",
        [Se.TumbrixJudgeSTreasureDisplayOn] = "zabo_se_tumbrix_judge_s_tbox_disp_on",
        [Se.TumbrixJudgeSTreasureList] = "zabo_se_tumbrix_judge_s_tbox_list",
        [Se.TumbrixJudgeSubmergedA] = "zabo_se_tumbrix_judge_submerged_a",
        [Se.TumbrixJudgeSubmergedB] = "zabo_se_tumbrix_judge_submerged_b",
        [Se.TumbrixJudgeSubmergedC] = "zabo_se_tumbrix_judge_submerged_c",
        [Se.TumbrixJudgeSubmergedD] = "zabo_se_tumbrix_judge_submerged_d",
        [Se.TumbrixJudgeSubmergedReplayA] = "zabo_se_tumbrix_judge_submerged_rep_a",
        [Se.TumbrixJudgeSubmergedReplayB] = "zabo_se_tumbrix_judge_submerged_rep_b",
        [Se.TumbrixJudgeSubmergedReplayC] = "zabo_se_tumbrix_judge_submerged_rep_c",
        [Se.TumbrixJudgeSubmergedReplayD] = "zabo_se_tumbrix_judge_submerged_rep_d",
        [Se.TumbrixJudgeSuccess] = "zabo_se_tumbrix_judge_success",
        [Se.TumbrixPlayerList] = "zabo_se_tumbrix_playerlist",
        [Se.TumbrixResultEnd] = "zabo_se_tumbrix_result_end",
        [Se.TumbrixResultNewRecord] = "zabo_se_tumbrix_result_new_record",
        [Se.TumbrixEditLumberSet] = "zabo_se_tumbrix_edit_board_set",
        [Se.TumbrixEditCaution] = "zabo_se_tumbrix_edit_caution",
        [Se.TumbrixRotationCamera] = "zabo_se_tumbrix_rot_cam",
    };

    /// <summary>With the music of each phase, in the order of <see cref="Music"/>.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, new Dictionary<Jingle, string>(), "zabo_music_ingame_tumbrix_choose_figure", "zabo_music_ingame_tumbrix_set_board",
        "zabo_music_ingame_tumbrix_replay");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // Scene and table are built in code without waiting, so their results are wrapped in
        // finished tasks.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        assets.Provide(Table, () => Task.FromResult(new TableAsset()));
        // The pieces come from the same store: ComponentAsset.Load asks it for the models and the
        // atlas, whose addresses must be loadable there too.
        assets.Provide(Component, () => ComponentAsset.Load(assets));
        // Each group is a heading key with the names of its three pictures, so a new picture needs
        // its name added here.
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Tumbrix", ("Turn", ["Lift", "Plank", "Chest"]), ("Fall", ["Splash", "Chests", "Water"]),
            ("End", ["Limit", "Winner", "Alone"])));
    }
}

/// <summary>
/// The position of a value picks the music in LoadSounds: Choose is 0 and goes with
/// "choose_figure", Place is 1 with "set_board", Replay is 2 with "replay". Reordering one list
/// without the other would play the wrong music.
/// </summary>
public enum Music
{
    Choose,
    Place,
    Replay,
}

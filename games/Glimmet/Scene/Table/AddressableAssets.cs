/*
 * Ties the addresses and keys by which Glimmet's scene, desk models, manual pictures and sounds
 * are asked for to the code or the names that yield them. Provide registers one loader for each
 * address with an AssetStore, which has to happen before that store is asked for them. LoadSounds
 * takes another way: it hands the table of effects and six music names to TableSounds. The Music
 * enum belongs to that call, as its order is the order of those names.
 */
namespace GameScene.Glimmet;

/// <summary>Where everything of Glimmet that is not code is found.</summary>
public static class AddressableAssets
{
    public const string Scene = "Scene/Glimmet";
    public const string Desk = "Game/Glimmet/Desk";
    public const string Manual = "Manual/Glimmet";

    /// <summary>
    /// Built once, when the class is first used. A name can't be worked out from its key:
    /// GlimmetAnswerScoreFirst goes with "score_1half", and GlimmetPenStart ends in "_b". A key
    /// entered twice raises no error here, since the later line simply replaces the earlier one.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.GlimmetAnswerChooseAnswerPlayer] = "szabo_glm_answr_choose_answ_player",
        [Se.GlimmetAnswerChooseDiffPoint] = "szabo_glm_answr_choose_diff_point",
        [Se.GlimmetAnswerChoosePenaltyPlayer] = "szabo_glm_answr_choose_penalty_player",
        [Se.GlimmetAnswerCorrect] = "szabo_glm_answr_correct",
        [Se.GlimmetAnswerCountdown] = "szabo_glm_answr_countdown",
        [Se.GlimmetAnswerIncorrect] = "szabo_glm_answr_incorrect",
        [Se.GlimmetAnswerPenalty] = "szabo_glm_answr_penalty",
        [Se.GlimmetAnswerPhaseEnd] = "szabo_glm_answr_phase_end",
        [Se.GlimmetAnswerScoreFirst] = "szabo_glm_answr_score_1half",
        [Se.GlimmetAnswerScoreSecond] = "szabo_glm_answr_score_2half",
        [Se.GlimmetAnswerScoreAdd] = "szabo_glm_answr_score_add",
        [Se.GlimmetAnswerScoreMove] = "szabo_glm_answr_score_move",
        [Se.GlimmetAnswerStart] = "szabo_glm_answr_start",
        [Se.GlimmetAnswerTimeOver] = "szabo_glm_answr_timeover",
        [Se.GlimmetChoosePict] = "szabo_glm_choose_pict",
        [Se.GlimmetChoosePictAppear] = "szabo_glm_choose_pict_appear",
        [Se.GlimmetChoosePictCursor] = "szabo_glm_choose_pict_cursor",
        [Se.GlimmetChoosePictExpand] = "szabo_glm_choose_pict_expand",
        [Se.GlimmetExplainChoosePict] = "szabo_glm_expl_choose_pict",
        [Se.GlimmetExplainFindDiff] = "szabo_glm_expl_find_diff",
        [Se.GlimmetExplainGameplay1] = "szabo_glm_expl_gameplay1",
        [Se.GlimmetExplainGameplay2A] = "szabo_glm_expl_gameplay2a",
        [Se.GlimmetExplainGameplay2B] = "szabo_glm_expl_gameplay2b",
        [Se.GlimmetJglAllRoundEnd] = "szabo_glm_jgl_all_round_end",
        [Se.GlimmetJglAnswerPhaseStart] = "szabo_glm_jgl_answ_phase_start",
        [Se.GlimmetLineBoldP2] = "szabo_glm_line_bold_p2",
        [Se.GlimmetLineBoldP3] = "szabo_glm_line_bold_p3",
        [Se.GlimmetLineConfirm] = "szabo_glm_line_confirm",
        [Se.GlimmetLineRetry] = "szabo_glm_line_retry",
        [Se.GlimmetLineTooShort] = "szabo_glm_line_too_short",
        [Se.GlimmetOpenYourEyes] = "szabo_glm_open_your_eyes",
        [Se.GlimmetPenEnd] = "szabo_glm_pen_end",
        [Se.GlimmetPenStart] = "szabo_glm_pen_start_b",
        [Se.GlimmetPictureSpread] = "szabo_glm_picture_spread",
        [Se.GlimmetPlayerList] = "szabo_glm_playerlist",
        [Se.GlimmetResultPhaseEnd] = "szabo_glm_result_phase_end",
        [Se.GlimmetResultScoreAdd2P] = "szabo_glm_result_score_add2p",
        [Se.GlimmetResultScoreAdd3P] = "szabo_glm_result_score_add3p",
        [Se.GlimmetResultSpotlightStart] = "szabo_glm_result_spotlight_start",
        [Se.GlimmetResultSpotlightStop] = "szabo_glm_result_spotlight_stop",
        [Se.GlimmetSubmitPictMe] = "szabo_glm_submit_pict_me",
        [Se.GlimmetSubmitPictOthers] = "szabo_glm_submit_pict_others",
        [Se.GlimmetDrawAreaMove] = "szabo_glm_draw_area_move",
        [Se.GlimmetDrawAreaSelect] = "szabo_glm_draw_area_select",
        [Se.GlimmetDrawAreaCancel] = "szabo_glm_draw_area_cansel",
        [Se.GlimmetAnswerBold2P] = "szabo_glm_answr_bold_2p",
        [Se.GlimmetAnswerBold3P] = "szabo_glm_answr_bold_3p",
        [Se.GlimmetResultStamp] = "szabo_glm_result_stamp",
    };

    /// <summary>With the music of each phase, in the order of <see cref="Music"/>.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, new Dictionary<Jingle, string>(), "zabo_music_glm_making_phase", "zabo_music_glm_interval",
        "zabo_music_glm_answering_phase_1half", "zabo_music_glm_answering_phase_2half", "zabo_music_glm_check_answer",
        "zabo_music_glm_appreciate_phase");

    /// <summary>Makes the desk and what lies on it loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // The scene is put together in code while the loader runs, without waiting for anything,
        // so a finished task is enough.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        // The loader goes back to the same store for five models under "Game/Glimmet/", such as
        // "Game/Glimmet/ClipboardH". The resulting DeskAsset holds their handles until it is
        // disposed.
        assets.Provide(Desk, () => DeskAsset.Load(assets));
        // Each pair is a group with its pictures in order. "Win" stands under both "Idea" and
        // "End", so a picture's name alone doesn't tell which one is meant.
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Glimmet", ("Idea", ["Goal", "Win"]), ("Hide", ["Choose", "Size", "Eyes"]), ("Find", ["Press", "Half", "Wrong"]),
            ("End", ["Reveal", "Win"])));
    }
}

/// <summary>
/// The position of a member matters: Reveal has the value 4 and belongs to the fifth name in
/// LoadSounds, the one for "check_answer". Whoever inserts or moves a member must do the same with
/// the names there, or the later phases get each other's music.
/// </summary>
public enum Music
{
    Making,
    Interval,
    FirstHalf,
    SecondHalf,
    Reveal,
    Appreciation,
}

/*
 * Maps the sounds, music, scene, table, chips and manual pictures of Pindle to the names they are
 * loaded by. Provide registers a loader for each address with the store, and MainFlow later loads
 * the scene, table and components by the same constants. LoadSounds is called apart from that and
 * goes by the list of sounds and the order of the music.
 */
namespace GameScene.Pindle;

/// <summary>Where everything of Pindle that is not code is found.</summary>
public static class AddressableAssets
{
    public const string Scene = "Scene/Pindle";
    public const string Table = "Game/Pindle/Table";
    public const string Component = "Game/Pindle/Component";
    public const string Manual = "Manual/Pindle";

    /// <summary>
    /// A sound's enum name and its asset name can differ, as with PindleShowReady, so a name can't
    /// be derived from the enum and has to be listed.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.PindleAnswerChoseMe] = "szabo_pnd_answer_chose_me",
        [Se.PindleAnswerChoseOthers] = "szabo_pnd_answer_chose_others",
        [Se.PindleAnswerIsCorrect] = "szabo_pnd_answer_is_correct",
        [Se.PindleAnswerIsWrong] = "szabo_pnd_answer_is_wrong",
        [Se.PindleCardDisplay] = "szabo_pnd_card_display",
        [Se.PindleMakePhaseEnd] = "szabo_pnd_make_phase_end",
        [Se.PindleMakePhaseStart] = "szabo_pnd_make_phase_start",
        [Se.PindlePartsCancel] = "szabo_pnd_parts_cancel",
        [Se.PindlePartsFlip] = "szabo_pnd_parts_flip",
        [Se.PindlePartsPick] = "szabo_pnd_parts_pick",
        [Se.PindlePartsRotate] = "szabo_pnd_parts_rotate",
        [Se.PindlePartsSet] = "szabo_pnd_parts_set",
        [Se.PindlePhaseTitle] = "szabo_pnd_phase_title",
        [Se.PindlePointsAdd] = "szabo_pnd_points_add",
        [Se.PindleRoundAllEnd] = "szabo_pnd_round_all_end",
        [Se.PindleRoundStart] = "szabo_pnd_round_start",
        [Se.PindleThemeDisplay] = "szabo_pnd_theme_display",
        [Se.PindleThemeReveal] = "szabo_pnd_theme_reveal",
        [Se.PindleShowReady] = "szabo_pnd_fake_reveal_ready",
        [Se.PindleSpotlightStop] = "szabo_pnd_spotlight_stop",
        [Se.PindlePointsNoAdd] = "szabo_pnd_points_noadd",
        [Se.PindleRoundStartMe] = "szabo_pnd_round_start_me",
        [Se.PindleSsEffectLine] = "szabo_pnd_ss_effect_line",
        [Se.PindleSsThemeDisplay] = "szabo_pnd_ss_theme_display",
    };

    /// <summary>With the music of each phase, in the order of <see cref="Music"/>.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, new Dictionary<Jingle, string>(), "zabo_music_ingame_pnd_theme_phase", "zabo_music_ingame_pnd_make_phase",
        "zabo_music_ingame_pnd_answer_phase", "zabo_music_ingame_pnd_ss_phase");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // The scene is built by code, so its loader only wraps the result in a finished task; the
        // table and components load models through the same store.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        assets.Provide(Table, () => TableAsset.Load(assets));
        assets.Provide(Component, () => ComponentAsset.Load(assets));
        SpotLightAsset.Provide(assets);
        // Three groups, each with a name and three pictures.
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Pindle", ("Round", ["Secret", "Face", "Guess"]), ("Chips", ["Move", "Turn", "Done"]),
            ("Points", ["Right", "Maker", "End"])));
    }
}

/// <summary>
/// The order must match the music names in LoadSounds: Theme is 0 and comes first, Photo is 3 and
/// comes last. A member put in between without its name there would shift the music of those after
/// it.
/// </summary>
public enum Music
{
    Theme,
    Make,
    Answer,
    Photo,
}

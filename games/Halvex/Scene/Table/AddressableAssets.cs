/*
 * Holds the addresses of scene, table, card designs and manual, and registers with the store how
 * each is made. Provide has to run before these addresses are loaded, as MainFlow does when it
 * sets the table. Both sides use the same constants and ComponentOf, so a changed address stays in
 * step. Sounds go another way: LoadSounds hands the names in SeList and three tracks to
 * TableSounds.
 */
namespace GameScene.Halvex;

/// <summary>
/// The order matters: LoadSounds lists its tracks in the same order, Preparation at 0, Turns at 1
/// and RoundResult at 2. A value that is inserted or moved without its track would bring the wrong
/// music.
/// </summary>
public enum Music
{
    Preparation,
    Turns,
    RoundResult,
}

/// <summary>Where everything of Halvex that is not code is found.</summary>
public static class AddressableAssets
{
    public const string Scene = "Scene/Halvex";
    public const string Manual = "Manual/Halvex";

    /// <summary>The same for both designs of the cards.</summary>
    public const string Table = "Game/Halvex/TableCircus";

    /// <summary>
    /// Written with indexers, so a key that appears twice keeps its last name without an error,
    /// where Add would throw.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.HalvexChangeDeckDirection] = "change_deck_dir",
        [Se.HalvexChipsRot] = "chips_rot",
        [Se.HalvexCleanupField] = "cleanup_field",
        [Se.HalvexCommonCardMove] = "common_card_move",
        [Se.HalvexCommonCardPlace] = "common_card_place",
        [Se.HalvexCommonCardRotation] = "common_card_rot",
        [Se.HalvexCommonChipsPut] = "common_chips_put",
        [Se.HalvexCommonChipsRemove] = "common_chips_remove",
        [Se.HalvexCommonExecute] = "common_exe",
        [Se.HalvexCommonUndo] = "common_undo",
        [Se.HalvexGameAllEnd] = "game_all_end",
        [Se.HalvexGetFieldCardsNormal] = "get_field_cards_normal",
        [Se.HalvexGetFieldCardsSp] = "get_field_cards_sp",
        [Se.HalvexNewCards1] = "new_cards_1",
        [Se.HalvexNewCards2] = "new_cards_2",
        [Se.HalvexNewCards3] = "new_cards_3",
        [Se.HalvexPlayerEntry] = "ply_entry",
        [Se.HalvexPointGainInGame] = "point_gain_ingame",
        [Se.HalvexRoundEnd] = "round_end",
        [Se.HalvexRoundResultMinus] = "round_result_minus",
        [Se.HalvexRoundResultNoMinus] = "round_result_no_minus",
        [Se.HalvexRoundResultUpdate] = "round_result_update",
        [Se.HalvexRoundResultUpdateMinus] = "round_result_update_m",
        [Se.HalvexRoundScoreListOpen] = "round_score_list_open",
        [Se.HalvexRoundScoreListPointGain] = "round_score_list_point_gain",
        [Se.HalvexRoundStart] = "round_start",
        [Se.HalvexScoreChipSet] = "scorechip_set",
        [Se.HalvexSelectingFieldCards] = "selecting_field_cards",
        [Se.HalvexSelectingMyCard] = "selecting_mycard",
        [Se.HalvexShowCardsBack] = "showcards_back",
        [Se.HalvexShowCardsChosen] = "showcards_chosen",
        [Se.HalvexShowCardsPlay1C] = "showcards_play_1c",
        [Se.HalvexShowCardsPlay2C] = "showcards_play_2c",
        [Se.HalvexShowCardsPlay3C] = "showcards_play_3c",
        [Se.HalvexShowCardsPlay4C] = "showcards_play_4c",
        [Se.HalvexShowCardsPlay5C] = "showcards_play_5c",
        [Se.HalvexShowCardsPlay6C] = "showcards_play_6c",
        [Se.HalvexShowCardsRise] = "showcards_rise",
        [Se.HalvexShowCardsSelecting] = "showcards_selecting",
        [Se.HalvexVsPlayOptionsChosen] = "vsply_options_chosen",
        [Se.HalvexVsPlayOptionsDisplay] = "vsply_options_disp",
        [Se.HalvexCardIn] = "halvexcard_in",
        [Se.HalvexRoundResultPlayer] = "round_result_ply_name",
    };

    /// <summary>The pieces in one of their designs.</summary>
    public static string ComponentOf(ThemeHalvex theme) => theme switch
    {
        ThemeHalvex.Circus => "Game/Halvex/ComponentCircus",
        ThemeHalvex.Origin => "Game/Halvex/ComponentOrigin",
        _ => throw new ArgumentOutOfRangeException(nameof(theme), theme, null),
    };

    /// <summary>The music as <see cref="Music"/> counts it.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, new Dictionary<Jingle, string>(),
        "zabo_music_ingame_halvex_preparation", "zabo_music_ingame_halvex_gameplay", "zabo_music_ingame_halvex_round_result");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // Build gives its result directly, so it is wrapped in a finished task to fit the loaders
        // that have to wait.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        // The table gets the store as well, because it loads its own model from there in turn.
        assets.Provide(Table, () => TableAsset.Load(assets));
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Halvex", ("Cards", ["Goal", "Hand"]), ("Show", ["Sets", "Strength"]), ("Take", ["Card", "Both"]),
            ("End", ["Round", "Game"])));
        // Goes through all values of the enum, so a new theme needs its case in ComponentOf, or
        // this loop throws. The loop variable is new in each round, so each function keeps its own
        // theme.
        foreach (var theme in Enum.GetValues<ThemeHalvex>())
            assets.Provide(ComponentOf(theme), () => ComponentAsset.Load(assets, theme));
    }
}

/*
 * Holds the addresses and sound names of the game and registers what builds the assets behind
 * them. Provide hands the store one loader for each address, and MainFlow later asks for the
 * scene, table and components by the same constants. Provide therefore has to run before a table
 * is set up.
 */
namespace GameScene.Zentro;

/// <summary>Where everything of Zentro that is not code is found.</summary>
public static class AddressableAssets
{
    public const string Scene = "Scene/Zentro";
    public const string Table = "Game/Zentro/Table";
    public const string Component = "Game/Zentro/Component";
    public const string Manual = "Manual/Zentro";

    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.ZentroRoundEnd] = "szabo_znt_round_end",
        [Se.ZentroGameEnd] = "szabo_znt_all_end",
        [Se.ZentroCardPick] = "szabo_znt_card_pick",
        [Se.ZentroCardSelect] = "szabo_znt_card_select",
        [Se.ZentroCardPut] = "szabo_znt_card_put",
        [Se.ZentroCoinMove] = "szabo_znt_coin_move",
        [Se.ZentroChipMove] = "szabo_znt_chip_move",
        [Se.ZentroCursorMove] = "szabo_znt_fx_obj_move_lo",
        [Se.ZentroResultStart] = "szabo_znt_result_start",
        [Se.ZentroResultWin] = "szabo_znt_result_win",
        [Se.ZentroResultDraw] = "szabo_znt_result_draw",
        [Se.ZentroResultCardLift] = "szabo_znt_result_card_lift",
        [Se.ZentroResultCardCount] = "szabo_znt_result_card_count",
        [Se.ZentroIntroDistribute] = "szabo_znt_card_distribute",
        [Se.ZentroIntroFall] = "szabo_znt_cards_fall",
        [Se.ZentroIntroShake] = "szabo_znt_cards_shake",
    };

    /// <summary>
    /// The dictionary of jingles is empty because this game has none; the last argument names its
    /// music.
    /// </summary>
    public static Task<TableSounds> LoadSounds() =>
        TableSounds.Load(SeList, new Dictionary<Jingle, string>(), "zabo_music_ingame_znt");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // The scene is built in code without waiting, so its result is wrapped in a finished task
        // to fit the loader's form.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        // The loaders are lambdas, so registering them builds nothing yet. The table and the
        // components load their textures and models from this same store, under addresses that are
        // not registered here.
        assets.Provide(Table, () => TableAsset.Load(assets));
        assets.Provide(Component, () => ComponentAsset.Load(assets));
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Zentro", ("Shares", ["Goal", "Companies"]), ("Turn", ["Take", "Pile", "Play"]), ("Chip", ["Get", "Effect"]),
            ("Score", ["Majority", "Tie", "Points"])));
    }
}

/*
 * Ties the game's assets to the names they are loaded by. The scene, the table, the pieces and the
 * manual each have an address, and Provide registers a loader under each, so it has to run before
 * anybody asks the store for them. Sounds take another way: LoadSounds hands the effect names and
 * the music names straight to TableSounds and does not touch the store. Nothing here keeps an
 * asset; the loaders make them when called.
 */
namespace GameScene.Krandel;

/// <summary>
/// The order is a contract with LoadSounds, which passes its music names by position and not by
/// member. Round is 0 and belongs to the first name, Bets is 1 and belongs to the second, the one
/// that ends in r2. Whoever inserts or moves a member must do the same with the names there.
/// </summary>
public enum Music
{
    /// <summary>Until everybody bets.</summary>
    Round,
    Bets,
    Battle,
    Result,
}

/// <summary>Where everything of Krandel that is not code is found.</summary>
public static class AddressableAssets
{
    /// <summary>
    /// Provide uses these four as keys. Load by the constant and not by a copied string, so that
    /// both sides change together.
    /// </summary>
    public const string Scene = "Scene/Krandel";
    public const string Table = "Game/Krandel/Table";
    public const string Component = "Game/Krandel/Component";
    public const string Manual = "Manual/Krandel";

    /// <summary>
    /// The names can't be worked out from the members: KrandelCoinMove, for one, ends in coin_delv.
    /// Each pair is therefore written out, and a new effect needs its own entry. Entries are set
    /// through the indexer, so a member listed twice would raise no error; the later name would
    /// win.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.KrandelCardCheckMyCard] = "zabo_se_krandel_card_check_mycard",
        [Se.KrandelCardMoveToPlay] = "zabo_se_krandel_card_deliv_to_ply",
        [Se.KrandelCardFall] = "zabo_se_krandel_card_fall",
        [Se.KrandelCardKrandelPick] = "zabo_se_krandel_card_krd_pick",
        [Se.KrandelCardKrandelTurn] = "zabo_se_krandel_card_krd_turn",
        [Se.KrandelCardKrandelUnite] = "zabo_se_krandel_card_krd_unite",
        [Se.KrandelCardMatchCardFloat] = "zabo_se_krandel_card_matchcard_float",
        [Se.KrandelCardMatchCardTurn] = "zabo_se_krandel_card_matchcard_turn",
        [Se.KrandelCardPlyConfirmMyCard] = "zabo_se_krandel_card_ply_confirm_mycard",
        [Se.KrandelCardPlyOverwriteKrandel] = "zabo_se_krandel_card_ply_overwrite_krd",
        [Se.KrandelCardPlyPickNewCard] = "zabo_se_krandel_card_ply_pick_newcard",
        [Se.KrandelCardPlyPickTakeMyCard] = "zabo_se_krandel_card_ply_pick_take_mycard",
        [Se.KrandelCardPlaySelDrawCard] = "zabo_se_krandel_card_ply_sel_drawcard",
        [Se.KrandelCardUnusedTurn] = "zabo_se_krandel_card_unused_turn",
        [Se.KrandelCoinMove] = "zabo_se_krandel_coin_delv",
        [Se.KrandelCoinMoveDone] = "zabo_se_krandel_coin_delv_done",
        [Se.KrandelCoinDisplayGetNum] = "zabo_se_krandel_coin_disp_getnum",
        [Se.KrandelCoinFall] = "zabo_se_krandel_coin_fall",
        [Se.KrandelCoinGetCoinFallCenter] = "zabo_se_krandel_coin_getcoin_fall_c",
        [Se.KrandelCoinGetCoinFly] = "zabo_se_krandel_coin_getcoin_fly",
        [Se.KrandelCoinPlayBet1] = "zabo_se_krandel_coin_ply_bet_1",
        [Se.KrandelCoinPlayBet2] = "zabo_se_krandel_coin_ply_bet_2",
        [Se.KrandelCoinPlayBet3] = "zabo_se_krandel_coin_ply_bet_3",
        [Se.KrandelCoinPlayBet3B] = "zabo_se_krandel_coin_ply_bet_3b",
        [Se.KrandelCoinPlayBetAll] = "zabo_se_krandel_coin_ply_bet_all",
        [Se.KrandelCoinPlayBetSurrender] = "zabo_se_krandel_coin_ply_bet_surrender",
        [Se.KrandelCoinPlayPredictionWinner] = "zabo_se_krandel_coin_ply_prediction_winner",
        [Se.KrandelInfoAskBattle] = "zabo_se_krandel_info_ask_battle",
        [Se.KrandelInfoBattleStart] = "zabo_se_krandel_info_battle_start",
        [Se.KrandelInfoMaxNum] = "zabo_se_krandel_info_max_num",
        [Se.KrandelInfoOtherPlayChallenge] = "zabo_se_krandel_info_othr_ply_challenge",
        [Se.KrandelInfoOtherPlayDone] = "zabo_se_krandel_info_othr_ply_done",
        [Se.KrandelInfoOtherPlaySurrender] = "zabo_se_krandel_info_othr_ply_surrender",
        [Se.KrandelInfoPlayerChange] = "zabo_se_krandel_info_ply_change",
        [Se.KrandelInfoTurnNum] = "zabo_se_krandel_info_turn_num",
        [Se.KrandelInfoYouDraw] = "zabo_se_krandel_info_you_draw",
        [Se.KrandelInfoYouHitWinner] = "zabo_se_krandel_info_you_hit_winner",
        [Se.KrandelInfoYouLose] = "zabo_se_krandel_info_you_lose",
        [Se.KrandelInfoYouWin] = "zabo_se_krandel_info_you_win",
        [Se.KrandelResultEnd] = "zabo_se_krandel_result_end",
        [Se.KrandelCardShuffleFloat] = "zabo_se_krandel_card_shuffle_float",
        [Se.KrandelCardShuffleShake] = "zabo_se_krandel_card_shuffle_shake",
        [Se.KrandelCardShufflePutA] = "zabo_se_krandel_card_shuffle_put_a",
        [Se.KrandelCardShufflePutB] = "zabo_se_krandel_card_shuffle_put_b",
    };

    /// <summary>The music as <see cref="Music"/> counts it.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, new Dictionary<Jingle, string>(), "zabo_music_ingame_krandel_r1", "zabo_music_ingame_krandel_r2", "zabo_music_ingame_krandel_battle",
        "zabo_music_ingame_krandel_r_result");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // Build needs no waiting, so its result is wrapped in a finished task to fit the other
        // loaders. It stands inside the lambda so that the scene is built on demand and not while
        // Provide runs.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        // The loader gets the same store, because the table in turn loads the throne model from
        // it, and the component loader the pieces as well. Those model addresses are not
        // registered here.
        assets.Provide(Table, () => TableAsset.Load(assets));
        assets.Provide(Component, () => ComponentAsset.Load(assets));
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Krandel", ("Cards", ["Goal", "Krandel"]), ("Turn", ["Choose", "Discard"]), ("Bets", ["Bet", "Support"]),
            ("Showdown", ["Sum", "Tie", "End"])));
    }
}

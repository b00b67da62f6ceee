/*
 * Holds the addresses of the assets and the names of the sounds. Provide ties each address to a
 * function that builds or loads the asset, and OmbrelGame.Provide calls it, which has to happen
 * before anything is loaded by these addresses. MainFlow.SetTable then loads the table through the
 * same constants and gets the sounds from LoadSounds, which passes on both lists and the names of
 * the music.
 */
namespace GameScene.Ombrel;

/// <summary>Where everything of Ombrel that is not code is found.</summary>
public static class AddressableAssets
{
    /// <summary>
    /// These constants serve both for providing and for loading, so an address changes in both
    /// places at once.
    /// </summary>
    public const string Scene = "Scene/Ombrel";
    public const string Component = "Game/Ombrel/Component";
    public const string Fx = "Game/Ombrel/Fx";
    public const string Manual = "Manual/Ombrel";
    public const string Pictures = "Game/Ombrel/WindowPictures";

    /// <summary>
    /// The file names can't be derived from the enum, as they shorten some words, so each pair is
    /// written out. With this form of initializer a key that is listed twice throws nothing: the
    /// later name wins.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.OmbrelDisplayPlayers] = "szabo_omb_disp_players",
        [Se.OmbrelCallRoundStart] = "szabo_omb_call_round_start",
        [Se.OmbrelJewels1St] = "szabo_omb_jewels_1st_deliv",
        [Se.OmbrelJewelsBirth] = "szabo_omb_jewels_birth",
        [Se.OmbrelJewelsBirthed1] = "szabo_omb_jewels_birthed_1",
        [Se.OmbrelJewelsBirthed2] = "szabo_omb_jewels_birthed_2",
        [Se.OmbrelJewelsChoose] = "szabo_omb_jewels_choose",
        [Se.OmbrelJewelsSet] = "szabo_omb_jewels_set",
        [Se.OmbrelJewelsUnset] = "szabo_omb_jewels_unset",
        [Se.OmbrelChooseOk] = "szabo_omb_choose_ok",
        [Se.OmbrelCupMoveMine] = "szabo_omb_cup_move_mine",
        [Se.OmbrelCupMoveOthers] = "szabo_omb_cup_move_others",
        [Se.OmbrelCupOpen1] = "szabo_omb_cup_open_1",
        [Se.OmbrelCupOpen2] = "szabo_omb_cup_open_2",
        [Se.OmbrelCupOpen3] = "szabo_omb_cup_open_3",
        [Se.OmbrelCupOpen4] = "szabo_omb_cup_open_4",
        [Se.OmbrelCupJewelsZero] = "szabo_omb_cup_jewels_zero",
        [Se.OmbrelCupJewelsFew] = "szabo_omb_cup_jewels_few",
        [Se.OmbrelCupJewelsMany] = "szabo_omb_cup_jewels_many",
        [Se.OmbrelCupDisplayNumJewels] = "szabo_omb_cup_disp_num_jewels",
        [Se.OmbrelYouWin] = "szabo_omb_you_win",
        [Se.OmbrelYouLose] = "szabo_omb_you_lose",
        [Se.OmbrelCupDisplayNumZero] = "szabo_omb_cup_disp_num_zero",
        [Se.OmbrelPraiseWinners] = "szabo_omb_praise_winners",
        [Se.OmbrelPraiseDraw] = "szabo_omb_praise_draw",
        [Se.OmbrelJewelsReturn] = "szabo_omb_jewels_return",
        [Se.OmbrelJewelsGotoDump] = "szabo_omb_jewels_goto_dump",
        [Se.OmbrelJewelsAddToDump] = "szabo_omb_jewels_addto_dump",
        [Se.OmbrelDumpIsFull] = "szabo_omb_dump_is_full",
        [Se.OmbrelJewelsGain] = "szabo_omb_jewels_gain",
        [Se.OmbrelGainNumCoins] = "szabo_omb_gain_num_coins",
        [Se.OmbrelGainNumJewels] = "szabo_omb_gain_num_jewels",
        [Se.OmbrelCallResultStart] = "szabo_omb_call_result_start",
        [Se.OmbrelResultDisplayWindow] = "szabo_omb_result_disp_window",
        [Se.OmbrelResultCupOpen1] = "szabo_omb_result_cup_open_1",
        [Se.OmbrelResultCupOpen2] = "szabo_omb_result_cup_open_2",
        [Se.OmbrelResultCupOpen3] = "szabo_omb_result_cup_open_3",
        [Se.OmbrelResultCupOpen4] = "szabo_omb_result_cup_open_4",
        [Se.OmbrelResultAddJewels] = "szabo_omb_result_add_jewels",
        [Se.OmbrelResultDisplayDetailWindows] = "szabo_omb_result_disp_detail_windows",
        [Se.OmbrelResultDisplayDetail] = "szabo_omb_result_disp_detail",
        [Se.OmbrelResultDisplayTotalScore] = "szabo_omb_result_disp_total_score",
        [Se.OmbrelResultAddScore] = "szabo_omb_result_add_score",
        [Se.OmbrelResultEnd] = "szabo_omb_result_end",
    };

    /// <summary>
    /// The name starts with zabo, like the music in LoadSounds, while the effects above start with
    /// szabo. They are lookup names, so keep each spelling.
    /// </summary>
    public static IReadOnlyDictionary<Jingle, string> JingleList { get; } = new Dictionary<Jingle, string>
    {
        [Jingle.OmbrelResultEnd] = "zabo_music_ingame_omb_result_end",
    };

    /// <summary>With the music of each phase, in the order of <see cref="Music"/>.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, JingleList, "zabo_music_ingame_omb_start", "zabo_music_ingame_omb_auction", "zabo_music_ingame_omb_auction_result",
        "zabo_music_ingame_omb_point_culc");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // What is registered is a function, so the scene is built when it is asked for and not
        // here. Build gives its result at once, hence the finished task.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        // Takes the same store along, because the component asset loads four models of its own
        // from it.
        assets.Provide(Component, () => ComponentAsset.Load(assets));
        assets.Provide(Fx, () => Task.FromResult(new FxAsset()));
        // Two chapters, Auction with five names and Round with four.
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Ombrel", ("Auction", ["Goal", "Bid", "Cups", "Pay", "Ties"]),
            ("Round", ["Trash", "Score", "Greed", "Watch"])));
        // The qualifier is needed: within this class, Pictures alone means the address constant
        // above and not the type.
        assets.Provide(Pictures, () => Ombrel.Pictures.Load(assets));
    }
}

/// <summary>
/// LoadSounds lists its four pieces of music in this order, from Start at 0 to RoundResult at 3. A
/// member that is added, removed or moved needs the same change there, or phases get each other's
/// music.
/// </summary>
public enum Music
{
    Start,
    Auction,
    AuctionResult,
    RoundResult,
}

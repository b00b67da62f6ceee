/*
 * Keeps the addresses and sound names of the game in one place and registers what can be loaded by
 * them. Provide loads none of the table, component or manual assets itself: it hands the store a
 * function for each address, and these functions fetch their own textures and models from the same
 * store. Sounds take another way, through LoadSounds, which passes both sound lists and the two
 * pieces of music on together.
 */
namespace GameScene.Morvane;

/// <summary>
/// The order counts: Calm is 0 and belongs to the first music name in LoadSounds, Danger is 1 and
/// belongs to the second. Whoever reorders one must reorder the other.
/// </summary>
public enum Music
{
    Calm,
    Danger,
}

/// <summary>Where everything of Morvane that is not code is found.</summary>
public static class AddressableAssets
{
    public const string Scene = "Scene/Morvane";
    public const string Table = "Game/Morvane/Table";
    public const string Component = "Game/Morvane/Component";
    public const string Manual = "Manual/Morvane";
    /// <summary>
    /// Asks for two dice, as Provide does; both numbers must change together, or this address may
    /// name an animation that was not provided.
    /// </summary>
    public static readonly string DiceAnimation = DiceAnimationAsset.Address(dice: 2);

    /// <summary>
    /// File names don't follow from the keys, for example MrvChipDrop plays a "chip_throw" and
    /// MrvFall a "footstep_b". A key written twice would not fail: the later entry replaces the
    /// earlier one.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.MrvFootstep1] = "szabo_mrv_footstep_1",
        [Se.MrvFootstep2] = "szabo_mrv_footstep_2",
        [Se.MrvFootstep3] = "szabo_mrv_footstep_3",
        [Se.MrvFootstep4] = "szabo_mrv_footstep_4",
        [Se.MrvDiceThrow] = "szabo_mrv_dice_throw",
        [Se.MrvChipPick] = "szabo_mrv_chip_pick",
        [Se.MrvChipDrop] = "szabo_mrv_chip_throw",
        [Se.MrvAirEmpty] = "szabo_mrv_air_empty",
        [Se.MrvAirSpendSingle] = "szabo_mrv_air_spend2",
        [Se.MrvAirSpend1] = "szabo_mrv_air_spend_p1",
        [Se.MrvAirSpend2] = "szabo_mrv_air_spend_p2",
        [Se.MrvAirSpend3] = "szabo_mrv_air_spend_p3",
        [Se.MrvAirSpend4] = "szabo_mrv_air_spend_p4",
        [Se.MrvAirSpend5] = "szabo_mrv_air_spend_p5",
        [Se.MrvAirSpend6] = "szabo_mrv_air_spend_p6",
        [Se.MrvGameEnd] = "szabo_com_game_turn_end_final",
        [Se.MrvSubMoveSteps] = "szabo_mrv_sub_movesteps",
        [Se.MrvFall] = "szabo_mrv_footstep_b",
        [Se.MrvReturnToSubmarine] = "szabo_mrv_return_to_submarine",
        [Se.MrvResultChipTurn] = "szabo_mrv_result_chip_turn",
        [Se.MrvResultScore] = "szabo_mrv_ranking",
        [Se.MrvResultPlayerDead] = "szabo_mrv_player_dead",
        [Se.MrvSelectReturn] = "szabo_mrv_select_return",
        [Se.MrvDiceReady] = "szabo_mrv_dice_ready",
        [Se.MrvChoicePop] = "szabo_mrv_choices_pop",
        [Se.MrvChoiceSelect] = "szabo_mrv_choices_select",
        [Se.MrvResultStart] = "szabo_mrv_result_start",
        [Se.ZaboDiceNormal] = "szabo_mrv_ex_dice_normal",
        [Se.ZaboDice9] = "szabo_mrv_ex_dice_9",
    };

    public static IReadOnlyDictionary<Jingle, string> JingleList { get; } =
        new Dictionary<Jingle, string> { [Jingle.MrvGameStart] = "szabo_mrv_game_start" };

    /// <summary>The music as <see cref="Music"/> counts it.</summary>
    public static Task<TableSounds> LoadSounds() =>
        TableSounds.Load(SeList, JingleList, "zabo_music_ingame_mrv", "zabo_music_ingame_mrv_danger");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        DiceAnimationAsset.Provide(assets, dice: 2);
        // The scene is built in code with nothing to wait for, so a finished task is enough; each
        // run of this function builds a new one.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        assets.Provide(Table, () => TableAsset.Load(assets));
        assets.Provide(Component, () => ComponentAsset.Load(assets));
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Morvane", ("Dive", ["Goal", "Air"]), ("Turn", ["Air", "Way", "Dice", "SpecialDie", "Jump", "Search"]),
            ("Home", ["Safe", "Lost", "Piles"]), ("Treasure", ["Points"])));
    }
}

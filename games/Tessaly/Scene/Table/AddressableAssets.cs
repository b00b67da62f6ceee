/*
 * Ties the game's assets to the addresses they are loaded by. Provide registers a loader for each
 * address, and MainFlow.SetTable then asks for the scene, the components, the two dice animations
 * and the sounds, so Provide has to run before a table is set. Both sides use the same constants,
 * which keeps registering and loading in step. Sounds go another way: LoadSounds hands both
 * dictionaries and the music names straight to TableSounds.
 */
namespace GameScene.Tessaly;

/// <summary>
/// The order counts: LoadSounds passes its music names in the same order, so Meeting is 0 and goes
/// with the first name, Result is 3 and goes with the last. A value added or moved here needs the
/// same change there.
/// </summary>
public enum Music
{
    Meeting,
    Calm,
    Danger,
    Result,
}

/// <summary>Where everything of Tessaly that is not code is found.</summary>
public static class AddressableAssets
{
    public const string Scene = "Scene/Tessaly";
    public const string Component = "Game/Tessaly/Component";
    public const string Manual = "Manual/Tessaly";

    /// <summary>
    /// Built once, when the class is first used, and read by LoadSounds. The initializer sets
    /// entries by index, so a key written twice doesn't fail: the later name silently replaces the
    /// earlier one.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.TessalyFootstep1] = "szabo_tsy_footstep_1",
        [Se.TessalyFootstep2] = "szabo_tsy_footstep_2",
        [Se.TessalyFootstep3] = "szabo_tsy_footstep_3",
        [Se.TessalyFootstep4] = "szabo_tsy_footstep_4",
        [Se.TessalyRobotMove1] = "szabo_tsy_robo_move",
        [Se.TessalyBuggyMove1] = "szabo_tsy_buggy_move",
        [Se.TessalyDiceReady] = "szabo_tsy_dice_ready",
        [Se.TessalyDiceThrow] = "szabo_tsy_dice_throw",
        [Se.TessalyUndo] = "szabo_tsy_undo",
        [Se.TessalyRideBuggy] = "szabo_tsy_buggy_startup",
        [Se.TessalySetOgs] = "szabo_tsy_ogs_startup",
        [Se.TessalySetRoute] = "szabo_tsy_root_set",
        [Se.TessalyShareOxygen] = "szabo_tsy_oxygen_share",
        [Se.TessalyGatherSupply] = "szabo_tsy_res_gather",
        [Se.TessalyAbandonSupply] = "szabo_tsy_res_waste",
        [Se.TessalySkillActivate] = "szabo_tsy_skill_activate",
        [Se.TessalyCardPick] = "szabo_tsy_oxygen_card_pick",
        [Se.TessalyGetCard2] = "szabo_tsy_oxygen_get_2",
        [Se.TessalyGetCard3] = "szabo_tsy_oxygen_get_3",
        [Se.TessalyDestroyOgs] = "szabo_tsy_oxygen_magnetic",
        [Se.TessalyMissionDisplay] = "szabo_tsy_mission_display",
        [Se.TessalyAssignRole] = "szabo_tsy_job_set",
        [Se.TessalyChipTurn] = "szabo_tsy_chip_turn",
        [Se.TessalyChoicePop] = "szabo_tsy_choices_pop",
        [Se.TessalyChoiceSelect] = "szabo_tsy_choices_select",
        [Se.TessalyPlayerDead] = "szabo_tsy_player_dead",
        [Se.TessalyShuffle] = "szabo_tsy_cards_shake",
        [Se.TessalyApCharge] = "szabo_tsy_ap_charge",
        [Se.TessalyOpenSupplyNg] = "zabo_se_ingame_tsy_res_bad",
        [Se.TessalyOpenSupplyOkSkill] = "zabo_se_ingame_tsy_res_good",
        [Se.TessalyOpenSupplyOk1] = "zabo_se_ingame_tsy_res_good_p1",
        [Se.TessalyOpenSupplyOk2] = "zabo_se_ingame_tsy_res_good_p2",
        [Se.TessalyOpenSupplyOk3] = "zabo_se_ingame_tsy_res_good_p3",
        [Se.TessalyOpenSupplyOk4] = "zabo_se_ingame_tsy_res_good_p4",
        [Se.TessalyOpenSupplyOk5] = "zabo_se_ingame_tsy_res_good_p5",
        [Se.TessalyOpenSupplyOk6] = "zabo_se_ingame_tsy_res_good_p6",
        [Se.TessalyOpenSupplyOk7] = "zabo_se_ingame_tsy_res_good_p7",
        [Se.TessalyOpenSupplyOk8] = "zabo_se_ingame_tsy_res_good_p8",
        [Se.TessalyOpenSupplyOk9] = "zabo_se_ingame_tsy_res_good_p9",
        [Se.TessalyOpenSupplyOk10] = "zabo_se_ingame_tsy_res_good_p10",
        [Se.TessalyTurnEnd] = "szabo_tsy_player_turn_end",
        [Se.TessalyMenuOtherPlayer] = "szabo_tsy_skill_activate_other_p",
        [Se.TessalyCardPickDestroyOgs] = "szabo_tsy_oxygen_card_mag",
    };

    /// <summary>
    /// Separate from SeList because its keys are of another enum; LoadSounds passes both on
    /// together.
    /// </summary>
    public static IReadOnlyDictionary<Jingle, string> JingleList { get; } = new Dictionary<Jingle, string>
    {
        [Jingle.TessalyGameStart] = "zabo_jingle_ingame_tsy_start",
        [Jingle.TessalyPlayerDead] = "zabo_jingle_ingame_tsy_player_dead",
        [Jingle.TessalyResultStart] = "zabo_jingle_ingame_tsy_open_res_phase_start",
        [Jingle.TessalyResultSuccess] = "zabo_jingle_ingame_tsy_result_success",
        [Jingle.TessalyResultFailure] = "zabo_jingle_ingame_tsy_result_failure",
        [Jingle.TessalyReturnBase] = "szabo_tsy_arrival",
    };

    /// <summary>The music as <see cref="Music"/> counts it.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, JingleList, "zabo_music_ingame_tsy_meeting", "zabo_music_ingame_tsy", "zabo_music_ingame_tsy_danger",
        "zabo_music_ingame_tsy_result_loop");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        // SetTable loads the animations for two and for three dice, so both have to be registered.
        DiceAnimationAsset.Provide(assets, dice: 2);
        DiceAnimationAsset.Provide(assets, dice: 3);
        // The scene is built only when the loader is called, not while Provide runs. Building
        // needs no waiting, so the result is wrapped in a finished task.
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        // The loader goes back to the same store for the models that the pieces are made of, so
        // those need to be loadable by the time the component is asked for.
        assets.Provide(Component, () => ComponentAsset.Load(assets));
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Tessaly", ("Mission", ["Goal", "Roles"]), ("Turn", ["Dice", "Move", "Undo"]), ("Work", ["Take", "Slab", "Swap"]),
            ("Air", ["Generator", "Cards", "Storm", "Danger"]), ("Home", ["Rover", "Stay"])));
    }
}

namespace GameScene.Ruskle;

/// <summary>Where everything of Ruskle that is not code is found.</summary>
public static class AddressableAssets
{
    public const string Scene = "Scene/Ruskle";
    public const string Table = "Game/Ruskle/Table";
    public const string Crayon = "Game/Ruskle/Crayon";
    public const string Manual = "Manual/Ruskle";

    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.RuskleDrawStart] = "szabo_rsk_brush_start",
        [Se.RuskleDrawLoop] = "szabo_rsk_brush_loop",
        [Se.RuskleThemeReady] = "szabo_rsk_theme_ready",
        [Se.RuskleThemeShow] = "szabo_rsk_theme_appear",
        [Se.RuskleCanvasShow] = "szabo_rsk_canvas_appear",
        [Se.RuskleDrawPhaseEnd] = "szabo_rsk_draw_phase_end",
        [Se.RuskleVote] = "szabo_rsk_vote_set",
        [Se.RuskleVoteResult] = "szabo_rsk_vote_reveal",
        [Se.RuskleFakeShowReady] = "szabo_rsk_fake_reveal_ready",
        [Se.RuskleFakeShowDone] = "szabo_rsk_fake_reveal_done",
        [Se.RuskleTitleRuskle] = "szabo_rsk_guesse_reveal",
        [Se.RuskleTitleCorrect] = "szabo_rsk_guesse_correct",
        [Se.RuskleTitleIncorrect] = "szabo_rsk_guesse_incorrect",
        [Se.RuskleSpotlightStop] = "szabo_rsk_spotlight_stop",
        [Se.RuskleResultLight] = "szabo_rsk_gallery_light_on",
        [Se.RusklePhaseTitle] = "szabo_rsk_phase_title",
        [Se.RuskleVoteButtonShow] = "szabo_rsk_vote_button",
        [Se.RuskleRuskleWin] = "szabo_rsk_ruskle_win",
        [Se.RuskleReversal] = "szabo_rsk_reversal_pres",
    };

    /// <summary>With the music of each phase, in the order of <see cref="Music"/>.</summary>
    public static Task<TableSounds> LoadSounds() => TableSounds.Load(
        SeList, new Dictionary<Jingle, string>(), "zabo_music_ingame_rsk_theme", "zabo_music_ingame_rsk_draw",
        "zabo_music_ingame_rsk_result", "zabo_music_ingame_rsk_display");

    /// <summary>Makes the table and its pieces loadable by their addresses.</summary>
    public static void Provide(AssetStore assets)
    {
        assets.Provide(Scene, () => Task.FromResult(TableScene.Build()));
        assets.Provide(Table, () => StudioAsset.Load(assets));
        SpotLightAsset.Provide(assets);
        assets.Provide(Manual, () => ManualPictures.Load(
            assets, "Ruskle", ("Idea", ["Goal", "Win"]), ("Word", ["Category", "Secret"]), ("Draw", ["Line", "Hint", "Bluff"]),
            ("Vote", ["Suspect", "Caught", "Chance"])));
    }
}

public enum Music
{
    Theme,
    Draw,
    Vote,
    Result,
}

using GameScene.Ruskle.Window;

namespace GameScene.Ruskle;

/// <summary>The studio of one game: what is drawn, who is suspected, and who was the impostor.</summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    private readonly Match match;
    private readonly SceneElements scene;
    private readonly Studio studio;
    private readonly RuskleWindows windows;
    private readonly InGameWindow window;
    private readonly TableSounds sounds;
    private readonly IReadOnlyDictionary<PlayerId, BrushColor> colors;
    private readonly SpotLightAsset spotLight;

    public View(
        Match match, SceneElements scene, Studio studio, RuskleWindows windows, TableSounds sounds,
        IReadOnlyDictionary<PlayerId, BrushColor> colors, SpotLightAsset spotLight)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.studio, this.windows, window) = (match, scene, studio, windows, windows.InGame);
        (this.sounds, this.colors, this.spotLight) = (sounds, colors, spotLight);
        windows.Canvas.Begun += StrokeBegun;
        windows.Canvas.Slipped += window.ExplainDrawing;
        windows.Canvas.Lost += CallAgain;
        On<Setup>(Setup);
        On<GameStart>(GameStart);
        On<ChooseCategory>(ChooseCategory);
        On<ChooseCategoryUpdate>(ChooseCategoryUpdate);
        On<ChooseCategoryResult>(ChooseCategoryResult);
        On<DrawStart>(DrawStart);
        On<Draw>(Draw);
        On<DrawingPoints>(Drawing);
        On<DrawResult>(DrawResult);
        On<Vote>(Vote);
        On<VoteUpdate>(VoteUpdate);
        On<VoteResult>(VoteResult);
        On<AnswerTitleReady>(AnswerTitleReady);
        On<AnswerTitle>(AnswerTitle);
        On<AnswerTitleResult>(AnswerTitleResult);
        On<ShowGameResult>(ShowGameResult);
        OnSynced<Synced>();
    }

    private bool IsHere(Player player) => match.IsHere(player.Id);

    private void Play(Music music) => sounds.Play((int)music, 0.5f);

    private void StartTime(bool isOwn) => windows.Time.Start(match.TimeLimit, isOwn, SkipToken);

    private Task MoveCamera(CameraPose pose, CancellationToken token) => Task.WhenAll(
        Move(scene.CameraPivot, pose.Place, 1, Ease.InOutQuart, token), Turn(scene.CameraPivot, pose.Facing, 1, Ease.InOutQuart, token));

    private void Setup(Setup setup)
    {
        studio.SetPlayers(setup.Board.PlayerOrder, match.Seats, colors);
        window.SetPlayer(setup.Board);
    }

    private async Task GameStart(GameStart start, CancellationToken token)
    {
        Play(Music.Theme);
        await Wait(0.4f, token);
        await window.ShowPlayers(token, SkipToken);
    }
}

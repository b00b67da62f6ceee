using Ui.Text;

namespace GameScene.Ferrow.Window;

/// <summary>Who has the most points; won rounds, wrong answers and the time decide between equals, so they are shown too.</summary>
public sealed class ResultWindow(ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing)
    : ResultWindow<FerrowResultUiElements>(model, Rows(board, players), closing, Se.None)
{
    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);

        // Of those who share the first place, the tiles are the first one's.
        if (row.HasCrown && !Ui.Champion.Root.Active)
            Ui.Show(row.Player);
        var player = board.Players[players.SeatOf(row.Player)];
        var stats = place.Mapper.Child<ResultStatsUiElements>("Stats");
        stats.Set(player.AverageTime, player.WrongThemes.Count);
        place.Mapper.Get<VelkText>("Won/Value").Text = $"{player.WonThemes.Count}";
    }

    protected override async Task Reveal(
        IReadOnlyList<(int Rank, RectTransform Row)> places, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.ShowHeadings(places.Count);
        using var hidden = Ui.HideButton();
        await UiAnimation.ResultWindowAnimation(places, Jingle.FerrowInfoGameResult, IsGameOver, cancellationToken, skipToken);
    }

    private static ResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players) =>
        [.. board.GetGameRanking().Select(place => new ResultRow(
            players[place.Player.Id], place.Rank, $"{place.Player.Score}", place.Rank == 1 && place.Player.Score > 0))];
}

public sealed class FerrowResultUiElements(UiMapper mapper) : ChampionResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Ferrow Result";
}

/// <summary>The result with the winner's picture on the tiles.</summary>
public abstract class ChampionResultUiElements(UiMapper mapper) : ResultUiElements(mapper)
{
    public UserIconUiElements Champion { get; } = mapper.Child<UserIconUiElements>("Champion").Hidden();

    /// <summary>Says above the columns what they are.</summary>
    public void ShowHeadings(int rows)
    {
        var (text, headings) = (Texts.Of<FerrowText>(), Mapper.Get("Headings"));
        headings.Active = true;
        headings.Rect.AnchoredPosition = headings.Rect.AnchoredPosition with { Y = FerrowResultLayout.HeadingsY(rows) };
        foreach (var heading in headings.Children)
            heading.Get<VelkText>()!.Text = text.Get(Enum.Parse<FerrowText>(heading.Name));
    }

    /// <summary>It waits at the right, and from its place below the winner that is not outside.</summary>
    public IDisposable HideButton()
    {
        var button = Back.Root.Transform;
        button.LocalScale = Vector3.Zero;
        return Disposable.Create(() => button.LocalScale = Vector3.One);
    }

    public void Show(IPlayer champion, bool hasCrown = true)
    {
        Champion.Root.Active = true;
        Champion.Root.Find("Crown").Active = hasCrown;
        Champion.Icon = UserIcon.Get(champion.Icon, champion.Color);
    }
}

/// <summary>How long a player took for a round, and how often that player was wrong.</summary>
public sealed class ResultStatsUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private static readonly Color SomeWrong = Color.Hex("D8283C");

    /// <param name="averageTime">0 if the player was never right.</param>
    public void Set(long averageTime, int wrong)
    {
        Mapper.Get("Time").Active = averageTime > 0;
        Mapper.Child<RaceTimeUiElements>("Time").Set(averageTime);
        var number = Mapper.Get<VelkText>("NG/Value");
        (number.Text, number.Color) = ($"{wrong}", wrong > 0 ? SomeWrong : Palette.Quiet);
    }
}

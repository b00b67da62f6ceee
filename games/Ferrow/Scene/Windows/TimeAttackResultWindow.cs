/*
 * Lists stored high scores together with the play that has just ended. Create turns the scores
 * into rows, finds or adds the row of this play, and hands both to the private constructor. Fill
 * then writes each row and remembers the place of the own one, which Reveal needs to give it
 * another sound and a lasting pulse. The dictionary from row to score links the steps, as a row
 * alone lacks the average time, wrong answers and date.
 */
using System.Globalization;
using Ui.Text;

namespace GameScene.Ferrow.Window;

/// <summary>The best plays against the clock with as many points, and this one among them, or below them without a place.</summary>
public sealed class TimeAttackResultWindow : ResultWindow<TimeAttackResultUiElements>
{
    private const int MostRows = 8;

    private readonly IReadOnlyDictionary<ResultRow, FerrowPlayRecordHighScore> scores;
    private readonly ResultRow own;
    private readonly int winPoints;
    private RectTransform? ownRow;

    /// <summary>
    /// The base constructor runs before the fields are set, so Fill and GetHeading can work only
    /// once construction is over.
    /// </summary>
    private TimeAttackResultWindow(
        ILobbyModel model, IReadOnlyDictionary<ResultRow, FerrowPlayRecordHighScore> scores, ResultRow own, int winPoints,
        ResultClosing closing)
        : base(model, [.. scores.Keys], closing, Se.None) => (this.scores, this.own, this.winPoints) = (scores, own, winPoints);

    /// <summary>
    /// Create gives a rank of -1 to a play that is not among the best.
    /// </summary>
    private bool IsRanked => own.Rank > 0;

    /// <param name="best">In their order.</param>
    /// <param name="playDate">By which this play is found among them, if it is there.</param>
    public static TimeAttackResultWindow Create(
        ILobbyModel model, Match match, IReadOnlyList<FerrowPlayRecordHighScore> best, long playDate, ResultClosing closing)
    {
        var person = match.Seats[match.MyPlayerIds[0]];
        var rows = best.Index().ToDictionary(
            entry => new ResultRow(
                entry.Item.UnixTime == playDate ? person : new NpcPlayer(entry.Item.Name, entry.Item.Icon, entry.Item.Color, default, 0),
                entry.Index + 1, "", entry.Index == 0),
            entry => entry.Item);
        var own = rows.FirstOrDefault(row => row.Value.UnixTime == playDate).Key;
        if (own == null)
        {
            // Makes room, so that the list stays at eight: with eight best plays, seven remain and
            // the own one follows. With five, nothing is removed and there are six rows.
            if (rows.Count == MostRows)
                rows.Remove(rows.Keys.Last());
            own = new ResultRow(person, -1, "", false);
            rows.Add(own, match.CreateHighScore(playDate));
        }
        return new TimeAttackResultWindow(model, rows, own, match.Board.WinPoints, closing);
    }

    /// <summary>The row of this play sounds different, and only a place among the best is celebrated.</summary>
    protected override async Task Reveal(
        IReadOnlyList<(int Rank, RectTransform Row)> places, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.ShowHeadings(places.Count);
        using var hidden = Ui.HideButton();
        // All rows vanish before the first wait, or they would be seen at full size until their
        // turn.
        foreach (var (_, row) in places)
            row.LocalScale = Vector3.Zero;
        await Tween.Wait(0.5f, cancellationToken, skipToken);
        foreach (var (_, row) in places)
        {
            SoundHolder.Play(row == ownRow ? Se.FerrowInfoNewRecord : Se.CommonScore, skipToken);
            if (row != ownRow)
            {
                await row.ScaleTo(1, 0.5f, Ease.OutBack, cancellationToken, skipToken);
                continue;
            }
            // Ends at 1.1 because Pulse begins by shrinking from there to 1.
            await row.ScaleTo(1.1f, 0.6f, Ease.OutBack, cancellationToken, skipToken);
            Pulse(row).Detach();
        }
        await Tween.Wait(1, cancellationToken, skipToken);
        if (IsRanked)
            SoundHolder.Play(Jingle.FerrowInfoGameResultTimeAttack, skipToken);

        // Has no end of its own, so it is detached and bound to the row's lifetime; awaited, it
        // would keep Reveal from going on.
        static async Task Pulse(RectTransform row)
        {
            while (true)
            {
                await row.ScaleTo(1, 0.8f, Ease.OutSine, row.Object.Lifetime);
                await row.ScaleTo(1.1f, 0.8f, Ease.OutSine, row.Object.Lifetime);
            }
        }
    }

    protected override string GetHeading(ICategoryTranslator<UiText> text) => InGameWindow.GetTimeAttackTitle(text, winPoints);

    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        var (score, texts) = (scores[row], Texts.Of<UiText>());
        place.Self.Active = row == own;
        if (row == own)
        {
            // Reveal compares its rows with this one, so the own row must be filled before the
            // reveal starts.
            ownRow = place.RectTransform;
            Ui.Show(row.Player, row.HasCrown);
        }
        else
        {
            place.Check.Root.Transform.LocalScale = Vector3.Zero;
        }
        // Comes after the base has filled the place, so that the -1 of an unranked play is not
        // left to be read.
        if (row.Rank < 1)
            place.Rank.Text = "";
        place.Mapper.Child<ResultStatsUiElements>("Stats").Set(score.AverageTime, score.Wrong);
        place.Mapper.Get<VelkText>("Date").Text = DateTimeOffset.FromUnixTimeSeconds(score.UnixTime).LocalDateTime
            .ToString(texts.Get(UiText.FormatDateTime), CultureInfo.InvariantCulture);
    }
}

/// <summary>
/// Headings, hidden button and champion picture are inherited, so a change to them also reaches the
/// other result window.
/// </summary>
public sealed class TimeAttackResultUiElements(UiMapper mapper) : ChampionResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Ferrow Time Attack Result";
}

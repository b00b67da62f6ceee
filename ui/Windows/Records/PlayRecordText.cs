/*
 * Turns the stored play record of one game into translated lines for a chosen mode. GetLines loads
 * the record type that belongs to the title, picks the part for the play mode and hands it to the
 * formatter that fits its shape: counts by rank, counts by number of players, or games survived
 * and lost. A missing record travels through as null and gets its default where a line is made.
 * Time attack and single play have formatters of their own, which also read the high scores.
 */
using Master;
using Master.Definition;

namespace Ui.Window;

/// <summary>What the play record of a game says, line by line. What was never played counts as zero.</summary>
public sealed class PlayRecordText(ICategoryTranslator<UiText> translator, GameTitle title)
{
    /// <summary>
    /// Supplies the range of player numbers for PerPlayers. A title without an entry in the master
    /// data fails here, on construction.
    /// </summary>
    private readonly GameMaster game = MainMaster.GameAll.FirstOrDefault(game => game.Title == title)
        ?? throw new ArgumentException($"{title}");

    public IEnumerable<string> GetLines(RecordMode mode)
    {
        // The two special modes must be handled before ToPlayMode is called, since it throws for
        // them.
        if ((title, mode) == (GameTitle.Ferrow, RecordMode.TimeAttack))
            return TimeAttack(Load(Tag<FerrowPlayRecord5>.Type));
        if ((title, mode) == (GameTitle.Tumbrix, RecordMode.SinglePlay))
            return SinglePlay(Load(Tag<TumbrixPlayRecord>.Type));
        var key = OptionsRecordDetailWindow.ToPlayMode(mode);
        return title switch
        {
            GameTitle.Morvane => Morvane(Of(Load(Tag<MorvanePlayRecord>.Type), key)),
            GameTitle.Tessaly => Tessaly(Of(Load(Tag<TessalyPlayRecord>.Type), key)),
            GameTitle.Zentro => Ranked(Of(Load(Tag<ZentroPlayRecord>.Type), key)),
            GameTitle.Oskary => Ranked(Of(Load(Tag<OskaryPlayRecord>.Type), key)),
            GameTitle.Ombrel => Ranked(Of(Load(Tag<OmbrelPlayRecord>.Type), key)),
            GameTitle.Halvex => Ranked(Of(Load(Tag<HalvexPlayRecord>.Type), key)),
            GameTitle.Ruskle => Counted(Of(Load(Tag<RusklePlayRecord>.Type), key)),
            GameTitle.Pindle => Counted(Of(Load(Tag<PindlePlayRecord>.Type), key)),
            GameTitle.Glimmet => Counted(Of(Load(Tag<GlimmetPlayRecord>.Type), key)),
            GameTitle.Krandel => Counted(Of(Load(Tag<KrandelPlayRecord>.Type), key)),
            GameTitle.Tumbrix => Counted(Of(Load(Tag<TumbrixPlayRecord>.Type), key)),

            // Time attacks are kept as games of one player.
            GameTitle.Ferrow => Counted(Of(Load(Tag<FerrowPlayRecord5>.Type), key), players => players != 1),
            _ => throw new ArgumentException($"{title}"),
        };
    }

    private static T? Load<T>(ITag<IStorable<T, PlayRecordStorage>>? record)
        where T : class, IStorable<T, PlayRecordStorage> => Static.Repository.LoadOrDefault(record);

    /// <summary>
    /// Gives null when the record, its Mode or the entry for the mode is missing, so the formatters
    /// have just one empty case to handle.
    /// </summary>
    private static T? Of<T>(PlayRecord<T>? record, PlayMode mode)
        where T : class, new() => record?.Mode?.GetValueOrDefault(mode);

    /// <summary>
    /// Adds up the games of those player numbers that pass the test. With 4 games of one player, 3
    /// of two and 5 of three, the test players != 1 gives 8.
    /// </summary>
    private static int Count(CountedPerMode? record, Func<int, bool> includes) =>
        record?.Players?.Where(players => includes(players.Key)).Sum(players => players.Value) ?? 0;

    private IEnumerable<string> Morvane(MorvanePlayRecordPerMode? record)
    {
        // Ranked puts the number of plays first, so the survival rate can be slotted in as the
        // second line, ahead of the wins.
        var ranked = Ranked(record).ToArray();
        return [ranked[0], SurvivalRate(record?.Alive ?? 0, record?.Dead ?? 0), .. ranked[1..]];
    }

    private IEnumerable<string> Tessaly(TessalyPlayRecordPerMode? record)
    {
        // The number of plays is the sum of both counts: 3 alive and 1 dead give 4 plays and a
        // rate of 75.
        var (alive, dead) = (record?.Alive ?? 0, record?.Dead ?? 0);
        return [Plays(alive + dead), SurvivalRate(alive, dead)];
    }

    /// <summary>
    /// The total adds up every rank, while the lines below it count rank 1 alone. For four players,
    /// 2 first and 3 second places add 5 to the plays and show 2 wins.
    /// </summary>
    private IEnumerable<string> Ranked<T>(RankedPerMode<T>? record)
        where T : RankedPerPlayerNum, new() =>
        [
            Plays(record?.Players?.Values.Sum(players => players.RankCount?.Values.Sum() ?? 0) ?? 0),
            .. PerPlayers(UiText.RecordPlayersWin, players =>
                record?.Players?.GetValueOrDefault(players)?.RankCount?.GetValueOrDefault(1) ?? 0),
        ];

    /// <summary>
    /// The test narrows the total alone; the lines per number of players are not filtered.
    /// </summary>
    private IEnumerable<string> Counted(CountedPerMode? record, Func<int, bool>? includes = null) =>
        [
            Plays(Count(record, includes ?? (_ => true))),
            .. PerPlayers(UiText.RecordPlayersCount, players => record?.Players?.GetValueOrDefault(players) ?? 0),
        ];

    /// <summary>
    /// Time attacks are the offline games of one player, which GetLines leaves out of Ferrow's
    /// ordinary total.
    /// </summary>
    private IEnumerable<string> TimeAttack(FerrowPlayRecord5? record) =>
        [
            Plays(Count(Of(record, PlayMode.Offline), players => players == 1)),
            .. GameRule.SelectFerrowPointsForGameEnd.Select(points =>
            {
                // Takes the first entry without sorting, so the stored scores must have the best
                // one in front.
                var best = record?.HighScore?.GetValueOrDefault(points)?.FirstOrDefault();
                var time = best == null
                    ? translator.Get(UiText.WordNoRecord)
                    : UnitText.CentiSecondSecondShort(translator, best.AverageTime);
                return $"{UnitText.Point(translator, points)} {time}";
            }),
        ];

    /// <summary>
    /// The rank is the place in the stored array plus one, so the order of HighScore matters. A
    /// missing or empty array gives one line that says there is no record.
    /// </summary>
    private IEnumerable<string> SinglePlay(TumbrixPlayRecord? record) =>
        [
            Plays(Count(Of(record, PlayMode.Offline), players => players == 1)),
            .. record?.HighScore is { Length: > 0 } scores
                ? scores.Select((score, i) =>
                    translator.Get(UiText.LabelAndValue, UnitText.Rank(translator, i + 1), UnitText.Point(translator, score.Score)))
                : [translator.Get(UiText.WordNoRecord)],
        ];

    /// <summary>
    /// Both ends are included, hence the + 1: a game for 2 to 4 players gets lines for 2, 3 and 4.
    /// </summary>
    private IEnumerable<string> PerPlayers(UiText text, Func<int, int> count) =>
        Enumerable.Range(game.MinPlayer, game.MaxPlayer - game.MinPlayer + 1)
            .Select(players => translator.Get(text, players, count(players)));

    private string Plays(int count) => translator.Get(UiText.RecordPlayNum, count);

    private string SurvivalRate(int alive, int dead)
    {
        // No deaths means 100, also when nothing was played, where the division would give NaN.
        // The cast to float prevents integer division, which would turn 3 alive and 1 dead into 0.
        var rate = dead == 0 ? 100 : (double)((float)alive / (alive + dead)) * 100;
        return translator.Get(UiText.RecordMrvAliveRate, UnitText.Decimal(translator, rate, "0.0"));
    }
}

/*
 * Makes one box per game from a prefab and lays the boxes out in a grid. Setup creates them and
 * has to run once before Update, which looks each box up by its title. Update can then be called
 * again for another order: it moves and relabels the same boxes and returns a new selector for
 * them. SortRule supplies the key and the label for it, and GameListSortMemo keeps the chosen
 * order apart from the boxes.
 */
using System.Numerics;
using Master;
using Master.Definition;

namespace Ui.Window;

/// <summary>The boxes of all games, four in a row, in one of several orders.</summary>
public sealed class GameListElements
{
    private const int Columns = 4;
    private const float NotForUsAlpha = 0.3f;

    /// <summary>
    /// The negative height makes later rows go downwards.
    /// </summary>
    private static readonly Vector2 Step = new(75, -70);

    private readonly GameListUiElements.ItemUiElements prefab;
    private readonly GameMaster[] games = [.. MainMaster.GameAll];
    private readonly Dictionary<GameTitle, GameListUiElements.ItemUiElements> items = [];

    public GameListElements(GameListUiElements.ItemUiElements prefab)
    {
        this.prefab = prefab;
        // The prefab itself stays hidden; only its position is still used, as the middle of the
        // grid in Update.
        prefab.Root.Active = false;
    }

    /// <summary>
    /// Each value needs an entry in SortRule, since Update and GetText look it up without a
    /// fallback.
    /// </summary>
    public enum Sort
    {
        Default,
        PlayTimeAscending,
        PlayerNumDescending,
        RuleDifficultyAscending,
    }

    public static Sort[] SortOrder { get; } = Enum.GetValues<Sort>();

    /// <summary>How the games are ordered, what is written below each, and what that is called.</summary>
    public static IReadOnlyDictionary<Sort, (Func<GameMaster, int> Key, Func<GameMaster, string> Label, UiText Name)> SortRule { get; } =
        new Dictionary<Sort, (Func<GameMaster, int>, Func<GameMaster, string>, UiText)>
        {
            // All keys are equal here, and OrderBy is stable, so the games keep the order of
            // GameAll.
            [Sort.Default] = (_ => 0, _ => "", UiText.WordSortDefault),
            [Sort.PlayTimeAscending] = (game => game.InfoTime, game => game.InfoTimeString, UiText.WordSortPlayTimeAscending),
            [Sort.PlayerNumDescending] = (game => -game.MaxPlayer, game => game.PlayerString, UiText.WordSortPlayerNumDescending),
            [Sort.RuleDifficultyAscending] =
                (game => game.RuleDifficulty, game => game.RuleDifficultyString, UiText.WordSortRuleDifficultyAscending),
        };

    public IReadOnlyDictionary<GameTitle, GameListUiElements.ItemUiElements> Items => items;

    /// <summary>The next order; after the last one the first.</summary>
    public static Sort GetNext(Sort sort) => SortOrder[(Array.IndexOf(SortOrder, sort) + 1) % SortOrder.Length];

    public static UiText GetText(Sort sort) => SortRule[sort].Name;

    /// <summary>
    /// A second call would throw, because the titles are already in the dictionary.
    /// </summary>
    public void Setup()
    {
        var fronts = Static.Repository.Load(Tag<GameFlatviewCache>.Type);
        foreach (var game in games)
        {
            var item = prefab.Duplicate();
            item.Root.Active = true;
            item.Image.Picture = fronts.Get(game.Title);
            // A game that not all at this device can play is only faded; its button is left as it
            // is.
            item.Image.Color = Color.White.WithAlpha(GamesForUs.Contains(game.Title) ? 1 : NotForUsAlpha);
            item.Selected.Active = false;
            items.Add(game.Title, item);
        }
    }

    /// <summary>Puts the boxes in order. The selector begins at the default game, or at the first.</summary>
    public GridSelector Update(Sort sort, GameTitle? defaultTitle)
    {
        var (key, label, _) = SortRule[sort];
        // Rounds up, so that a row that is not full counts too: 9 games give (9 + 3) / 4 = 3 rows.
        var rows = (games.Length + Columns - 1) / Columns;
        var controls = new List<(Vector2Int Position, VelkSelectable Control)>();
        // Stays at (0, 0), the first box, when the default title is null or not among the games.
        var start = default(Vector2Int);
        foreach (var game in games.OrderBy(key))
        {
            // The number of controls so far is the index of this box: the sixth finds 5 and gets
            // column 1, row 1.
            var at = new Vector2Int(controls.Count % Columns, controls.Count / Columns);
            var item = items[game.Title];
            if (game.Title == defaultTitle)
                start = at;
            // Subtracting half the span centres the grid: four columns lie at -112.5, -37.5, 37.5
            // and 112.5, three rows at 70, 0 and -70.
            item.LayoutRect.AnchoredPosition =
                prefab.LayoutRect.AnchoredPosition + new Vector2(at.X - (Columns - 1) / 2f, at.Y - (rows - 1) / 2f) * Step;
            item.Label = label(game);
            controls.Add((at, item.Button));
        }
        return new GridSelector([.. controls], start, GridSelectorType.DefaultLeftRightLoop);
    }
}

/// <summary>The order that the player chose last, until the program ends.</summary>
public sealed class GameListSortMemo : IStorable<GameListSortMemo, VolatileStorage>
{
    /// <summary>The one that all lists of games share.</summary>
    public static GameListSortMemo Shared
    {
        get
        {
            // When nothing is stored yet, a new memo is made and saved, so that the next caller
            // finds one.
            var memo = Static.Repository.LoadOrDefault(Tag<GameListSortMemo>.Type) ?? new GameListSortMemo();
            Static.Repository.Save(memo);
            return memo;
        }
    }

    public ReactiveProperty<GameListElements.Sort> Sort { get; } = new(GameListElements.Sort.Default);
}

/*
 * Builds one small icon for each game and animates which of them stands out. The constructor fills
 * the row and ByTitle. Show then moves scale and opacity towards the chosen game, and calls Place
 * at each step, because a changed scale moves the neighbours too.
 */
using Master;

namespace Ui.Window;

/// <summary>The games as small icons side by side, the first one rightmost as on the shelf; the chosen one is larger.</summary>
internal sealed class GameIconRow
{
    private const float IconWidth = 24;
    private const float ChosenScale = 1.25f;
    private const float OtherAlpha = 0.25f;

    private readonly GameIconUiElements[] icons;

    public GameIconRow(UiLayout<GameIconUiElements> layout)
    {
        using var row = layout.Edit();
        foreach (var game in MainMaster.GameAll.Reverse())
        {
            var icon = row.Create();
            icon.Button.ButtonReaction = null;
            icon.Button.RaycastPadding = new(0, -10, 0, -10);
            icon.Image.Picture = GameIcon.Get(game.Title);
            icon.NewBadge.Active = false;
            ByTitle.Add(game.Title, icon);
        }
        // A dictionary that has only been added to lists its values in the order of adding, so the
        // array runs from left to right and Last is the first game of GameAll.
        icons = [.. ByTitle.Values];
    }

    /// <summary>From left to right.</summary>
    public Dictionary<GameTitle, GameIconUiElements> ByTitle { get; } = [];

    public GameIconUiElements Last => icons[^1];

    public async Task Show(GameTitle chosen, CancellationToken token, SkipToken skip)
    {
        // Starting from the present values, a new choice made during an animation goes on from
        // there without a jump.
        var from = Array.ConvertAll(icons, icon => (icon.Root.Transform.LocalScale.X, icon.Image.Color.A));
        await Tween.Run(0.2f, Ease.OutQuart, Apply, token, skip);

        void Apply(float way)
        {
            for (var i = 0; i < icons.Length; i++)
            {
                // The indexer throws if the chosen title has no icon.
                var isChosen = icons[i] == ByTitle[chosen];
                var (scale, alpha) = from[i];
                icons[i].Root.Transform.LocalScale = new(scale + ((isChosen ? ChosenScale : 1) - scale) * way);
                icons[i].Image.Color = icons[i].Image.Color.WithAlpha(alpha + ((isChosen ? 1 : OtherAlpha) - alpha) * way);
            }
            Place();
        }
    }

    /// <summary>Without gaps, around the middle.</summary>
    private void Place()
    {
        // Three icons with the middle one chosen are 3.25 * 24 = 78 wide, so x starts at -39 and
        // the centres come to -27, 0 and 27.
        var x = -icons.Sum(icon => icon.Root.Transform.LocalScale.X) * IconWidth / 2;
        foreach (var icon in icons)
        {
            var half = icon.Root.Transform.LocalScale.X * IconWidth / 2;
            icon.Root.Transform.LocalPosition = icon.Root.Transform.LocalPosition with { X = x + half };
            x += half * 2;
        }
    }
}

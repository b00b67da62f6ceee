using System.Numerics;

namespace Zabo.Scene;

/// <summary>
/// The boxes on the shelf, the first one rightmost. All wear small pictures, which are sharp enough in the row; only the chosen one wears
/// the large ones: twelve of those would take a quarter of a gigabyte.
/// </summary>
internal sealed class GameShelf(SceneObject root) : DisposableDisposer
{
    private const float TurnSeconds = 0.2f;

    private static readonly Quaternion ToFront = Rotation.Euler(0, 180, 0);

    private readonly Dictionary<GameTitle, GameBox> boxes = [];
    private readonly Dictionary<GameTitle, Texture> covers = [];
    private (GameTitle Title, IDisposableAsset<GameBoxMaterial> Material)? dressed;

    public IReadOnlyDictionary<GameTitle, GameBox> Boxes => boxes;

    public Dictionary<GameTitle, IGameBoxDecorationElements> Decorations { get; } = [];

    public async Task Load(SceneObject template, Language language, CancellationToken token)
    {
        var games = MainMaster.GameAll;
        var loaded = await Task.WhenAll(games.Select(async game => (await game.LoadSmallGameBoxCover(language, token)).AddTo(this)));
        for (var i = 0; i < games.Length; i++)
        {
            var (title, place) = (games[i].Title, new Vector3(-ShelfLayout.Spacing * i, 0, 0));
            var box = template.Instantiate(root).Get<GameBox>()!;
            box.Transform.LocalPosition = place;
            box.Body.Transform.LocalRotation = ToFront;
            covers.Add(title, loaded[i].Value.Value);
            box.Set(Texture.White, covers[title]);
            boxes.Add(title, box);
            if (!games[i].EnableGameBoxDecoration)
                continue;
            var decoration = (await games[i].LoadGameBoxDecoration(token)).AddTo(this).Value.Template.Instantiate(root);
            decoration.Transform.LocalPosition = place;
            Decorations.Add(title, GameBoxDecorationElements.Convert(title, new UiMapper(decoration)));
        }
    }

    /// <summary>Makes pale what those who are here can't play together.</summary>
    public void Fade(GamesForUs games)
    {
        foreach (var (title, box) in boxes)
            box.SetForUs(games.IsForUs(title));
    }

    /// <summary>Lets the chosen box be seen from near and from behind.</summary>
    public async Task Dress(GameTitle title, Language language, CancellationToken token)
    {
        if (dressed?.Title == title)
            return;
        var material = await MainMaster.Find(title).LoadGameBoxMaterial(language, token);
        if (IsDisposed)
        {
            material.Dispose();
            return;
        }
        Undress();
        boxes[title].Set(material.Value);
        dressed = (title, material);
    }

    /// <summary>Only the chosen box can show its back, or be open.</summary>
    public Task Turn(GameTitle chosen, GameTitleInfo info, CancellationToken token) => Task.WhenAll(boxes.SelectMany(pair =>
    {
        var isBack = pair.Key == chosen && info is GameTitleInfo.BackWithMedal or GameTitleInfo.BackZoom;
        return new[]
        {
            pair.Value.Body.Transform.TurnLocalTo(isBack ? Quaternion.Identity : ToFront, TurnSeconds, Ease.OutQuart, token),
            pair.Value.Open(pair.Key == chosen && info == GameTitleInfo.FrontWithMedal, token),
        };
    }));

    /// <summary>Lets the chosen box stand out from the others.</summary>
    public Task Light(GameTitle chosen, float others, CancellationToken token) => Task.WhenAll(boxes.Select(pair => Tween.Run(
        pair.Value.Light, pair.Key == chosen ? 1 : others, TurnSeconds, Ease.OutQuart, light => pair.Value.Light = light, token)));

    public override void Dispose()
    {
        base.Dispose();
        dressed?.Material.Dispose();
    }

    private void Undress()
    {
        if (dressed is not { } before)
            return;
        boxes[before.Title].Set(Texture.White, covers[before.Title]);
        before.Material.Dispose();
        dressed = null;
    }
}

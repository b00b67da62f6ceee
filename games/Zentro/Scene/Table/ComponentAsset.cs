/*
 * Turns the loaded model of all pieces into templates that the table can copy. The constructor
 * prepares the cards and the coin once, since they need components added, while chips and the
 * unused marker are looked up in the model by name at each call. NameOf links a company to the
 * names used there. The model's handle is kept until Dispose, because the templates come from it.
 */
using GameScene.StageComponent;

namespace GameScene.Zentro;

/// <summary>The templates of all pieces.</summary>
public sealed class ComponentAsset : IDisposable
{
    private static readonly Vector3 CardSize = new(0.5f, 0.1f, 0.75f);

    private readonly AssetHandle<Model> pieces;
    private readonly SceneObject[] cards;

    private ComponentAsset(AssetHandle<Model> pieces)
    {
        // Find reads this field, so it must be set before the first template is made.
        this.pieces = pieces;
        var highlight = CreateHighlight();
        // GetCard uses the company's numeric value as index, so Constant.Companies has to run in
        // that order from 0. One highlight template serves all the cards.
        cards = [.. Constant.Companies.Select(company => CreateCard(Find($"Card{NameOf(company)}"), highlight))];
        GetCoin = Coin.CreateTemplate(Find("Coin"));
    }

    public SceneObject GetCoin { get; }

    /// <summary>Lies on the cards that nobody plays.</summary>
    public SceneObject GetUnused => Find("Unused");

    public static async Task<ComponentAsset> Load(AssetStore assets) => new(await assets.Load<Model>("Game/Zentro/Pieces"));

    /// <summary>Everything of a company is named like the number of its cards.</summary>
    public static string NameOf(Company company) => company switch
    {
        >= Company.PelicanCider and <= Company.WalrusMoonTours => $"{5 + (int)company}",
        _ => throw new ArgumentOutOfRangeException(nameof(company), company, null),
    };

    public SceneObject GetCard(Company company) => cards[(int)company];

    public SceneObject GetChip(Company company) => Find($"Chip{NameOf(company)}");

    public void Dispose() => pieces.Dispose();

    /// <summary>Seen from both sides: the cards of the pile lie on their faces.</summary>
    private static SceneObject CreateHighlight()
    {
        var highlight = Highlight.CreateCardTemplate(CardSize, corner: 0.04f);
        foreach (var look in highlight.Children.ToArray())
        {
            // A half turn about z makes the copy face down, and the small offset keeps it just
            // below the look it belongs to.
            var other = new SceneObject("Other Side", look);
            (other.Transform.LocalPosition, other.Transform.LocalRotation) = (new Vector3(0, -0.006f, 0), Rotation.About(Vector3.UnitZ, 180));
            var renderer = look.Get<MeshRenderer>()!;
            other.Add(new MeshRenderer { Mesh = renderer.Mesh, Material = renderer.Material, Values = renderer.Values });
        }
        return highlight;
    }

    private static SceneObject CreateCard(SceneObject model, SceneObject highlight)
    {
        // The selectable part goes on a copy without a parent, which leaves the loaded model as it
        // was.
        var card = model.Instantiate((SceneObject?)null);
        card.Add(new InGameSelectable { EffectTemplate = highlight });
        return card;
    }

    private SceneObject Find(string name) => pieces.Value.Template.Find(name);
}

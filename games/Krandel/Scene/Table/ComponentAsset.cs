/*
 * Keeps the two models that the pieces are cut from, and hands out templates and finished cards.
 * Load waits for both models before the constructor runs, since that already looks up a card and
 * the medal in them. The properties return templates, which callers instantiate, as View does with
 * the fold chip; CreateCard instantiates by itself. Templates belong to the models, so they may be
 * used only until Dispose.
 */
using GameScene.StageComponent;

namespace GameScene.Krandel;

/// <summary>The templates of all pieces.</summary>
public sealed class ComponentAsset : IDisposable
{
    /// <summary>How high the cushion carries its card.</summary>
    public const float ThroneHeight = 0.29f;

    private static readonly Vector3 CardSize = new(0.5f, 0.1f, 0.75f);

    private readonly AssetHandle<Model> pieces;
    private readonly AssetHandle<Model> throne;
    private readonly SceneObject highlight = Highlight.CreateCardTemplate(CardSize, corner: 0.04f);
    private readonly Material print;

    private ComponentAsset(AssetHandle<Model> pieces, AssetHandle<Model> throne)
    {
        (this.pieces, this.throne) = (pieces, throne);
        // Taken from the first card and shared by all of them. Graying still works card by card,
        // because CardObject sets that value on the renderer and not on the material.
        print = Find("Card1").GetBelow<MeshRenderer>()!.Material!.With(CardObject.Print);
        GetMedal = FlyingChip.CreateTemplate("Medal", Find("Medal"), PhysicsShape.Disc(0.15f, 0.02f), Color.Hex("FFE27A70"));
    }

    public SceneObject GetMedal { get; }

    /// <summary>Lies before whoever has passed.</summary>
    public SceneObject GetFoldChip => Find("Pass");

    /// <summary>Lies before whoever acts first.</summary>
    public SceneObject GetStartPlayer => Find("First");

    public SceneObject GetCrown => throne.Value.Template.Find("Crown");

    /// <summary>For a portrait.</summary>
    public SceneObject GetFrame => throne.Value.Template.Find("Frame");

    public static async Task<ComponentAsset> Load(AssetStore assets) =>
        new(await assets.Load<Model>("Game/Krandel/Pieces"), await assets.Load<Model>("Game/Krandel/Throne"));

    public CardObject CreateCard(CardId id, SceneObject parent)
    {
        // The id as text picks the template: one that prints as 7 needs a piece named Card7 in the
        // model.
        var card = Find($"Card{id}").Instantiate(parent);
        card.Name = $"Card {id}";
        card.GetBelow<MeshRenderer>()!.Material = print;
        card.Add(new InGameSelectable { EffectTemplate = highlight });
        return card.Add(new CardObject(Find("Cross").Instantiate(card)));
    }

    public void Dispose()
    {
        pieces.Dispose();
        throne.Dispose();
    }

    private SceneObject Find(string name) => pieces.Value.Template.Find(name);
}

namespace GameScene;

/// <summary>The recorded ways for two dice to fall. Games choose one by a number that all players have.</summary>
public sealed class DiceAnimationAsset : IDisposable
{
    public const string Address = "Game/Common/Dice2Animation";

    private const int Ways = 4;
    private const int Dice = 2;

    private readonly AssetHandle<Model>[] models;
    private readonly DiceRollAnimator[] diceRoll;

    private DiceAnimationAsset(AssetHandle<Model>[] models) =>
        (this.models, diceRoll) = (models, [.. models.Select(model => CreateTemplate(model.Value))]);

    public IReadOnlyList<DiceRollAnimator> GetDiceRoll => diceRoll;

    /// <summary>Makes it loadable by its address.</summary>
    public static void Provide(AssetStore assets) => assets.Provide(Address, () => Load(assets));

    public static async Task<DiceAnimationAsset> Load(AssetStore assets) => new(
        await Task.WhenAll(Enumerable.Range(0, Ways).Select(way => assets.Load<Model>($"Game/Common/DiceRoll{way}"))));

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }

    private static DiceRollAnimator CreateTemplate(Model model)
    {
        var template = model.Template.Instantiate((SceneObject?)null);
        var animator = template.Add(new Animator { Clip = model.Animations.Values.Single(), Enabled = false });
        return template.Add(new DiceRollAnimator
        {
            Animator = animator,
            Anchors = [.. Enumerable.Range(0, Dice).Select(die => template.Find($"Anchor{die}").Transform)],
        });
    }
}

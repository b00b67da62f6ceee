/*
 * Loads the recorded falls for a given number of dice and makes one switched-off template from
 * each, which DiceRoll copies for a throw. Provide registers the loader; the finished asset keeps
 * the model handles until Dispose.
 */
namespace GameScene;

/// <summary>The recorded ways for some dice to fall. Games choose one by a number that all players have.</summary>
public sealed class DiceAnimationAsset : IDisposable
{
    private const int Ways = 4;

    private readonly AssetHandle<Model>[] models;
    /// <summary>
    /// In the order of the models: Task.WhenAll returns results in the order of its tasks,
    /// whichever loads first, so one index means the same fall on all devices.
    /// </summary>
    private readonly DiceRollAnimator[] diceRoll;

    private DiceAnimationAsset(AssetHandle<Model>[] models, int dice) =>
        (this.models, diceRoll) = (models, [.. models.Select(model => CreateTemplate(model.Value, dice))]);

    public IReadOnlyList<DiceRollAnimator> GetDiceRoll => diceRoll;

    public static string Address(int dice) => $"Game/Common/Dice{dice}Animation";

    /// <summary>Makes it loadable by its address.</summary>
    public static void Provide(AssetStore assets, int dice) => assets.Provide(Address(dice), async () => new DiceAnimationAsset(
        await Task.WhenAll(Enumerable.Range(0, Ways).Select(way => assets.Load<Model>($"Game/Common/Dice{dice}Roll{way}"))), dice));

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }

    private static DiceRollAnimator CreateTemplate(Model model, int dice)
    {
        var template = model.Template.Instantiate((SceneObject?)null);
        // Single throws unless the model has exactly one animation. Disabled, a copy waits for
        // DiceRoll.Throw.
        var animator = template.Add(new Animator { Clip = model.Animations.Values.Single(), Enabled = false });
        return template.Add(new DiceRollAnimator
        {
            Animator = animator,
            Anchors = [.. Enumerable.Range(0, dice).Select(die => template.Find($"Anchor{die}").Transform)],
        });
    }
}

namespace GameScene.Morvane;

/// <summary>A carried chip, in the shape and the colour of the depth that it comes from.</summary>
public sealed class OwnedChipUiElements : ElementSet
{
    public RectTransform RectTransform => LayoutRect;

    public SceneObject[] Levels { get; private set; } = [];

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Levels = [.. Enumerable.Range(1, 4).Select(level => mapper.Get($"Level{level}"))];
    }

    public void SetLevel(int level)
    {
        for (var i = 0; i < Levels.Length; i++)
            Levels[i].Active = i == level - 1;
    }
}

namespace GameScene.Morvane;

/// <summary>A carried chip, in the shape and the colour of the depth that it comes from.</summary>
public sealed class OwnedChipUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public RectTransform RectTransform => LayoutRect;

    public SceneObject[] Levels { get; } = [.. Enumerable.Range(1, 4).Select(level => mapper.Get($"Level{level}"))];

    public void SetLevel(int level)
    {
        for (var i = 0; i < Levels.Length; i++)
            Levels[i].Active = i == level - 1;
    }
}

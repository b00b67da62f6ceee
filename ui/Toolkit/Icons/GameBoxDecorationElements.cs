/*
 * Chooses the decoration for a game's box by its title and binds the objects in it. Convert throws
 * for titles without a decoration, so callers ask only for those that have one.
 */
using System.Numerics;

namespace Ui;

/// <summary>What lies on a game's box.</summary>
public interface IGameBoxDecorationElements;

public static class GameBoxDecorationElements
{
    public static IGameBoxDecorationElements Convert(GameTitle title, UiMapper mapper) => title == GameTitle.Morvane
        ? new GameBoxDecorationMorvaneElements(mapper)
        : throw new InvalidOperationException($"Unknown Title {title}");
}

/// <summary>The expansion die.</summary>
public sealed class GameBoxDecorationMorvaneElements(UiMapper mapper) : IGameBoxDecorationElements
{
    public UiMapper Mapper { get; } = mapper;

    public SceneObject ExpansionDie { get; } = mapper.Get("ExDice");

    /// <summary>
    /// Height and rotation are read on construction, so make this before the die is moved.
    /// </summary>
    public float ExpansionDieDefaultY { get; } = mapper.Get("ExDice").Transform.Position.Y;

    public Quaternion ExpansionDieDefaultLocalRotation { get; } = mapper.Get("ExDice").Transform.LocalRotation;
}

using MessagePack;

namespace GameScene.Halvex;

/// <summary>The kinds of moves that a player chooses from.</summary>
public enum NaviSelect
{
    Halvex,
    Show,
    HalvexAndShow,
}

/// <summary>A card and which way up it is to lie.</summary>
[MessagePackObject]
public sealed record CardWithOrientation([property: Key(0)] CardId Id, [property: Key(1)] Orientation Orientation)
{
    /// <summary>The number that counts.</summary>
    [IgnoreMember]
    public int Value => Card.ValueOf(Id, Orientation);
}

/// <summary>A step on the way to a move; everybody sees the turn player take it, or take it back.</summary>
[MessagePackFormatter(typeof(ITurnActionFormatter))]
public interface ITurnAction;

/// <summary>One of many that follow each other quickly: only the latest counts.</summary>
public interface IThinkingAction : ITurnAction;

[MessagePackObject]
public sealed record SelectAction([property: Key(0)] NaviSelect Select) : ITurnAction;

[MessagePackObject]
public sealed record RevertSelectAction : ITurnAction;

[MessagePackObject]
public sealed record HalvexDrawCardAction([property: Key(0)] CardWithOrientation? Card) : ITurnAction;

[MessagePackObject]
public sealed record RevertHalvexDrawCardAction : ITurnAction;

/// <summary>The taken card is tried somewhere in the hand.</summary>
[MessagePackObject]
public sealed record HalvexThinkingInsertAction(
    [property: Key(0)] int HalvexInsertIndex, [property: Key(1)] CardWithOrientation? HalvexCard) : IThinkingAction;

/// <summary>The taken card stays there.</summary>
[MessagePackObject]
public sealed record HalvexSubmitAction(
    [property: Key(0)] int HalvexInsertIndex, [property: Key(1)] CardWithOrientation? HalvexCard, [property: Key(2)] bool HalvexAndShow)
    : ITurnAction;

[MessagePackObject]
public sealed record RevertHalvexSubmitAction : ITurnAction;

/// <summary>Neighbouring cards are marked.</summary>
[MessagePackObject]
public sealed record ShowThinkingSelectAction([property: Key(0)] int ShowIndex, [property: Key(1)] int ShowLength) : IThinkingAction;

[MessagePackObject]
public sealed record ShowSubmitAction([property: Key(0)] int ShowIndex, [property: Key(1)] int ShowLength) : ITurnAction;

/// <summary>Cards are marked in the hand with the taken card.</summary>
[MessagePackObject]
public sealed record HalvexAndShowThinkingSelectAction(
    [property: Key(0)] int HalvexInsertIndex, [property: Key(1)] CardWithOrientation? HalvexCard, [property: Key(2)] int ShowIndex,
    [property: Key(3)] int ShowLength) : IThinkingAction;

[MessagePackObject]
public sealed record HalvexAndShowSubmitAction(
    [property: Key(0)] int HalvexInsertIndex, [property: Key(1)] CardWithOrientation? HalvexCard, [property: Key(2)] int ShowIndex,
    [property: Key(3)] int ShowLength) : ITurnAction;

public sealed class ITurnActionFormatter : UnionFormatter<ITurnAction>
{
    public ITurnActionFormatter()
    {
        Add<SelectAction>(0);
        Add<RevertSelectAction>(1);
        Add<HalvexDrawCardAction>(2);
        Add<RevertHalvexDrawCardAction>(3);
        Add<HalvexThinkingInsertAction>(4);
        Add<HalvexSubmitAction>(5);
        Add<RevertHalvexSubmitAction>(6);
        Add<ShowThinkingSelectAction>(7);
        Add<ShowSubmitAction>(8);
        Add<HalvexAndShowThinkingSelectAction>(9);
        Add<HalvexAndShowSubmitAction>(10);
    }
}

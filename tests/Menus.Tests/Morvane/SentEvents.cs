/*
 * Stands in for the event queue of a game: Queue appends to a list that tests read in order, and
 * the other ways of sending throw, so a test fails if the code under test begins to use them.
 */
using GameScene;
using GameScene.Morvane;
using VelkMultiplay;

namespace Ludaro.Menus.Tests.Morvane;

/// <summary>Keeps what a device sends into its game.</summary>
internal sealed class SentEvents : IEventQueue<IGameInputEvent>
{
    public List<IGameInputEvent> Events { get; } = [];

    /// <summary>
    /// True even when Events has entries, because they are a record and don't wait to be sent.
    /// </summary>
    public bool IsEmpty => true;

    public void Queue(IGameInputEvent value) => Events.Add(value);

    public void QueueWithoutLocal(IGameInputEvent value) => throw new NotSupportedException();

    public void QueueOnlyLocal(IGameInputEvent value) => throw new NotSupportedException();

    public void Delete(CommandCode min, CommandCode max) => throw new NotSupportedException();

    public void Delete(CommandCode value) => throw new NotSupportedException();

    public CommandCode GetUniqueCommandCode() => throw new NotSupportedException();
}

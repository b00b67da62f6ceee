/*
 * Checks that the broker delivers by exact type and that publishing waits for the handlers. Hear
 * makes handlers that note their name and return a given task, so a test controls when each one is
 * done.
 */
using VelkCore;

namespace Ludaro.Core.Tests;

public sealed class MessageTests
{
    private readonly TaskMessageBroker broker = new();
    private readonly List<string> heard = [];

    [Fact]
    public async Task AMessageReachesThoseWhoAskedForExactlyItsTypeAndWaitsForThem()
    {
        var gate = new TaskCompletionSource();
        broker.Subscribe<Animal>(Hear("animal", Task.CompletedTask));
        var first = broker.Subscribe<Cat>(Hear("first", gate.Task));
        broker.Subscribe<Cat>(Hear("second", Task.CompletedTask));

        var published = broker.PublishAsync(new Cat());
        // Both handlers for Cat have run before PublishAsync returns, the second without waiting
        // for the first. The one for Animal hears nothing, although a Cat is one.
        Assert.Equal(["first", "second"], heard);
        Assert.False(published.IsCompleted);
        gate.SetResult();
        await published;

        first.Dispose();
        await broker.PublishAsync(new Cat());
        Assert.Equal(["first", "second", "second"], heard);

        broker.Dispose();
        var failure = await Assert.ThrowsAsync<ObjectDisposedException>(() => broker.PublishAsync(new Cat()));
        Assert.Equal("TaskMessageBroker", failure.ObjectName);
    }

    [Fact]
    public async Task AViewHearsAnEventAsWhatItIs()
    {
        broker.Subscribe<Cat>(Hear("cat", Task.CompletedTask));
        Animal held = new Cat();
        // The variable is typed as Animal, and publishing it as such would miss the subscriber.
        // The acceptor calls Visit with the runtime type, so T is Cat.
        await AsyncAcceptor<Animal>.GenerateFromBaseType(held).Accept(new Publisher(broker), CancellationToken.None);
        Assert.Equal(["cat"], heard);
    }

    private Func<Animal, CancellationToken, Task> Hear(string name, Task task) => (_, _) =>
    {
        heard.Add(name);
        return task;
    };

    private class Animal;

    private sealed class Cat : Animal;

    private sealed class Publisher(TaskMessageBroker broker) : IAsyncVisitor<Animal>
    {
        public Task Visit<T>(T value, CancellationToken cancellationToken)
            where T : Animal => broker.PublishAsync(value, cancellationToken);
    }
}

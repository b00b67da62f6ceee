/*
 * Lets a subclass write lines on what the table is told: each note runs inside the publishing and
 * completes at once, until this object is disposed.
 */
namespace GameScene;

/// <summary>Writes a game down while it is played.</summary>
public abstract class Notes<TInput, TView>(Match<TInput, TView> match) : DisposableDisposer
    where TInput : class, IInGameEvent
    where TView : class
{
    protected string Name(PlayerId seat) => $"{match.Seats[seat].Name}";

    protected void On<T>(Action<T> note)
        where T : TView => match.ViewEvents.Subscribe<T>((happened, _) =>
        {
            note(happened);
            return Task.CompletedTask;
        }).AddTo(this);
}

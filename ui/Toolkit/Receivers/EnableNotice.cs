using R3;

namespace Ui;

/// <summary>Tells when its object has come back into the scene with all below it.</summary>
public sealed class EnableNotice : Component
{
    private readonly Subject<Unit> enabled = new();

    [NotCopied]
    public Observable<Unit> EnabledAgain => enabled;

    protected override void OnEnabled() => Tell(Object.Lifetime).Detach();

    private async Task Tell(CancellationToken token)
    {
        await Frame.LastUpdate(token);
        enabled.OnNext(Unit.Default);
    }
}

using R3;

namespace Ui;

/// <summary>Tells when its object comes back into the scene.</summary>
public sealed class EnableNotice : Component
{
    private readonly Subject<Unit> enabled = new();

    [NotCopied]
    public Observable<Unit> EnabledAgain => enabled;

    protected override void OnEnabled() => enabled.OnNext(Unit.Default);
}

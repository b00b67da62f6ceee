using GameScene.StageComponent;

namespace GameScene.Zentro;

/// <summary>A card that can be taken rises under the focus.</summary>
public sealed class CardHover : InGameSelectingEffect
{
    private const float Seconds = 0.3f;

    private Vector3 home;
    private bool isRaised;

    public Vector3 Offset { get; set; } = new(0, 0.11f, 0);

    public override Task EnterSelecting(SkipToken skipToken)
    {
        if (isRaised)
            return Task.CompletedTask;
        isRaised = true;
        return Go(home + Offset, skipToken);
    }

    public override Task LeaveSelecting(SkipToken skipToken)
    {
        if (!isRaised)
            return Task.CompletedTask;
        isRaised = false;
        return Go(home, skipToken);
    }

    /// <summary>Puts the card back for good, whatever it was doing.</summary>
    public async Task Settle(SkipToken skipToken)
    {
        isRaised = false;
        await Go(home, skipToken);
        Remove();
    }

    protected override void OnCreated() => home = Transform.Position;

    /// <summary>What comes next takes over, and whoever waited goes on.</summary>
    private async Task Go(Vector3 place, SkipToken skipToken)
    {
        try
        {
            await Transform.MoveTo(place, Seconds, Ease.OutQuart, Tween.Renew(this), skipToken);
        }
        catch (OperationCanceledException)
        {
        }
    }
}

namespace GameScene.Ferrow;

/// <summary>A ring that fills up while somebody holds the finish, and goes when it is full or let go.</summary>
public sealed class FinishTimerUiElements : ElementSet
{
    /// <summary>Less is nothing.</summary>
    private const float Least = 0.01f;

    public FinishTimerUiElements(UiMapper mapper)
        : base(mapper)
    {
        (Fill, Description) = (mapper.Get<Image>("Fill"), mapper.Get<VelkText>("Description"));
        Root.Active = false;
        Root.Transform.LocalScale = Vector3.Zero;
        var filling = Value.Where(value => value > Least).Subscribe(value => Fill.Fill = MathF.Min(value, 1));
        var showing = Value.Select(value => value is > Least and < 1).DistinctUntilChanged().Skip(1)
            .SubscribeToTask((isHeld, token) => isHeld ? Show(token) : Hide(Value.Value, token));
        Root.Destroyed += filling.Dispose;
        Root.Destroyed += showing.Dispose;
    }

    public Image Fill { get; }
    public VelkText Description { get; }

    /// <summary>How much of the time is over; 1 when it is enough.</summary>
    public ReactiveProperty<float> Value { get; } = new(0);

    private Task Show(CancellationToken token)
    {
        Root.Active = true;
        return Root.Transform.ScaleTo(1, 0.06f, Ease.OutQuart, token);
    }

    private async Task Hide(float value, CancellationToken token)
    {
        if (value < 1)
            await Tween.Wait(0.25f, token);

        // Whether it was right comes to its place at once.
        await Root.PopOut(value < 1 ? 0.4f : 0.1f, token, default);
    }
}

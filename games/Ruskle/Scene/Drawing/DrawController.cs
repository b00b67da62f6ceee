namespace GameScene.Ruskle;

/// <summary>The paper in the hands of whose turn it is: on this device a player draws, or what another one draws is shown.</summary>
/// <param name="begun">A stroke has begun; true for one of this device.</param>
/// <param name="slipped">Somebody at this device only tapped the paper.</param>
/// <param name="lost">The controller that drew is gone, and the stroke begins again.</param>
public sealed class DrawController(SharedPicture picture, BrushCursor cursor, Action<bool> begun, Action slipped, Action lost) : Component, IUpdate
{
    private IStroke? stroke;

    /// <summary>Waits for somebody's stroke.</summary>
    public void TurnStart(BrushColor color, int place)
    {
        picture.Begin(new BrushPattern(color, place));
        cursor.Show(color.ToColor());
        Take(new OtherStroke(picture, () => begun(false)));
    }

    /// <summary>Lets a player of this device draw; ends with the stroke.</summary>
    /// <param name="isShared">The pen goes from one player of this device to the next.</param>
    /// <param name="send">Shows the others what is new.</param>
    public async Task<LineStroke> Draw(Operator player, bool isShared, Action<int, IReadOnlyList<StrokePoint>> send, CancellationToken token)
    {
        while (true)
        {
            var own = new OwnStroke(new Pen(Object.Rect, player, cursor.Tip), isShared, picture, Begin, slipped, send);
            Take(own);
            cursor.OffersKey = true;
            if (await own.Result.WaitAsync(token) is { } drawn)
                return drawn;

            // A controller that went out ends nobody's turn.
            picture.BeginAgain();
            lost();
        }

        void Begin()
        {
            cursor.OffersKey = false;
            begun(true);
        }
    }

    /// <summary>The time is over: what has been drawn counts.</summary>
    public LineStroke Interrupt()
    {
        var drawn = (stroke as OwnStroke)?.Drawn ?? new LineStroke([]);
        stroke?.Dispose();
        stroke = null;
        return drawn;
    }

    public void Drawing(DrawingPoints points) => (stroke as OtherStroke)?.Add(points.StartIndex, points.Points!);

    /// <summary>Ends when the stroke that counts can be seen.</summary>
    public async Task DrawResult(LineStroke counts, CancellationToken token, SkipToken skip)
    {
        if (stroke is OtherStroke other)
            await other.ShowAll(counts, token, skip);
        stroke?.Dispose();
        stroke = null;
        picture.Finish(counts);
        cursor.OffersKey = cursor.Object.Active = false;
    }

    public void Update()
    {
        stroke?.Update();
        if (stroke?.Place is { } place)
            cursor.Held = place;
    }

    protected override void OnDestroyed()
    {
        stroke?.Dispose();
        picture.Dispose();
    }

    private void Take(IStroke next)
    {
        stroke?.Dispose();
        stroke = next;
    }
}

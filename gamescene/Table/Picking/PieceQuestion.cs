namespace GameScene.StageComponent;

/// <summary>Which of the pieces on offer does the player take? One touch answers, or a controller that moves a focus between them.</summary>
/// <param name="withOthers">Touches beside the offer answer too.</param>
internal sealed class PieceQuestion(Offer offer, int focus, GameObjectSelector.GamepadType keys, Se moved, bool withOthers)
{
    private readonly TaskCompletionSource<(int Index, bool Decided)> answer = new();
    private int lit = -1;

    public int Focus { get; private set; } = focus;

    public async Task<(int Index, bool Decided)> Answer(CancellationToken cancellationToken)
    {
        using var lighting = InputManager.Mode
            .CombineLatest(offer.Pointed, (mode, pointed) => mode == InputMode.Gamepad ? Focus : pointed)
            .Subscribe(Light);
        using var touching = offer.Touched.Where(piece => piece >= 0 || withOthers).Subscribe(piece => answer.TrySetResult((piece, true)));
        using var pressing = offer.Keys.Where(_ => !answer.Task.IsCompleted).Subscribe(Press);
        return await answer.Task.WaitAsync(cancellationToken);
    }

    /// <summary>The piece under the mouse, or the one that a controller points at.</summary>
    private void Light(int piece)
    {
        if (piece == lit || answer.Task.IsCompleted)
            return;
        if (lit >= 0)
            offer.Show(lit, isLit: false);
        lit = piece;
        if (piece >= 0)
            offer.Show(piece, isLit: true);
    }

    private void Press(InGameInput input)
    {
        if (input == InGameInput.Submit)
            answer.TrySetResult((Focus, true));
        if (keys != GameObjectSelector.GamepadType.All && input is InGameInput.Up or InGameInput.Down)
            return;
        if (offer.Next(Focus, input) is { } next)
            Light(Focus = next);
        else if (keys != GameObjectSelector.GamepadType.LeftRight || input is not (InGameInput.Left or InGameInput.Right))
            return;
        SoundHolder.Play(moved);
        if (keys == GameObjectSelector.GamepadType.LeftRightEachSelect)
            answer.TrySetResult((Focus, false));
    }
}

namespace GameScene.StageComponent;

/// <summary>Moves the focus between controls as they lie on the screen, for what the table or the window's shape arranges.</summary>
/// <param name="first">Where the focus begins.</param>
public sealed class PictureSelector(VelkSelectable[] controls, int first = 0) : IUiSelector
{
    /// <summary>Degrees beyond a quarter turn, so that a press leads round a bend, too.</summary>
    private const float Spare = 20;

    private readonly HorizontalSelector order = new(controls, first, DirectionalSelectorOption.None);

    public ReadOnlyReactiveProperty<VelkSelectable?> Selecting => order.Selecting;

    public bool IsActive => order.IsActive;

    public int Answers => order.Answers;

    public bool Select(UiDirection direction, bool continuous)
    {
        Vector2[] places = [.. controls.Select(control => ScreenPlace.MiddleOf(control.Object.Rect))];
        if (DirectionalFocus.Find(places, order.SelectingIndex.Value, (InGameInput)direction, Spare) is not { } next)
            return true;
        order.SelectingIndex.Value = next;
        return false;
    }

    public IDisposable FreezeSelecting() => order.FreezeSelecting();

    public void Activate(UiDirection? direction) => order.Activate(direction);

    public void Dispose() => order.Dispose();
}

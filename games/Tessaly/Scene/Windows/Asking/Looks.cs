namespace GameScene.Tessaly;

/// <summary>Tells which of some buttons a player looks at: the one below the mouse, or the one that a controller points at.</summary>
internal static class Looks
{
    /// <param name="tell">Hears its number, or -1 for none.</param>
    public static IDisposable Follow(MenuEventReceiver receiver, IReadOnlyList<VelkButton> buttons, Action<int> tell)
    {
        Button[] raw = [.. buttons.Select(button => button.Raw)];
        Action<PointerEvent>[] entered = [.. raw.Select((_, i) => (Action<PointerEvent>)(_ => tell(i)))];
        foreach (var (button, enter) in raw.Zip(entered))
        {
            button.Entered += enter;
            button.Left += Leave;
        }
        var following = receiver.Selecting.Subscribe(focus => tell(buttons.Index().FirstOrDefault(button => button.Item == focus, (-1, null!)).Index));
        return Disposable.Create(() =>
        {
            following.Dispose();
            foreach (var (button, enter) in raw.Zip(entered))
            {
                button.Entered -= enter;
                button.Left -= Leave;
            }
        });

        void Leave(PointerEvent pointer) => tell(-1);
    }
}

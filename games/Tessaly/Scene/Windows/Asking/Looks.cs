namespace GameScene.Tessaly;

/// <summary>Tells which of some buttons a player looks at: the one below the mouse, or the one that a controller points at.</summary>
internal static class Looks
{
    /// <param name="tell">Hears its number, or -1 for none.</param>
    public static IDisposable Follow(MenuEventReceiver receiver, IReadOnlyList<VelkButton> buttons, Action<int> tell)
    {
        var isOver = false;
        foreach (var (i, button) in buttons.Index())
        {
            button.Raw.Entered += _ => Tell(i);
            button.Raw.Left += _ => Tell(-1);
        }
        var following = receiver.Selecting.Subscribe(focus => Tell(buttons.Index().FirstOrDefault(button => button.Item == focus, (-1, null!)).Index));
        return Disposable.Create(() =>
        {
            isOver = true;
            following.Dispose();
        });

        void Tell(int number)
        {
            if (!isOver)
                tell(number);
        }
    }
}

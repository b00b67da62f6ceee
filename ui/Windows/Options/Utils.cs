namespace Ui.Window;

public static class Utils
{
    /// <summary>Opens a page over another, which waits until it has closed. One that is gone meanwhile opens none.</summary>
    /// <param name="selfIsToplevel">False to hide all of the waiting page, not only its buttons.</param>
    public static async Task Open<T>(IModel model, IWindow self, T window, bool selfIsToplevel)
        where T : OptionsWindowBase
    {
        var opened = await model.OpenWhenPossible(window, WindowLayer.Options, self.Root.Lifetime);
        self.Root.Active = selfIsToplevel;
        try
        {
            using (model.ReduceDisableInputs())
                await opened.OnCloseAsync(self.Root.Lifetime);
        }
        finally
        {
            if (!self.Root.IsDestroyed)
                self.Root.Active = true;
        }
    }
}

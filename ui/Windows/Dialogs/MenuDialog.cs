namespace Ui.Window;

/// <summary>Questions and notices of the menus.</summary>
internal static class MenuDialog
{
    /// <summary>For use within a click: ends when the question has been answered and is gone.</summary>
    public static async Task<bool> Ask(IModel model, DialogType type, MessageDialogText question, params object[]? args)
    {
        Core.Host.Presses.NoteAsking();
        var dialog = (await MessageDialogWindow.Open(model, type, question, args)).View;
        DialogResult answer;
        using (model.ReduceDisableInputs())
            answer = await dialog.Result;
        await dialog.WaitClose();
        return answer == DialogResult.Ok;
    }

    /// <summary>Ends when the notice can be read.</summary>
    public static Task Tell(IModel model, MessageDialogText notice, params object[]? args) =>
        MessageDialogWindow.Open(model, DialogType.CloseOnly, notice, args);
}

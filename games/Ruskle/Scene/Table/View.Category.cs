namespace GameScene.Ruskle;

/// <content>Everybody wishes for something to draw, and learns the word or that there is one.</content>
public sealed partial class View
{
    private async Task ChooseCategory(ChooseCategory choose, CancellationToken token)
    {
        var categories = await windows.OpenCategories(token);
        await categories.Show(choose.Board.CategoryOptions, token, SkipToken);
        window.ShowThinking(choose.Board.Players.Keys);
        StartTime(isOwn: match.MyPlayerIds.Count > 0);
    }

    private void ChooseCategoryUpdate(ChooseCategoryUpdate update)
    {
        window.ShowThinking(update.Board.Players.Keys.Except(update.Board.CategoryVotes.Keys));
        if (IsHere(update.Board.Players[update.Input.Player]))
            windows.Categories!.ShowChosen(update.Input.Category);
    }

    private async Task ChooseCategoryResult(ChooseCategoryResult result, CancellationToken token)
    {
        window.ShowThinking([]);
        windows.Time.Hide();
        await windows.Categories!.Close(token, SkipToken);
        await Wait(0.2f, token);
        await MoveCamera(TableScene.Near, token);

        // Who comes late sees the own role beside the paper.
        if (match.IsSynced)
            await windows.ShowRoles(result.Board, token, SkipToken);
        sounds.Stop(1);
        await Wait(0.2f, token);
    }
}

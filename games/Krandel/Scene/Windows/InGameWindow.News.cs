namespace GameScene.Krandel.Window;

/// <content>What people read who have nothing to decide.</content>
public sealed partial class InGameWindow
{
    /// <summary>What those without a decision wait for; none to be silent again.</summary>
    public void Tell(KrandelText? tale)
    {
        if (tale is { } told)
            Ui.Tale.Text.Text = Text.Get(told);
        (Ui.Tale.Root.Active, Ui.Tale.Root.Transform.LocalScale) = (tale != null, Vector3.One);
    }

    /// <summary>Whose time is over reads what the game did for them.</summary>
    public Task TellDecided(IGameInputEvent move) => TellNews(move switch
    {
        InputActionUpdateKrandel => Text.Get(KrandelText.TimeOverKrandel),
        InputDiscardCard discard => Text.Get(KrandelText.TimeOverDiscard, discard.Card),
        InputBetOnPlayer support => Text.Get(KrandelText.TimeOverSupport, players[support.Target].Name),
        _ => Text.Get(KrandelText.TimeOverPass),
    }, Ui.Root.Lifetime);

    /// <param name="seen">Whose card those who watch see; none where they see nobody's.</param>
    public Task TellWatching(PlayerId? seen, CancellationToken cancellationToken, SkipToken skip) => TellNews(
        seen is { } player ? Text.Get(KrandelText.WatchHand, players[player].Name) : Text.Get(KrandelText.WatchNone), cancellationToken, skip);

    private Task TellNews(string news, CancellationToken cancellationToken, SkipToken skip = default)
    {
        Ui.News.Text.Text = news;
        return Ui.News.Show(ReadingSeconds + 0.5f, cancellationToken, skip);
    }
}

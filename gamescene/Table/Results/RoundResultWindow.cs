using Ui.Text;

namespace GameScene;

/// <summary>A player's place and points at one moment.</summary>
public readonly record struct Standing(int Rank, int Points)
{
    /// <summary>Nobody leads with nothing.</summary>
    public bool IsCrowned => Rank == 1 && Points > 0;
}

/// <summary>What a round has changed for a player.</summary>
public sealed record RoundResultRow(IPlayer Player, Standing Before, Standing Now)
{
    public int Gain => Now.Points - Before.Points;
}

/// <summary>What is heard when the list opens, at each row, when the gains appear, and when the rows change places.</summary>
/// <param name="NoGain">Instead, when nobody has gained anything.</param>
public sealed record RoundResultSounds(Se Open, Se Row, Se Gain, Se NoGain, Se Update);

/// <summary>What the round has changed: everybody's gain, and then the rows change places.</summary>
/// <param name="heading">Above the rows, where there is one.</param>
/// <param name="places">In the order in which equals stand.</param>
public class RoundResultWindow<TUi>(ILobbyModel model, string heading, IReadOnlyList<RoundResultRow> places, RoundResultSounds sounds)
    : DisposableDisposer, IWindowView<TUi, UiText>, INoBarrier
    where TUi : RoundGainsUiElements, IWindowUiElements
{
    private const float Seconds = 0.5f;
    private const float Stagger = 0.05f;

    private readonly Dictionary<RoundResultRow, RoundGainsPlayerUiElements> rows = [];
    private VelkText title = null!;

    /// <summary>Everybody's gain is shown, also if it is none.</summary>
    protected virtual bool ShowsNoGain => false;

    /// <summary>Shows how it was before the round.</summary>
    public Task<IEventReceiver?> LoadAsync(IWindow window, TUi ui, ICategoryTranslator<UiText> text)
    {
        title = ui.Title;
        title.Text = heading;
        using var edit = ui.Players.Edit();
        foreach (var place in places.OrderBy(place => place.Before.Rank))
            Fill(rows[place] = edit.Create(), place);
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <param name="updateScore">Brings the scores of the seats up to date, while the rows change places.</param>
    /// <param name="stopMusic">Called shortly before the end.</param>
    public async Task Show(Func<Task> updateScore, CancellationToken cancellationToken, SkipToken skipToken, Action? stopMusic = null)
    {
        var order = rows.Keys.ToArray();
        title.Object.Active = false;
        foreach (var row in rows.Values)
            row.Root.Transform.LocalScale = Vector3.Zero;
        await Wait(0.5f);
        SoundHolder.Play(sounds.Open, skipToken);
        await Task.WhenAll(title.Object.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken), Scale(1, Ease.OutBack, sounds.Row));
        await Wait(0.2f);
        var changed = order.Where(place => place.Gain != 0).ToArray();
        SoundHolder.Play(changed.Length > 0 ? sounds.Gain : sounds.NoGain, skipToken);
        var told = ShowsNoGain ? order : changed;
        await Task.WhenAll(told.Select(place => rows[place].Delta.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken)));
        if (changed.Length > 0)
        {
            await Wait(0.5f);
            SoundHolder.Play(sounds.Update, skipToken);
            await Task.WhenAll(Sort(), updateScore());
        }
        await Wait(3);
        stopMusic?.Invoke();
        await Task.WhenAll(title.Object.PopOut(Seconds, cancellationToken, skipToken), Scale(0, Ease.InBack, Se.None));

        Task Wait(float seconds) => Tween.Wait(seconds, cancellationToken, skipToken);

        // From the last row up.
        Task Scale(float scale, Ease ease, Se sound) => Task.WhenAll(order.Reverse().Select(async (place, number) =>
        {
            await Wait(Stagger * number);
            SoundHolder.Play(sound, skipToken);
            await rows[place].Root.Transform.ScaleTo(scale, Seconds, ease, cancellationToken, skipToken);
        }).ToArray());

        async Task Sort()
        {
            Vector2[] slots = [.. order.Select(place => rows[place].LayoutRect.AnchoredPosition)];
            order = [.. places.OrderBy(place => place.Now.Rank)];
            foreach (var place in order.Reverse())
            {
                Write(rows[place], place.Now);
                rows[place].Root.Transform.MoveToFront();
            }
            await Task.WhenAll([
                .. order.Zip(slots, (place, slot) =>
                    rows[place].LayoutRect.SlideTo(slot, Seconds, Ease.InOutQuart, cancellationToken, skipToken)),
                UiAnimation.CrownAnimation(order.Select(place => (rows[place].Crown, place.Now.IsCrowned)), cancellationToken, skipToken)]);
        }
    }

    protected virtual void Fill(RoundGainsPlayerUiElements row, RoundResultRow place)
    {
        row.Icon.Icon = UserIcon.Get(place.Player.Icon, place.Player.Color);
        row.Name.Text = $"{place.Player.Name}";
        row.Self.Active = place.Player.IsOwnAlone(model);
        Write(row, place.Before);
        row.Crown.Active = place.Before.IsCrowned;
        (row.Delta.Active, row.DeltaText.Text) = (false, $"{place.Gain:+0;−0}");
        if (place.Gain <= 0)
            row.DeltaBase.Paint(place.Gain < 0 ? RoundResultLayout.Loss : Palette.Quiet);
    }

    private static void Write(RoundGainsPlayerUiElements row, Standing standing) =>
        (row.Rank.Text, row.Score.Text) = ($"{standing.Rank}", $"{standing.Points:0;−0}");
}

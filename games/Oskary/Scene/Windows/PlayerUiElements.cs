/*
 * Shows one seat: the score with its limit, the detective's chip and a row of look marks. The
 * constructor leaves the chip and the marks hidden; SetPictures hands out the sprites and
 * ShowLooks pops the marks in. SetScore colours the score and starts or stops the Blink loop,
 * which runs by itself until the token source kept in blinking is cancelled.
 */
namespace GameScene.Oskary;

/// <summary>A seat, with the detective's colour and what was looked at in this round.</summary>
public sealed class PlayerUiElements : SeatUiElements
{
    private const float Seconds = 0.3f;

    /// <summary>
    /// Set while a blink is wanted; StartBlinkScore returns early on it, so repeated calls don't
    /// start a second loop.
    /// </summary>
    private CancellationTokenSource? blinking;

    public PlayerUiElements(UiMapper mapper)
        : base(mapper)
    {
        ScoreMax = mapper.Get<VelkText>("Score Max");
        // The limit is the chip that ends the game, one more than MaxIneptChips: with 4 the text
        // is "/5".
        ScoreMax.Text = $"/{Constant.MaxIneptChips + 1}";
        DetectiveChip = mapper.Get<VelkImage>("Detective Chip");
        DetectiveChip.SetActive(false);
        Look = [.. Enumerable.Range(1, Constant.Suspects).Select(suspect => mapper.Child<PlayerLookItemUiElements>($"Look {suspect}"))];
        ClearLooks();
    }

    public VelkImage DetectiveChip { get; }

    public VelkText ScoreMax { get; }

    /// <summary>One for each suspect.</summary>
    public PlayerLookItemUiElements[] Look { get; }

    public void SetPictures(Pictures pictures, DetectiveChip color)
    {
        DetectiveChip.Picture = pictures.Chip(color);
        foreach (var item in Look)
            (item.Look.Picture, item.NonLook.Picture, item.Select.Picture) = (pictures.Seen, pictures.Unseen, pictures.Accused);
    }

    /// <summary>The more wrong chips, the redder; who can take only one more blinks.</summary>
    public void SetScore(int chips)
    {
        Score.Text = $"{chips}";
        Score.Color = ScoreMax.Color = Window.InGameWindow.ColorForScore(chips);
        // Equal, not at least: with a maximum of 4 the score is steady at 3, blinks at 4 and is
        // steady again at 5.
        if (chips == Constant.MaxIneptChips)
            StartBlinkScore();
        else
            StopBlinkScore();
    }

    public void StopBlinkScore()
    {
        // Blink has no other way out than this token, and its finally block then restores the full
        // alpha.
        blinking?.Cancel();
        blinking = null;
    }

    public void ClearLooks()
    {
        foreach (var item in Look)
            item.Root.Active = false;
    }

    /// <summary>Shows which suspects the player could look at.</summary>
    public Task ShowLooks(int unseenIndex, CancellationToken cancellationToken, SkipToken skipToken) =>
        Task.WhenAll(Look.Select((item, suspect) =>
        {
            // The index counts from 0 while the element names count from 1, so 0 marks "Look 1" as
            // unseen. An index that fits no suspect, such as -1, shows them all as seen.
            item.Look.SetActive(suspect != unseenIndex);
            item.NonLook.SetActive(suspect == unseenIndex);
            item.Select.SetActive(false);
            return item.Root.PopIn(Seconds, Ease.OutQuart, cancellationToken, skipToken);
        }).ToArray());

    private void StartBlinkScore()
    {
        if (blinking != null)
            return;
        // Linked to the root's lifetime, so the loop also ends when the seat goes away without
        // StopBlinkScore.
        blinking = CancellationTokenSource.CreateLinkedTokenSource(Root.Lifetime);
        Blink(blinking.Token).Detach();
    }

    private async Task Blink(CancellationToken token)
    {
        try
        {
            while (true)
            {
                // Alpha swings between 0.5 and 1 once in 2 units of Core.Time: 1 at 0.5, and 0.5
                // at 1.5.
                Show(0.75f + 0.25f * MathF.Sin(MathF.PI * Core.Time));
                await Frame.Next(token);
            }
        }
        finally
        {
            Show(1);
        }

        // Only the alpha is replaced, so a colour that SetScore assigns during a blink is kept.
        void Show(float alpha) => Score.Color = ScoreMax.Color = Score.Color.WithAlpha(alpha);
    }
}

public sealed class PlayerLookItemUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Look { get; } = mapper.Get<VelkImage>("Look");
    public VelkImage NonLook { get; } = mapper.Get<VelkImage>("Non Look");
    public VelkImage Select { get; } = mapper.Get<VelkImage>("Selected");
}

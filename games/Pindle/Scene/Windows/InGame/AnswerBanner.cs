/*
 * Shows a banner with the outcome of a guess and, where there are points to explain, a paper that
 * adds them up. The public Show picks words and lines by who is looking: a single guesser, a
 * shared screen, the face maker or an onlooker. The local Show sets the label and plays the sound,
 * and Run animates it all, taking each step from one budget of WholeSeconds so that every variant
 * lasts equally long.
 */
namespace GameScene.Pindle.Window;

/// <summary>Tells whoever looks on whether the guess was right, and where the points come from.</summary>
internal sealed class AnswerBanner(AnswerUiElements ui, CardRow cards, ICategoryTranslator<PindleText> text)
{
    private const float Seconds = 0.4f;
    private const float Stagger = 0.05f;
    private const float WholeSeconds = 5;

    /// <param name="viewer">The only player of this device, who guessed; none for all others.</param>
    /// <param name="isShared">All look at this screen.</param>
    /// <param name="isMaker">The only player of this device made the face.</param>
    public Task Show(Board board, Player? viewer, bool isShared, bool isMaker, CancellationToken token, SkipToken skip)
    {
        var (correct, wrong) = (board.CorrectAnswered.Count, board.WrongAnswered.Count);

        // Whoever was right stands on the right card.
        ui.IsScoreAtLeft = cards.IsAtRight(board.CorrectCard);
        if (viewer != null)
        {
            var isFirst = viewer.WasFirstAnswererAtLastGainPoint;
            // Points in this round are what tells a right guess from a wrong one.
            return viewer.LastGainPoint > 0
                ? Show(
                    true, isFirst ? PindleText.AnswerCorrectFirst : PindleText.AnswerCorrect, PindleText.ScoreTitleCommon, Guesser(isFirst))
                : Show(false, PindleText.AnswerIncorrect, default, []);
        }
        // A shared screen lists a guesser's points without the extra one for the first, and the
        // maker's apart. An onlooker gets no lines, and so no paper.
        return correct == 0 ? Show(false, PindleText.AnswerMakerIncorrect, default, [])
            : isShared ? Show(true, PindleText.AnswerMakerCorrect, PindleText.ScoreTitleCorrect, Guesser(false), (PindleText.ScoreLineMaker, $"+{correct}"))
            : Show(true, PindleText.AnswerMakerCorrect, PindleText.ScoreTitleCommon, isMaker ? Maker() : []);

        // With two wrong guesses the first to be right sees +1, +2, +1 and 4, the others +1, +2
        // and 3. The total is worked out here and not read from LastGainPoint, so a change to the
        // scoring must be made here too.
        List<(PindleText, string)> Guesser(bool isFirst) =>
        [
            (PindleText.ScoreLineCorrect, "+1"), (PindleText.ScoreLineNumOfIncorrect, $"+{wrong}"),
            .. isFirst ? [(PindleText.ScoreLineFirst, "+1")] : Array.Empty<(PindleText, string)>(),
            (PindleText.ScoreLineTotal, $"{wrong + (isFirst ? 2 : 1)}"),
        ];

        // One point for each right guess: three of them give +3 and a total of 3.
        List<(PindleText, string)> Maker() =>
            [(PindleText.ScoreLineNumOfCorrect, $"+{correct}"), (PindleText.ScoreLineTotal, $"{correct}")];

        // Where lines is empty the title may be default, because Run then never reads it.
        Task Show(
            bool isGood, PindleText words, PindleText title, IReadOnlyList<(PindleText, string)> lines, (PindleText, string)? apart = null)
        {
            var (banner, label) = isGood ? (ui.Correct, ui.CorrectText) : (ui.Incorrect, ui.IncorrectText);
            label.Text = text.Get(words, correct);
            SoundHolder.Play(isGood ? Se.PindleAnswerIsCorrect : Se.PindleAnswerIsWrong, skip);
            return Run(banner, isGood, title, lines, apart, token, skip);
        }
    }

    private async Task Run(
        SceneObject banner, bool isGood, PindleText title, IReadOnlyList<(PindleText Text, string Value)> lines,
        (PindleText Text, string Value)? apart, CancellationToken token, SkipToken skip)
    {
        // Time to stand still, with one pop in and one pop out already taken off: 5 - 0.8 = 4.2 s.
        var left = WholeSeconds - 2 * Seconds;
        if (isGood)
            await banner.PopIn(Seconds, Ease.OutBack, token, skip);
        else
            await Fall();
        if (lines.Count > 0)
            await ShowScore();
        await Tween.Wait(left, token, skip);
        await Task.WhenAll(
            banner.PopOut(Seconds, token, skip), lines.Count > 0 ? ui.Score.PopOut(Seconds, token, skip) : Task.CompletedTask);

        // Takes two times Seconds where PopIn takes one, so another 0.4 s comes off: 0.8 + 3.8 +
        // 0.4 = 5. The tween only scales, hence Active is set here.
        Task Fall()
        {
            (banner.Active, left) = (true, left - Seconds);
            return Tween.Run(1.2f, 1, 2 * Seconds, Ease.OutElastic, scale => banner.Transform.LocalScale = new Vector3(scale), token, skip);
        }

        async Task ShowScore()
        {
            ui.SetScore(
                text.Get(title), [.. lines.Select(line => (text.Get(line.Text), line.Value))],
                apart is { } other ? (text.Get(other.Text), other.Value) : null);
            // SetScore has just made the lines; at zero size they don't show up with the paper but
            // pop in one by one after it. Apart isn't among them and comes with the paper.
            foreach (var line in ui.Lines.Elements)
                line.Root.Transform.LocalScale = Vector3.Zero;
            await ui.Score.PopIn(Seconds, Ease.OutBack, token, skip);
            await Task.WhenAll(ui.Lines.Elements.Index().Select(line => Pop(line.Item.Root, Stagger * line.Index)).ToArray());
            // The paper, the last line's delay and its pop: four lines take 0.4 + 0.15 + 0.4 =
            // 0.95 s and leave 3.25 of 4.2.
            left -= 2 * Seconds + Stagger * (lines.Count - 1);
        }

        async Task Pop(SceneObject line, float after)
        {
            await Tween.Wait(after, token, skip);
            await line.PopIn(Seconds, Ease.OutBack, token, skip);
        }
    }
}

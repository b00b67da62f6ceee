namespace GameScene.Glimmet.Window;

/// <summary>Words over a place of the picture, and points that fly from there to their player.</summary>
public sealed class ScoreEffects(SpotUiElements ui, ICategoryTranslator<GlimmetText> text)
{
    /// <summary>In units of the canvas.</summary>
    private const float Above = 46;
    private const float Header = 46;

    /// <summary>Two points that fly at once lie beside each other first.</summary>
    private const float Beside = 22;

    private IReadOnlyDictionary<PlayerId, PlayerUiElements> panels = new Dictionary<PlayerId, PlayerUiElements>();

    public void SetPlayer(IReadOnlyDictionary<PlayerId, PlayerUiElements> plates) => panels = plates;

    /// <summary>A right answer, with a point for whoever found the line, and a second one for whoever hid it well enough.</summary>
    /// <param name="place">On the screen.</param>
    public async Task SpotUpdateScore(
        Player finder, Player? hider, Vector2 place, CancellationToken token, SkipToken skip)
    {
        var color = hider != null ? ViewConstant.ThemeColorSecondHalf : ViewConstant.ThemeColorFirstHalf;
        var word = Say(GlimmetText.WordGetCorrect, color, place);
        SoundHolder.Play(Se.GlimmetAnswerCorrect, skip);
        await Show(word, token, skip);
        SoundHolder.Play(hider != null ? Se.GlimmetAnswerScoreSecond : Se.GlimmetAnswerScoreFirst, skip);
        var aside = new Vector2(hider == null ? 0 : Beside * ui.Root.Rect.Scale.X, 0);
        await Task.WhenAll(
            AcquireScore(finder, 1, color, place + aside, token, skip),
            hider == null ? Task.CompletedTask : AcquireScore(hider, 1, color, place - aside, token, skip, isHeard: false));
        await TakeAway(word, token, skip);
    }

    /// <summary>What nobody found earns points by its size.</summary>
    public async Task ResultUpdateScore(Player hider, int score, DifferenceSize size, Vector2 place, CancellationToken token, SkipToken skip)
    {
        var color = ViewConstant.GetColor(size);
        var word = Say(GlimmetText.WordGetBoldness, color, place);
        SoundHolder.Play(size == DifferenceSize.Huge ? Se.GlimmetAnswerBold3P : Se.GlimmetAnswerBold2P, skip);
        await Show(word, token, skip);
        SoundHolder.Play(size == DifferenceSize.Huge ? Se.GlimmetResultScoreAdd3P : Se.GlimmetResultScoreAdd2P, skip);
        await AcquireScore(hider, Constant.SizeToPoint(size), color, place, token, skip, score);
        await TakeAway(word, token, skip);
    }

    /// <summary>Then there is time to read who has to wait.</summary>
    /// <param name="freeze">Shows at the plate for how long.</param>
    public async Task IncorrectAnimation(Action freeze, Vector2 place, CancellationToken token, SkipToken skip)
    {
        var word = Say(GlimmetText.WordGetIncorrect, ViewConstant.ThemeColorIncorrect, place);
        SoundHolder.Play(Se.GlimmetAnswerIncorrect, skip);
        await Show(word, token, skip);
        await Tween.Wait(0.7f, token, skip);
        await TakeAway(word, token, skip);
        SoundHolder.Play(Se.GlimmetAnswerPenalty, skip);
        freeze();
        await Tween.Wait(3.2f, token, skip);
    }

    /// <param name="score">What the plate shows then, where the rules know more already.</param>
    /// <param name="isHeard">Of two that fly at once, only one is.</param>
    private async Task AcquireScore(
        Player player, int points, Color color, Vector2 place, CancellationToken token, SkipToken skip, int? score = null, bool isHeard = true)
    {
        var silence = isHeard ? skip : SkipToken.Always;
        var chip = ui.ScoreDeltaTemplate.Duplicate();
        (chip.Text.Text, chip.Base.Color) = ($"+{points}", color);
        Put(chip, place, 0);
        await chip.Root.PopIn(0.4f, Ease.OutBack, token, skip);
        await Tween.Wait(0.6f, token, skip);
        SoundHolder.Play(Se.GlimmetAnswerScoreMove, silence);
        var (number, from) = (panels[player.Id].Score, chip.Root.Transform.Position);
        var arc = chip.Root.Rect.Scale.Y * 60;
        await Tween.Run(
            0.7f, Ease.InOutSine,
            way => chip.Root.Transform.Position = Vector3.Lerp(from, number.Transform.Position, way) + new Vector3(0, arc * 4 * way * (1 - way), 0),
            token, skip);
        await TakeAway(chip, token, skip);
        SoundHolder.Play(Se.GlimmetAnswerScoreAdd, silence);
        UiAnimation.Gain(number, $"{score ?? player.Score}", skip, (color, Palette.Ink)).Detach();
        await Tween.Wait(0.8f, token, skip);
    }

    private static async Task Show(TagUiElements word, CancellationToken token, SkipToken skip)
    {
        await word.Root.PopIn(0.4f, Ease.OutBack, token, skip);
        await Tween.Wait(0.3f, token, skip);
    }

    private TagUiElements Say(GlimmetText word, Color color, Vector2 place)
    {
        var tag = ui.ScoreResultTemplate.Duplicate();
        (tag.Text.Text, tag.Base.Color) = (text.Get(word), color);
        tag.Root.Active = true;
        Put(tag, place, Above);
        return tag;
    }

    private static async Task TakeAway(TagUiElements tag, CancellationToken token, SkipToken skip)
    {
        await tag.Root.PopOut(0.4f, token, skip);
        tag.Root.Destroy();
    }

    /// <summary>Above the place, on the screen and below the line that says what it is about.</summary>
    private void Put(TagUiElements tag, Vector2 place, float above)
    {
        var (unit, screen) = (ui.Root.Rect.Scale.X, Core.Host.Scene.Screen.Size);
        var half = tag.Root.Rect.Size * unit / 2 + new Vector2(6 * unit);
        var highest = screen - half - new Vector2(0, Header * unit);
        tag.Root.Transform.Position = new Vector3(Vector2.Clamp(place + new Vector2(0, above * unit), half, highest), 0);
    }
}

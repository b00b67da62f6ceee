/*
 * Shows two options over an explorer and then the one that was chosen. Show comes first and
 * prepares the texts; only for the others does it also let both pop up and hover. Choose ends the
 * hovering, brings the chosen option to the middle and hides everything. The field hovering links
 * the two calls: it is set while a choice is open and null otherwise.
 */
namespace GameScene.Tessaly;

/// <summary>Over an explorer the others see what its player chooses from, and then everybody what was chosen.</summary>
public sealed class Options
{
    /// <summary>
    /// Half an option's width of 112 is 56, so 58 leaves a gap of 4 between the two.
    /// </summary>
    public const float Aside = 58;

    private readonly InGameUiElements ui;
    private readonly ICategoryTranslator<TessalyText> texts;
    private CompositeDisposable? hovering;

    public Options(InGameUiElements ui, ICategoryTranslator<TessalyText> texts)
    {
        (this.ui, this.texts) = (ui, texts);
        ui.OptionPair.Add(new KeepInScreen { Area = ui.OptionArea });
    }

    /// <param name="isOwn">The player of this device has buttons for it.</param>
    public async Task Show(
        SceneObject explorer, bool isOwn, TessalyText first, TessalyText second, CancellationToken cancellationToken, SkipToken skipToken)
    {
        hovering?.Dispose();
        // It is set even for the own player, where nothing hovers, because Choose takes null to
        // mean that nothing was shown.
        hovering = [];
        (ui.OptionRoot.Active, ui.OptionRoom.Active) = (true, !isOwn);
        ui.OptionRoot.Rect.Follow3dObject(explorer, new Vector2(0, 39), new Vector3(0, 0.3f, 0));
        if (isOwn)
        {
            // Both stay hidden, in the middle and at scale zero, with their texts ready for when
            // Choose makes one of them active.
            foreach (var (option, text) in ui.Options.Zip([first, second]))
            {
                (option.Text.Text, option.Root.Active) = (texts.Get(text), false);
                (option.Root.Transform.LocalPosition, option.Root.Transform.LocalScale) = (default, default);
            }
            return;
        }
        (ui.Options[0].DefaultLocalPosition, ui.Options[1].DefaultLocalPosition) = (new(-Aside, 0, 0), new(Aside, 0, 0));
        SoundHolder.Play(Se.TessalyChoicePop, skipToken);
        await ChoicePatternAlpha.Show(
            [(ui.Options[0], texts.Get(first)), (ui.Options[1], texts.Get(second))], hovering, cancellationToken, skipToken);
    }

    /// <summary>Does nothing where nothing was shown.</summary>
    public async Task Choose(int number, CancellationToken cancellationToken, SkipToken skipToken)
    {
        if (hovering == null)
            return;
        // The hovering must end before the option is moved, or both would set its position. With
        // null a second call does nothing.
        hovering.Dispose();
        hovering = null;
        SoundHolder.Play(Se.TessalyChoiceSelect, skipToken);
        var chosen = ui.Options[number].Root;
        (chosen.Active, ui.OptionRoom.Active) = (true, false);
        await Task.WhenAll(
            chosen.Transform.MoveLocalAxisTo(0, 0, 0.3f, Ease.OutBack, cancellationToken, skipToken),
            ChoicePatternAlpha.Confirm(ui.Options, number, cancellationToken, skipToken));
        // The root goes only after both animations have ended, as it would take the option with
        // it.
        ui.OptionRoot.Active = false;
    }
}

/*
 * Plays the guiding texts of an imaginary auction over and over on a table with four pieces. Run
 * builds everything once, in the order window, table, pieces, titles, balloons and choices, and
 * then loops through showing and hiding them. Each balloon hangs on a box that follows its piece
 * on the screen. The texts come from GuideTexts in the language that the host has when the sample
 * is created.
 */
using System.Numerics;
using GameScene;
using GameScene.StageComponent;
using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using Ludaro.Ui.Pieces;
using R3;
using Ui;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>
/// What tells players about a game, in the order in which they would see it: a phase with its title and description, balloons over the
/// pieces, what somebody is choosing from. Then it begins anew.
/// </summary>
internal sealed class GuideSample(GameHost host)
{
    /// <summary>
    /// The order counts: balloons go to the pieces by index, and the player's plate takes its
    /// colour from piece 1, which carries the balloon "Mine".
    /// </summary>
    private static readonly (string Color, float X, float Z)[] Pieces =
        [("2B8FE6", -0.3f, 0.4f), ("E3323F", 1.05f, 0.4f), ("FFE310", 0.9f, -0.4f), ("8B10E8", -0.25f, -0.4f)];

    private readonly GuideTexts texts = new(host.Fonts.Language);
    /// <summary>
    /// This field and the four below are filled by Run and AddBalloons; nothing may read them
    /// before that.
    /// </summary>
    private SceneObject window = null!;
    private NaviUiElements everybody = null!;
    private SelfOtherNaviUiElements mine = null!;
    private SelfOtherNaviUiElements others = null!;
    private AvatarNaviUiElements about = null!;

    /// <summary>
    /// Makes a new array from the current fields at each read, so it holds nulls until AddBalloons
    /// has assigned them.
    /// </summary>
    private INaviUiElements[] Balloons => [everybody, mine, others, about];

    public async Task Run()
    {
        window = (await WindowSample.Begin(host, withGround: false)).Object.Cover("Guides");
        var table = new TableSample(host);
        await table.Lay();
        // ToArray places the pieces now and once; a lazy query would place them again at each
        // enumeration.
        var heads = Pieces.Select((piece, i) =>
        {
            var figure = table.PlaceExplorer($"Piece {i}", Color.Hex(piece.Color), space: 0);
            figure.Transform.Position = new Vector3(piece.X, 0, piece.Z);
            return Over(figure);
        }).ToArray();
        var title = UiMapper.Map<PhaseTitleUiElements>(window.PhaseTitle("Phase Title", new(0.5f, 1), new(0, -12)));
        var phase = UiMapper.Map<PhaseDescUiElements>(window.Description("Phase Description", new(0.5f, 1), new(0, -70)));
        var description = UiMapper.Map<DescriptionUiElements>(window.Description("Description", new(0.5f, 0), new(0, 14)));
        AddBalloons(heads);
        var choices = AddChoices();
        while (true)
        {
            await title.Show(texts.Get(GuideText.Phase));
            await phase.Show(texts.Get(GuideText.PhaseDescription));
            WriteBalloons();
            // The four appear together, and the loop waits for the slowest. Comparing references
            // marks just the player's own balloon as self.
            await Task.WhenAll(Balloons.Select(balloon => balloon.Navi!.Show(isSelf: balloon == mine)));
            await Frame.Delay(4);
            await Task.WhenAll(Balloons.Select(balloon => balloon.Navi!.Hide()));
            description.Text.Text = texts.Get(GuideText.Description);
            // Description and choice run side by side and the pass goes on when both are done, so
            // the title stays up until the choice is confirmed.
            await Task.WhenAll(description.Show(4), Choose(choices));
            await title.Hide();
        }
    }

    /// <summary>A place over a piece, from which a balloon can move.</summary>
    private SceneObject Over(SceneObject piece)
    {
        var place = window.Box($"Over {piece.Name}", Build.Middle, default, default);
        // Aims at a point 0.22 above the piece and adds 18 on the canvas, so the balloon doesn't
        // cover it.
        place.Rect.Follow3dObject(piece, new Vector2(0, 18), new Vector3(0, 0.22f, 0), keepInScreen: true);
        return place;
    }

    private void AddBalloons(SceneObject[] heads)
    {
        everybody = UiMapper.Map<NaviUiElements>(heads[0].GuideBalloon("Everybody", new(0.5f, 0), default));
        mine = UiMapper.Map<SelfOtherNaviUiElements>(heads[1].SelfOtherBalloon("Mine", new(0.5f, 0), default));
        others = UiMapper.Map<SelfOtherNaviUiElements>(heads[2].SelfOtherBalloon("Others", new(0.5f, 0), default));
        about = UiMapper.Map<AvatarNaviUiElements>(heads[3].AvatarBalloon("About", new(0.5f, 0), default));
        // Needs all four fields, and has to be done before Run uses their Navi.
        foreach (var balloon in Balloons)
            balloon.SetupNaviComponent(enableAnimation: true);
    }

    private void WriteBalloons()
    {
        var (_, name, icon, _) = SamplePeople.Get(2);
        everybody.SetText(texts, GuideText.Everybody);
        mine.SetText(texts, self: true, GuideText.Mine, GuideText.Others);
        others.SetText(texts, self: false, GuideText.Mine, GuideText.Others);
        // The colour is that of piece 3, 8B10E8, over which this balloon hangs; change both
        // together. The name is passed twice, once for the player and once to fill {0} in the
        // text.
        about.SetText(new NpcPlayer(name, icon, new Color32(0x8B, 0x10, 0xE8, 0xFF), default, 0), texts, GuideText.About, name);
    }

    /// <summary>Beside the plate of a player.</summary>
    private ChoicePatternAlphaUiElements[] AddChoices()
    {
        var size = new Vector2(112, 35);
        var plate = window.Box("Player", new(0, 0.5f), new(12, 20), size).With(Build.Paper());
        plate.Box("Icon", new(0, 0.5f), new(2, 0), new(31, 31)).With(new Panel { Color = Color.Hex(Pieces[1].Color) })
            .Box("Image", Build.Middle, default, new(29, 29)).With(new Image { Sprite = UserIcon.Get(SamplePeople.Get(1).Icon) });
        plate.Text("Name", "Otto", 11.5f, Palette.Ink, new(0, 0.5f), new(38, 0), new(64, 15), HorizontalAlignment.Left);
        // Starts 20 to the right of the plate's width, and serves as the pattern for the three
        // items below.
        var template = UiMapper.Map<ChoicePatternAlphaUiElements>(
            window.ChoiceItem("Choice", new(0, 0.5f), new(size.X + 20, 20)));
        // Rows 1, 0 and -1 put the items 36 above, level with and 36 below the template, so the
        // first array entry is on top.
        return [.. new[] { 1, 0, -1 }.Select(row =>
        {
            var item = template.Duplicate();
            item.DefaultLocalPosition = template.RectTransform.LocalPosition + new Vector3(0, row * 36, 0);
            return item;
        })];
    }

    private async Task Choose(ChoicePatternAlphaUiElements[] choices)
    {
        // Lives for one pass: what Show adds to it is disposed after the confirmation instead of
        // piling up with each repetition.
        using var thinking = new CompositeDisposable();
        GuideText[] answers = [GuideText.Raise, GuideText.Fold, GuideText.Think];
        // Pairs items and answers by position and stops at the shorter list, so a fourth answer
        // would need a fourth item from AddChoices.
        await ChoicePatternAlpha.Show([.. choices.Zip(answers, (item, answer) => (item, texts.Get(answer)))], thinking);
        await Frame.Delay(4);
        // Index 0 is the top item, so the answer is Raise each time.
        await ChoicePatternAlpha.Confirm(choices, 0);
    }
}

/*
 * Shows a long list with a name field and two buttons, and opens an InviteWindow over itself for
 * the chosen guest. LoadAsync writes the texts, hooks up the clicks and returns the receiver that
 * steers the focus; a click on a row and one on the random button both end in Invite.
 * GuestsUiElements and GuestRow find the controls by the paths that GuestsLayout builds.
 */
using Ludaro.Engine;
using R3;
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;

namespace Ludaro.Stage.Samples.Stack;

/// <summary>Ten thousand guests to choose from.</summary>
internal sealed class GuestsWindow(IModel model) : DisposableDisposer, IWindowView<GuestsUiElements, UiText>
{
    private const int Count = 10_000;

    /// <summary>
    /// Ten names serve all guests: the index modulo 10 picks one, so index 23 is Bento with number
    /// 24.
    /// </summary>
    private static readonly string[] Names = ["Mira", "Otto", "Pip", "Bento", "Sage", "Yuki", "Nuri", "Tessa", "Milo", "Ada"];

    public Task<IEventReceiver?> LoadAsync(IWindow window, GuestsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Title.Text = "Who comes along?";
        // Called with a row and the index it is to show. The click handler keeps that index and is
        // tied to the row by AddTo.
        ui.Guests.Show(Count, (row, index) =>
        {
            row.Name.Text = Names[index % Names.Length];
            row.Number.Text = $"{index + 1}";
            row.Button.OnClickEvent(model, () => Invite(index)).AddTo(row);
        });
        ui.Random.Text = "Anybody";
        ui.Random.OnClickEvent(model, () => Invite(Core.Host.Random.Next(Count)));
        ui.Close.Text = "Close";
        ui.Close.OnClickEvent(model, () => window.Close(model));

        var list = new VerticalListSelector<GuestRow>(ui.Guests, (0, 0), additionalSpace: 30);
        var buttons = new HorizontalSelector([ui.Random.Button, ui.Close.Button]);
        // The focus goes down from the name field through the list to the buttons, which lie side
        // by side.
        var receiver = new MenuEventReceiver(model, window, new VerticalSelector([ui.Name, list, buttons]), ui.Close.Button);
        FocusRing.Follow(receiver).AddTo(this);
        return Task.FromResult<IEventReceiver?>(receiver);

        async Task Invite(int index)
        {
            // Held until the dialog has closed; using gives it back even if opening fails.
            using var free = model.ReduceDisableInputs();
            // An empty field gives "You". A typed name goes through Literal below, so that it
            // isn't read as markup.
            var host = ui.Name.Text.Length == 0 ? "You" : ui.Name.Text;
            var question = $"{RichMarkup.Literal(host)}: invite {Names[index % Names.Length]}, number {index + 1}?";
            // One layer above this window, so that the question lies over the list.
            var dialog = await model.OpenWhenPossible(new InviteWindow(model, question), window.Layer + 1);
            await dialog.OnCloseAsync();
        }
    }
}

internal sealed class GuestsUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Guests";

    public TitleComponentUiElements Title { get; } = mapper.Child<TitleComponentUiElements>("Title");

    public VelkInputField Name { get; } = mapper.Get<VelkInputField>("Name");

    /// <summary>
    /// The first path is the list, the second the row that its elements are made from.
    /// </summary>
    public UiList<GuestRow> Guests { get; } = mapper.List<GuestRow>("Guests/Scroll", "Guests/Scroll/Guest");

    public ActiveTextButtonUiElements Random { get; } = mapper.Child<ActiveTextButtonUiElements>("Random Button");

    public ActiveTextButtonUiElements Close { get; } = mapper.Child<ActiveTextButtonUiElements>("Close Button");
}

internal sealed class GuestRow(UiMapper mapper) : RowElementSet(mapper), ISelectableListElement
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>("Button");

    public VelkText Name { get; } = mapper.Get<VelkText>("Button/Text");

    public VelkText Number { get; } = mapper.Get<VelkText>("Button/Number");

    public VelkSelectable[] GetSelectables() => [Button];
}

/*
 * Gives each player a seat, a colour and two labels that follow the explorer, one for the name and
 * one for the chat. SetPlayer does this in one go, with AddName and AddChat copying their
 * templates, and files the results under the player's id, where the questions find the profile
 * later.
 */
namespace GameScene.Morvane.Window;

/// <content>Who sits where, and the labels over their explorers.</content>
public sealed partial class InGameWindow
{
    /// <summary>Labels float over the heads of the explorers.</summary>
    private static readonly Vector3 Head = new(0, 0.2f, 0);
    private static readonly Vector2 OverHead = new(0, 3);

    private readonly Dictionary<PlayerId, IPlayer> profiles = [];
    private readonly Dictionary<PlayerId, PlayerNameUiElements> names = [];
    private readonly Dictionary<PlayerId, Color> pieceColors = [];

    public IReadOnlyDictionary<PlayerId, Color> PieceColors => pieceColors;

    /// <summary>Gives a player the next free seat, and labels over the explorer.</summary>
    public DiverUi SetPlayer(PlayerId id, IPlayer player, Color color, SceneObject explorer)
    {
        // The number of players so far is the index of the free seat, so it is read before the
        // profile is added: the first player gets panel 0, the second panel 1.
        var panel = panels[profiles.Count];
        (profiles[id], pieceColors[id]) = (player, color);
        panel.Explorer.Color = color;
        names[id] = AddName(player, explorer);
        Seats.Seat(id, player, panel, AddChat(explorer).ChatBalloon, color);
        return new DiverUi(panel, names[id]);
    }

    private PlayerNameUiElements AddName(IPlayer player, SceneObject explorer)
    {
        var label = Ui.PlayerName.Duplicate();
        label.Root.Active = true;
        label.RectTransform.Follow3dObject(explorer, OverHead, Head);
        (label.Name.Text, label.Name.Color) = ($"{player.Name}", player.IsOwnAlone(Model) ? ColorPalette.Mine : Color.White);
        // Hides the text alone, so chips and choices on the same label can show without it;
        // DiverUi.NameIsShown switches it on.
        label.Name.Object.Active = false;
        // Holds the choices inside the table area, while the label itself stays with the explorer.
        label.ChoiceRoot.Add(new KeepInScreen { Area = Ui.TableArea });
        return label;
    }

    private PlayerChatUiElements AddChat(SceneObject explorer)
    {
        var label = Ui.PlayerChat.Duplicate();
        label.Root.Active = true;
        label.RectTransform.Follow3dObject(explorer, OverHead, Head);
        // Set on the balloon and not on the label, whose place is already ruled by the explorer.
        label.ChatBalloon.Root.Add(new KeepInScreen { Area = Ui.TableArea });
        return label;
    }
}

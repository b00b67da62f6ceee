/*
 * Checks the rule for how many players a game needs. Each row gives a title, a number of players
 * and a number of seats, and expects either a dialog text with its first argument or two nulls,
 * which mean that the game may start.
 */
using Ui;
using Ui.Text;
using ZaboCore;

namespace Ludaro.Ui.Tests;

public sealed class GameStartTests
{
    [Theory]
    [InlineData(GameTitle.Ruskle, 4, 8, null, null)]
    [InlineData(GameTitle.Krandel, 2, 4, MessageDialogText.ConfirmNotEnoughPlayers, 3)]
    [InlineData(GameTitle.Krandel, 2, 2, MessageDialogText.ConfirmNotEnoughPlayers2, 3)]
    [InlineData(GameTitle.Morvane, 7, 8, MessageDialogText.ValidationTooManyPlayers, 6)]
    [InlineData(GameTitle.Ferrow, 1, 8, null, null)]
    public void AGameStartsWithEnoughPlayers(GameTitle title, int players, int seats, MessageDialogText? text, int? argument)
    {
        IPlayer[] seated = [.. Enumerable.Repeat(new UserPlayer(new("a"), default, default, default, false), players)];
        var answer = LobbyModelStatic.GameStartValidation(
            PlayMode.Offline, Master.MainMaster.Find(title), seated, [], new("a"), players, seats);
        // A null answer, or one without arguments, becomes a null argument here, so a permitted
        // start matches the row's two nulls.
        Assert.Equal((text, argument), (answer?.Text, (int?)answer?.Args?[0]));
    }
}

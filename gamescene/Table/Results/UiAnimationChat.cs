/*
 * Fills chat balloons and takes them down when their time on the chat clock is up. ChatPlayer does
 * this for one balloon, while ChatAudience follows all balloons and deals those of non-players to
 * the audience places through Show. Both end in ShowUntil, which holds the timing. A cancelled run
 * stops without hiding its balloon, so whoever starts the next one has to clear up first.
 */
using System.Numerics;

namespace GameScene;

/// <content>What players and those who watch say, in balloons that go by themselves.</content>
public static partial class UiAnimation
{
    /// <param name="frame">When it was said: only then the balloon pops up, later it simply stands there.</param>
    /// <param name="chatTime">When it goes, on the clock of the chat.</param>
    public static async Task ChatPlayer(
        IChatBalloonUiElements chatBalloon, DisplayChatMessage chatText, int frame, double chatTime, CancellationToken cancellationToken)
    {
        chatBalloon.Root.Active = true;
        chatBalloon.Set(chatText);
        await ShowUntil(chatBalloon.Root, frame, chatTime, cancellationToken);
    }

    /// <summary>Shows what those who watch say, until the handle is disposed. Where there are too many, the latest.</summary>
    public static IDisposable ChatAudience(IChatModel chatModel, IAudiencesUiElements audiences, UserId[] playingUsers)
    {
        return chatModel.GetChatBalloonAll().SubscribeToTask(ShowAll);

        Task ShowAll(IReadOnlyDictionary<UserId, ChatBalloon> balloons, CancellationToken cancellationToken)
        {
            // A cancelled Show throws before it switches its place off, so without this a place
            // that gets no balloon now would keep its old one.
            foreach (var place in audiences.Audiences)
                place.Root.Active = false;
            var heard = balloons.Where(balloon => !playingUsers.Contains(balloon.Key) && balloon.Value.Until > ChatTime.Time)
                .Select(balloon => balloon.Value)
                .OrderByDescending(balloon => balloon.Until);
            // Zip ends with the shorter side: with two places and balloons until 30, 25 and 20,
            // the last is left out.
            return Task.WhenAll(audiences.Audiences.Zip(heard, (place, balloon) => Show(place, balloon, cancellationToken)).ToArray());
        }
    }

    private static async Task Show(IAudienceUiElements place, ChatBalloon balloon, CancellationToken cancellationToken)
    {
        var (until, frame, message) = balloon;
        place.Root.Active = true;
        place.Root.Parent!.Transform.MoveToFront();
        place.Name.Text = message.Profile.Name.ToString();
        place.Icon.Icon = UserIcon.Get(message.Profile.Icon, message.Profile.Color);
        place.ChatBalloon.Root.Active = true;
        place.ChatBalloon.Set(message);
        var nameWidth = place.Name.PreferredWidth;
        if (place.Base is { } plate)
            plate.LayoutRect.Size = plate.LayoutRect.Size with { X = nameWidth + 7 };
        // A name at X -37, aligned right and 60 wide, puts the balloon at -37 - 60 - 10 = -107.
        // Any other alignment gives null, and the balloon keeps its X.
        var beside = place.Name.HorizontalAlignment switch
        {
            HorizontalAlignment.Right => -nameWidth - 10,
            HorizontalAlignment.Left => nameWidth + 3,
            _ => (float?)null,
        };
        var rect = place.ChatBalloon.LayoutRect;
        if (beside is { } away && !place.IsBalloonOverFace)
            rect.AnchoredPosition = rect.AnchoredPosition with { X = place.Name.LayoutRect.AnchoredPosition.X + away };
        await ShowUntil(place.ChatBalloon.Root, frame, until, cancellationToken);
        place.Root.Active = false;
    }

    private static async Task ShowUntil(SceneObject balloon, int frame, double until, CancellationToken cancellationToken)
    {
        await ChatBalloonAnimation.Show(balloon, frame);
        // Show takes no token, so a cancellation during it is noticed only here.
        cancellationToken.ThrowIfCancellationRequested();
        // Worked out after the pop-up, whose length thus comes off the wait: until 20, with the
        // clock at 15.3, leaves 4.7.
        await Frame.Delay(until - ChatTime.Time, cancellationToken);
        await ChatBalloonAnimation.Hide(balloon);
    }
}

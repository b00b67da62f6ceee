namespace Ui.Window;

/// <summary>The medals that a player has won in a game, beside the name.</summary>
public static class PlayerMedals
{
    /// <summary>Guests and computers have none; a member's follow what the member wins.</summary>
    public static void SetupPlayerMedal(LobbyPlayer player, RoomMember? member, GameTitle title, PlayerUiElements row)
    {
        var name = row.Name.LayoutRect;
        var aboveMedals = name.AnchoredPosition.Y;
        Show(0);
        if (player.Player is not UserPlayer || member == null)
            return;
        var medals = GameAchievementExtensions.GameAchievementsMap[title];
        member.Achievement.Select(won => won.Count(medals.Contains)).DistinctUntilChanged().Subscribe(Show).AddTo(row);

        // A name without medals stands in the middle of its plate.
        void Show(int count)
        {
            name.AnchoredPosition = name.AnchoredPosition with
            {
                Y = count > 0 ? aboveMedals : (name.Size.Y - row.Base.LayoutRect.Size.Y) / 2,
            };
            using var edit = row.Medals.Edit();
            for (var i = 0; i < count; i++)
            {
                var medal = edit.Create();
                medal.Owned.SetActive(true);
                medal.NotOwned.SetActive(false);
            }
        }
    }
}

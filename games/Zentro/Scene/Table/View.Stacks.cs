namespace GameScene.Zentro;

/// <content>On every stack stands how many cards of its company a player has kept.</content>
public sealed partial class View
{
    /// <summary>In the upper right corner, which no hand covers.</summary>
    private static readonly Vector3 StackNumber = new(0.17f, 0.05f, 0.3f);

    private readonly Dictionary<(PlayerId Player, Company Company), TextSign> stacks = [];

    private void ShowStacks(PlayerId player, IReadOnlyList<Card> kept)
    {
        var places = PositionsOf(player).CalcEstablishedPosition(kept).Select(entry => entry.Place).ToArray();
        foreach (var company in Constant.Companies)
        {
            var cards = kept.Index().Where(card => card.Item.Company == company).Select(card => card.Index).ToArray();
            var sign = stacks.GetValueOrDefault((player, company));
            sign?.Object.Active = cards.Length > 1;
            if (cards.Length < 2)
                continue;
            sign ??= stacks[(player, company)] = new SceneObject("Number", scene.Cards).Add(
                new TextSign { Height = 0.3f, Color = Color.White, Outline = 0.16f, OutlineColor = Color.Hex("262A45") });
            sign.Text = $"{cards.Length}";
            sign.Transform.Position = places[cards[0]].Position + StackNumber;
        }
    }

    /// <param name="player">Whose numbers go, or those of all.</param>
    private void HideStacks(PlayerId? player = null)
    {
        foreach (var (_, sign) in stacks.Where(stack => player == null || stack.Key.Player == player))
            sign.Object.Active = false;
    }
}

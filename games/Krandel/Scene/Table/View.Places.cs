namespace GameScene.Krandel;

/// <content>Where everything lies. It changes with the window, but only between two rounds, when no card is out.</content>
public sealed partial class View
{
    private Arrangement arrangement = Arrangement.Wide;
    private Dictionary<PlayerId, SeatPlace> seats = [];

    private void Arrange()
    {
        var (before, prizes) = (seats, arrangement);
        if (before.Count > 0 && prizes == Arrangement.OfWindow)
            return;
        arrangement = Arrangement.OfWindow;
        seats = order.Zip(arrangement.SeatsOf(order.Length)).ToDictionary();
        arrangement.Place(scene.Camera.Object.Get<Camera>()!);
        pileNumber.Transform.Position = arrangement.PileNumber;
        foreach (var (player, light) in lights)
            light.Place(seats[player]);
        window.Arrange(arrangement, seats);
        if (before.Count == 0)
            return;
        foreach (var (player, heap) in holdingMedals)
            Shift(heap, seats[player].Medals - before[player].Medals);
        foreach (var (i, stack) in roundBonusMedals.Index())
            Shift(stack, arrangement.PrizeOf(i + 1, roundBonusMedals.Count) - prizes.PrizeOf(i + 1, roundBonusMedals.Count));

        static void Shift(IEnumerable<FlyingChip> medals, Vector3 way)
        {
            foreach (var medal in medals)
                medal.Transform.Position += way;
        }
    }
}

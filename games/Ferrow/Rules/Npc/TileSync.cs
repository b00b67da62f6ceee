using VelkCore.Random;

namespace GameScene.Ferrow;

/// <summary>While a seat plays, the others see about once a second how its tiles lie.</summary>
public sealed class TileSync : DisposableDisposer
{
    private const float Interval = 1;

    public TileSync(Match match, PlayerId playerId, TileSet tileSet) =>
        Run(match, playerId, tileSet, this.CreateCancellationToken()).Detach();

    private static async Task Run(Match match, PlayerId playerId, TileSet tileSet, CancellationToken ended)
    {
        // Not all seats in the same moment.
        await Frame.Delay(Interval * LinqExtensions.DefaultRandom.Next(), ended);
        while (true)
        {
            match.Pass(new SyncTileState(playerId, tileSet.GetSyncData()));
            await Frame.Delay(Interval, ended);
        }
    }
}

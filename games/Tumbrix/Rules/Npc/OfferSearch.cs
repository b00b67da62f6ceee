using PhysicsSimulator;
using VelkCore.Random;

namespace GameScene.Tumbrix;

/// <summary>
/// Where the plank begins in a person's hand. Whole turns are tried out, and the first that holds is offered: whoever only accepts what is offered
/// seldom sinks anything.
/// </summary>
internal sealed class OfferSearch(SimulatorWrapper pile, PlacementSearch search) : IDisposable
{
    /// <summary>Usually the first or the second holds. If none of so many does, there is hardly a place left.</summary>
    private const int MostTrials = 20;

    private readonly PlacementTest test = new(pile);

    /// <summary>The first place in question if none holds, and nothing if there is none.</summary>
    public Posture? Find()
    {
        PutPostures? first = null;
        var places = search.FindEach(PutObjectState.PutLumber).OrderByDescending(found => found.Score).Select(found => found.Place);
        foreach (var turn in places.Concat(Anywhere()).Select(Try).OfType<PutPostures>().Take(MostTrials))
        {
            if (pile.Holds(turn))
                return turn.Lumber;
            first ??= turn;
        }
        return first?.Lumber;
    }

    public void Dispose() => test.Dispose();

    /// <summary>On a full pile the best places from above are often steep, and any other may be better.</summary>
    private static IEnumerable<Posture> Anywhere()
    {
        const int Most = 300;
        const float Farthest = 9;
        var random = LinqExtensions.DefaultRandom;
        return Enumerable.Range(0, Most).Select(_ => new Posture(
            new Vector3(random.NextRange(-Farthest, Farthest), 0, random.NextRange(-Farthest, Farthest)),
            Rotation.About(Vector3.UnitY, random.NextRange(0, 180f))));
    }

    /// <summary>The whole turn, as it comes about if nothing is moved.</summary>
    private PutPostures? Try(Posture place)
    {
        test.Take(PutObjectState.PutLumber);
        test.Take(PutObjectState.PutHuman);
        if (Put(PutObjectState.PutLumber, place.Position) is not { } lumber
            || Put(PutObjectState.PutHuman, OnPlank.HumanPlace(lumber)) is not { } human
            || Put(PutObjectState.PutChest, OnPlank.ChestPlace(lumber, human.Position)) is not { } chest)
            return null;
        return new PutPostures(lumber, human, chest);

        Posture? Put(PutObjectState step, Vector3 position)
        {
            var seating = test.PutOnGround(step, position, place.Rotation);
            if (!seating.IsOk)
                return null;
            var posture = place with { Position = seating.Position };
            test.Place(step, posture);
            return posture;
        }
    }
}

/*
 * Plays three effects with copies of two templates: a beam that opens and fades behind a seat, a
 * burst of stars flying inwards, and a steady twinkle around tiles. Each effect takes a copy from
 * a pool, sets it up anew because the last use left it changed, animates it and gives it back.
 * Star positions pass from the seat's or tiles' own space through world space into that of the
 * template's parent, where the copies live.
 */
namespace GameScene.Ferrow;

/// <summary>Light and stars at the seat of whoever is right. Nobody waits for them, and they are used again and again.</summary>
public sealed class SeatFireworks(SceneObject star, SceneObject flash)
{
    private const int Stars = 24;

    private static readonly Color[] StarColors = [Color.White, Color.Hex("FFE04A"), Color.Hex("FFB347"), Color.Hex("FF8AC2")];

    /// <summary>
    /// Enough for four bursts of 24 at once. An empty pool makes another copy, so the number is a
    /// start and no limit.
    /// </summary>
    private readonly Pool stars = new(star, 100);
    private readonly Pool flashes = new(flash, 8);

    /// <summary>A beam behind the seat.</summary>
    public async Task Flash(RectTransform seat, bool isLeft, CancellationToken token)
    {
        var beam = flashes.Take();
        beam.Transform.MoveToBack();
        beam.Transform.Position = seat.ToWorld(new Vector3(seat.Corner + seat.Size / 2, 0));
        beam.Transform.LocalRotation = Rotation.Euler(0, 0, isLeft ? 180 : 0);
        var image = beam.Get<VelkImage>()!;
        // The fade below ends at an alpha of 0, so a beam that was used before needs its colour
        // again.
        image.Color = Color.White.WithAlpha(0.75f);
        await Grow(0, 1.1f, 0.06f);
        await Tween.Wait(0.15f, token);
        await Task.WhenAll(image.ToColorA(0, 0.8f, Ease.OutQuart, token), Grow(1.1f, 0, 0.8f));
        flashes.Return(beam);

        Task Grow(float from, float to, float seconds) =>
            Tween.Run(from, to, seconds, Ease.OutExpo, height => beam.Transform.LocalScale = new Vector3(1.1f, height, 1), token);
    }

    /// <summary>Stars fly from the edge towards the table.</summary>
    public Task Burst(RectTransform seat, bool isLeft, CancellationToken token)
    {
        // A left seat gives side 1, so its stars move to the right; a right seat gives -1.
        var (middle, side) = (stars.ToLocal(seat.ToWorld(new Vector3(seat.Corner + seat.Size / 2, 0))), isLeft ? 1 : -1);
        return Task.WhenAll(Enumerable.Range(0, Stars).Select(_ => Fly()));

        async Task Fly()
        {
            // Draws below zero become 0, so about half of the stars start at once and the others
            // up to 0.2 seconds later.
            await Tween.Wait(MathF.Max(0, Chance(-0.2f, 0.2f)), token);
            var item = stars.Take();
            item.Get<Image>()!.Color = StarColors[Core.Host.Random.Next(StarColors.Length)];
            var target = middle + new Vector3(side * Chance(-60, 180), Chance(-20, 20), 0);
            var (size, turn, spin, seconds) = (Chance(0.2f, 0.5f), Chance(-180, 180), -side * Chance(180, 359), Chance(0.7f, 0.9f));
            var place = item.Transform;
            // The way runs from 0 to 1, from 400 units outside the target to the target. At a left
            // seat, a star aimed 180 past the middle starts at -220.
            await Task.WhenAll(
                Tween.Run(seconds, Ease.OutExpo, way => place.LocalPosition = target - new Vector3(400 * side * (1 - way), 0, 0), token),
                Tween.Run(seconds, Ease.Linear, way => place.LocalRotation = Rotation.Euler(0, 0, turn + spin * way), token), Shrink());
            stars.Return(item);

            // Both steps together last as long as the flight: of 0.8 seconds the star keeps its
            // size for 0.5 and shrinks for 0.3.
            async Task Shrink()
            {
                item.Transform.LocalScale = new Vector3(size);
                await Tween.Wait(seconds * 0.625f, token);
                await item.Transform.ScaleTo(0, seconds * 0.375f, Ease.OutQuart, token);
            }
        }
    }

    /// <summary>Small stars around a player's tiles, from a second later until it is cancelled.</summary>
    public async Task Sparkle(RectTransform tiles, CancellationToken token)
    {
        await Tween.Wait(1, token);
        while (true)
        {
            // Not awaited, so a new star can come every 0.12 seconds while earlier ones still
            // glow.
            Twinkle().Detach();
            await Tween.Wait(0.12f, token);
        }

        // The animations follow the star's own lifetime and not the token, so stars already out
        // when the sparkle is cancelled can still finish and return to the pool.
        async Task Twinkle()
        {
            var item = stars.Take();
            var (place, life) = (stars.ToLocal(tiles.ToWorld(new Vector3(tiles.Corner + tiles.Size / 2, 0))), Chance(0.5f, 1));
            item.Get<Image>()!.Color = StarColors[Core.Host.Random.Next(StarColors.Length)];
            item.Transform.LocalPosition = place + new Vector3(Aside(), Aside(), 0);
            (item.Transform.LocalRotation, item.Transform.LocalScale) = (Rotation.Euler(0, 0, Chance(15, 45)), Vector3.Zero);
            await item.Transform.ScaleTo(Chance(0.2f, 0.5f), 0.3f * life, Ease.OutQuart, item.Lifetime);
            await item.Transform.ScaleTo(0, 0.7f * life, Ease.InQuart, item.Lifetime);
            stars.Return(item);
        }

        // Keeps 15 to 30 units away from the middle on either axis, so the stars lie towards the
        // four corners.
        static float Aside() => Chance(15, 30) * (Chance(0, 1) < 0.5f ? -1 : 1);
    }

    private static float Chance(float from, float to) => from + (to - from) * Core.Host.Random.NextSingle();

    /// <summary>Copies of a template that wait to be used, the last given back first.</summary>
    private sealed class Pool
    {
        private readonly SceneObject template;
        private readonly Stack<SceneObject> unused = new();

        public Pool(SceneObject template, int count)
        {
            this.template = template;
            for (var i = 0; i < count; i++)
                Add();
        }

        public SceneObject Take()
        {
            if (unused.Count == 0)
                Add();
            var item = unused.Pop();
            item.Active = true;
            return item;
        }

        /// <summary>
        /// Whoever took the item gives it back once and then leaves it alone; pushed twice, it
        /// would be handed to two users.
        /// </summary>
        public void Return(SceneObject item)
        {
            item.Active = false;
            unused.Push(item);
        }

        public Vector3 ToLocal(Vector3 world) => template.Parent!.Transform.ToLocal(world);

        private void Add() => unused.Push(template.Instantiate(template.Parent!));
    }
}

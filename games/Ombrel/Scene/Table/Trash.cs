namespace GameScene.Ombrel;

/// <summary>The discarded stones lie in a tray, a row for each colour. A full row ends the round.</summary>
public sealed class Trash
{
    private const float Width = 1.19f;
    private const float Row = 0.171f;
    private const float Floor = 0.054f;
    private const float Away = 3.4f;

    /// <summary>So much further in, everybody looks at what is added.</summary>
    private const float Forward = 0.08f;

    /// <summary>What is still to come is stamped into the velvet.</summary>
    private static readonly Material Stamp = new("Stamp") { Gloss = 0.1f, CastsShadow = false };

    private readonly Transform tray;
    private readonly float size;
    private readonly StoneColorDictionary<int> counts = new();
    private readonly Dictionary<StoneColor, Transform[]> rows;
    private readonly Dictionary<StoneColor, SceneObject> glows;

    /// <param name="tray">In the middle of its parent, which has its place on the table.</param>
    /// <param name="stoneMax">So many of a colour end the round.</param>
    public Trash(SceneObject tray, ComponentAsset components, int stoneMax)
    {
        this.tray = tray.Transform;
        var step = Width / stoneMax;
        size = Math.Min(step / 0.165f, 1.03f);
        rows = Constant.Colors.SortStone().Index().ToDictionary(row => row.Item, row => Enumerable.Range(0, stoneMax).Select(column =>
        {
            var place = new Vector3((column + 0.5f) * step - Width / 2, Floor, (2.5f - row.Index) * Row);
            var look = components.GetStoneObject(row.Item).Object.Get<MeshRenderer>()!;
            var room = Lay("Room", look.Mesh!, Stamp, place with { Y = 0.016f });
            (room.Transform.LocalScale, room.Get<MeshRenderer>()!.Color) = (new(size * 0.9f, 0.03f, size * 0.9f), new Color(0.42f, 0.42f, 0.42f));
            return Lay("Stone", look.Mesh!, look.Material!, place).Transform;
        }).ToArray());
        glows = Constant.Colors.ToDictionary(color => color, color =>
            RowGlow.Add(tray, new Vector3(0, 0.034f, (2.5f - color.SortOrder()) * Row), new(Width, Row)));
        Clear();
        tray.Active = false;

        SceneObject Lay(string name, Mesh mesh, Material material, Vector3 place)
        {
            var item = new SceneObject(name, tray).With(new MeshRenderer { Mesh = mesh, Material = material });
            item.Transform.LocalPosition = place;
            return item;
        }
    }

    public IReadOnlyDictionary<StoneColor, int> Counts => counts;

    /// <summary>As large as its stones are.</summary>
    public float StoneSize => size * tray.Parent!.LocalScale.X;

    /// <summary>Where what isn't a stone vanishes.</summary>
    public Vector3 Middle => tray.Position;

    /// <summary>Where each of these will lie; what finds no room any more joins the last of its row.</summary>
    public Vector3[] PlacesOf(IEnumerable<StoneColor> added)
    {
        var coming = new StoneColorDictionary<int>();
        return [.. added.Select(color => rows[color][Math.Min(counts[color] + coming[color]++, rows[color].Length - 1)].Position)];
    }

    /// <summary>Lights the rows that these stones would fill.</summary>
    /// <returns>Whether there is one.</returns>
    public bool Warn(IReadOnlyCollection<StoneColor> coming)
    {
        foreach (var (color, glow) in glows)
            glow.Active = coming.Contains(color) && counts[color] + coming.Count(other => other == color) >= rows[color].Length;
        return glows.Values.Any(glow => glow.Active);
    }

    /// <summary>One stone after the other. Every full colour says so, each time.</summary>
    public async Task Add(IEnumerable<StoneColor> added, CancellationToken token, SkipToken skip)
    {
        foreach (var color in added.SortStone().ToArray())
        {
            if (counts[color] >= rows[color].Length)
                continue;
            var stone = rows[color][counts[color]++];
            SoundHolder.Play(Se.OmbrelJewelsAddToDump, skip);
            (stone.Object.Active, stone.LocalScale) = (true, new Vector3(size * 1.5f));
            await stone.ScaleTo(size, 0.4f, Ease.OutBack, token, skip);
        }
        Transform[] full = [.. rows.Where(row => counts[row.Key] >= row.Value.Length).Select(row => row.Value[^1])];
        if (full.Length > 0)
            await Task.WhenAll([SoundHolder.PlayWait(Se.OmbrelDumpIsFull, token, skip), .. full.Select(Pulse)]);

        async Task Pulse(Transform stone)
        {
            for (var beat = 0; beat < 2; beat++)
            {
                await stone.ScaleTo(size * 1.4f, 0.3f, Ease.OutSine, token, skip);
                await stone.ScaleTo(size, 0.3f, Ease.OutSine, token, skip);
            }
        }
    }

    /// <summary>Comes in from the left with what lies in it from the start.</summary>
    public async Task Show(IEnumerable<StoneColor> first, CancellationToken token, SkipToken skip)
    {
        tray.Object.Active = true;
        tray.LocalPosition = new Vector3(-Away, 0, 0);
        await SlideTo(0, 0.5f, Ease.OutQuart, token, skip);
        await Tween.Wait(0.3f, token, skip);
        await SlideTo(Forward, 0.4f, Ease.OutQuart, token, skip);
        await Tween.Wait(0.3f, token, skip);
        await Add(first, token, skip);
        await Tween.Wait(0.5f, token, skip);
        await SlideTo(0, 0.3f, Ease.OutQuart, token, skip);
    }

    public async Task Hide(CancellationToken token, SkipToken skip)
    {
        await SlideTo(-Away, 0.5f, Ease.InQuart, token, skip);
        tray.Object.Active = false;
        Clear();
    }

    private void Clear()
    {
        foreach (var (color, row) in rows)
        {
            counts[color] = 0;
            foreach (var stone in row)
                stone.Object.Active = false;
        }
    }

    private Task SlideTo(float aside, float seconds, Ease ease, CancellationToken token, SkipToken skip) =>
        tray.MoveLocalTo(new Vector3(aside, 0, 0), seconds, ease, token, skip);
}

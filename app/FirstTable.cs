/*
 * Lays a board with six figures and then plays turns at it, asking the layout for a direction each
 * time. Run starts the loads, SetTable places the models and fills the seats, RainChips drops the
 * chips, and TakeTurn then goes around the seats: choice, air, dice, hops. The seats hold where
 * each figure stands, and chip counts and free spaces are worked out from that. The loop has no
 * end of its own; it stops with an exception, such as the cancelling of the token taken from the
 * scene's lifetime.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using GameScene.Morvane;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;

namespace Ludaro.App;

/// <summary>A table to look at and try out: six explorers take turns to dive and to come back. It knows no rules.</summary>
public sealed class FirstTable(GameHost host)
{
    private static readonly (string Name, string Icon, string Color, int Space)[] Players =
    [
        ("Mira", "fox", "2B8FE6", 3), ("Otto", "bear", "E3323F", 7), ("Pip", "bunny", "FFE310", 12), ("Bento", "dog", "3C8A12", 15),
        ("Sage", "dragon", "FF8A00", 21), ("Yuki", "polarbear", "8B10E8", 26),
    ];

    /// <summary>
    /// A plate shows as many of these as the seat has chips, so there must be at least 2, the most
    /// that Seat.Chips returns.
    /// </summary>
    private static readonly Color[] DepthColors = [Color.Hex("8FD3E8"), Color.Hex("4FA6DC"), Color.Hex("3C62C8")];

    private readonly SceneObject scene = TableScene.Build();
    private readonly TextTable texts = new("FirstTable", Encoding.UTF8.GetString(host.Files.Read("Text/FirstTable.tsv")));
    private readonly List<Seat> seats = [];
    private TablePieces pieces = null!;
    private FirstTableLayout layout = null!;
    private SceneObject airMarker = null!;
    private SoundSource effects = null!;
    /// <summary>
    /// Empty until the clips are there; before that, Play finds no name and stays silent.
    /// </summary>
    private Dictionary<string, AssetHandle<SoundClip>> sounds = [];
    private DiceRoll? dice;
    /// <summary>
    /// Counted from 0, so a full supply is AirPoints - 1, here and when BreatheAir refills it.
    /// </summary>
    private int air = TableScene.AirPoints - 1;

    public async Task Run()
    {
        var token = scene.Lifetime;
        // Icons and sounds are asked for before the pieces are awaited, so that the loads overlap.
        var icons = Task.WhenAll(Players.Select(player => host.Assets.Load<Texture>($"Texture/Icon/{player.Icon}", token)));
        var loadedSounds = LoadSounds(token);
        pieces = await TablePieces.Load(host.Assets, token);
        layout = new FirstTableLayout(host, Players.Length);
        // The order matters: SetTable needs the pieces and fills the seats, and ShowPlayers then
        // writes one plate for each seat.
        SetTable();
        ShowPlayers(await icons);
        // The scene joins the root only when it is laid, so that no half-built table belongs to
        // it.
        scene.Parent = host.Scene.Root;
        sounds = await loadedSounds;
        StartMusic(token).Detach();
        await RainChips(token);

        // Begins with the fifth seat; after the last one the remainder leads back to 0.
        for (var turn = 4; ; turn = (turn + 1) % seats.Count)
            await TakeTurn(seats[turn], token);
    }

    private static string Fill(string text, params object[] values) => string.Format(CultureInfo.InvariantCulture, text, values);

    /// <summary>
    /// Asks for the language at each call, so the texts that TakeTurn sets again follow a change of
    /// language.
    /// </summary>
    private string Text(string key) => texts[key, host.Fonts.Language];

    private async Task<Dictionary<string, AssetHandle<SoundClip>>> LoadSounds(CancellationToken token)
    {
        string[] names =
        [
            "szabo_mrv_dice_ready", "szabo_mrv_dice_throw", "szabo_com_exe", "szabo_com_turn_me", "szabo_mrv_air_spend2",
            "szabo_mrv_footstep_1", "szabo_mrv_footstep_2", "szabo_mrv_footstep_3", "szabo_mrv_footstep_4",
        ];
        var loaded = await Task.WhenAll(names.Select(name => host.Assets.Load<SoundClip>($"Sound/Se/{name}", token)));
        // WhenAll gives its results in the order of the tasks, so each name meets its own clip.
        return names.Zip(loaded).ToDictionary(pair => pair.First, pair => pair.Second);
    }

    private async Task StartMusic(CancellationToken token)
    {
        var music = await host.Assets.Load<SoundClip>("Sound/Bgm/zabo_music_ingame_mrv", token);
        var source = scene.Add(new SoundSource { Mixer = host.Sound, Group = host.Sound.Group("Bgm"), Clip = music.Value, Loop = true });
        source.Volume = 0;
        source.Play();
        await Tween.Run(0, 0.55f, 1.5f, Ease.Linear, now => source.Volume = now, token);
    }

    private void Play(string name, float volume = 1)
    {
        if (sounds.TryGetValue(name, out var sound))
            effects.PlayOnce(sound.Value, volume);
    }

    private void SetTable()
    {
        effects = scene.Add(new SoundSource { Mixer = host.Sound, Group = host.Sound.Group("Se") });
        var world = scene.Find("World");
        AddTable(world);
        var submarine = pieces.Submarine.Instantiate(world);
        submarine.Transform.Position = scene.Find("BoardPosition").Transform.Position;
        submarine.Transform.LocalRotation = Rotation.Euler(0, 4, 0);
        airMarker = pieces.Air.Instantiate(world);
        airMarker.Transform.Position = TableScene.AirPosition(air);
        for (var space = 0; space < TableScene.Spaces; space++)
        {
            // Neighbours share a model: spaces 0 and 1 take Chips[0], spaces 2 and 3 take
            // Chips[1].
            var chip = pieces.Chips[space / 2].Instantiate(world);
            // RainChips finds the chip by this name; Chip with a number is the space itself, as in
            // SpaceAt.
            chip.Name = $"Piece{space}";
            chip.Transform.Position = scene.Find("ChipSpawnPosition").Transform.Position;
        }
        foreach (var (name, _, color, space) in Players)
        {
            var explorer = pieces.Explorer.Instantiate(world);
            explorer.Name = name;
            explorer.Find<MeshRenderer>("Explorer").Color = Color.Hex(color);
            var seat = new Seat(name, explorer, space);
            // Must come before Stand, which takes the figure's angle from its index in this list.
            seats.Add(seat);
            Stand(seat);
        }
    }

    private void AddTable(SceneObject world)
    {
        const float Size = 8;
        // Positions grow by 8 but texture coordinates by 3.2, so the picture is stretched 2.5
        // times instead of 8.
        var corners = Mesh.Plane.Vertices.Select(corner => corner with { Uv = corner.Uv * 3.2f, Position = corner.Position * Size });
        var table = new SceneObject("Table", world);
        table.Transform.LocalPosition = new Vector3(0, -0.012f, 0);
        table.Add(new MeshRenderer
        {
            Mesh = new Mesh("Table", [.. corners], Mesh.Plane.Indices),
            Material = new Material("Wood") { Texture = pieces.Wood.Value, Gloss = 0.35f, Order = 2 },
        });
        new SceneObject("Mat", world).Add(new MeshRenderer
        {
            Mesh = Mesh.Sheet("Mat", 3, 2, 0.09f),
            Material = new Material("Mat") { Texture = pieces.MatPicture.Value, Gloss = 0.12f, Order = 1 },
        });
    }

    private Transform SpaceAt(int space) => scene.Find($"./Chip{space}").Transform;

    private void Stand(Seat seat)
    {
        seat.Figure.Transform.Position = SpaceAt(seat.Space).Position + new Vector3(0, 0.025f, 0);
        seat.Figure.Transform.Rotation = Rotation.Euler(0, 130 + seats.IndexOf(seat) * 21, 0);
    }

    private void ShowPlayers(AssetHandle<Texture>[] icons)
    {
        for (var i = 0; i < seats.Count; i++)
            layout.ShowPlayer(i, seats[i].Name, Color.Hex(Players[i].Color), new Sprite(icons[i].Value));
        layout.ShowAir(air);
    }

    private async Task RainChips(CancellationToken token)
    {
        var falls = new List<Task>();
        for (var space = 0; space < TableScene.Spaces; space++)
            falls.Add(Drop(scene.Find($"Piece{space}").Transform, space));
        await Task.WhenAll(falls);

        async Task Drop(Transform chip, int space)
        {
            var place = SpaceAt(space);
            // Runs before the first wait, so the chips hang above their spaces from the beginning
            // and only the falls are staggered: space 10 starts after 0.3 s.
            chip.Position = place.Position + new Vector3(0, 3 + 0.2f * host.Random.NextSingle(), 0);
            chip.Rotation = place.Rotation * Rotation.Euler(0, host.Random.Next(-180, 180), 0);
            await Tween.Wait(space * 0.03f, token);
            // Started but not yet awaited, so that turning and falling share the same 0.8 s.
            var turn = chip.TurnTo(place.Rotation, 0.8f, Ease.OutQuart, token);
            await chip.MoveTo(place.Position, 0.8f, Ease.OutBounce, token);
            await turn;
        }
    }

    private async Task TakeTurn(Seat seat, CancellationToken token)
    {
        Play("szabo_com_turn_me", 0.5f);
        layout.ShowTexts(Text);
        layout.ShowRound(Fill(Text("Round"), "<color=262A45><size=1.4>2</size></color>", 3));
        for (var i = 0; i < seats.Count; i++)
            PlayerPlate.SetChips(layout.Plates[i], DepthColors[..seats[i].Chips]);
        layout.ShowTurn(seats.IndexOf(seat), Fill(Text("YourTurn"), seat.Name), Fill(Text("WhichWay"), seat.Chips));
        var forward = await layout.Choose(token);
        Play("szabo_com_exe", 0.6f);
        layout.HideChoice();
        // Uses the chip count from before the hops, because Chips changes with the space.
        await BreatheAir(seat.Chips, token);

        dice?.Dispose();
        dice = new DiceRoll(pieces.DiceThrows, [pieces.Die, pieces.Die], scene.Find("DiceRollRoot"), (uint)host.Random.Next());
        // Not awaited, so the throw can follow half a second later however long the spin goes on.
        dice.Spin(host.Random).Detach();
        Play("szabo_mrv_dice_ready", 0.5f);
        await Tween.Wait(0.5f, token);
        // The result is settled here and not by how the dice land: Throw is told the faces, and
        // the steps are counted from the same array.
        int[] faces = [host.Random.Next(6), host.Random.Next(6)];
        var thrown = dice.Throw(faces);
        await Tween.Wait(0.26f, token);
        Play("szabo_mrv_dice_throw");
        await thrown;
        // Values 1 and 4 count 1, 3 and 5 count 3, 0 and 2 count 2, so two dice give 2 to 6 steps;
        // 4 and 5 make 1 + 3 = 4.
        for (var steps = faces.Sum(face => face switch { 1 or 4 => 1, 3 or 5 => 3, _ => 2 }); steps > 0; steps--)
            await Hop(seat, forward ? 1 : -1, token);
        await Tween.Wait(0.7f, token);
    }

    private async Task BreatheAir(int chips, CancellationToken token)
    {
        if (chips == 0)
            return;
        Play("szabo_mrv_air_spend2", 0.6f);
        // A supply that would fall below 0 is full again, while exactly 0 stands: two chips refill
        // it from 1, but leave 0 when there were 2.
        air = air - chips < 0 ? TableScene.AirPoints - 1 : air - chips;
        layout.ShowAir(air);
        await airMarker.Transform.MoveTo(TableScene.AirPosition(air), 0.5f, Ease.OutBack, token);
    }

    /// <summary>To the next space that nobody stands on.</summary>
    private async Task Hop(Seat seat, int way, CancellationToken token)
    {
        var next = seat.Space + way;
        // Taken spaces cost no step: from 6, with 7 taken, one step leads to 8.
        while (seats.Exists(other => other != seat && other.Space == next))
            next += way;
        // Beyond either end the hop is dropped and the seat stays where it is, without any wait.
        if (next is < 0 or >= TableScene.Spaces)
            return;
        seat.Space = next;
        var place = SpaceAt(next).Position + new Vector3(0, 0.025f, 0);
        var figure = seat.Figure.Transform;
        var facing = SpaceAt(next).Object.Find("./Direction").Transform.Rotation * Rotation.Euler(0, way > 0 ? 0 : 180, 0);
        // Sideways and upward moves use separate axes, so they can run together: 0.3 s across
        // against 0.15 s up and 0.15 s down.
        var across = Task.WhenAll(
            figure.MoveAxisTo(0, place.X, 0.3f, Ease.InOutQuart, token), figure.MoveAxisTo(2, place.Z, 0.3f, Ease.InOutQuart, token),
            figure.TurnTo(facing, 0.3f, Ease.InOutQuart, token));
        await figure.MoveAxisTo(1, place.Y + 0.3f, 0.15f, Ease.OutSine, token);
        await figure.MoveAxisTo(1, place.Y, 0.15f, Ease.InSine, token);
        await across;
        // The upper bound is excluded, so this gives 1 to 4, the footsteps that LoadSounds has
        // loaded.
        Play($"szabo_mrv_footstep_{host.Random.Next(1, 5)}", 0.8f);
        await Tween.Wait(0.05f, token);
    }

    private sealed class Seat(string name, SceneObject figure, int space)
    {
        public string Name => name;

        public SceneObject Figure => figure;

        public int Space { get; set; } = space;

        /// <summary>
        /// Follows from the space alone and lies between 0 and 2: space 7 gives 1, space 26 gives
        /// 2, space 12 none.
        /// </summary>
        public int Chips => Space % 3;
    }
}

/*
 * Builds a table with playing pieces and lets one after another be picked. Run starts the shared
 * services, has Lay load the scene and its assets, adds explorers, labels and a balloon, and then
 * repeats Pick. Lay fills the fields that PlaceExplorer and AddGround read, so it has to be
 * awaited before a piece is placed. The explorers list keeps the order of Players, and the index
 * from the selector refers to it.
 */
using System.Numerics;
using GameScene;
using GameScene.Morvane;
using GameScene.StageComponent;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;
using R3;
using Ui.UiElements;
using VelkCore;
using VelkCore.Repository;
using VelkUi;
using Zabo.Input;
using ZaboCore;
using Scene = GameScene.Scene;

namespace Ludaro.Stage.Samples;

/// <summary>Explorers with their names over them. The one that is picked, by pointer or controller, is looked at and moves on.</summary>
internal sealed class TableSample(GameHost host)
{
    /// <summary>
    /// Lay provides the built scene under this address and then loads it from there.
    /// </summary>
    private const string Address = "Scene/Sample";

    /// <summary>
    /// Space is the number in the name of a chip object: 7 puts Otto on Chip7.
    /// </summary>
    private static readonly (string Name, string Color, int Space)[] Players =
        [("Mira", "2B8FE6", 0), ("Otto", "E3323F", 7), ("Pip", "FFE310", 11), ("Bento", "3C8A12", 20), ("Wilhelmina", "8B10E8", 31)];

    private readonly List<SceneObject> explorers = [];
    /// <summary>
    /// Null until Lay has run, like the three fields below.
    /// </summary>
    private SceneObject scene = null!;
    private TablePieces pieces = null!;
    private AssetHandle<Texture> wood = null!;
    private AssetHandle<Texture> mat = null!;

    public async Task Run()
    {
        Core.Start(host);
        Static.Repository.Save(new SoundHolder());
        await Lay();
        var canvas = new SceneObject("Canvas", host.Scene.Root, ui: true).With(new Canvas());
        var window = canvas.Cover("Windows").With(new WindowManager()).Cover("Names");
        new SceneObject("InputManager", host.Scene.Root).Add<InputManager>();
        foreach (var (name, color, space) in Players)
            AddExplorer(window, name, Color.Hex(color), space);
        // Comes after the explorers, since it looks up the last one's label by name.
        AddBalloon(window);
        var selector = scene.Add(new GameObjectSelector { TargetCamera = scene.GetBelow<Camera>()! });
        // Pick returns after a choice and also when nothing was picked. An exception, such as a
        // cancelled wait, is what leaves this loop.
        while (true)
            await Pick(selector);
    }

    /// <summary>The table alone.</summary>
    public async Task Lay()
    {
        // Has to go before Scene.Load, which asks for the same address.
        host.Assets.Provide(Address, () => Task.FromResult(TableScene.Build()));
        pieces = await TablePieces.Load(host.Assets, default);
        (wood, mat) = (await host.Assets.Load<Texture>("Texture/Wood"), await host.Assets.Load<Texture>("Game/Morvane/Mat"));
        // Lets the wood tile where the texture coordinates go beyond the picture.
        wood.Value.Repeat = true;
        scene = (await Scene.Load(Address)).Instantiate();
        AddGround();
    }

    /// <summary>A piece on a space of the track, with its shadow.</summary>
    public SceneObject PlaceExplorer(string name, Color color, int space)
    {
        var world = scene.Find("World");
        // The piece stands where the chip lies, so the space has to exist in the scene.
        var place = scene.Find($"./Chip{space}").Transform.Position;
        var explorer = pieces.Explorer.Instantiate(world);
        explorer.Name = name;
        explorer.Find<MeshRenderer>("Explorer").Color = color;
        explorer.Transform.Position = place;
        explorer.Transform.Rotation = Rotation.Euler(0, 160, 0);
        // The shadow is a sibling of the explorer, not a child, and is told whom to follow.
        CircleShadow.CreateTemplate(0.26f).Instantiate(world).Add(new CircleShadow { Followee = explorer.Transform });
        return explorer;
    }

    private async Task Pick(GameObjectSelector selector)
    {
        var (index, _) = await selector.Wait(explorers, 2, GameObjectSelector.GamepadType.All, Se.Cursor, scene.Lifetime);
        // Done for the whole list and before the early return, so the next Wait starts without
        // effects left over.
        foreach (var explorer in explorers)
            explorer.GetBelow<InGameSelectableEffect>()!.LeaveSelectingWithDestroy();
        // A negative index means that nobody was picked; Run then waits anew.
        if (index < 0)
            return;
        var figure = explorers[index].Transform;
        // Being a using variable, the camera animation is released even if a move below is
        // cancelled with the scene's lifetime.
        using var camera = await CameraAnimation.Zoom(new ZoomParameters { TargetObject = figure.Object, Distance = 1.6f }, scene.Lifetime);
        var home = figure.Position;
        // A hop: up by 0.3 over 0.2, then back over 0.5 with a bounce, so the figure ends on the
        // space where it stood.
        await figure.MoveTo(home + new Vector3(0, 0.3f, 0), 0.2f, Ease.OutSine, scene.Lifetime);
        await figure.MoveTo(home, 0.5f, Ease.OutBounce, scene.Lifetime);
        await camera.Return(scene.Lifetime);
    }

    private void AddGround()
    {
        // Lies 0.012 lower than the mat, so that the two surfaces don't share one plane.
        var table = new SceneObject("Wood", scene.Find("World"));
        (table.Transform.LocalPosition, table.Transform.LocalScale) = (new Vector3(0, -0.012f, 0), new Vector3(8, 1, 8));
        var ground = new Material("Wood") { Texture = wood.Value, Gloss = 0.35f, Order = 2 };
        table.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = ground });
        var sea = new Material("Mat") { Texture = mat.Value, Gloss = 0.12f, Order = 1 };
        new SceneObject("Mat", scene.Find("World")).Add(new MeshRenderer { Mesh = Mesh.Sheet("Mat", 3, 2, 0.09f), Material = sea });
    }

    /// <summary>
    /// Places the piece, makes it selectable and hangs a name label on it. Adding it to explorers
    /// is what offers it to Pick.
    /// </summary>
    private void AddExplorer(SceneObject window, string name, Color color, int space)
    {
        var explorer = PlaceExplorer(name, color, space);
        explorer.Add(new InGameSelectable { EffectTemplate = Highlight.CreateTemplate(new Vector3(0.2f, 0.25f, 0.2f)) });
        explorers.Add(explorer);
        // The width grows by 8 per letter: Pip gets 44 and Wilhelmina 100, with the text box 10
        // narrower.
        var label = window.Box($"{name} Name", Build.Middle, default, new(20 + name.Length * 8, 20)).With(Build.Paper());
        label.Text("Text", name, 12, Palette.Ink, Build.Middle, default, new(10 + name.Length * 8, 18));
        // With the pivot at its lower edge the label stands on the point it follows, 0.22 above
        // the explorer's origin and moved by 3 on the canvas.
        label.Rect.Pivot = new(0.5f, 0);
        label.Rect.Follow3dObject(explorer, new Vector2(0, 3), new Vector3(0, 0.22f, 0));
    }

    /// <summary>It stays in sight when the one who speaks doesn't.</summary>
    private static void AddBalloon(SceneObject window)
    {
        // The balloon follows the last player's label, not the explorer, so that label must
        // already be in the window. The offset of 24 sets it off from the name.
        var balloon = UiMapper.Map<ChatBalloonUiElements>(window.Balloon("Chat Message", Build.Middle, default));
        balloon.Pivot = ChatBalloonPivot.Center;
        balloon.Set(new DisplayChatMessage(false, new UserProfile(default, default, default, default), new TextChatBody("Wait for me!")));
        balloon.FollowUiObjectForChat(
            window.Find($"{Players[^1].Name} Name").Rect, balloon.ArrowRoot, new Vector2(0, 24), keepInScreen: true);
    }
}

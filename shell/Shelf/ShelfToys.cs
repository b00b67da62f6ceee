using System.Numerics;

namespace Zabo.Scene;

/// <summary>Pieces that stand beside the boxes, so that the shelf doesn't end bare.</summary>
internal sealed class ShelfToys(SceneObject[] templates)
{
    private const float Scale = 2.4f;

    private static readonly Color[] Colors =
        [.. new[] { "E43C48", "FFE507", "2690E4", "FF8A00", "418300", "8A00FF" }.Select(Color.Hex)];

    public static string[] Models { get; } = ["Game/Morvane/Explorer", "Game/Morvane/Submarine", "Game/Morvane/Die"];

    /// <param name="left">Where the first place without a box is. At the other end the menus lie over the shelf.</param>
    public void Add(SceneObject scene, float floor, float left)
    {
        for (var i = 0; i < Colors.Length; i++)
        {
            var figure = Put(scene, 0, new(left - i * 0.42f, floor, i % 2 * 0.22f - 0.1f), 180 + i % 3 * 14 - 14);
            figure.Find<MeshRenderer>("Explorer").Color = Colors[i];
        }
        Put(scene, 1, new(left - 3.4f, floor, 0.05f), 20);
        Put(scene, 2, new(left - 0.64f, floor + 0.19f, -0.34f), 24);
        Put(scene, 2, new(left - 1.5f, floor + 0.19f, -0.4f), 50);
    }

    private SceneObject Put(SceneObject scene, int toy, Vector3 place, float turned)
    {
        var item = templates[toy].Instantiate(scene);
        (item.Transform.LocalPosition, item.Transform.LocalScale) = (place, new Vector3(Scale));
        item.Transform.LocalRotation = Rotation.Euler(0, turned, 0);
        return item;
    }
}

/*
 * Builds the table scene, resizes the screen and moves the camera, and checks after some frames
 * that the sky's mesh ends just where the view does.
 */
using System.Numerics;
using GameScene.Ferrow;

namespace Ludaro.Ferrow.Tests;

public sealed class SkyTests
{
    [Fact]
    public void TheSkyIsAsLargeAsWhatTheCameraSeesOfIt()
    {
        using var program = new TestProgram();
        var (sky, camera) = program.Do(() =>
        {
            var scene = TableScene.Build();
            scene.Parent = program.Scene.Root;
            new TableAsset().GetTable.Instantiate(scene);
            return (scene.Find("Sky"), scene.Find("Main Camera").Get<Camera>()!);
        });
        foreach (var (size, eye) in new[]
        {
            (new Vector2(1280, 720), new Vector3(0, 25, 0)), (new(700, 1000), new(0, 25, 0)), (new(700, 1000), new(1.3f, 8, -0.4f)),
        })
        {
            (program.Host.Screen.Size, camera.Transform.Position) = (size, eye);
            program.Frames();
            var (middle, half) = sky.Get<MeshRenderer>()!.Bounds;
            // A screen corner is followed to the sky's own level. Its distance from the mesh's
            // middle must equal the half extents both ways, so a sky too large fails like one too
            // small.
            var corner = camera.ScreenToRay(size).MeetLevel(middle.Y)!.Value;
            Assert.Equal(half.X, MathF.Abs(corner.X - middle.X), 0.001f);
            Assert.Equal(half.Z, MathF.Abs(corner.Z - middle.Z), 0.001f);
        }
    }
}

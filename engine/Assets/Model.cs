/*
 * Turns the bytes of a .glb file into scene objects, meshes, materials and animation clips. Decode
 * reads the materials first, because ReadNode looks them up by index while it walks down the node
 * tree, and the animations last. Positions, normals and rotations pass through Flip, and ReadMesh
 * swaps two corners of each triangle to match, so a change to one of these needs a change to the
 * others. Meshes and textures made on the way gather in one list, which Dispose goes through.
 */
using System.Numerics;
using SharpGLTF.Schema2;

namespace Ludaro.Engine;

/// <summary>The content of a .glb file: a tree of objects to copy, and its animations by name.</summary>
public sealed class Model : IDisposable
{
    /// <summary>
    /// Holds the meshes and the textures of materials. Another kind of resource made while reading
    /// has to be added here too, or Dispose will miss it.
    /// </summary>
    private readonly List<GraphicsResource> owned = [];

    private Model(SceneObject template) => Template = template;

    public SceneObject Template { get; }

    public Dictionary<string, AnimationClip> Animations { get; } = [];

    /// <summary>The mesh of the object of that name, or the only mesh.</summary>
    public Mesh Mesh(string? name = null) =>
        (name == null ? Template : Template.Find(name)).GetBelow<MeshRenderer>()?.Mesh
        ?? throw new InvalidDataException($"{Template.Name} has no mesh '{name}'.");

    public static Model Decode(string name, byte[] file)
    {
        var root = ModelRoot.ReadGLB(new MemoryStream(file, writable: false));
        var model = new Model(new SceneObject(name));
        // ReadMaterial needs the model to exist already: it names textures after the template and
        // adds them to the owned list. Parts that use the same material of the file share one
        // Material object.
        var materials = root.LogicalMaterials.ToDictionary(material => material.LogicalIndex, model.ReadMaterial);
        foreach (var node in root.DefaultScene.VisualChildren)
            model.ReadNode(node, model.Template, materials);
        // Through the indexer, a later animation of the same name replaces the earlier one, where
        // Add would throw.
        foreach (var animation in root.LogicalAnimations)
            model.Animations[animation.Name] = ReadAnimation(animation);
        return model;
    }

    public void Dispose()
    {
        foreach (var resource in owned)
            resource.Dispose();
    }

    /// <summary>Files look along the other z; turning the axis round also turns the triangles round.</summary>
    private static Vector3 Flip(Vector3 vector) => vector with { Z = -vector.Z };

    /// <summary>
    /// Mirroring z reverses turns about x and y but keeps those about z. A quarter turn about y,
    /// (0, 0.707, 0, 0.707), becomes (0, -0.707, 0, 0.707).
    /// </summary>
    private static Quaternion Flip(Quaternion rotation) => new(-rotation.X, -rotation.Y, rotation.Z, rotation.W);

    /// <summary>
    /// From linear light to sRGB: a straight line near black, a power curve above it. 0.5 becomes
    /// 1.055 * 0.749 - 0.055, about 0.735.
    /// </summary>
    private static float ToScreen(float linear) =>
        linear <= 0.0031308f ? linear * 12.92f : 1.055f * MathF.Pow(linear, 1 / 2.4f) - 0.055f;

    /// <summary>
    /// Alpha measures cover, not light, so it stays linear.
    /// </summary>
    private static Color ToScreen(Vector4 color) => new(ToScreen(color.X), ToScreen(color.Y), ToScreen(color.Z), color.W);

    private void ReadNode(Node node, SceneObject parent, Dictionary<int, Material> materials)
    {
        var item = new SceneObject(node.Name ?? "Node", parent);
        var place = node.LocalTransform.GetDecomposed();
        item.Transform.LocalPosition = Flip(place.Translation);
        item.Transform.LocalRotation = Flip(place.Rotation);
        // Scale needs no flip: stretching along z is the same in both directions.
        item.Transform.LocalScale = place.Scale;
        if (node.Mesh != null)
        {
            // Each primitive has its own material, so a mesh of three primitives puts three
            // renderers on the same object.
            foreach (var part in node.Mesh.Primitives)
            {
                var mesh = ReadMesh(node.Mesh.Name ?? item.Name, part);
                owned.Add(mesh);
                item.Add(new MeshRenderer
                {
                    Mesh = mesh,
                    Material = part.Material == null ? new Material(item.Name) : materials[part.Material.LogicalIndex],
                });
            }
        }
        foreach (var child in node.VisualChildren)
            ReadNode(child, item, materials);
    }

    private static Mesh ReadMesh(string name, MeshPrimitive part)
    {
        // Only positions must be there. Missing normals point up, missing texture places are zero,
        // and missing colors become uint.MaxValue, which is four full bytes: opaque white.
        var positions = part.GetVertexAccessor("POSITION").AsVector3Array();
        var normals = part.GetVertexAccessor("NORMAL")?.AsVector3Array();
        var uvs = part.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array();
        var colors = part.GetVertexAccessor("COLOR_0")?.AsColorArray(1);
        var vertices = new MeshVertex[positions.Count];
        for (var i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new MeshVertex(
                Flip(positions[i]), normals == null ? Vector3.UnitY : Flip(normals[i]), uvs?[i] ?? Vector2.Zero,
                colors == null ? uint.MaxValue : ToScreen(colors[i]).Packed);
        }

        // Models are built from the ground up. What lies on top is drawn first, and what it hides is never worked out; glass hides nothing.
        var triangles = part.GetTriangleIndices();
        // The corner order A, C, B makes up for the mirroring in Flip: 0, 1, 2 becomes 0, 2, 1.
        // Blended parts keep the file's order, since there each triangle is laid over those drawn
        // before it.
        var indices = (part.Material?.Alpha == AlphaMode.BLEND ? triangles : triangles.Reverse())
            .SelectMany(corner => new[] { (uint)corner.A, (uint)corner.C, (uint)corner.B }).ToArray();
        return new Mesh(name, vertices, indices);
    }

    private Material ReadMaterial(SharpGLTF.Schema2.Material source)
    {
        var material = new Material(source.Name ?? "Material") { Transparent = source.Alpha == AlphaMode.BLEND };
        if (source.FindChannel("BaseColor") is { } baseColor)
        {
            // The file gives this factor in linear light, while Color holds sRGB.
            material.Color = ToScreen(baseColor.Color);
            if (baseColor.Texture is { } texture)
            {
                material.Texture = Texture.Decode(
                    $"{Template.Name}/{texture.Name}", texture.PrimaryImage.Content.Content.ToArray(), mipmaps: true, repeat: true);
                owned.Add(material.Texture);
            }
        }
        if (source.FindChannel("MetallicRoughness") is { } surface)
        {
            var roughness = surface.Parameters.FirstOrDefault(parameter => parameter.Name == "RoughnessFactor");
            // A roughness of 0.3 gives a gloss of 0.7. Without a factor the material keeps the
            // gloss it was made with.
            if (roughness?.Value is float value)
                material.Gloss = 1 - value;
        }
        return material;
    }

    /// <summary>
    /// Channels are grouped by node, so each animated node gets one track. Only translation and
    /// rotation are read: a node that is merely scaled gets a track without keys.
    /// </summary>
    private static AnimationClip ReadAnimation(Animation animation) => new(
        animation.Name, animation.Duration,
        [
            .. animation.Channels.GroupBy(channel => channel.TargetNode).Select(node =>
            {
                var positions = node.FirstOrDefault(one => one.TargetNodePath == PropertyPath.translation)?.GetTranslationSampler();
                var rotations = node.FirstOrDefault(one => one.TargetNodePath == PropertyPath.rotation)?.GetRotationSampler();
                return new AnimationTrack(
                    node.Key.Name,
                    [.. positions?.GetLinearKeys().Select(key => (key.Key, Flip(key.Value))) ?? []],
                    [.. rotations?.GetLinearKeys().Select(key => (key.Key, Flip(key.Value))) ?? []]);
            }),
        ]);
}

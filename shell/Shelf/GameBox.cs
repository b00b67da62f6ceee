using System.Numerics;

namespace Zabo.Scene;

/// <summary>A game's box: a tray below a lid that can be taken off.</summary>
public sealed class GameBox : Component
{
    /// <summary>Where the lid is when the box is open, seen from its front: beside the tray, and nearer.</summary>
    private static readonly Vector3 LidAside = new(0.127f, 0.004f, 0.045f);

    /// <summary>A cover with little colour left.</summary>
    private static readonly Shader Pale = new("Pale cover", surface: """
        float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
        color.rgb = mix(color.rgb, vec3(grey * 0.75 + 0.12), 0.8);
        """);

    private float openness;

    public MeshRenderer Inner { get; set; } = null!;

    public MeshRenderer Outer { get; set; } = null!;

    /// <summary>What is shown, hidden, turned and framed.</summary>
    public SceneObject Body { get; set; } = null!;

    /// <summary>The corners, as seen from the front.</summary>
    public Transform LeftTop { get; set; } = null!;

    public Transform RightTop { get; set; } = null!;

    public Transform LeftDown { get; set; } = null!;

    public Transform RightDown { get; set; } = null!;

    /// <summary>Those who are here can play its game together. The covers of the others are pale.</summary>
    public bool IsForUs { get; set; } = true;

    /// <summary>From 0, closed, to 1: the lid comes off to the front before it goes aside.</summary>
    [NotCopied]
    public float Openness
    {
        get => openness;
        set
        {
            openness = value;
            var aside = Math.Clamp((value - 0.15f) / 0.85f, 0, 1);
            var off = MathF.Min(value / 0.4f, 1);
            var lid = Outer.Transform;
            lid.LocalPosition = new Vector3(LidAside.X * aside, LidAside.Y * off, LidAside.Z * off);
            lid.LocalRotation = Rotation.Euler(0, -6 * aside, -3 * aside);
        }
    }

    /// <summary>How much of the lamps' light it gets.</summary>
    [NotCopied]
    public float Light
    {
        get => Outer.Color.R;
        set => Outer.Color = Inner.Color = new Color(value, value, value);
    }

    /// <summary>Finds the parts of the box's model.</summary>
    public static SceneObject Prepare(SceneObject box)
    {
        box.Add(new GameBox
        {
            Inner = box.Find<MeshRenderer>("Inner"),
            Outer = box.Find<MeshRenderer>("Outer"),
            Body = box.Find("Body"),
            LeftTop = box.Find("Left Top").Transform,
            RightTop = box.Find("Right Top").Transform,
            LeftDown = box.Find("Left Down").Transform,
            RightDown = box.Find("Right Down").Transform,
        });
        return box;
    }

    public void Set(GameBoxMaterial material) => Set(material.Inner, material.Outer);

    public void Set(Texture inner, Texture outer)
    {
        Cover(Inner, inner);
        Cover(Outer, outer);
    }

    public void SetForUs(bool isForUs)
    {
        if (IsForUs == isForUs)
            return;
        IsForUs = isForUs;
        Set(Inner.Material!.Texture!, Outer.Material!.Texture!);
    }

    public Task Open(bool open, CancellationToken token) =>
        Tween.Run(Openness, open ? 1 : 0, open ? 0.5f : 0.2f, open ? Ease.OutCubic : Ease.OutQuart, way => Openness = way, token);

    private void Cover(MeshRenderer part, Texture picture)
    {
        part.Material = part.Material!.With(IsForUs ? Shader.Standard : Pale);
        part.Material.Texture = picture;
    }
}

namespace Ludaro.Engine;

/// <summary>What a surface is made of. Objects with the same mesh and material are drawn together.</summary>
public sealed class Material(string name)
{
    private static int lastNumber;

    public string Name { get; } = name;

    /// <summary>Sorts equal materials together.</summary>
    internal int Number { get; } = Interlocked.Increment(ref lastNumber);

    public Shader Shader { get; init; } = Shader.Standard;

    public Texture Texture { get; set; } = Texture.White;

    /// <summary>Set for a material whose picture is drawn at run time; it takes the place of the texture.</summary>
    public RenderTarget? Picture { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>From 0, matt as felt, to 1, polished.</summary>
    public float Gloss { get; set; } = 0.5f;

    /// <summary>Drawn after everything solid, from far to near, without hiding what lies behind.</summary>
    public bool Transparent { get; init; }

    /// <summary>
    /// A higher order is drawn later. Among solid things that saves work: what a large surface hides behind others is never worked out.
    /// </summary>
    public int Order { get; set; }

    public bool CastsShadow { get; init; } = true;

    public Material With(Shader shader) => new(Name)
    {
        Shader = shader,
        Texture = Texture,
        Picture = Picture,
        Color = Color,
        Gloss = Gloss,
        Transparent = Transparent,
        Order = Order,
        CastsShadow = CastsShadow,
    };
}

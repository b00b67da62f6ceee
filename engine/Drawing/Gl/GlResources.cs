/*
 * Keeps OpenGL copies of meshes, textures and render targets in step with the engine objects that
 * own them. GlResources makes a copy at first use, stores it in the owner's OnCard and lists it in
 * a set. Disposing a copy takes it out of the set and clears OnCard, so the next use builds a new
 * one. Textures are sent again by Bind when their revision has moved on, while targets go through
 * Begin, drawing and Finish before their texture holds the picture. Much of this rebinds OpenGL
 * objects, so callers can't count on earlier bindings.
 */
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>Keeps the graphics card's copies of meshes, textures and targets up to date.</summary>
internal sealed class GlResources(GL gl) : IDisposable
{
    /// <summary>
    /// Holds the copies made through Keep until they are disposed; the Freed callback is what
    /// removes them.
    /// </summary>
    private readonly HashSet<GlResource> all = [];

    /// <summary>Counts the frames.</summary>
    public int Frame { get; set; }

    /// <summary>
    /// Reaches a texture at its next Bind, which sets the filters again when this number differs
    /// from the one it used last.
    /// </summary>
    public int Anisotropy { get; set; } = 1;

    public GlMesh Get(Mesh mesh) => (GlMesh)(mesh.OnCard ??= Keep(mesh, new GlMesh(gl, mesh)));

    public GlTarget Get(RenderTarget target) =>
        (GlTarget)(target.OnCard ??= Keep(
            target, new GlTarget(gl, target.Width, target.Height, target.Samples, target.Format, depth: true, target.Mipmaps)));

    /// <summary>Makes the pictures of targets ready to be shown, where something was drawn into them.</summary>
    public void FinishTargets()
    {
        // Walks the set itself, without a copy, because Finish neither adds nor removes resources.
        foreach (var resource in all)
            (resource as GlTarget)?.Finish();
    }

    /// <summary>Binds a texture or the finished picture of a target.</summary>
    public void Bind(GraphicsResource picture)
    {
        if (picture is RenderTarget target)
        {
            // A target drawn into since its last Finish may still have its newest picture in the
            // sample buffers or lack fresh mipmaps, so FinishTargets has to come first.
            gl.BindTexture(TextureTarget.Texture2D, Get(target).Texture);
            return;
        }
        var texture = (Texture)picture;
        var onCard = (GlTexture)(texture.OnCard ??= Keep(texture, new GlTexture(gl)));
        // Marks the texture as seen in this frame, which keeps ForgetUnseen from freeing it.
        onCard.LastFrame = Frame;
        onCard.Bind(texture, Anisotropy);
    }

    /// <summary>Frees the pictures that the last frame hasn't drawn; one that is drawn again is sent again.</summary>
    public void ForgetUnseen()
    {
        // The copy to an array is needed because each Dispose removes the texture from the set
        // being walked. With Frame at 8, a texture last bound in frame 7 goes and one bound in
        // frame 8 stays.
        foreach (var texture in all.OfType<GlTexture>().Where(texture => texture.LastFrame < Frame).ToArray())
            texture.Dispose();
    }

    public void Dispose()
    {
        foreach (var resource in all.ToArray())
            resource.Dispose();
    }

    private GlResource Keep(GraphicsResource owner, GlResource made)
    {
        ObjectDisposedException.ThrowIf(owner.IsDisposed, owner);
        all.Add(made);
        // Ties both ends together: without the removal the set would keep a dead copy, and without
        // clearing OnCard the owner would go on handing out deleted OpenGL names.
        made.Freed = () =>
        {
            all.Remove(made);
            owner.OnCard = null;
        };
        return made;
    }
}

internal abstract class GlResource : IDisposable
{
    /// <summary>
    /// Set by Keep; it stays null for a resource that is made without it.
    /// </summary>
    public Action? Freed { get; set; }

    public void Dispose()
    {
        Free();
        // Runs after Free and is then cleared, so the owner is unhooked only once.
        Freed?.Invoke();
        Freed = null;
    }

    protected abstract void Free();
}

internal sealed class GlMesh : GlResource
{
    private readonly GL gl;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;

    /// <summary>
    /// Sends the vertices and indices once; Draw in InstanceBuffer later needs just the vertex
    /// array and the index count.
    /// </summary>
    public unsafe GlMesh(GL gl, Mesh mesh)
    {
        this.gl = gl;
        IndexCount = (uint)mesh.Indices.Length;
        Array = gl.GenVertexArray();
        // Must be bound before the rest, since a vertex array records the index buffer and the
        // attribute layout set while it is bound.
        gl.BindVertexArray(Array);
        vertexBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData<MeshVertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        indexBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        var stride = (uint)sizeof(MeshVertex);
        // Locations 0 to 3 match the inputs of SceneVertex, and the offsets must match the layout
        // of MeshVertex: three floats of position at 0, three of normal at 12, two of uv at 24 and
        // four colour bytes at 32. Changing that struct means changing these numbers too.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        gl.VertexAttribPointer(1, 3, VertexAttribPointerType.Float, false, stride, (void*)12);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, stride, (void*)24);
        // Normalized, so a colour byte of 255 arrives in the shader as 1.0.
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)32);
        for (var i = 0u; i < 4; i++)
            gl.EnableVertexAttribArray(i);
    }

    public uint Array { get; }

    public uint IndexCount { get; }

    protected override void Free()
    {
        gl.DeleteVertexArray(Array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
    }
}

internal sealed class GlTexture(GL gl) : GlResource
{
    /// <summary>Keeps what is seen at a low angle sharp, where the driver can.</summary>
    private const int MostAnisotropy = 0x84FE;

    private readonly uint texture = gl.GenTexture();
    /// <summary>
    /// Below zero until pixels have been sent, which makes the first Bind send the whole picture.
    /// </summary>
    private int revision = -1;
    private bool repeats;
    /// <summary>
    /// Starts at 0, so a first Bind with 1 or more sets the filters.
    /// </summary>
    private int anisotropy;

    public int LastFrame { get; set; }

    public void Bind(Texture source, int anisotropy)
    {
        // Comes before everything else because the filter, upload and mipmap calls act on the
        // texture that is bound.
        gl.BindTexture(TextureTarget.Texture2D, texture);
        if (this.anisotropy != anisotropy || repeats != source.Repeat)
            SetFilters(source, anisotropy);
        if (revision == source.Revision)
            return;
        // The first upload also allocates the storage, so it has to cover the full size; later
        // ones overwrite just the changed rectangle. A rectangle whose Right is 0 counts as no
        // change and sends nothing.
        if (revision < 0)
            Send(source, (0, 0, source.Width, source.Height), isNew: true);
        else if (source.Changed is { Right: > 0 } changed)
            Send(source, changed, isNew: false);
        // The smaller copies are computed from the full-size picture, so they are made after the
        // upload.
        if (source.Mipmaps)
            gl.GenerateMipmap(TextureTarget.Texture2D);
        // Empties the rectangle, so that the next revision starts collecting from nothing.
        source.Changed = default;
        source.ForgetPixels();
        revision = source.Revision;
    }

    protected override void Free() => gl.DeleteTexture(texture);

    /// <summary>
    /// Uploads a rectangle with its colours multiplied by alpha. Pixels that need no change are
    /// read straight from the source; otherwise a converted copy of just that rectangle is made.
    /// </summary>
    private unsafe void Send(Texture source, (int Left, int Top, int Right, int Bottom) part, bool isNew)
    {
        var (width, height) = (part.Right - part.Left, part.Bottom - part.Top);
        // Byte offset of the rectangle's first pixel, at four bytes each. In a picture 100 wide,
        // Left 10 and Top 2 give (2 * 100 + 10) * 4 = 840.
        var first = (part.Top * source.Width + part.Left) * 4;
        var isReady = source.Premultiplied || IsSolid(source, first, width, height);
        // Tells OpenGL how many pixels lie between the starts of two rows: the full source width
        // when reading in place, the rectangle's own width for the packed copy.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, isReady ? source.Width : width);
        fixed (byte* data = isReady ? source.Pixels.AsSpan(first) : Premultiply(source, first, width, height))
        {
            if (isNew)
            {
                gl.TexImage2D(
                    TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
                    Silk.NET.OpenGL.PixelFormat.Rgba, PixelType.UnsignedByte, data);
            }
            else
            {
                gl.TexSubImage2D(
                    TextureTarget.Texture2D, 0, part.Left, part.Top, (uint)width, (uint)height,
                    Silk.NET.OpenGL.PixelFormat.Rgba, PixelType.UnsignedByte, data);
            }
        }
        // This setting outlives the call and would skew the rows of other uploads, so it goes back
        // to 0, which means tightly packed.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
    }

    /// <summary>
    /// Looks at every fourth byte, the alpha. Where all are 255, multiplying would leave the
    /// colours as they are, so Send can skip the copy.
    /// </summary>
    private static bool IsSolid(Texture source, int first, int width, int height)
    {
        for (var y = 0; y < height; y++)
        {
            var row = source.Pixels.AsSpan(first + y * source.Width * 4, width * 4);
            for (var i = 3; i < row.Length; i += 4)
            {
                if (row[i] != 255)
                    return false;
            }
        }
        return true;
    }

    private static Span<byte> Premultiply(Texture source, int first, int width, int height)
    {
        var result = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            var row = source.Pixels.AsSpan(first + y * source.Width * 4, width * 4);
            var target = result.AsSpan(y * width * 4, width * 4);
            // Setting the two lowest bits of i gives the alpha of the same pixel: byte 5 uses byte
            // 7. Adding 127 rounds to the nearest: 200 at alpha 130 gives 26127 / 255 = 102, where
            // plain division would give 101.
            for (var i = 0; i < row.Length; i++)
                target[i] = (i & 3) == 3 ? row[i] : (byte)((row[i] * row[i | 3] + 127) / 255);
        }
        return result;
    }

    private void SetFilters(Texture source, int anisotropy)
    {
        this.anisotropy = anisotropy;
        var blend = source.Sharp ? GLEnum.Nearest : GLEnum.Linear;
        repeats = source.Repeat;
        var wrap = repeats ? GLEnum.Repeat : GLEnum.ClampToEdge;
        // With mipmaps, shrinking blends between them even for a sharp texture; enlarging still
        // follows Sharp.
        var shrink = source.Mipmaps ? GLEnum.LinearMipmapLinear : blend;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)shrink);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)blend);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        if (source.Mipmaps)
            gl.TexParameter(TextureTarget.Texture2D, (TextureParameterName)MostAnisotropy, (float)anisotropy);
    }
}

/// <summary>A picture to draw into, smoothed when it has more than one sample.</summary>
internal sealed class GlTarget : GlResource
{
    private readonly GL gl;
    /// <summary>
    /// Stays 0, like colorBuffer, when the target has one sample; Begin, Finish and Free test it to
    /// tell the two kinds apart.
    /// </summary>
    private readonly uint sampled;
    private readonly uint colorBuffer;
    private readonly uint depthBuffer;
    private readonly bool mipmaps;
    /// <summary>
    /// True at first because there is nothing to resolve until Begin has run.
    /// </summary>
    private bool isFinished = true;

    public GlTarget(GL gl, int width, int height, int samples, PixelFormat format, bool depth, bool mipmaps = false)
    {
        (this.gl, this.mipmaps) = (gl, mipmaps);
        (Width, Height) = ((uint)width, (uint)height);
        // Asking for more samples than the driver offers would fail, so 8 becomes 4 where 4 is the
        // most.
        samples = Math.Min(samples, gl.GetInteger(GLEnum.MaxSamples));
        var internalFormat = format == PixelFormat.Bytes ? InternalFormat.Rgba8 : InternalFormat.Rgba16f;
        Texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        unsafe
        {
            // The null pointer reserves storage without filling it, so the contents are undefined
            // until something is drawn.
            gl.TexImage2D(
                TextureTarget.Texture2D, 0, internalFormat, Width, Height, 0, Silk.NET.OpenGL.PixelFormat.Rgba,
                format == PixelFormat.Bytes ? PixelType.UnsignedByte : PixelType.HalfFloat, (void*)0);
        }
        gl.TexParameter(
            TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(mipmaps ? GLEnum.LinearMipmapLinear : GLEnum.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        Plain = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Plain);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture, 0);
        // Multisampled drawing goes into a renderbuffer, which shaders can't read as a texture;
        // Resolve later copies it into Texture through Plain.
        if (samples > 1)
        {
            sampled = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, sampled);
            colorBuffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, colorBuffer);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, internalFormat, Width, Height);
            gl.FramebufferRenderbuffer(
                FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, colorBuffer);
        }
        if (depth)
        {
            depthBuffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depthBuffer);
            // Attached to the framebuffer bound last, which is the one Begin draws into. Its
            // sample count must equal that of the colour buffer or the framebuffer is incomplete;
            // 0 gives ordinary storage.
            gl.RenderbufferStorageMultisample(
                RenderbufferTarget.Renderbuffer, samples > 1 ? (uint)samples : 0, InternalFormat.DepthComponent24, Width, Height);
            gl.FramebufferRenderbuffer(
                FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, depthBuffer);
        }
        // Checks the framebuffer that is still bound: the multisampled one if there is one,
        // otherwise Plain.
        if (gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
            throw new PlatformNotSupportedException($"The graphics driver can't draw into a picture of {width} x {height}.");
    }

    public uint Width { get; }

    public uint Height { get; }

    public uint Texture { get; }

    /// <summary>The buffer that holds the finished picture.</summary>
    public uint Plain { get; }

    /// <summary>
    /// Call it before drawing: it also marks the picture unfinished, and without that Finish would
    /// return early.
    /// </summary>
    public void Begin()
    {
        isFinished = false;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, sampled != 0 ? sampled : Plain);
        gl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Brings the samples together and makes the smaller copies, if something was drawn since. It changes what is bound.</summary>
    public void Finish()
    {
        if (isFinished)
            return;
        isFinished = true;
        if (sampled != 0)
            Resolve();
        if (!mipmaps)
            return;
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    protected override void Free()
    {
        gl.DeleteFramebuffer(Plain);
        gl.DeleteTexture(Texture);
        if (sampled != 0)
        {
            gl.DeleteFramebuffer(sampled);
            gl.DeleteRenderbuffer(colorBuffer);
        }
        if (depthBuffer != 0)
            gl.DeleteRenderbuffer(depthBuffer);
    }

    /// <summary>
    /// Copying from a multisampled framebuffer to a plain one merges the samples of each pixel.
    /// Both rectangles must have the same size for this. Reading and drawing are left bound to
    /// different framebuffers afterwards.
    /// </summary>
    private void Resolve()
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, sampled);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, Plain);
        gl.BlitFramebuffer(
            0, 0, (int)Width, (int)Height, 0, 0, (int)Width, (int)Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }
}

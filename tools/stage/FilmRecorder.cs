using System.Text;
using Ludaro.Engine;
using SkiaSharp;

namespace Ludaro.Stage;

/// <summary>Steps the program evenly, however slow the machine is, and keeps every frame for a <see cref="Film"/>.</summary>
internal sealed class FilmRecorder(GameHost host)
{
    private const int FrameRate = 15;
    private const int Quality = 62;

    private readonly List<byte[]> pictures = [];

    public void Step()
    {
        host.Loop.Step(1d / FrameRate);
        var frame = host.Renderer!.Capture();
        var info = new SKImageInfo(frame.Width, frame.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(info, frame.Pixels);
        using var picture = image.Encode(SKEncodedImageFormat.Webp, Quality);
        pictures.Add(picture.ToArray());
    }

    public void Save(string file)
    {
        using var film = File.Create(file);
        film.Write(Encoding.UTF8.GetBytes($"{host.Screen.Size.X} {host.Screen.Size.Y} {FrameRate} {pictures.Count}\n"));
        foreach (var picture in pictures)
            film.Write(BitConverter.GetBytes(picture.Length));
        foreach (var picture in pictures)
            film.Write(picture);
    }
}

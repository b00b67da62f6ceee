using Ludaro.Engine;

namespace Ludaro.Stage;

/// <summary>Steps the program evenly, however slow the machine is, and keeps every frame for a <see cref="Film"/>.</summary>
internal sealed class FilmRecorder(GameHost host, SdlWindow window)
{
    private const int FrameRate = 15;

    private readonly FilmWriter film = new((int)host.Screen.Size.X, (int)host.Screen.Size.Y, FrameRate);

    public void Step()
    {
        window.Step(1d / FrameRate);
        film.Add(host.Renderer!.Capture().Pixels);
    }

    public void Save(string file) => film.Save(file);
}

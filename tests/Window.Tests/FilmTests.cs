/*
 * Writes fifty drawn pictures into a film file, reads it back and compares single frames with
 * fresh drawings. Draw makes the same picture for the same number, so it serves both as input and
 * as expectation. The comparison allows a small difference, as the colours needn't come back
 * exactly.
 */
using Ludaro.Engine;
using Ludaro.Stage;

namespace Ludaro.Window.Tests;

public sealed class FilmTests
{
    [Fact]
    public void AFilmKeepsOnlyWhatChangesAndCanStartAnywhere()
    {
        const int Pictures = 50;
        var (width, height) = (100, 60);
        var file = Path.GetTempFileName();
        var writer = new FilmWriter(width, height, 15);
        for (var i = 0; i < Pictures; i++)
            writer.Add(Draw(i).Pixels);
        writer.Save(file);
        var bytes = File.ReadAllBytes(file);
        File.Delete(file);
        var film = Film.Decode("Wandering", bytes);
        // A line of text comes first, then one four-byte length per picture.
        var lengths = Array.IndexOf(bytes, (byte)'\n') + 1;
        Assert.Equal(2, Enumerable.Range(0, Pictures).Count(i => BitConverter.ToInt32(bytes, lengths + i * 4) > 0));

        var shown = new Texture("Shown", width, height);
        // The order jumps ahead, steps back from 49 to 48 and returns to 10, so no frame may rely
        // on its predecessor having been shown.
        foreach (var frame in new[] { 0, 1, 2, 30, 49, 48, 10 })
        {
            film.Show(frame, shown);
            var expected = Draw(frame);
            for (var cell = 0; cell < 60; cell++)
            {
                // The middle of each ten-pixel cell: cell 23 gives (35, 25).
                var (x, y) = (cell % 10 * 10 + 5, cell / 10 * 10 + 5);
                Assert.Equal(expected[x, y].R, shown[x, y].R, 0.08f);
            }
        }

        // A grey square wanders over a blue ground.
        Texture Draw(int number)
        {
            var picture = new Texture("Drawn", width, height);
            for (var i = 0; i < width * height; i++)
            {
                // Picture 12 has its square in column 2, row 1.
                var isSquare = i % width / 10 == number % 10 && i / width / 10 == number / 10;
                picture[i % width, i / width] = isSquare ? new Color(0.6f, 0.6f, 0.6f) : new Color(0.2f, 0.3f, 0.6f);
            }
            return picture;
        }
    }
}

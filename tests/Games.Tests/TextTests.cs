/*
 * Checks for each game that ShippedTexts covers its enum of texts, found by the title's name.
 */
namespace Ludaro.Games.Tests;

public sealed class TextTests : EveryGame
{
    [Theory]
    [MemberData(nameof(Titles))]
    public void EverythingThatAGameSaysHasItsText(GameTitle title) => ShippedTexts.Cover(
        Find(title).GetType().Assembly.GetTypes().Single(type => type.IsEnum && type.Name == $"{title}Text"));
}

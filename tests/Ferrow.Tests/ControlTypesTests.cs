/*
 * Checks that the memo finds a saved control type by user name, and by order among people of the
 * same name.
 */
using GameScene.Ferrow;
using static ZaboCore.FerrowControllerControlType;

namespace Ludaro.Ferrow.Tests;

public sealed class ControlTypesTests
{
    [Fact]
    public void PeopleAreKnownByTheirNamesAndNamesakesByTheirPlaces()
    {
        var (memo, mira, toni) = (new FerrowControlTypeMemo(), new UserName("Mira"), new UserName("Toni"));
        Assert.Equal(DefaultNormal, memo.Get(mira, 0));
        // Places are saved as seats but asked for as a count among namesakes: Toni sits at 2 and
        // is found at 0.
        memo.Save([new(mira, 0, DefaultSwap), new(mira, 1, QuickNormal), new(toni, 2, QuickSwap)]);
        Assert.Equal(
            [DefaultSwap, QuickNormal, DefaultNormal, QuickSwap],
            new[] { memo.Get(mira, 0), memo.Get(mira, 1), memo.Get(mira, 2), memo.Get(toni, 0) });
        // Saving Mira again replaces both her entries, while the absent Toni's stays.
        memo.Save([new(mira, 1, QuickNormal)]);
        Assert.Equal([QuickNormal, QuickSwap], new[] { memo.Get(mira, 0), memo.Get(toni, 0) });
    }
}

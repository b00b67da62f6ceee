namespace Ui.UiElements;

internal static class SlidingLists
{
    /// <summary>How far to the left of such a list its rows can still be seen.</summary>
    private const float OpenSide = 600;

    /// <summary>A list whose rows come and go sideways, and may reach out of it to the left.</summary>
    public static UiList<T> SlidingList<T>(this UiMapper mapper, string scrollView, string item)
        where T : class, IMappedObject
    {
        mapper.Get<Mask>(scrollView).Insets = new(-OpenSide, 0, 0, 0);
        return mapper.List<T>(scrollView, item);
    }
}

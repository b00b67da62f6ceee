/*
 * Takes the last element off a list; an empty one throws.
 */
namespace Game.Ombrel;

public static class Extensions
{
    public static T PopLastElement<T>(this IList<T> list)
    {
        var last = list[^1];
        list.RemoveAt(list.Count - 1);
        return last;
    }
}

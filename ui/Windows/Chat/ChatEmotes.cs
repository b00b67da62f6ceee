/*
 * Keeps the emotes in the order of their last use and fills the list with them, two to a column.
 * MoveToFront changes the order only in memory: the list shows it at the next Show, and Save
 * stores it.
 */
namespace Ui.Window;

/// <summary>The emotes to choose from, those that the player has sent lately first.</summary>
internal sealed class ChatEmotes
{
    private readonly UiList<ChatEmoteUiElements> list;
    private readonly List<int> emotes;
    private readonly SpriteAtlas pictures = (SpriteAtlas)Static.Repository.Load(Tag<VelkTextDefaultSettings>.Type).SpriteAsset!;
    private bool hasChanged;

    public ChatEmotes(UiList<ChatEmoteUiElements> list)
    {
        this.list = list;
        var all = Emote.All();
        var history = Static.Repository.LoadOrDefault(Tag<EmoteHistory>.Type)?.History ?? [];
        // Intersect drops saved emotes that don't exist any more, and Union appends those never
        // sent, without duplicates. A history of 7, 3, 99 with 1, 3, 7 available gives 7, 3, 1.
        emotes = [.. history.Intersect(all).Union(all)];
    }

    public int Count => emotes.Count;

    public void Show(IModel model, Func<int, Task> send)
    {
        using (var columns = list.Edit())
        {
            foreach (var pair in emotes.Chunk(2))
            {
                columns.Add(column =>
                {
                    Fill(column.Top, pair[0]);
                    // With an odd count the last column has only its upper half: five emotes make
                    // three columns.
                    column.Bottom.Root.Active = pair.Length == 2;
                    if (pair.Length == 2)
                        Fill(column.Bottom, pair[1]);
                });
            }
        }
        // Back to the start, where the latest emotes stand.
        list.View.Stop();
        list.View.Offset = default;

        void Fill(ChatEmoteButtonUiElements button, int emote)
        {
            button.Image.Picture = pictures[$"{emote}"];
            button.Active.Active = false;
            button.Button.OnClickEvent(model, () => send(emote));
        }
    }

    /// <summary>The emote comes first the next time.</summary>
    public void MoveToFront(int emote)
    {
        // Already in front: the order stays, and Save has nothing to write.
        if (emotes[0] == emote)
            return;
        emotes.Remove(emote);
        emotes.Insert(0, emote);
        hasChanged = true;
    }

    public async Task Save()
    {
        if (!hasChanged)
            return;
        // Cleared before the wait, so that an emote moved while the commit runs is noted for the
        // next Save.
        hasChanged = false;
        await Static.Repository.Commit(Command.Save(new EmoteHistory([.. emotes])));
    }
}

/*
 * Fetches the tables a player can join, sorts them and keeps a list on screen that shows them
 * below an entry for making a new table. FetchRoom asks the model by play mode and passes the
 * tables through SortAndFilterRoomInfo. SetupTableList then listens to the published tables and
 * refills the rows on each change. Clicks don't join or create anything themselves: they send an
 * operation into the subject that the caller supplies, if need be after a question to the player.
 */
using System.Numerics;
using R3;
using Ui.Text;
using Ui.UiElements;
using VelkCore.Random;

namespace Ui;

/// <summary>The lists of tables to sit down at, those of the online service and those nearby.</summary>
public static class TableListUtil
{
    /// <summary>
    /// Counts the slot that is already in the row, so seven copies are added to it.
    /// </summary>
    private const int IconSlots = 8;

    /// <summary>How far each guest is from the one before.</summary>
    private const float IconStep = 11;

    private static readonly Color Blue = ColorPalette.ActiveButton;

    /// <summary>Without the tables of blocked people; those with a free seat come first, then those that play, then the full ones.</summary>
    public static RoomInfo[] SortAndFilterRoomInfo(PlayMode playMode, RoomInfo[] rooms)
    {
        // Block lists apply to online play alone; in other modes the list is empty and removes
        // nobody.
        ulong[] blocked = playMode == PlayMode.Online
            ? [.. Static.Repository.LoadOrDefault(Tag<PlayedTogether>.Type, () => PlayedTogether.Default).Blocked
                .Select(profile => profile.UserId.CalcShortUserId())]
            : [];
        // One blocked member is enough to drop a table, and so is a missing host or member list.
        // Within a state, more players come first, then more seats: 3/4 stands before 2/6, and 2/6
        // before 2/4.
        return
        [
            .. rooms
                .Where(room => room.HasHost && room.SessionProperty.Members is { } members
                    && !members.Any(member => blocked.Contains(member.ShortUserId)))
                .OrderBy(room => State(room.SessionProperty))
                .ThenByDescending(room => room.SessionProperty.LobbyPlayerNum)
                .ThenByDescending(room => room.SessionProperty.LobbyPlayerMaxNum),
        ];

        // Full is tested before playing, so a table at 4/4 gets 2 even during a game, one at 2/4
        // in a game gets 1, and one at 2/4 that waits gets 0.
        static int State(SessionProperty table) => IsFull(table) ? 2 : table.IsInGame ? 1 : 0;
    }

    /// <summary>The tables, and the region in which they are.</summary>
    public static async Task<Result<(RoomInfo[] Rooms, string? Region)>> FetchRoom(ITitleModel model, PlayMode playMode)
    {
        // Only these two modes have a source of tables; another one throws before anything is
        // fetched.
        var fetched = playMode switch
        {
            PlayMode.Online => await model.FetchOnlineRooms(),
            PlayMode.Local => await model.FetchLocalRooms(),
            _ => throw new ArgumentOutOfRangeException(nameof(playMode), playMode, null),
        };
        // The region is read after the fetch has ended. A failure keeps its exception and carries
        // no tables.
        return fetched.IsSuccess
            ? VelkCore.Result.Success((SortAndFilterRoomInfo(playMode, fetched.Value.Rooms), model.OnlineRegion.CurrentValue))
            : VelkCore.Result.Failure<(RoomInfo[], string?)>(fetched.Exception!);
    }

    public static MessageDialogText GetFetchErrorMessage(PlayMode playMode) => playMode switch
    {
        PlayMode.Online => MessageDialogText.ErrorFindOnlineRoom,
        PlayMode.Local => MessageDialogText.ErrorFindLocalRoom,
        _ => throw new ArgumentOutOfRangeException(nameof(playMode), playMode, null),
    };

    /// <summary>
    /// The new table gets as many seats as the master data allows for the title.
    /// </summary>
    public static CreateOnlineRoomOperation CreatePublicOnlineRoomOperation(GameTitle title) => new(
        title, new TableConfig(RoomType.WithAnyone, false, Master.MainMaster.Find(title).MaxPlayer), CallbackScreen.OnlineWithAnyone);

    /// <summary>Keeps the list up to date until disposed. A click asks for a table through <paramref name="operation"/>.</summary>
    public static IDisposable SetupTableList(
        IModel model, Subject<IOutGameMenuOperation> operation, GameTitle title, PlayMode playMode,
        ReadOnlyReactiveProperty<RoomInfo[]> rooms, TableListUiElements ui, MenuEventReceiver receiver,
        ICategoryTranslator<UiText> translator, string? region)
    {
        // The slots are added to the row's original before the first Show, so that rows made from
        // it have them. Call this once for a list, since a second call would add seven more slots.
        var slot = ui.TableList.Original.Icons.Root;
        var home = slot.Transform.LocalPosition;
        slot.Name = "Avatar0";
        for (var i = 1; i < IconSlots; i++)
            slot.Instantiate(slot.Parent).Name = $"Avatar{i}";

        // Runs for the present tables at once and again for each new array, until the returned
        // subscription is disposed.
        return rooms.Subscribe(tables =>
        {
            // Row 0 makes a table, so a table's row is its index plus one: three tables give four
            // rows, and row 3 shows tables[2].
            ui.TableList.Show(1 + tables.Length, (row, index) =>
            {
                if (index == 0)
                    FillCreate(row);
                else
                    FillRoom(row, tables[index - 1]);
            });
            // Each update brings a new selector that starts at the first row, which is why the
            // list is scrolled back to its start as well. The limit equals the row count, so the
            // focus can reach the last table.
            receiver.Set(new VerticalListSelector<TableUiElements>(ui.TableList, (0, 0), 30, 1 + tables.Length), ui.Back.Button);
            ui.TableList.ScrollTo(0, ListPlace.Start);
            receiver.ShowCursor.Value = true;
            ui.NotFound.SetActive(tables.Length == 0);
        });

        // A row may have shown a table before, so the seat count, icons, colours and cursor offset
        // that FillRoom sets are put back here.
        void FillCreate(TableUiElements row)
        {
            row.NumPlayers.SetActive(false);
            row.IconsRoot.Active = false;
            row.Button.Interactable = true;
            row.Name.Text = translator.Get(UiText.MenuCreateTable);
            Paint(row, Color.White, Color.Black);
            row.Button.Object.GetOrAdd<CursorPosition>().X = 0;
            row.Button.OnClickEvent(model, Se.Submit, () => operation.OnNext(
                playMode == PlayMode.Online ? CreatePublicOnlineRoomOperation(title) : new CreateLocalRoomOperation())).AddTo(row);
        }

        void FillRoom(TableUiElements row, RoomInfo room)
        {
            var table = room.SessionProperty;
            // Nearby tables count as open whatever their state; online ones must be neither
            // playing nor full.
            var isOpen = playMode == PlayMode.Local || (!table.IsInGame && !IsFull(table));
            row.NumPlayers.SetActive(true);
            row.NumPlayers.Text = $"{table.LobbyPlayerNum}/{table.LobbyPlayerMaxNum}";
            // A table that isn't open shows a state text in place of its host's name.
            row.Name.Text = isOpen ? table.Host.Name.ToString() : translator.Get(UiText.RoomStatePlaying);
            if (isOpen && playMode == PlayMode.Online)
                Paint(row, Blue, Color.White);
            else
                Paint(row, Color.White, Blue);
            row.Button.OnClickEvent(model, Se.Submit, () => Join(room, isOpen)).AddTo(row);

            // Without a member list the host stands alone. The order is reversed, so the last
            // member takes the home position and the first lies farthest left.
            UserIconAndColor[] members = [.. (table.Members ?? [new(table.Host.Icon, table.Host.Color, 0)]).Reverse()];
            row.IconsRoot.Active = true;
            foreach (var (i, place) in row.IconsRoot.Children.ToArray().Index())
            {
                // Three members lie at 0, -11 and -22 from home; unused slots are moved 1000 to
                // the right instead of being switched off.
                place.Transform.LocalPosition = home + new Vector3(i < members.Length ? -IconStep * i : 1000, 0, 0);
                // Play may have left a reused slot in the middle of a nod.
                place.Transform.LocalScale = Vector3.One;
                if (i >= members.Length)
                    continue;
                UiMapper.Map<TableIconUiElements>(place).Icon.Icon = UserIcon.Get(members[i].Icon, members[i].Color);
                if (!isOpen)
                    Play(place, row.CreateCancellationToken()).Detach();
            }
            // Moves the cursor past the icons: three members give -33.
            row.Button.Object.GetOrAdd<CursorPosition>().X = -IconStep * members.Length;
        }

        // Nearby tables are asked for at once. Online the version is checked before the question,
        // so nobody confirms a table that is then refused.
        async Task Join(RoomInfo room, bool isOpen)
        {
            if (playMode == PlayMode.Local)
            {
                operation.OnNext(new JoinLocalRoomOperation(room.RoomId));
                return;
            }
            if (room.SessionProperty.MatchingVersion != ZaboCore.Version.MatchingVersion())
            {
                await IStandardWindows.Current.OpenMessage(model, DialogType.CloseOnly, MessageDialogText.ErrorJoinRoomVersionMismatch);
                return;
            }
            if (!isOpen)
            {
                var dialog = await IStandardWindows.Current.OpenMessage(
                    model, DialogType.YesNo, MessageDialogText.ConfirmJoinPlayingTable);
                using (model.ReduceDisableInputs())
                {
                    // Cancel ends here without an operation; Ok goes on to the join below.
                    if (await dialog.Result == DialogResult.Cancel)
                        return;
                }
            }
            // The region is the one given to SetupTableList, not one read at the time of the
            // click.
            operation.OnNext(new JoinOnlineRoomOperation(room.RoomId, false, region, CallbackScreen.OnlineWithAnyone));
        }
    }

    /// <summary>
    /// A table with more players than seats also counts as full, and so does one with zero of both.
    /// </summary>
    private static bool IsFull(SessionProperty table) => table.LobbyPlayerNum >= table.LobbyPlayerMaxNum;

    private static void Paint(TableUiElements row, Color button, Color text) =>
        (row.Base.MultipleColor, row.Name.MultipleColor, row.NumPlayers.MultipleColor) = (button, text, text);

    /// <summary>Those who play nod over their game.</summary>
    private static async Task Play(SceneObject player, CancellationToken token)
    {
        // The loop has no exit of its own; cancelling the token ends it from within one of the
        // waits.
        while (true)
        {
            // The pause and the depth are drawn anew in each round, so the icons don't nod in
            // step.
            await Frame.Delay(LinqExtensions.DefaultRandom.NextRange(0.2f), token);
            var low = LinqExtensions.DefaultRandom.NextRange(0.8f, 0.9f);
            await Tween.Run(1, low, 0.8f, Ease.OutSine, Scale, token);
            await Tween.Run(low, 1, 0.8f, Ease.OutSine, Scale, token);
        }

        void Scale(float scale) => player.Transform.LocalScale = new Vector3(scale);
    }
}

/*
 * Fills the in-game window with seats, in one of two layouts, and makes what this device's players
 * steer their tiles with. LoadOnline and LoadOffline each ready one layout: they write its words,
 * make the header and keep the places in step with the screen. SetPlayer creates Seats, then
 * branches on isOnline to fill panels and TileControlUis, and online TileSyncAnimators too.
 * RoundFinish later looks up panels by player id. Subscriptions are tied to the window with
 * AddTo(this).
 */
namespace GameScene.Ferrow.Window;

/// <content>Who sits where, and with what this device's players lay their tiles.</content>
public sealed partial class InGameWindow
{
    /// <summary>Online the seats reach down to the lower edge.</summary>
    private bool IsFull => match.Seats.Count > 6;

    /// <summary>Gives everybody a seat; they are seen later.</summary>
    /// <param name="squares">The middle of each square on the table.</param>
    public void SetPlayer(IReadOnlyDictionary<PlayerId, SceneObject> squares, ControlTypes controlTypes)
    {
        // Has to come first: both branches below call Seat, which hands each panel to Seats.
        Seats = new SeatPanels(model, chatModel).AddTo(this);
        // The original is dressed before the branches create cursors from it.
        ui.Cursors.Original.Normal.Get<Image>()!.Sprite = component.Open;
        ui.Cursors.Original.Grab.Get<Image>()!.Sprite = component.Grab;
        if (isOnline)
            SetOnlinePlayers(controlTypes);
        else
            SetOfflinePlayers(squares, controlTypes);
        foreach (var panel in panels.Values)
            panel.Root.Active = false;
        Seats.SetAudience(ui.Audiences);
    }

    private void LoadOnline()
    {
        var online = ui.Online;
        online.Root.Active = true;
        header = new Header(online.Header, null);
        online.FinishSide.Text = online.FinishBottom.Text = text.Get(FerrowText.OperationFinish);
        foreach (var finish in new[] { online.FinishSide.Root, online.FinishBottom.Root })
            finish.Find("Hint").Get<VelkText>()!.Text = text.Get(FerrowText.FinishHint);
        online.FinishKey.Set(KeymapInput.SpecialKeyIndexCancelInGame);
        online.FinishTimer.Description.Text = text.Get(FerrowText.DescriptionFinishTimer);
        online.Flip.Set(text.Get(FerrowText.OperationFlip), UiControlInput.Square);
        online.Swap.Set(text.Get(FerrowText.OperationSwap), UiControlInput.Submit);
        online.ChangeControlType.Keymap.Set(UiControlInput.R3, alwaysShow: true);
        (online.CheckCorrectText.Text, online.CheckWrongText.Text) =
            (text.Get(FerrowText.HeaderResultCorrect), text.Get(FerrowText.HeaderResultWrong));
        (online.TouchFlip.Text, online.TouchSwap.Text) = (text.Get(FerrowText.TouchFlip), text.Get(FerrowText.TouchSwap));
        // In a mode that is neither of these two, both descriptions are hidden.
        InputManager.Mode.Subscribe(mode =>
        {
            online.ControllerDescription.Active = mode == InputMode.Gamepad;
            online.TouchDescription.Active = mode == InputMode.Touch;
        }).AddTo(this);
        // The calls and the countdown become children of an area, so they move and grow with it.
        // The parent is set before the place, because the place counts from the new parent.
        foreach (var (called, area, place) in new[]
        {
            (ui.Ready.Object, online.PatternArea, OnlineLayout.CallPlace), (ui.Go.Object, online.PatternArea, OnlineLayout.CallPlace),
            (ui.Countdown.Object, online.OwnArea, new(-135, 174)), (ui.CountdownStartNotify, online.OwnArea, new(8, 194)),
        })
        {
            (called.Parent, called.Rect.AnchoredPosition) = (area.Object, place);
        }
        // Prepend places the areas at once instead of a frame later. After that each frame is
        // checked, but the layout is written only when the places differ.
        Observable.EveryUpdate().Prepend(Unit.Default).Select(_ => OnlinePlaces.Now).DistinctUntilChanged().Subscribe(places =>
        {
            (online.PatternArea.AnchoredPosition, online.PatternArea.LocalScale) = (places.Pattern, new Vector3(places.PatternSize));
            (online.OwnArea.AnchoredPosition, online.OwnArea.LocalScale) = (places.Square, new Vector3(places.SquareSize));
        }).AddTo(this);
    }

    private void LoadOffline()
    {
        var offline = ui.Offline;
        offline.Root.Active = true;
        var players = match.Seats.Count;
        // The pattern is repeated below from four players on, but not for those who only watch.
        var isRepeated = players > 3 && match.MyPlayerIds.Count > 0;
        // With four players, not repeated means that nobody plays here. So this is a watched game
        // of four on a wide screen, and it is decided once: turning the screen later doesn't
        // change it.
        var isInMiddle = players == 4 && !isRepeated && !ScreenUtility.IsTall;
        offline.Footer.Root.Parent!.Active = isRepeated;
        if (isInMiddle)
            OfflineLayout.PutInMiddle(offline);
        header = new Header(offline.Header, isRepeated ? offline.Footer : null);
        offline.Goal.Text = text.Get(FerrowText.GameDescriptionForHeader, match.Board.WinPoints);
        // The numbers are indexes into Hints, whose order is Flip, Swap, Finish, Change; a change
        // of that order has to be made here too.
        foreach (var (hint, what, key) in new[]
        {
            (0, FerrowText.OperationFlip, KeymapInput.ToIndex(UiControlInput.Square)),
            (1, FerrowText.OperationSwap, KeymapInput.ToIndex(UiControlInput.Submit)),
            (2, FerrowText.OperationFinish, KeymapInput.SpecialKeyIndexCancelInGame),
            (3, FerrowText.OperationChangeControlType, KeymapInput.ToIndex(UiControlInput.R3)),
        })
        {
            var words = text.Get(what);
            // Offline has no line of its own for the hint below the button, so it follows in
            // brackets.
            offline.Hints[hint].Set(what == FerrowText.OperationFinish ? $"{words} ({text.Get(FerrowText.FinishHint)})" : words, key);
            offline.Hints[hint].Root.Active = match.MyPlayerIds.Count > 0;
        }
        Observable.EveryUpdate().Prepend(Unit.Default).Select(_ => OfflinePlaces.Of(players, isInMiddle)).DistinctUntilChanged().Subscribe(places =>
        {
            // PutInMiddle has already arranged the pattern, and a resize would write over it.
            if (!isInMiddle)
                OfflineLayout.Resize(offline, places.Pattern);
            ui.Ready.LayoutRect.AnchoredPosition = ui.Go.LayoutRect.AnchoredPosition = places.Call;
            ui.Countdown.LayoutRect.AnchoredPosition = places.Countdown;
            (ui.CountdownStartNotify.Rect.AnchoredPosition, ui.CountdownStartNotify.Rect.Size) = (places.Notice, places.NoticeSize);
            // Keeps the text inside its plate: a plate of 200 by 40 leaves it 186 by 34.
            ui.CountdownStartText.LayoutRect.Size = places.NoticeSize - new Vector2(14, 6);
            ui.CountdownStartText.Wrapping = true;
        }).AddTo(this);
    }

    private void SetOnlinePlayers(ControlTypes controlTypes)
    {
        var fireworks = new SeatFireworks(ui.Star, ui.Flash);
        // The block ends the editing of both columns before PlaceSeats goes through their
        // elements.
        using (var left = ui.Online.PlayersLeft.Edit())
        using (var right = ui.Online.PlayersRight.Edit())
        {
            foreach (var (id, (column, _)) in Common.CalcPlayerUiPosition(match.OrderedPlayers))
                Add(id, column == 0 ? left.Create() : right.Create(), column == 0);
        }
        // Needs all seats, as it looks up the own one in online. That is the field with each
        // player's seat, not the local of the same name in LoadOnline.
        PlaceSeats();
        foreach (var (id, panel) in online)
            Seat(id, panel);

        using var cursors = ui.Cursors.Edit();
        using var flips = ui.Online.FlipButtons.Edit();
        // One flip button for each position, in the order of Position.All.
        var touch = new TouchControlUi(
            ui.Online.FinishSide.Root.Get<TouchImage>()!, ui.Online.FinishBottom.Root,
            [.. Position.All.Select(_ => flips.Create().LayoutRect)]);
        touch.FinishButton.RaycastPadding = new(-10);
        foreach (var flip in touch.FlipButtons)
            flip.Object.Active = false;
        // Online only the first of this device's players gets a control, so MyPlayerIds must not
        // be empty.
        var own = match.MyPlayerIds[0];
        // The ring's Value is passed as a property, so the ring follows whatever is written to it.
        TileControlUis.Add(own, new TileControlUi(ui.Online.FinishTimer.Value, CreateCursor(cursors), touch));
        ui.Online.ControlType.Follow(controlTypes[own], text, isLasting: true).AddTo(this);

        void Add(PlayerId id, PlayerUiElements panel, bool isLeft)
        {
            var isSelf = match.IsHere(id);
            online.Add(id, panel);
            panels.Add(id, new OnlinePlayerPanel(panel, text, fireworks, isLeft, isSelf));
            // The own seat stays silent when its tiles change; the others sound by the column they
            // sit in.
            var (put, flip) = isSelf ? (Se.None, Se.None)
                : isLeft ? (Se.FerrowTileVsPutL, Se.FerrowTileVsFlipL) : (Se.FerrowTileVsPutR, Se.FerrowTileVsFlipR);
            var tiles = new TileSyncAnimator<TileUiAnimator>(
                new TileUiAnimator(component, panel.Tiles), se => SoundHolder.Play(se), put, flip);
            // Brings the small tiles to the state on the board, from which later changes go on.
            tiles.SyncSoon(match.Board.Players[id].TileSet);
            TileSyncAnimators.Add(id, tiles);
            if (!isSelf || IsFull)
                return;

            // There is room where the others' tiles are.
            foreach (var shown in new[] { panel.Check.LayoutRect, panel.Time.LayoutRect, panel.ScoreCloseRoot.Rect })
                shown.AnchoredPosition -= new Vector2(50, 0);
        }
    }

    private void SetOfflinePlayers(IReadOnlyDictionary<PlayerId, SceneObject> squares, ControlTypes controlTypes)
    {
        using var players = ui.Offline.Players.Edit();
        using var marks = ui.Offline.Squares.Edit();
        using var cursors = ui.Cursors.Edit();
        foreach (var (number, (id, player)) in match.Seats.Index())
        {
            var (panel, square) = (players.Create(), marks.Create());
            panels.Add(id, new OfflinePlayerPanel(panel, text, square));
            Seat(id, panel);

            // The colour of the card says it already.
            panel.Self.Active = false;
            // Holds one following at a time: a new one ends the last, so after a turn of the
            // screen the panel isn't pulled to two places.
            var following = new SerialDisposable().AddTo(this);
            ScreenUtility.TallChanges.Subscribe(isTall =>
            {
                // On a tall screen, or with at most four seats, a square with X below zero has its
                // panel on that side, 1.04 from its middle. Otherwise the panel is on the other
                // side: with six seats on a wide screen, all are. The pivot changes with it, to
                // the panel's left or right edge.
                var isRight = (isTall || match.Seats.Count <= 4) && Cameraman.PlaceOf(number, match.Seats.Count).X < 0;
                panel.LayoutRect.Pivot = new Vector2(isRight ? 0 : 1, 0.5f);
                following.Disposable = panel.LayoutRect.Follow3dObject(squares[id], offset3d: new Vector3(isRight ? -1.04f : 1.04f, 0, 0));
            }).AddTo(this);
            square.LayoutRect.Follow3dObject(squares[id]);
            // Those who play elsewhere need a panel and a mark, but no timer, control type or
            // cursor.
            if (!match.IsHere(id))
                continue;
            square.FinishTimer.Description.Text = text.Get(FerrowText.DescriptionFinishTimer);
            square.ControlType.Root.Rect.Follow3dObject(squares[id], offset3d: new Vector3(0, 0, 1));
            square.ControlType.Follow(controlTypes[id], text, isLasting: false).AddTo(this);
            var cursor = CreateCursor(cursors);
            // White is mixed with the player's colour, so that several cursors on one table can be
            // told apart.
            cursor.Normal.Get<Image>()!.Color = cursor.Grab.Get<Image>()!.Color = Color.Mix(Color.White, player.Color, 0.45f);
            cursor.Root.Transform.LocalScale = new Vector3(match.Seats.Count > 2 ? 0.8f : 1);
            // The last argument is null because the touch buttons belong to the online layout.
            TileControlUis.Add(id, new TileControlUi(square.FinishTimer.Value, cursor, null));
        }
    }

    /// <summary>The fewer sit in a column, the larger are their tiles.</summary>
    private void PlaceSeats()
    {
        // Four seats or fewer get 1.5, five or six 1.15. From seven on it is 1, just where IsFull
        // begins.
        var size = match.Seats.Count switch { <= 4 => 1.5f, <= 6 => 1.15f, _ => 1 };
        var own = online[match.MyPlayerIds[0]];
        // False sorts before true and OrderBy keeps the order of equals, so in a full game the own
        // seat goes last in its column and the others stay as they were.
        foreach (var column in new[] { ui.Online.PlayersLeft, ui.Online.PlayersRight })
        {
            // In a full column the lowest tiles would lie below the button of the chat, and the own seat has none.
            foreach (var (row, panel) in column.Elements.OrderBy(panel => panel == own && IsFull).Index())
            {
                // Each row is counted from the original's place, so nothing adds up if the seats
                // are placed again.
                var first = column.Original.LayoutRect.AnchoredPosition;
                panel.LayoutRect.AnchoredPosition = first - new Vector2(0, row * OnlineLayout.Pitch(size));
                // The own seat keeps its size but takes up a whole row like the others.
                if (panel != own)
                    OnlineLayout.Enlarge(panel, size);
            }
        }
    }

    private void Seat(PlayerId id, PlayerUiElements panel)
    {
        Seats.Seat(id, match.Seats[id], panel);
        panel.Score.Text = "0";
    }

    /// <summary>
    /// Makes a hidden cursor whose open hand bobs. Around a height of -34 it moves between -36.5
    /// and -31.5; the grabbing hand stays still. Nobody awaits the movement, which is bound to the
    /// lifetime of the hand.
    /// </summary>
    private static CursorUiElements CreateCursor(UiLayout<CursorUiElements>.Editor cursors)
    {
        var cursor = cursors.Create();
        cursor.Root.Active = false;
        var (hand, home) = (cursor.Normal.Transform, cursor.Normal.Transform.LocalPosition.Y);
        hand.Bob(home - 2.5f, home + 2.5f, 1.6f, cursor.Normal.Lifetime).Detach();
        return cursor;
    }
}

namespace Ludaro.Online.Service;

/// <summary>Rooms are found by their code among those of the same version of the program.</summary>
internal readonly record struct RoomKey(string Version, string Name)
{
    public bool IsOtherVersionOf(RoomKey key) => Name == key.Name && Version != key.Version;
}

/// <summary>
/// The members of one room. The lock covers no more than putting something into everybody's queue: that gives all of them one order.
/// The member who was let in first is the master.
/// </summary>
internal sealed class Room(RoomKey key, CreateRoom wish, Origin origin)
{
    private const int TimeBetweenLooks = 200;

    private readonly Lock gate = new();
    private readonly List<Member> members = [];
    private readonly KnownPlayers players = new();

    /// <summary>What all from one address say here, however often they come back: nobody's line shall be full of it.</summary>
    private readonly Dictionary<Origin, Pace> speech = [];
    private Dictionary<string, PropertyValue> properties = new(wish.Properties);
    private int lastNumber;

    public RoomKey Key { get; } = key;

    /// <summary>Where it was opened.</summary>
    public Origin Origin => origin;

    /// <summary>Everybody has left, or has to.</summary>
    public bool IsOver { get; private set; }

    /// <summary>What lists show; none for a room that isn't listed.</summary>
    public ListedRoom? Listing { get; private set; }

    /// <summary>Whether this member is the master.</summary>
    public bool IsLedBy(Member member)
    {
        lock (gate)
            return members.Count > 0 && members[0] == member;
    }

    /// <summary>Counts what a member says here. Only the master has much to tell.</summary>
    /// <returns>How many milliseconds it has to wait.</returns>
    public int Spend(Member member, int bytes)
    {
        lock (gate)
        {
            if (members.Count == 0 || members[0] == member)
                return 0;
            if (!speech.TryGetValue(member.Origin, out var pace))
                speech[member.Origin] = pace = Pace.ForGuests();
            return Math.Min(pace.Spend(bytes), member.Words.Spend(bytes));
        }
    }

    /// <summary>Lets the one in who has created the room.</summary>
    public void Open(Member creator)
    {
        lock (gate)
        {
            creator.IsAdmitted = true;
            players.Enter(creator);
            Add(creator);
        }
    }

    /// <summary>Waits until it is clear whether an earlier connection of this player is lost.</summary>
    public async Task AwaitLoss(Member back)
    {
        var earlier = FindEarlier(back);
        for (var heard = earlier?.LastHeard; earlier != null && earlier.LastHeard == heard && !earlier.IsLost(back);)
            await Task.Delay(TimeBetweenLooks);
    }

    /// <summary>Lets a member in, or tells why not. Who comes back takes the place of the own lost connection.</summary>
    public EntryError? Enter(Member member)
    {
        lock (gate)
        {
            if (FindEarlier(member) is { } earlier && earlier.IsLost(member))
                SendAway(earlier);
            members.FindAll(other => other.IsImpostorOf(member)).ForEach(SendAway);
            if (IsOver || members.Count == 0)
                return EntryError.NotExists;
            if (!wish.IsOpen)
                return EntryError.Closed;
            if (players.IsAnother(member) || members.Exists(member.IsImpostorOf))
                return EntryError.OtherPlayer;
            if (members.Exists(other => other.Nickname == member.Nickname))
                return EntryError.NicknameTaken;
            if (members.Count >= wish.MostMembers && members.Find(other => !other.IsAdmitted) is { } waiting)
                SendAway(waiting);
            if (members.Count >= wish.MostMembers)
                return EntryError.Full;
            Add(member);
            return null;
        }
    }

    /// <summary>True when this was the last member.</summary>
    public bool Leave(Member member)
    {
        lock (gate)
        {
            Remove(member);
            return IsOver;
        }
    }

    /// <summary>Sends everybody away.</summary>
    public void End()
    {
        lock (gate)
        {
            IsOver = true;
            members.ForEach(member => member.End());
        }
    }

    public void Pass(Member sender, SendEvent message)
    {
        var frame = Frames.Write<INotice>(new RoomEvent(message.Code, sender.Number, message.Content, message.Targets != null));
        lock (gate)
        {
            if (!members.Contains(sender))
                return;
            if (!sender.IsAdmitted && (sender.Introduced += frame.Length) > Limits.Introduction)
                throw new InvalidDataException("Beyond the limits: introduction.");
            if (message.Code == EventKind.Kick)
            {
                Kick(sender, message.Targets ?? [], frame);
                return;
            }
            if (message.Code == EventKind.Admit && !Admit(sender, message.Targets ?? []))
                return;
            foreach (var member in members)
            {
                if (Reaches(sender, member, message.Targets))
                    member.Send(frame);
            }
        }
    }

    public void Change(Member sender, Dictionary<string, PropertyValue> changes)
    {
        lock (gate)
        {
            if (members.Count == 0 || members[0] != sender)
                return;
            Dictionary<string, PropertyValue> changed = new(properties);
            foreach (var (name, value) in changes)
                changed[name] = value;
            Limits.Check(changed);
            properties = changed;
            List();
        }
    }

    /// <summary>Who isn't let in hears only what is meant for it by name, and reaches only the master.</summary>
    private bool Reaches(Member sender, Member member, int[]? targets) => targets == null
        ? sender.IsAdmitted && member.IsAdmitted
        : targets.Contains(member.Number) && (sender.IsAdmitted || member == members[0]);

    /// <summary>They come before all who wait: one of those never becomes the master while somebody else is there.</summary>
    private bool Admit(Member sender, int[] targets)
    {
        if (members[0] != sender)
            return false;
        foreach (var newcomer in members.FindAll(member => !member.IsAdmitted && targets.Contains(member.Number)))
        {
            newcomer.IsAdmitted = true;
            members.Remove(newcomer);
            members.Insert(members.Count(member => member.IsAdmitted), newcomer);
            players.Enter(newcomer);
        }
        members.FindAll(players.IsAnother).ForEach(SendAway);
        return true;
    }

    private Member? FindEarlier(Member back)
    {
        lock (gate)
            return members.Find(back.IsSamePlayer);
    }

    private void Kick(Member sender, int[] targets, byte[] frame)
    {
        if (members[0] != sender)
            return;
        foreach (var target in members.FindAll(member => targets.Contains(member.Number)))
        {
            target.Send(frame);
            SendAway(target);
        }
    }

    private void Add(Member member)
    {
        (member.Room, member.Number) = (this, ++lastNumber);
        SendToAll(new MemberEntered(member.Number, member.Nickname, member.UserId));
        members.Add(member);
        member.Send(new Entered(
            Key.Name, member.Number, members[0].Number, wish.IsVisible, wish.IsOpen, wish.Listed,
            members.ToDictionary(other => other.Number, other => other.Nickname),
            members.ToDictionary(other => other.Number, other => other.UserId)));
        List();
    }

    private void SendAway(Member member)
    {
        Remove(member);
        member.End();
    }

    private void Remove(Member member)
    {
        var place = members.IndexOf(member);
        if (place < 0)
            return;
        members.RemoveAt(place);
        players.Leave(member);
        IsOver |= members.Count == 0 || !members[0].IsAdmitted;
        if (IsOver)
            members.ForEach(other => other.End());
        else
            SendToAll(new MemberLeft(member.Number, place == 0 ? members[0].Number : null));
        List();
    }

    private void SendToAll(INotice notice)
    {
        var frame = Frames.Write(notice);
        foreach (var member in members)
            member.Send(frame);
    }

    private void List() => Listing = wish.IsVisible && !IsOver
        ? new ListedRoom(
            Key.Name, (byte)members.Count, wish.MostMembers,
            properties.Where(property => wish.Listed.Contains(property.Key)).ToDictionary())
        : null;
}

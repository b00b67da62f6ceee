/*
 * Takes one connection from login to end. OnConnectedAsync reads and checks the login, then Serve
 * runs two tasks side by side: Listen reads requests and hands them to Answer, while the member's
 * WriteOut sends what is queued. Whichever ends first ends the other, and the member leaves its
 * room. A broken rule is thrown as InvalidDataException and travels up to OnConnectedAsync, which
 * drops the connection quietly.
 */
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Features;

namespace Ludaro.Online.Service;

/// <summary>Speaks with one member, from the login to the end of the connection. Who breaks the order of requests is dropped.</summary>
internal sealed class MemberHandler(Doorkeeper doorkeeper, Rooms rooms, Heartbeat heartbeat) : ConnectionHandler
{
    private static readonly TimeSpan TimeToLogIn = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan TimeToHearTheLast = TimeSpan.FromSeconds(15);

    public override async Task OnConnectedAsync(ConnectionContext connection)
    {
        try
        {
            // The five seconds cover only this read. Later silence is for Heartbeat to notice.
            using var patience = new CancellationTokenSource(TimeToLogIn);
            var (first, _) = await Frames.Read<IRequest>(connection.Transport.Input, patience.Token, Limits.Login);
            if (first is not Login login)
                return;
            Limits.Check(login);
            // Gate.Pass must have set the Origin before this handler runs; without it
            // GetRequiredFeature throws an InvalidOperationException, which isn't caught below.
            var member = new Member(connection, login, connection.Features.GetRequiredFeature<Origin>());
            await Serve(connection, member, doorkeeper.FindRefusal(login, connection.RemoteEndPoint));
        }
        catch (Exception end) when (end is IOException or InvalidDataException or OperationCanceledException or ConnectionAbortedException)
        {
            // The connection is over, by whatever the other side did.
        }
        finally
        {
            EndFor(connection);
        }
    }

    /// <summary>The connection closes when all that was sent is read. Who doesn't read it can't keep it open.</summary>
    private static async void EndFor(ConnectionContext connection)
    {
        // Closing cancels the delay. Unsuppressed, that exception would escape from an async void
        // method and end the whole process.
        await Task.Delay(TimeToHearTheLast, connection.ConnectionClosed).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        connection.Abort();
    }

    private async Task Serve(ConnectionContext connection, Member member, string? refusal)
    {
        var writing = member.WriteOut();
        if (refusal != null)
        {
            member.Send(new Refused(refusal));
            // WriteOut still sends the refusal and then finishes; without this the await below
            // would go on waiting for more frames.
            member.End();
            await writing;
            return;
        }
        using var beat = heartbeat.Watch(member);
        member.Send(new Welcome(rooms.Count));
        var listening = Listen(connection, member);
        try
        {
            // The inner await yields the task that ended first, the outer one throws what it
            // failed with.
            await await Task.WhenAny(listening, writing);
        }
        finally
        {
            rooms.Leave(member);
            member.End();
            // Wakes Listen if it is waiting for input, as WhenAll below needs both tasks to end.
            connection.Transport.Input.CancelPendingRead();
            try
            {
                await Task.WhenAll(listening, writing);
            }
            finally
            {
                // Its last request may have brought it into a room.
                rooms.Leave(member);
            }
        }
    }

    private async Task Listen(ConnectionContext connection, Member member)
    {
        var paces = Origin.CreateOwnPaces();
        while (true)
        {
            var (request, size) = await Frames.Read<IRequest>(connection.Transport.Input, longest: Limits.Request);
            if (request == null)
                return;
            // The longer wait counts, not the sum: 40 ms for the origin and 250 for the room make
            // 250. Outside a room the second is 0.
            if (Math.Max(member.Origin.Spend(paces, member, request, size), member.Room?.Spend(member, size) ?? 0) is > 0 and var wait)
            {
                // Its next words will be heard only then, which is no silence.
                member.LastHeard = Environment.TickCount64 + wait;
                await Task.Delay(wait);
            }
            member.LastHeard = Environment.TickCount64;
            await Answer(member, request);
        }
    }

    private async ValueTask Answer(Member member, IRequest request)
    {
        switch (request)
        {
            case Ping:
                break;
            // Outside a room, events and property changes are still checked, but then have no
            // effect.
            case SendEvent message:
                Limits.Check(message);
                member.Room?.Pass(member, message);
                break;
            case SetProperties change:
                Limits.Check(change.Properties);
                member.Room?.Change(member, change.Properties);
                break;
            case ListRooms wanted when member.Room == null:
                Limits.Check(wanted);
                member.Send(rooms.List(member.Version, wanted.Filter));
                break;
            case CreateRoom wish when member.Room == null:
                await rooms.Create(member, wish);
                break;
            case JoinRoom wish when member.Room == null:
                await rooms.Join(member, wish.Name);
                break;
            default:
                // Reached by a second Login, and by listing, creating or joining from a member
                // that is already in a room.
                throw new InvalidDataException($"Not the time for {request.GetType().Name}.");
        }
    }
}

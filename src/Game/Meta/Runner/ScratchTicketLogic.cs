namespace FiveLanes.Game;

public interface IClientInfoUpdate
{
    void UpdateClientInfo(ClientInfo currentClientInfo);
}

/// <summary>
/// Scratch tickets: three rows of three symbols, of which 0 means none, and a line of equal ones wins. Also the player's account
/// at the game centre, with the listeners to its changes.
/// </summary>
public sealed class ScratchTicketLogic : SingletonNoMono<ScratchTicketLogic>
{
    const int Side = 3;

    readonly NotifyList<IClientInfoUpdate> mNotifyList = new();

    public ClientInfo pClientInfo { get; private set; } = new();

    public void RegisterNotify(IClientInfoUpdate listener) => mNotifyList.AddListener(listener);
    public void UnregisterNotify(IClientInfoUpdate listener) => mNotifyList.RemoveListener(listener);

    /// <summary>Removals wait from here to <see cref="EndNotify"/>.</summary>
    public void BeginNotify() => mNotifyList.BeginNotify();
    public void EndNotify() => mNotifyList.EndNotify();

    public void SetClientInfo(ClientInfo info)
    {
        pClientInfo = info;
        mNotifyList.Notify(listener => listener.UpdateClientInfo(pClientInfo));
    }

    public void UpdateCoin(int coin) => Change(info => info.Client_Coin = coin);
    public void UpdateTicket(int ticket) => Change(info => info.Client_Ticket = ticket);
    public void UpdateCollection(int collection) => Change(info => info.Client_Collection = collection);
    public void UpdateNewUser(int newuser) => Change(info => info.Client_NewUser = newuser);

    public void UpdateClientInfo(int ticket, int coin, int collection, int newuser) => Change(info =>
        (info.Client_Ticket, info.Client_Coin, info.Client_Collection, info.Client_NewUser) = (ticket, coin, collection, newuser));

    void Change(Action<ClientInfo> change)
    {
        change(pClientInfo);
        SetClientInfo(pClientInfo);
    }

    /// <summary>The winning lines as bits: 1 to 3 the rows, 4 to 6 the columns, 7 the diagonal from the right top, 8 the other.</summary>
    /// <param name="row">How many rows and columns count.</param>
    public static int CheckScratchTicket3x3(int[,]? ticket, int row)
    {
        if (ticket == null) return 0;
        var lines = Wins(ticket[0, 2], ticket[1, 1], ticket[2, 0], 7) | Wins(ticket[0, 0], ticket[1, 1], ticket[2, 2], 8);
        for (var i = 0; i < row; i++)
            lines |= Wins(ticket[i, 0], ticket[i, 1], ticket[i, 2], i + 1) | Wins(ticket[0, i], ticket[1, i], ticket[2, i], i + 4);
        return lines;

        static int Wins(int a, int b, int c, int bit) => a != 0 && a == b && a == c ? 1 << bit : 0;
    }

    /// <summary>A ticket with these symbols, row by row; what the list lacks stays empty.</summary>
    public static int[,] FillinTicket(List<int> symbols, int row, int col)
    {
        var ticket = new int[row, col];
        for (var i = 0; i < Math.Min(symbols.Count, row * col); i++) ticket[i / col, i % col] = symbols[i];
        return ticket;
    }

    /// <summary>Replaces the list's contents by a row's symbols.</summary>
    public static void FillList(int[,] ticket, int row, List<int> list)
    {
        list.Clear();
        for (var col = 0; col < ticket.GetLength(1); col++) list.Add(ticket[row, col]);
    }

    /// <summary>Random numbers, each at least from and below to.</summary>
    public static List<int> RandomAward(int from, int to, int cnt) => [.. Enumerable.Range(0, cnt).Select(_ => RandomHelper.GetRandom(from, to))];

    /// <summary>Fills the empty cells with symbols, from to to, that stand in no cell before them.</summary>
    public static int[,] FillAllEmpty(int from, int to, int[,] ticket)
    {
        var seen = new List<int>();
        for (var cell = 0; cell < Side * Side; cell++)
        {
            ref var symbol = ref ticket[cell / Side, cell % Side];
            seen.Add(symbol);
            if (symbol == 0) symbol = RandomHelper.GetRandom(from, to, seen);
        }
        return ticket;
    }

    /// <summary>A ticket that can't win. With fewer than four symbols a cell may stay empty.</summary>
    public static int[,] FillFailTicket(int from, int to)
    {
        var ticket = new int[Side, Side];
        for (var row = 0; row < Side; row++)
            for (var col = 0; col < Side; col++)
            {
                var avoided = new List<int>();
                if (col == 2) avoided.AddRange([ticket[row, 0], ticket[row, 1]]);
                if (row > 0) avoided.Add(ticket[row - 1, col]);
                if (row == 1 && col == 1) avoided.AddRange([ticket[0, 0], ticket[0, 2]]);
                ticket[row, col] = RandomHelper.GetRandom(from, to, avoided);
            }
        return ticket;
    }
}

/// <summary>Tells who turns beside the wheel of fortune; it does nothing.</summary>
public sealed class RouletteLogic : Component;

namespace FiveLanes.Game;

/// <summary>A CSV table without quotes: cells by the name of their column and the id of their row.</summary>
public class IData
{
    readonly Dictionary<(string Column, string Row), string> DataTable = [];
    readonly List<int> IDList = [];
    string file = "";

    /// <summary>In the order of the file.</summary>
    public IReadOnlyList<int> pIDList => IDList;

    public int DataRow { get; private set; }
    public int GetDataRow() => DataRow;

    /// <summary>Reads the table again; the first of equal ids wins. A missing file is reported and leaves it empty.</summary>
    public void InitData(string fileName)
    {
        file = fileName;
        DataTable.Clear();
        IDList.Clear();
        DataRow = 0;
        var text = StringExtension.GetLoadResObjString(fileName);
        if (text == "") Logger.Error($"no table at {fileName}");
        var lines = text.Split('\n');
        var header = Cells(lines[0]);
        var known = new HashSet<string>();
        foreach (var line in lines.Skip(1))
        {
            var cells = Cells(line);
            if (cells[0] == "") continue;
            var id = cells[0].Trim();
            // This line names the columns of the lines below it.
            if (id == "Id") header = cells;
            else
            {
                DataRow++;
                if (!known.Add(id)) continue;
            }
            for (var i = 1; i < Math.Min(header.Length, cells.Length); i++) DataTable.TryAdd((header[i], id), cells[i]);
            var number = int.TryParse(id, out var parsed) ? parsed : 0;
            if (!IDList.Contains(number)) IDList.Add(number);
        }
        OnInitData();
    }

    /// <summary>Reads the same file again.</summary>
    public void RefreshData() => InitData(file);

    static string[] Cells(string line) => line.TrimEnd('\r').Split(',');

    protected virtual void OnInitData() { }

    public string GetProperty(string name, int id) => GetProperty(name, id.ToString());

    /// <summary>Empty when there is no such cell.</summary>
    public virtual string GetProperty(string name, string id) => DataTable.GetValueOrDefault((name, id), "");
}

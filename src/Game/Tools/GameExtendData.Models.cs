namespace FiveLanes.Game;

// Looks at the models that the table of templates names.
public static partial class GameExtendData
{
    static readonly string[] RoadParts =
        ["Road", "Point", "Effect/EffectDay", "Effect/EffectSunSet", "Effect/EffectNight", "SubWay/SubWayGround1"];

    /// <summary>Templates that cost twice as much as the others.</summary>
    static readonly string[] Costly =
    [
        "40019", "40020", "40026", "40038", "40039", "40046", "40047", "40048", "40055", "40059", "40065", "40067", "40069", "40073",
        "40074", "40078", "40080", "40081", "40104", "40115", "40117", "40118", "40119", "40120", "40127", "40128", "40187",
    ];

    /// <summary>Whether all road pieces have their parts. The first that lacks one is reported.</summary>
    /// <returns>"Success." or "Error."</returns>
    public static string GetRoadPrefabCheck(OrderedDictionary<string, UnitPathData> unitPath) =>
        CheckModels(unitPath, id => string.CompareOrdinal(id, GameEditorData.RoadDetailMaxID) < 0, model => RoadParts.All(part => model.Find(part) != null));

    /// <summary>Whether all things on the road can be touched.</summary>
    /// <returns>"Success." or "Error."</returns>
    public static string GetPropPrefabCheck(OrderedDictionary<string, UnitPathData> unitPath) =>
        CheckModels(unitPath, id => string.CompareOrdinal(id, GameEditorData.RoadDetailMaxID) > 0 && string.CompareOrdinal(id, GameEditorData.PropDetailMaxID) < 0,
            model => model.Children.FirstOrDefault()?.Find("Collider") != null);

    static string CheckModels(OrderedDictionary<string, UnitPathData> unitPath, Func<string, bool> isMeant, Func<SceneObject, bool> isSound)
    {
        // All are looked for: one that isn't there ends the check.
        var models = unitPath.Select(row => (Id: row.Key, Model: Model(row.Value))).ToList();
        if (models.Find(row => isMeant(row.Id) && !isSound(row.Model)).Id is not { } faulty) return Success;
        Log.Warning("Error prefab:" + faulty);
        return Error;
    }

    static SceneObject Model(UnitPathData row) => World.Current.Assets.Template(row.Path) ?? throw new FileNotFoundException(row.Path);

    /// <summary>Works out what each template costs, and saves the table.</summary>
    /// <returns>"Success."</returns>
    public static string ComsumptionCal(OrderedDictionary<string, UnitPathData> unitPath)
    {
        foreach (var (id, row) in unitPath)
        {
            var item = Model(row).Get<BaseBase>() ?? throw new InvalidDataException($"{row.Path} is no thing for the road");
            var cost = item.UseStepTime ? (int)item.PropStartDis : 0;
            row.Consumption = $"{(Costly.Contains(id) ? 2 * cost : cost)}";
        }
        GameEditorData.SaveJson(unitPath);
        return Success;
    }
}

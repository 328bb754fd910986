namespace Coralby.Game.Config;

/// <summary>A table's rows as its readers share them; some sort the list.</summary>
public sealed class BaseConfigDataList<T>(IEnumerable<T> rows)
{
    public List<T> dataList = [.. rows];
}

/// <summary>A table whose rows are looked up by key.</summary>
public sealed class BaseConfigDataDictionary<TKey, TValue> where TKey : notnull
{
    Dictionary<TKey, TValue>? dataMap;

    public List<TKey> keys = [];
    public List<TValue> values = [];

    public Dictionary<TKey, TValue> DataMap
    {
        get
        {
            if (dataMap != null) return dataMap;
            dataMap = [];
            for (var i = 0; i < keys.Count; i++) dataMap.Add(keys[i], values[i]);
            return dataMap;
        }
        set
        {
            dataMap = value;
            keys = [.. value.Keys];
            values = [.. value.Values];
        }
    }
}

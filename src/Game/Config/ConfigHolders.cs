namespace Coralby.Game.Config;

/// <summary>The rows of a table. All readers in a world share the list and must not change it.</summary>
public sealed class BaseConfigDataList<T>(IEnumerable<T> rows)
{
    public List<T> dataList = [.. rows];
}

/// <summary>A table whose rows are looked up by key.</summary>
public sealed class BaseConfigDataDictionary<TKey, TValue> where TKey : notnull
{
    Dictionary<TKey, TValue>? _dataMap;

    public List<TKey> keys = [];
    public List<TValue> values = [];

    public Dictionary<TKey, TValue> DataMap
    {
        get
        {
            if (_dataMap != null) return _dataMap;
            _dataMap = [];
            for (var i = 0; i < keys.Count; i++) _dataMap.Add(keys[i], values[i]);
            return _dataMap;
        }
        set
        {
            _dataMap = value;
            keys = [.. value.Keys];
            values = [.. value.Values];
        }
    }
}

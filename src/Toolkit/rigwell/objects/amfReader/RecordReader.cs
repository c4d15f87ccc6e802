namespace rigwell.objects.amfReader;

/// <summary>Reads one kind of record, as often as it is asked to.</summary>
public abstract class RecordReader<T>(AmfReader reader) : BaseAmfReader(reader)
{
    /// <summary>The record that is being read.</summary>
    protected T _data;

    /// <summary>A record as it is when the file says nothing of it.</summary>
    protected abstract T startRead();

    public virtual T readRecord()
    {
        _data = startRead();
        _reader.read(this);
        return _data;
    }

    /// <summary>The records of an array; none of any other value.</summary>
    protected List<TElement> readList<TElement>(RecordReader<TElement> element)
    {
        var list = new ListReader<TElement>(_reader, element);
        _reader.read(list);
        return list.records;
    }

    /// <summary>Moves the records of an array into a list of fixed length.</summary>
    protected void readList<TElement>(RecordReader<TElement> element, Action<int> init, Action<TElement, int> add)
    {
        var records = readList(element);
        init(records.Count);
        for (var i = 0; i < records.Count; i++)
            add(records[i], i);
    }

    sealed class ListReader<TElement>(AmfReader reader, RecordReader<TElement> element) : BaseAmfReader(reader)
    {
        public readonly List<TElement> records = [];

        public override void onArrayFound(int length)
        {
            for (var i = 0; i < length; i++)
                records.Add(element.readRecord());
        }
    }
}

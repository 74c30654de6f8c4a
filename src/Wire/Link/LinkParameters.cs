using System.Collections;

namespace Zererizoz.Wire;

/// <summary>
/// A message's values, each under a key of one byte. A key that isn't there reads as nothing; setting nothing removes it.
/// </summary>
public sealed class LinkParameters : IEnumerable<KeyValuePair<byte, LinkValue>>
{
    // Messages carry two or three values: looking along a list is the quickest way to one.
    readonly List<KeyValuePair<byte, LinkValue>> values = new(3);

    public int Count => values.Count;

    public LinkValue this[byte key]
    {
        get
        {
            int index = IndexOf(key);
            return index < 0 ? default : values[index].Value;
        }
        set
        {
            int index = IndexOf(key);
            if (value.Kind == LinkValueKind.Nothing)
            {
                if (index >= 0) values.RemoveAt(index);
                return;
            }
            if (index < 0) values.Add(new(key, value));
            else values[index] = new(key, value);
        }
    }

    int IndexOf(byte key)
    {
        for (int i = 0; i < values.Count; i++)
            if (values[i].Key == key)
                return i;
        return -1;
    }

    public IEnumerator<KeyValuePair<byte, LinkValue>> GetEnumerator() => values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

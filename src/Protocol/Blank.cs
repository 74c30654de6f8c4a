using System.Reflection;
using Zererizoz.Wire;

namespace Zererizoz.Protocol;

/// <summary>Makes records the way clients expect them: an array is empty, never null.</summary>
public static class Blank
{
    public static T Of<T>() where T : WireRecord, new()
    {
        var record = new T();
        record.CompleteLists();
        return record;
    }

    /// <summary>Makes all texts and arrays empty that are still null, in the record and in those that it holds.</summary>
    public static void Complete(WireRecord record)
    {
        foreach (var field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            object value = field.GetValue(record);
            if (value is WireRecord inner) Complete(inner);
            else if (value is WireRecord[] many) Array.ForEach(many, Complete);
            else if (value != null) continue;
            else if (field.FieldType == typeof(string)) field.SetValue(record, "");
            else if (field.FieldType.IsArray) field.SetValue(record, Array.CreateInstance(field.FieldType.GetElementType(), 0));
        }
    }
}

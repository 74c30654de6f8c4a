using System.Globalization;

namespace Zererizoz.Wire;

public enum LinkValueKind : byte { Nothing, Bool, Byte, Int16, Int32, Int64, Float, Double, String, Bytes }

/// <summary>
/// A parameter's value with its type, unboxed. Each reading answers none for a value of another type, so that what a peer
/// sent can be tested and read in one step.
/// </summary>
public readonly struct LinkValue
{
    internal LinkValue(LinkValueKind kind, long number) => (Kind, Number) = (kind, number);
    internal LinkValue(LinkValueKind kind, object content) => (Kind, Content) = (content == null ? default : kind, content);

    public LinkValueKind Kind { get; }

    /// <summary>The bits of everything that has a fixed size; those above the size are zero.</summary>
    internal long Number { get; }

    internal object Content { get; }

    public static implicit operator LinkValue(bool value) => new(LinkValueKind.Bool, value ? 1 : 0);
    public static implicit operator LinkValue(byte value) => new(LinkValueKind.Byte, value);
    public static implicit operator LinkValue(short value) => new(LinkValueKind.Int16, (ushort)value);
    public static implicit operator LinkValue(int value) => new(LinkValueKind.Int32, (uint)value);
    public static implicit operator LinkValue(long value) => new(LinkValueKind.Int64, value);
    public static implicit operator LinkValue(float value) => new(LinkValueKind.Float, BitConverter.SingleToUInt32Bits(value));
    public static implicit operator LinkValue(double value) => new(LinkValueKind.Double, BitConverter.DoubleToInt64Bits(value));
    public static implicit operator LinkValue(string value) => new(LinkValueKind.String, value);
    public static implicit operator LinkValue(byte[] value) => new(LinkValueKind.Bytes, value);

    public bool? AsBool => Kind == LinkValueKind.Bool ? Number != 0 : null;
    public byte? AsByte => Kind == LinkValueKind.Byte ? (byte)Number : null;
    public short? AsInt16 => Kind == LinkValueKind.Int16 ? (short)Number : null;
    public int? AsInt32 => Kind == LinkValueKind.Int32 ? (int)Number : null;
    public long? AsInt64 => Kind == LinkValueKind.Int64 ? Number : null;
    public float? AsFloat => Kind == LinkValueKind.Float ? BitConverter.UInt32BitsToSingle((uint)Number) : null;
    public double? AsDouble => Kind == LinkValueKind.Double ? BitConverter.Int64BitsToDouble(Number) : null;
    public string AsString => Content as string;
    public byte[] AsBytes => Content as byte[];

    /// <summary>The value as a log shows it.</summary>
    public override string ToString() => Kind switch
    {
        LinkValueKind.Nothing => "",
        LinkValueKind.Bool => Number != 0 ? "true" : "false",
        LinkValueKind.Int16 => AsInt16.ToString(),
        LinkValueKind.Int32 => AsInt32.ToString(),
        LinkValueKind.Float => AsFloat.Value.ToString(CultureInfo.InvariantCulture),
        LinkValueKind.Double => AsDouble.Value.ToString(CultureInfo.InvariantCulture),
        LinkValueKind.String => AsString,
        LinkValueKind.Bytes => $"{AsBytes.Length} bytes",
        _ => Number.ToString(CultureInfo.InvariantCulture),
    };
}

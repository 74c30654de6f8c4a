using System.Xml;
using System.Xml.Serialization;

namespace Zererizoz.Client;

// --- Called by name only ---

/// <summary>Objects as XML, by their public fields and properties. No message is written so.</summary>
public static class XmlUtil
{
    public static string XmlSerialize<T>(T target) => XmlSerialize(typeof(T), target);
    public static T XmlDeserialize<T>(string xml) => (T)XmlDeserialize(typeof(T), xml);

    public static string XmlSerialize(Type type, object target)
    {
        using var text = new StringWriter();
        new XmlSerializer(type).Serialize(text, target);
        return text.ToString();
    }

    public static object XmlDeserialize(Type type, string xml)
    {
        using var reader = XmlReader.Create(new StringReader(xml));
        return new XmlSerializer(type).Deserialize(reader);
    }
}

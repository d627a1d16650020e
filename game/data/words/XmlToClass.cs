using System.Text;
using System.Xml;
using System.Xml.Serialization;

namespace Orlenta.Data;

/// <summary>Keeps an object in an XML file that is enciphered at every moment.</summary>
public static class XmlToClass
{
    public static void ClassToXml<T>(T value, string file, DataFolder files)
    {
        var xml = new StringBuilder();
        using (var writer = XmlWriter.Create(xml, new XmlWriterSettings { OmitXmlDeclaration = true }))
            new XmlSerializer(typeof(T)).Serialize(writer, value, new XmlSerializerNamespaces([XmlQualifiedName.Empty]));
        files.Write(file, new DataEncryptor(files).Encrypt(xml.ToString()));
    }

    /// <summary>Null when the file is missing, damaged or made with another key.</summary>
    public static T? xmlToClass<T>(string file, DataFolder files) where T : class =>
        files.ReadText(file) is { } stored && new DataEncryptor(files).Decrypt(stored) is { } xml ? stringToClass<T>(xml) : null;

    /// <summary>Null when the text is no such object.</summary>
    public static T? stringToClass<T>(string xml) where T : class
    {
        try { return (T?)new XmlSerializer(typeof(T)).Deserialize(XmlReader.Create(new StringReader(xml))); }
        catch (InvalidOperationException) { return null; }
    }
}

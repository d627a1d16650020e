using System.Security.Cryptography;
using System.Text;

namespace Orlenta.Data;

/// <summary>The cipher of stored data: AES-256 in ECB mode with PKCS7 padding, as Base64 text.</summary>
public sealed class DataEncryptor(DataFolder files)
{
    const string KeyFile = "cipher.key";
    const int KeyDigits = 32;

    readonly byte[] key = files.Read(KeyFile) is { Length: KeyDigits } stored ? stored : DrawKey(files);

    public string Encrypt(string text)
    {
        using var aes = Cipher();
        return Convert.ToBase64String(aes.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }

    /// <summary>A text that is not Base64 was never enciphered and comes back as it is. Null when the key doesn't fit.</summary>
    public string? Decrypt(string text)
    {
        using var aes = Cipher();
        try { return Encoding.UTF8.GetString(aes.DecryptEcb(Convert.FromBase64String(text), PaddingMode.PKCS7)); }
        catch (FormatException) { return text; }
        catch (CryptographicException) { return null; }
    }

    Aes Cipher()
    {
        var aes = Aes.Create();
        aes.Key = key;
        return aes;
    }

    static byte[] DrawKey(DataFolder files)
    {
        var digits = RandomNumberGenerator.GetItems("0123456789"u8, KeyDigits);
        files.Write(KeyFile, digits);
        return digits;
    }
}

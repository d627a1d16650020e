namespace Orlenta.Outreach;

/// <summary>The name under a message, which is another one in one country.</summary>
public sealed class Signature : Component
{
    const string OtherCountry = "IN", OtherName = "Velora";

    /// <summary>The text around the name, which stands for "#".</summary>
    public string Form { get; set; } = "#";

    /// <summary>A text of the string table that follows it.</summary>
    public string? Follows { get; set; }

    protected override void Wake()
    {
        var name = ShopController.Instance.detectedCountryCode == OtherCountry ? OtherName
            : LocalizationExtention.GetTextFromID("txt_messagefromtolven1");
        var rest = Follows == null ? "" : $" {LocalizationExtention.GetTextFromID(Follows)}";
        Object.Need<Text>().Value = Form.Replace("#", name) + rest;
    }
}

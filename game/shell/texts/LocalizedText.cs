namespace Orlenta.Shell;

/// <summary>Fits the text on its object to the language: when it is switched on, and whenever the language changes.</summary>
public abstract class LocalizedText : Component
{
    protected override string? Missing => Get<Text>() == null ? "a Text" : null;

    /// <summary>The language is its code in capitals.</summary>
    protected abstract void Refresh(Text text, string language);

    protected override void Enable()
    {
        Listen(LocaleManager.OnLocaleChangedEvent, _ => Apply());
        Apply();
    }

    void Apply()
    {
        if (LocaleManager.Existing is { } locales) Refresh(Object.Need<Text>(), locales.Code);
    }
}

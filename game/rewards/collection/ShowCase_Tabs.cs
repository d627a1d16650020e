/*
 * Switches a tab's button and content together; Showcase calls it on each tab, with true for the
 * chosen one.
 */
namespace Orlenta.Rewards;

/// <summary>A tab of the cabinet, and what lies behind it.</summary>
public sealed class ShowCase_Tabs
{
    const float ComeTime = 0.25f;

    public SceneObject btnTab { get; set; } = null!;
    public SceneObject tabContent { get; set; } = null!;

    public void Show(bool isChosen)
    {
        // Has to run before On is set below, or a newly chosen tab would never fade in.
        if (isChosen && !tabContent.On) tabContent.FadeIn(ComeTime);
        btnTab["Selectbtn"].On = tabContent.On = isChosen;
        btnTab["Resting"].On = !isChosen;
        tabContent.Below<Pager>().FirstOrDefault()?.Rewind();
    }
}

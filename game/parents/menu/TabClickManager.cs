/*
 * Opens the tab that Constants._ScreenToOpen asks for and keeps a dot on tabs not yet visited.
 * Wake and a press on a tab both go through Choose, which records the visit in a Device flag and
 * fades the dot; Enable sets the dots from those flags. The shop's flag is cleared again at a
 * later start, so its dot can return.
 */
using Orlenta.Outreach;

namespace Orlenta.Parents;

/// <summary>The tabs inside the settings. One that hides something unseen wears a dot.</summary>
public sealed class TabClickManager : Component
{
    const int LaunchesUntilShopIsNews = 3;
    const float BadgeFade = 0.5f, PaleBadge = 0.2f;

    public Switcher Tabs { get; set; } = null!;
    public SceneObject SettingTab { get; set; } = null!;
    public SceneObject KidsTab { get; set; } = null!;
    public SceneObject ParentsTab { get; set; } = null!;
    public SceneObject ShopTab { get; set; } = null!;

    /// <summary>The menu opens on the tab for which the gate was asked.</summary>
    protected override void Wake()
    {
        Choose(Constants._ScreenToOpen switch
        {
            ScreenToOpen.MoreApps when KidsTab.On => KidsTab,
            ScreenToOpen.ShopScreen or ScreenToOpen.WhyItsFree when ShopTab.On => ShopTab,
            _ => SettingTab,
        });
        if (Tabs.Chosen == SettingTab) NativeReview_Manager.Instance.DisplayReviewConditions(delay: 0, isFromButtonClick: false);
    }

    protected override void Enable()
    {
        // Choose has set this number: a shop first opened at ShopStarts 4 gets 7, and at 7 the
        // flag is cleared. The dot still stays away if OpenedWhyFree is set.
        if (Device.ShopLaunchForNews.Value == Device.ShopStarts.Value) Device.OpenedShopTab.Value = false;
        Badge(KidsTab).On = !Device.OpenedKidsApps.Value;
        Badge(ParentsTab).On = !Device.OpenedParentsApps.Value;
        Badge(ShopTab).On = !Device.OpenedShopTab.Value && !Device.OpenedWhyFree.Value;
    }

    static SceneObject Badge(SceneObject tab) => tab["New"];

    void OnTabBtnClick(SceneObject tab)
    {
        if (tab == SettingTab) Constants._ScreenToOpen = ScreenToOpen.SettingScreen;
        Choose(tab);
    }

    void Choose(SceneObject tab)
    {
        Tabs.Choose(tab);
        if (tab == KidsTab) Visit(tab, Device.OpenedKidsApps);
        if (tab == ParentsTab) Visit(tab, Device.OpenedParentsApps);
        // Leaving here keeps repeated visits from putting the news off. A visit that counts must
        // move the number on, or Enable would clear the flag again in the same launch.
        if (tab != ShopTab || Device.OpenedShopTab.Value) return;
        Visit(tab, Device.OpenedShopTab);
        Device.ShopLaunchForNews.Value = Device.ShopStarts.Value + LaunchesUntilShopIsNews;
    }

    static void Visit(SceneObject tab, DeviceFlag opened)
    {
        opened.Value = true;
        var badge = Badge(tab);
        badge.Fade(PaleBadge, BadgeFade).Ease(Ease.Linear).OnEnd(() => badge.On = false);
    }
}

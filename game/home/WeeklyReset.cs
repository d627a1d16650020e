using System.Globalization;

namespace Orlenta.Home;

/// <summary>After a week without the game, what is offered to grown-ups counts as new again.</summary>
static class WeeklyReset
{
    const int Week = 7;

    /// <summary>Once for all offers; from then on two weeks are needed, and bring back the parents' ones alone.</summary>
    public static void CheckForWeek()
    {
        var now = World.Current.Platform.Now;
        var wasHere = DateTime.TryParse(Device.LastOpenedDay.Value, CultureInfo.InvariantCulture, out var last);
        var days = wasHere ? (now - last).Days : 0;
        if (Device.HadWeeklyReset.Value)
        {
            if (days >= 2 * Week) Device.OpenedParentsApps.Value = false;
        }
        else if (days >= Week)
        {
            Device.HadWeeklyReset.Value = true;
            Device.OpenedKidsApps.Value = Device.OpenedParentsApps.Value = false;
        }
        Device.LastOpenedDay.Value = now.ToString(CultureInfo.InvariantCulture);
    }
}

namespace Orlenta.Engine;

/// <summary>
/// Finds where an arrow leads from a control. It goes through a list row by row before it leaves it. From outside, a list is one
/// thing, which is entered at the nearest row in view.
/// </summary>
static class Neighbours
{
    const float CostOfTheWayAhead = 4;

    public static Control? Nearest(Control from, Direction direction, IEnumerable<Control> among)
    {
        var (own, groups) = (ScrollList.Around(from), among.Where(other => other != from).ToLookup(ScrollList.Around));
        var place = from.Object.StageBounds;
        if (own != null && Nearest(groups[own].Select(See)) is { } row) return row;
        // The list may still be bringing its row into view.
        if (own != null && !own.Shown.Contains(place.Middle)) place = own.Shown;
        return Nearest(groups.Where(group => group.Key is null || group.Key != own).SelectMany(FromOutside));

        Sight See(Control control) => SeeAt(control, control.Object.StageBounds);
        Sight SeeAt(Control control, Rect at) => new(control, at, place, direction);

        IEnumerable<Sight> FromOutside(IGrouping<ScrollList?, Control> group)
        {
            if (group.Key?.Shown is not { } view) return group.Select(See);
            var inView = group.Where(row => view.Contains(row.Object.StageBounds.Middle)).Select(See);
            return inView.OrderBy(row => row.Cost).Take(1).Select(row => SeeAt(row.Control, view));
        }
    }

    // The focus keeps to its row or column, unless a whole row comes first.
    static Control? Nearest(IEnumerable<Sight> all)
    {
        var seen = all.Where(thing => thing.IsAhead).OrderBy(thing => thing.Cost).ToArray();
        var (inLine, beside) = (seen.FirstOrDefault(thing => thing.IsInLine), seen.FirstOrDefault(thing => !thing.IsInLine));
        return (beside?.End < inLine?.Begin ? beside : inLine ?? beside)?.Control;
    }

    /// <summary>A thing as it is seen from another. It begins and ends so far ahead of that one's edge.</summary>
    sealed class Sight
    {
        public Sight(Control control, Rect place, Rect from, Direction direction)
        {
            var isLevel = direction is Direction.Left or Direction.Right;
            var (along, across) = isLevel ? (0, 1) : (1, 0);
            var way = place.Middle - from.Middle;
            var (ahead, aside) = (direction is Direction.Right or Direction.Up ? way[along] : -way[along], Math.Abs(way[across]));
            Control = control;
            Begin = ahead - (from.Size[along] + place.Size[along]) / 2;
            End = Begin + place.Size[along];
            Cost = CostOfTheWayAhead * Math.Max(Begin, 0) + aside;
            IsInLine = aside < Math.Max(from.Size[across], place.Size[across]) / 2;
            // In the same row nothing is "above" for standing a little higher. To the side the focus never leaves its row.
            IsAhead = IsInLine
                ? ahead > Math.Min(from.Size[along], place.Size[along]) / 2
                : !isLevel && ahead > from.Size[along] / 2;
        }

        public Control Control { get; }
        public float Begin { get; }
        public float End { get; }
        public float Cost { get; }
        public bool IsInLine { get; }
        public bool IsAhead { get; }
    }
}

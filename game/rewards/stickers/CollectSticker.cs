namespace Orlenta.Rewards;

/// <summary>The sticker board: it shows the child's newest stickers in their places, and takes one more from the strip.</summary>
public sealed class CollectSticker : Component
{
    const float AwayX = 1400, SlideSeconds = 1, LeaveSeconds = 0.6f;
    const float SecondsUntilSound = 1.5f, SecondsUntilStrip = 2, SecondsUntilHint = 4;

    PointingHand? hand;
    Effect? shine;

    public SceneObject Board { get; set; } = null!;

    /// <summary>Its children are the places. Records hold their names, so these must never change.</summary>
    public SceneObject ParentObj { get; set; } = null!;

    public StickerStrip Strip { get; set; } = null!;
    public StickerDrag Drag { get; set; } = null!;

    /// <summary>The place to which the hand carries a sticker.</summary>
    public SceneObject HintPlace { get; set; } = null!;

    public Source Sounds { get; set; } = null!;
    public Clip? Slides { get; set; }
    public Clip? Lifts { get; set; }
    public Clip? Sticks { get; set; }

    /// <summary>Once a visit, after the record is saved.</summary>
    public event Action? Placed;

    static ChildDocument Child => xdocument_handling.StudentData;

    public void Open()
    {
        // The oldest sticker makes way, so that one place is always free.
        var newest = Child.Stickers.Where(record => PlaceOf(record) != null).TakeLast(ParentObj.Children.Count - 1).ToList();
        foreach (var record in newest) Sticker.Make(record.Number, PlaceOf(record)!).ShowStuck();
        if (newest is [.., var last]) shine = PlaceOf(last)!.ShowEffect("sticker_shine_1");
        Strip.Fill(Collectible.Sticker.Numbers.Except(newest.Select(record => record.Number)));

        var restX = Board.Place.X;
        Board.Place = Board.Place.WithX(AwayX);
        Board.Move(Local.X, restX, SlideSeconds);
        After(SecondsUntilSound, () => Sounds.PlayOnce(Slides));
        After(SecondsUntilStrip, Strip.Rise);
        if (Child[ChildScore.StickerScore] == 0) CallIn(nameof(ShowHint), SecondsUntilHint);
        Drag.On = true;
    }

    /// <summary>The child goes on: it is gone before the water pans.</summary>
    public void Leave() => Board.Move(Local.X, AwayX, LeaveSeconds).Ease(Ease.BackIn).OnEnd(() => Object.Destroy());

    /// <summary>Nothing more is offered or taken.</summary>
    public void Stop()
    {
        Drag.On = false;
        CancelCalls();
        EndHint();
    }

    public void EndHint()
    {
        CancelCalls(nameof(ShowHint));
        hand.Alive()?.Leave();
    }

    public void TakeOff(Sticker sticker)
    {
        sticker.Lift();
        Sounds.PlayOnce(Lifts);
        EndHint();
    }

    public void Place(Sticker sticker, Vector2 point)
    {
        var place = ParentObj.Children.Where(place => !place.Below<Sticker>().Any())
            .MinBy(place => Vector2.Distance(place.StagePlace, point))!;
        Child.AddSticker(new(sticker.Number, place.Name), place.Anchored);
        Stop();
        sticker.StickTo(place);
        Sounds.PlayOnce(Sticks);
        shine.Alive()?.StopEmission();
        place.ShowEffect("sticker_shine_1");
        Strip.Sink();
        Placed?.Invoke();
    }

    SceneObject? PlaceOf(StickerRecord record) => ParentObj.Children.FirstOrDefault(place => place.Name == record.Parent);

    void ShowHint()
    {
        hand = PointingHand.Make(Object, "hand_click");
        hand.ShowCarry(Strip.Stickers.First().Object, HintPlace);
    }
}

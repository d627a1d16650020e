/*
 * Runs a gift from its arrival to the toy. Give starts giftBox, which brings the box in with the
 * pan, makes it tappable, shows a hint and finally opens it unasked. A tap and the timeout both
 * end in OnMouseDownforGift, which hands over to ToysFromGift. IsOpen is shared by these paths and
 * tells whether a toy has already been given.
 */
namespace Orlenta.WordGame;

/// <summary>The gift that floats in with the water. A tap, or a little patience, opens it on a toy for the collection.</summary>
public sealed class GiftBox : Reward
{
    const float SecondsUntilHint = 2.7f, SecondsUntilItOpens = 5, ReminderDelay = 0.5f;

    SceneObject? gift;
    PointingHand? hand;

    /// <summary>It shows the toy, or is about to.</summary>
    public bool IsOpen { get; private set; }

    public Clip CollectSticker_sound { get; set; } = null!;

    /// <summary>Where the effects are made.</summary>
    public SceneObject Balloons { get; set; } = null!;

    public SceneObject Confetti { get; set; } = null!;

    static ChildDocument Child => xdocument_handling.StudentData;

    public override void Give()
    {
        IsOpen = false;
        StartRoutine(giftBox());
    }

    public override void Clear()
    {
        StopRoutines();
        Balloons.EndEffects();
        Confetti.EndEffects();
        gift!.Need<Animator>().Play("Leave");
        gift.Destroy(0.6f);
    }

    public override void Stop()
    {
        // The gift is null until the travel that precedes it is over.
        base.Stop();
        if (gift != null) gift["Box"].Need<Button>().Interactable = false;
    }

    public override void Remove()
    {
        // A gift that was never opened still yields its toy, while one already opened must not
        // yield a second.
        if (!IsOpen) TakeToy();
        base.Remove();
    }

    protected override void Disable()
    {
        // Clear may have destroyed the gift already while the field still refers to it, hence the
        // check.
        gift.Alive()?.Destroy();
        hand.Alive()?.Object.Destroy();
        Balloons.DestroyChildren();
    }

    IEnumerator giftBox()
    {
        GamePlay_Sound.Instance.Play(CollectSticker_sound);
        yield return RewardSequence.Travel(bringsWord: false);

        gift = World.Template("Prefab/Pond/GiftBox", Object, "GiftBox");
        gift.Index = 0;
        // Same distance, duration and easing as the layers in Pond.Pan, so the box seems to lie on
        // the water.
        yield return gift.Move(Local.X, -Pond.PanWidth, Pond.PanSeconds).By().Ease(Pond.PanEase);
        Lion.EnterNewSceneAnimaton();

        var button = gift["Box"].Need<Button>();
        button.Clicked += OnMouseDownforGift;
        button.Interactable = true;
        GameController.Instance.EndTimedLock();
        button.Select();
        // The hint time counts from the start of the pan, which leaves 2.7 - 2.2 = 0.5 seconds
        // here.
        yield return new Wait(SecondsUntilHint - Pond.PanSeconds);

        // A child who has had a gift before needs only a short reminder.
        var (delay, pause) = Child[ChildScore.GiftScore] == 0 ? (0, 0.4f) : (ReminderDelay, SecondsUntilItOpens);
        yield return new Wait(delay);
        hand = PointingHand.Make(Object);
        hand.ShowTap(button.Object, pause);
        // Taking off the delay keeps the opening at 5.5 seconds after the pan, with or without it.
        yield return new Wait(SecondsUntilItOpens - delay);
        OnMouseDownforGift();
    }

    void OnMouseDownforGift()
    {
        // Ends the countdown, so that it can't open the box again after a tap. It has to come
        // before the opening routine starts, or that would be stopped too.
        StopRoutines();
        gift!["Box"].Need<Button>().Interactable = false;
        hand.Alive()?.Leave();
        Cues.GiftDrumRollEnd();
        StartRoutine(ToysFromGift(gift));
    }

    /// <summary>
    /// Draws a toy, numbered from 1, and records it for the child before setting IsOpen.
    /// </summary>
    int TakeToy()
    {
        var toy = World.Random.Range(1, Collectible.Toy.Count + 1);
        Child.AddToy(toy);
        IsOpen = true;
        return toy;
    }

    IEnumerator ToysFromGift(SceneObject box)
    {
        // At once: a child who leaves while the lid is still flying keeps her toy.
        box["Toy/toy"].Need<Image>().Picture = Collectible.Toy.PictureOf(TakeToy());
        box.Need<Animator>().Play("GiftBlast");
        Cues.GIftBoxOpen();
        Cues.GiftKidsCheer();
        yield return new Wait(0.9f);

        Balloons.ShowEffect("balloon-test").Lasts = 2;
        Confetti.ShowEffect("confetti");
        yield return new Wait(0.3f);

        Cues.WoWSound();
        Lion.GiftBoxAnimation();
        Sequence.NextFun(isFromGamePlay: false);
        yield return new Wait(2.8f);
        World.Template("Prefab/Pond/BurstingBalloons", Balloons, "balloon");
    }
}

namespace Orlenta.Rewards;

/// <summary>
/// The parade's show, timed from the moment it is made: bugles, garlands with the child's last words, and the dolphins' turns.
/// The band marches by itself, and nothing here reports back.
/// </summary>
public sealed class Celebration : Component
{
    const float SecondsUntilDolphins = 4, SecondsUntilTheyReturn = 2;
    const float GapToASwag = 320, UnnoticedGap = 80;

    public Animator[] Bugles { get; set; } = [];
    public SceneObject[] BugleMusic { get; set; } = [];
    public Animator[] Garlands { get; set; } = [];
    public Animator[] Ropes { get; set; } = [];

    /// <summary>Its children close the gap that a wide window leaves between the garlands.</summary>
    public SceneObject Swags { get; set; } = null!;

    /// <summary>What hangs on the strings, from left to right.</summary>
    public SceneObject[] Toys { get; set; } = [];

    public RingDolphin ring1 { get; set; } = null!;
    public RingDolphin ring2 { get; set; } = null!;

    /// <summary>Hangs up the pictures of the newest words: on all strings, or on none.</summary>
    /// <param name="words">Newest first.</param>
    public void ToyImagesChange(IReadOnlyList<string> words)
    {
        if (words.Count < Toys.Length) return;
        foreach (var (toy, word) in Toys.Zip(words))
        {
            var picture = WordMedia.Picture(word.ToLowerInvariant());
            (toy["toy"].Need<Image>().Picture, toy.On) = (picture, picture != null);
        }
    }

    protected override void Enable()
    {
        StartRoutine(Fanfare());
        StartRoutine(DolphinShow());
    }

    protected override void Frame()
    {
        for (var swag = 0; swag < Swags.Children.Count; swag++)
            Swags.Children[swag].On = Swags.Size.X > UnnoticedGap + swag * GapToASwag;
    }

    IEnumerator Fanfare()
    {
        yield return new Wait(1.1f);
        foreach (var bugle in Bugles) bugle.Trigger("BugleCome");
        yield return new Wait(0.5f);
        foreach (var notes in BugleMusic) notes.On = true;
        foreach (var garland in Garlands) garland.Trigger("ToranFall");
        yield return new Wait(1);
        foreach (var rope in Ropes) rope.Trigger("Toran");
    }

    IEnumerator DolphinShow()
    {
        yield return new Wait(SecondsUntilDolphins);
        yield return ring1.Leap();
        yield return ring2.Leap();
        yield return new Wait(SecondsUntilTheyReturn);
        yield return ring2.LeapBack();
        yield return ring1.LeapBack();
    }
}

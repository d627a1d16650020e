/*
 * Each turn of the pager brings that page's friend forward, while the one who told the fact before
 * shrinks and is switched off.
 */
namespace Orlenta.Parents;

/// <summary>Short facts that take turns, each told by a friend beside them.</summary>
public sealed class QuickFacts : Component
{
    const float LeaveTime = 0.15f, ComeTime = 0.3f, Small = 0.7f;

    SceneObject? teller;

    public Pager Pager { get; set; } = null!;

    /// <summary>In the order of the facts.</summary>
    public SceneObject[] Friends { get; set; } = [];

    protected override void Wake()
    {
        foreach (var friend in Friends) friend.On = false;
        Pager.Turned += page => Introduce(Friends[page - 1]);
    }

    void Introduce(SceneObject friend)
    {
        // Facts in a row may share a friend, who then simply stays.
        if (friend == teller) return;
        // By the time the shrinking ends, teller names the next friend, so last holds on to the
        // one to switch off.
        if (teller is { } last) last.ScaleTo(Small, LeaveTime).Ease(Ease.QuadIn).OnEnd(() => last.On = false);
        teller = friend;
        friend.On = true;
        friend.Scale = new(Small);
        friend.ScaleTo(1, ComeTime).Ease(Ease.BackOut);
        var figure = friend["Figure"].Need<Character>();
        figure.Play("Tell");
        figure.Queue(figure.Idle!, loop: true);
    }
}

namespace Orlenta.WordGame;

/// <summary>The boxes of a word, side by side about the row's middle.</summary>
public sealed class BoxRow : Component
{
    // The finished plate's parts overlap a little, or a hairline would show between them.
    const float LockedOverlap = 19, FinishedOverlap = 1, BrickWidth = 100;
    const float SplitGap = 60, JoinSeconds = 0.15f;

    /// <summary>In word order. It is a setting, so that a copy of the row has boxes of its own.</summary>
    public List<BoardBox> Boxes { get; set; } = [];

    public void Lay(string word, float guide)
    {
        Clear();
        for (var i = 0; i < word.Length; i++)
        {
            var box = World.Template("Prefab/Gameplay/Box", Object, $"btn_box_{i}").Need<BoardBox>();
            box.Shape(i, word.Length);
            box.Letter = word[i].ToString();
            box.Open(guide);
            Boxes.Add(box);
        }
        Arrange(LockedOverlap);
    }

    public void Clear()
    {
        Object.DestroyChildren();
        Boxes.Clear();
    }

    public void Finish(FinalColor color)
    {
        foreach (var box in Boxes) box.Finish(color);
        Arrange(FinishedOverlap);
    }

    /// <summary>The finished word in two plates: the first letter steps away from the ending.</summary>
    public void Split()
    {
        Finish(FinalColor.Magenta);
        Boxes[0].Face.ShowFinal(BrickShape.Single, FinalColor.Magenta);
        Boxes[1].Face.ShowFinal(BrickShape.First, FinalColor.Magenta);
        Spread(SplitGap, 0.4f, Ease.BackOut);
    }

    /// <summary>The two plates run into each other again.</summary>
    public Wait Join()
    {
        Spread(-SplitGap, JoinSeconds, Ease.QuadIn);
        return new Wait(JoinSeconds);
    }

    /// <summary>A state of "Animators/Gameplay/Row".</summary>
    public void Play(string state) => Object.Need<Animator>().Play(state, 0);

    void Spread(float by, float seconds, Ease ease)
    {
        foreach (var box in Boxes)
            box.Object.Move(Local.X, box.Object.Place.X + (box == Boxes[0] ? -by : by) / 2, seconds).Ease(ease);
    }

    void Arrange(float overlap)
    {
        var step = BrickWidth - overlap;
        for (var i = 0; i < Boxes.Count; i++)
        {
            var wider = Boxes[i].Face.Object.Size.X - BrickWidth;
            Boxes[i].Object.Place = new((i - (Boxes.Count - 1) / 2f) * step + wider / 2, 0);
        }
    }
}

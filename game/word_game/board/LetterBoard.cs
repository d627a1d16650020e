namespace Orlenta.WordGame;

/// <summary>A word as it is seen and heard: its row of boxes, its tray of tiles and, in some games, its picture.</summary>
public sealed class LetterBoard : Component
{
    const float FlightSpeed = 4 * World.Unit;

    public BoxRow Row { get; set; } = null!;
    public LetterTray Tray { get; set; } = null!;
    public WordPicture? Picture { get; set; }
    public Source Voice { get; set; } = null!;

    /// <summary>Where the feet of a visiting bird go.</summary>
    public SceneObject Perch { get; set; } = null!;

    /// <summary>The word as it is shown and spoken.</summary>
    public string Word { get; set; } = "";

    public IReadOnlyList<BoardBox> Boxes => Row.Boxes;

    /// <summary>The first box that is still open; none when the word is complete.</summary>
    public BoardBox? NextBox => Row.Boxes.Find(box => box.IsOpen);

    /// <summary>Opens a box for each letter; <paramref name="guide"/> is how strongly the letters show in them.</summary>
    public void Lay(string word, float guide)
    {
        Word = word;
        Row.Lay(word, guide);
        Row.Play("Appear");
    }

    public void Clear()
    {
        Row.Clear();
        Tray.Clear();
        Picture?.Hide();
    }

    public void Pronounce() => Voice.PlayOnce(WordMedia.Word(Word));

    public void Say(string letter) => Voice.PlayOnce(WordMedia.Letter(letter[0]));

    /// <summary>The box lights up while its letter sounds.</summary>
    public void SayLetter(int index)
    {
        Say(Boxes[index].Letter);
        Boxes[index].LightUp();
    }

    /// <summary>All boxes but the first light up while they sound as one.</summary>
    public void SayEnding()
    {
        Voice.PlayOnce(WordMedia.Rime(Word[1..]));
        foreach (var box in Boxes.Skip(1)) box.LightUp();
    }

    /// <summary>Says the letters one by one, a second apart.</summary>
    public IEnumerator Spell()
    {
        for (var i = 0; i < Boxes.Count; i++)
        {
            SayLetter(i);
            yield return new Wait(1);
        }
    }

    /// <summary>A letter flies from a point of the stage into its box, and is spoken.</summary>
    public void PlaySoundForLetter(int index, Vector2 from)
    {
        FlyLetter(index, from);
        SayLetter(index);
    }

    public void FlyLetter(int index, Vector2 from)
    {
        var box = Boxes[index];
        var flying = World.Template("Prefab/Gameplay/FlyingLetter", Object, "txt_abc1");
        var text = flying.Below<Text>().First();
        (text.Value, text.OutlineColor) = (box.Letter, box.Face.Text.OutlineColor);
        flying.StagePlace = from;
        flying.Move(OnStage.XY, box.Face.Text.Object.StagePlace, FlightSpeed).AtSpeed().Ease(Ease.Linear).OnEnd(() =>
        {
            flying.Destroy();
            box.Alive()?.Welcome();
        });
    }

    public void LowerTray() => Tray.Lower();

    public void SpellingFinalColor(FinalColor color) => Row.Finish(color);

    public void Dance()
    {
        Glow();
        Row.Play("Fun_Anim");
        Picture?.Play("FunAnim");
    }

    /// <summary>The finished word comes to rest, to wait for Next.</summary>
    public void Settle()
    {
        Glow();
        Row.Play("LetterComplete");
        Picture?.Shine();
    }

    /// <summary>A flash behind the whole word.</summary>
    public void Glow() => Row.Object.ShowEffect("end_flash").Object.Index = 0;
}

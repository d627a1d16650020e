namespace Orlenta.Shell;

/// <summary>Shows a question of the gate and the digits entered so far.</summary>
public sealed class GateEntry : Component
{
    const float ShakeStrength = 2;
    const int ShakeVibrations = 20;

    public Text Question { get; set; } = null!;

    /// <summary>As many as the longest answer has digits: each a "Box" for its digit, and a "Mark" while it has none.</summary>
    public SceneObject[] Places { get; set; } = [];

    public SceneObject backBtn { get; set; } = null!;
    public bool ShowsEmptyBoxes { get; set; }

    public void Show(GateQuestion question, string entered)
    {
        Question.Value = question.Text;
        backBtn.On = entered != "";
        foreach (var (index, place) in Places.Index())
        {
            var isFilled = index < entered.Length;
            place.On = index < question.Answer.Length;
            place["Mark"].On = !isFilled;
            place["Box"].On = isFilled || ShowsEmptyBoxes;
            place["Box/Digit"].Need<Text>().Value = isFilled ? entered[index].ToString() : "";
        }
    }

    public void Shake(float seconds)
    {
        foreach (var place in Places) place["Box"].Shake(Jolted.Place, new Vector2(ShakeStrength), seconds, ShakeVibrations);
    }
}

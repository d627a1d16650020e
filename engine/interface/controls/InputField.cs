using System.Globalization;

namespace Orlenta.Engine;

/// <summary>
/// Text to write. A click, the submit key or typing begins editing; losing the focus ends it, and so does Enter in a single line.
/// </summary>
public sealed class InputField() : ValueControl<string>(""), ISelect
{
    const float BlinkLength = 1.06f, CaretShare = 0.07f;

    SceneObject? caret;
    int caretAt;
    double caretMoved;
    long beganInFrame;

    /// <summary>Let it shrink to fit: nothing scrolls, and what has no room isn't taken.</summary>
    public Text Text { get; set; } = null!;

    /// <summary>Enter begins a new line, and its text wraps.</summary>
    public bool SeveralLines { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public SceneObject? Placeholder { get; set; }

    public int MaxLength { get; set; } = int.MaxValue;

    /// <summary>Says which typed characters are taken. One that no font can show never is.</summary>
    public Func<char, bool>? Filter { get; set; }

    public bool IsEditing { get; private set; }

    /// <summary>Editing ended; true if by Enter.</summary>
    public event Action<bool>? Ended;

    public void Edit()
    {
        Select();
        (IsEditing, beganInFrame, caretAt, caretMoved) = (true, World.FrameCount, Value.Length, World.RealTime);
    }

    void ISelect.OnDeselect() => End(byEnter: false);

    protected override void Act() => Edit();

    protected override void Wake()
    {
        base.Wake();
        Text.BreaksWords = SeveralLines;
        caret = Text.Object.Find("Caret") ?? World.Make("Caret", Text.Object).Add<Image>().Object;
        caret.On = false;
    }

    protected override void Disable()
    {
        base.Disable();
        IsEditing = false;
    }

    protected override void Show()
    {
        Text.Value = Value;
        Placeholder?.On = Value == "";
        caretAt = Math.Min(caretAt, Value.Length);
    }

    // Before all Frame steps, so that the keys it uses reach nobody else. The key that began the editing is not typed.
    protected override void Animate()
    {
        var listens = Answers && World.Interface.Input && World.FrameCount > beganInFrame;
        if (listens && IsSelected && !IsEditing && IsWrittenTo(World.Keys)) Edit();
        if (listens && IsEditing) ReadKeys(World.Keys);
        var shows = IsEditing && (World.RealTime - caretMoved) % BlinkLength < BlinkLength / 2;
        if (shows && (!caret!.On || World.RealTime - caretMoved < World.RealDeltaTime * 2)) PlaceCaret(caret);
        caret!.On = shows;
    }

    // The space bar is a submit key until the editing has begun.
    static bool IsWrittenTo(Keys keys) => !string.IsNullOrWhiteSpace(keys.Typed) || keys.WentDown(Key.Backspace);

    void ReadKeys(Keys keys)
    {
        var before = (Value, caretAt);
        foreach (var character in keys.Typed)
            if (Filter?.Invoke(character) != false) Insert(character);
        if (keys.Strikes(Key.Backspace)) Replace(StepBack, caretAt, "");
        if (keys.Strikes(Key.Delete)) Replace(caretAt, StepOn, "");
        if (keys.Strikes(Key.Left)) caretAt = StepBack;
        if (keys.Strikes(Key.Right)) caretAt = StepOn;
        if (keys.WentDown(Key.Home)) caretAt = 0;
        if (keys.WentDown(Key.End)) caretAt = Value.Length;
        if (keys.Strikes(Key.Up)) caretAt = StepAcross(-1);
        if (keys.Strikes(Key.Down)) caretAt = StepAcross(1);
        if (before != (Value, caretAt)) caretMoved = World.RealTime;
        foreach (var own in (ReadOnlySpan<Key>)[Key.Left, Key.Right, Key.Up, Key.Down, Key.Space]) keys.Use(own);
        if (!(keys.Use(Key.Enter) | keys.Use(Key.KeypadEnter) | keys.Use(Key.LineFeed))) return;
        World.Interface.SubmittedTo(Object);
        if (!SeveralLines) End(byEnter: true);
        else Insert('\n');
    }

    // A letter with its accent is one step.
    int StepBack => StringInfo.ParseCombiningCharacters(Value).LastOrDefault(start => start < caretAt);
    int StepOn => caretAt + StringInfo.GetNextTextElementLength(Value, caretAt);

    (int Line, int Column) Caret
    {
        get
        {
            var lines = Text.Lines;
            var line = lines.Count(line => line.Start <= caretAt) - 1;
            return (line, caretAt - lines[line].Start);
        }
    }

    int StepAcross(int by)
    {
        var (lines, (line, column)) = (Text.Lines, Caret);
        if (line + by < 0 || line + by >= lines.Count) return caretAt;
        var end = line + by + 1 < lines.Count ? lines[line + by + 1].Start - 1 : Value.Length;
        return Math.Min(lines[line + by].Start + column, end);
    }

    void Insert(char typed)
    {
        // Half an emoji.
        if (char.IsSurrogate(typed)) return;
        // An accent may become one with the letter before it.
        var before = (Value[..caretAt] + typed).Normalize();
        var whole = before + Value[caretAt..];
        if (whole.Length <= MaxLength && Text.CanShow(whole) && Text.HasRoomFor(whole)) Replace(0, caretAt, before);
    }

    void Replace(int from, int to, string with)
    {
        caretAt = from + with.Length;
        Value = Value[..from] + with + Value[to..];
    }

    void End(bool byEnter)
    {
        if (!IsEditing) return;
        IsEditing = false;
        Ended?.Invoke(byEnter);
    }

    void PlaceCaret(SceneObject bar)
    {
        var (line, column) = Caret;
        bar.Size = new Vector2(CaretShare, 1) * Text.Size;
        bar.Place = Text.PlaceOf(line, column);
        bar.Need<Image>().Color = Text.Color;
    }
}

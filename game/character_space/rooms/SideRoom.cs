namespace Orlenta.CharacterSpace.Rooms;

/// <summary>
/// A room where others live. Zibbo introduces them, and whenever nothing was touched for a while, they amuse themselves.
/// </summary>
public abstract class SideRoom : Room
{
    const float QuietSeconds = 10, AfterAnswer = 1;

    Routine? life;
    Entry? answer;

    /// <summary>How Zibbo answers a tap here.</summary>
    public string ZibbosAnswer { get; set; } = "";

    public bool IsIntroducing { get; private set; }

    /// <summary>Someone who was tapped still speaks, or Zibbo about a photo.</summary>
    public bool IsAnswering => answer is { IsDone: false };

    protected abstract IReadOnlyList<RoomCharacter> Others { get; }

    /// <summary>How long they wait, on top of the usual, after they were introduced and after they amused themselves.</summary>
    protected abstract (float Introduced, float Amused) Pauses { get; }

    protected abstract IEnumerator Introduce();
    protected abstract IEnumerator Amuse();

    public override void Welcome() => life = StartRoutine(Live());

    public override void Leave() => CalmDown();

    public override void Disturb(float seconds)
    {
        if (IsIntroducing) return;
        CalmDown();
        Zibbo.Rest();
        life = StartRoutine(GoOn(seconds));
    }

    /// <summary>Someone was tapped, and tells about himself.</summary>
    public void OnChacterButtonClick(RoomCharacter tapped) =>
        Listen(() => tapped == Zibbo ? Zibbo.Acts(ZibbosAnswer) : tapped.AnswersTap());

    /// <summary>Zibbo has something to tell.</summary>
    public Entry? Hear(string words) => IsIntroducing ? null : Listen(() => Zibbo.Acts(words));

    protected virtual void CalmDown()
    {
        life?.Stop();
        IsIntroducing = false;
        ZibboRoomRewamp.Voice.Play(null);
        foreach (var other in Others) other.Rest();
    }

    // One speaks at a time, and is heard out.
    Entry? Listen(Func<Entry?> speak)
    {
        if (!House.ButtonsClickble || IsAnswering) return null;
        CalmDown();
        Zibbo.Rest();
        answer = speak();
        life = StartRoutine(GoOn((answer?.Length ?? 0) + AfterAnswer));
        return answer;
    }

    IEnumerator Live()
    {
        IsIntroducing = true;
        yield return Introduce();
        IsIntroducing = false;
        yield return GoOn(Pauses.Introduced);
    }

    IEnumerator GoOn(float seconds)
    {
        while (true)
        {
            yield return new Wait(seconds + QuietSeconds);
            yield return Amuse();
            seconds = Pauses.Amused;
        }
    }
}

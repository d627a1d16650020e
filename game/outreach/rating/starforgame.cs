namespace Orlenta.Outreach;

/// <summary>
/// Asks a grown-up for stars. Five are thanked for and lead to the rating page, fewer to the question what could be better.
/// </summary>
public sealed class starforgame : Component, IAnswersBack
{
    public const int AllStars = 5;

    const int OpeningsUntilNextTime = 6;
    const float ThanksTime = 3, ConfettiTime = 2, ReviewDelay = 1;
    const float FirstScale = 0.7f, ComeTime = 0.3f;

    public StarForRateUs Stars { get; set; } = null!;
    public SceneObject Question { get; set; } = null!;
    public SceneObject Thanks { get; set; } = null!;
    public SceneObject Hint { get; set; } = null!;
    public PeekingFriend Zibbo { get; set; } = null!;

    /// <summary>The upper edge of the window.</summary>
    public SceneObject Confetti { get; set; } = null!;

    public Source Voice { get; set; } = null!;
    public Clip? audio_ThumsUp { get; set; }

    // However it is closed: stars that were lit by then count.
    void IAnswersBack.OnClosed()
    {
        var stars = Stars.curr_Star;
        if (stars > 0) Device.GivenStars.Value = stars;
        if (stars == AllStars) NativeReview_Manager.Instance.ReviewAfterStars(ReviewDelay);
        else if (stars > 0)
        {
            Device.Dislikes.Value++;
            Device.HasGivenFewStars.Value = true;
        }
        if (stars < AllStars && Device.NextAutomaticStars.Value == 0) Device.NextAutomaticStars.Value = OpeningsUntilNextTime;
    }

    protected override void Wake()
    {
        // On every other opening a hand shows what to do.
        Hint.On = ++Device.StarQuestions.Value % 2 == 1;
        Stars.Rated += stars =>
        {
            if (!StackManager.Instance.IsOnTop(Object)) return;
            if (stars == AllStars) StartRoutine(Thank());
            else
            {
                StackManager.Instance.Close(Object);
                var takesLetters = Addresses.Of("FeedbackHost") != "";
                StackManager.Instance.SpawnUIScreen(takesLetters ? FeedbackForm.Screen : FeedbackForm.Thanks);
            }
        };
    }

    protected override void Frame()
    {
        if (Stars.curr_Star > 0) Hint.On = false;
    }

    IEnumerator Thank()
    {
        (Stars.On, Question.On, Thanks.On, Thanks.Scale) = (false, false, true, new(FirstScale));
        Thanks.ScaleTo(1, ComeTime).Ease(Ease.BackOut);
        Zibbo.Cheer();
        Confetti.ShowEffect("confetti").Lasts = ConfettiTime;
        Voice.Play(audio_ThumsUp);
        yield return new Wait(ThanksTime);
        GameController.Instance.IgnoreLatePress();
        StackManager.Instance.Close(Object);
    }
}

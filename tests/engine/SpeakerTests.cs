/*
 * Tests how Speaker finds a sound card, loses it and finds it again, with two functions in place
 * of the card. Step drives it with made-up time, while the questions are answered on another
 * thread, so StepUntil steps on until the answer has had its effect.
 */
namespace Orlenta.Tests;

public class SpeakerTests
{
    [Fact]
    public void A_card_is_looked_for_until_there_is_one_and_again_when_it_is_gone()
    {
        // Both functions count their calls; the comparison with 0 is always true and only fits the
        // counting into the expression.
        var (exists, isOpen, questions) = (false, false, 0);
        using var speaker = new Speaker(
            openCard: () => ++questions > 0 && (isOpen = exists),
            isCardRight: () => ++questions > 0 && isOpen);
        StepUntil(speaker, () => questions > 2);
        Assert.False(speaker.IsReady);
        exists = true;
        StepUntil(speaker, () => speaker.IsReady);
        isOpen = false;
        StepUntil(speaker, () => !speaker.IsReady);
        StepUntil(speaker, () => speaker.IsReady);

        var before = questions;
        // 50 steps of 0.1 are 5 seconds for the speaker, in which 6 questions are the most it may
        // ask.
        for (var tenths = 0; tenths < 50; tenths++)
        {
            speaker.Step(0.1f);
            Thread.Sleep(1);
        }
        Assert.InRange(questions, before, before + 6);
    }

    [Fact]
    public void A_card_that_owes_an_answer_is_as_good_as_gone_until_it_answers()
    {
        var answers = new ManualResetEventSlim(true);
        bool Answer()
        {
            answers.Wait();
            return true;
        }
        using var speaker = new Speaker(Answer, Answer);
        StepUntil(speaker, () => speaker.IsReady);
        // From here on the next question blocks, so the speaker has to give up its readiness
        // without an answer.
        answers.Reset();
        StepUntil(speaker, () => !speaker.IsReady);
        answers.Set();
        StepUntil(speaker, () => speaker.IsReady);
    }

    // The card answers on another thread, in whatever time that needs.
    static void StepUntil(Speaker speaker, Func<bool> isReached) => Assert.True(SpinWait.SpinUntil(() =>
    {
        speaker.Step(0.02f);
        return isReached();
    }, 30_000));
}

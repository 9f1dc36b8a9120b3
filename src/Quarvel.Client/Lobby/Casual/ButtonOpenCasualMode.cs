/*
 * Shows the state of the casual mode on a lobby button and opens its popup. CasualButtonTemplate
 * builds the pieces and hands them to the component, whose RefreshUI runs on enabling and after
 * each casual mode response. A stored flag decides whether the bubble for a new pumpkin shows, and
 * a routine punches it until the button is clicked.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Lobby;

/// The way into the garden. It shows how far the pumpkin is, and when a new one was sown.
public sealed class ButtonOpenCasualMode : Component
{
    // Pieces of the template
    public CustomProgressBar customProgressBar = null!;
    public SceneObject giantQuestNotiBubble = null!, casualButton = null!, casualButtonFake = null!;
    public Image pumpkin = null!;

    private readonly Bag _disposable = new();

    private static CasualModeLocalData Data => CasualModeLocalData.Now;

    public void RefreshUI()
    {
        // Wins are compared with the number needed by the rules. With 12 wins of 10 the bar would
        // get 10 of 10, but the pumpkin is ripe, so the bar is hidden and the other sign shown.
        var (most, wins) = (GameSingleton.Instance.Data.Rules.GiantQuest.Needed, Data.currentChickenWing);
        customProgressBar.SetNormal(Math.Min(wins, most), most, ProgressType.CurrentAndMax, ProgressBarType.Linear);
        // Only reward state 0 counts as running. In any other state the bar is hidden, the neutral
        // sign shows and the pumpkin is drawn as for 0 wins.
        var (isRunning, isRipe) = (Data.rewardState == 0, Data.rewardState == 0 && wins >= most);
        customProgressBar.Show(isRunning && !isRipe);
        casualButtonFake.SetActive(isRipe);
        casualButton.SetActive(!isRipe);
        pumpkin.Sprite = Pumpkin.Picture(isRunning ? wins : 0, most);
    }

    public void OnClick()
    {
        PopupManager.Instance.ShowCasualModePopup();
        // The popup opens either way; the stored flag is written only if the bubble was there to
        // be dismissed.
        if (!giantQuestNotiBubble.ActiveSelf) return;
        giantQuestNotiBubble.SetActive(false);
        Data.SetIsShowGiantQuestNotiBubble(0);
        // Ends Call, which has no end of its own.
        StopRoutines();
    }

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<OnGetCasualModeInformationResponse>(_ => RefreshUI()).AddTo(_disposable);
        // The subscription brings only later responses, so what is already known is drawn now.
        RefreshUI();
        var isNew = Data.GetIsShowGiantQuestNotiBubble() == 1;
        giantQuestNotiBubble.SetActive(isNew);
        if (isNew) Run(Call());
    }

    protected override void OnDisabled()
    {
        // Enabling subscribes anew each time, so without this every response would refresh the
        // button several times over.
        _disposable.Clear();
        Tweens.Kill(this);
    }

    /// <summary>
    /// Punches the bubble at once and then every 3 seconds.
    /// </summary>
    private IEnumerator Call()
    {
        while (true)
        {
            giantQuestNotiBubble.Transform.PunchScale(new(0.25f), 0.5f, 4).Named(this);
            yield return Wait.Seconds(3);
        }
    }
}

internal static class CasualButtonTemplate
{
    public static SceneObject Build(SceneObject bar, float x, float y)
    {
        const float Wide = 180, Tall = 134;
        var place = bar.Part("CasualButton", x, y, Wide, Tall);
        // Must exist before the signs are made, because the local function Sign hooks their clicks
        // to it.
        var open = place.Add<ButtonOpenCasualMode>();
        open.casualButton = Sign("Sign", Meaning.Neutral);
        // Both signs lie in the same place with the same click; RefreshUI shows one of them at a
        // time.
        open.casualButtonFake = Sign("RipeSign", Meaning.Confirm);
        open.pumpkin = place.Picture("Pumpkin", "GUI/CasualMode/Pumpkin_0", Wide / 2, 116, new(102, 102));
        open.customProgressBar = place.Bar("Wins", Wide / 2, 31, 128, 26);
        // Badge gives back the text's block, so the bubble to show and hide is the parent of its
        // owner.
        open.giantQuestNotiBubble = place.Badge("New", Wide - 32, Tall - 2).Owner.Parent!;
        open.giantQuestNotiBubble.RectTransform.Sized(76, 30);
        var word = open.giantQuestNotiBubble.Find("Text")!.Get<Label>()!;
        // The bubble was just widened to 76 for a word, so the label is stretched to fill it, with
        // 6 left free at either side.
        word.RectTransform.Stretch(6, 0, 6, 0);
        word.Says("TITLE_NEW");
        return place;

        SceneObject Sign(string name, Meaning meaning)
        {
            var sign = place.Sign(name, meaning, Wide / 2, Tall / 2, Wide, Tall);
            sign.Clicked += open.OnClick;
            sign.Owner.Text("Word", Wide / 2, 62, Wide - 28, 34, Letters.OnSign with { Size = 26 }, meaning == Meaning.Confirm ? Letters.Chalk : Letters.Ink).Says("TITLE_CASUAL");
            return sign.Owner;
        }
    }
}

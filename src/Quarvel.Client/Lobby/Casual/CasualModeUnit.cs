using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Lobby;

/// A casual mode, as a poster on the fence.
public sealed class CasualModeUnit : Component
{
    public GameplayMode GameplayMode;
    public SetTextBlock resourceRemain = null!;
    public SceneObject resourceRemainCell = null!;
    public RectTransform playButton = null!;

    /// How often this mode still waters the pumpkin, as far as the server told.
    public void RefreshUI()
    {
        var data = CasualModeLocalData.Now;
        var left = data.rewardPerModeDatas.Find(mode => mode.Mode == GameplayMode);
        resourceRemain.Set(Ui.Local("CASUAL_WATERS_LEFT", left?.RemainReward ?? 0));
        var isWatering = left is not null && GameplayMode != GameplayMode.FriendlyBattle && data.giantQuestState == GiantQuestState.InProgress;
        resourceRemainCell.SetActive(isWatering);
        playButton.AnchoredPosition = playButton.AnchoredPosition with { X = isWatering ? 226 : CasualModeUnitTemplate.Width / 2 };
    }

    public void OnClick()
    {
        if (GameplayMode == GameplayMode.FriendlyBattle) PopupManager.Spawn<BasePopup>(PlayWithFriendTemplate.Path)?.Init(BasePopupType.Overlay);
        else MatchStart.Search(GameplayMode, GameplayScoreMode.Playground);
    }

    public void OnInforButtonClick() => PopupManager.Instance.ShowGameplayInforPopup(GameplayMode);
}

[Template("Prefabs/Popups/CasualMode/*")]
internal static class CasualModeUnitTemplate
{
    public const float Width = 328, Height = 316;

    public static bool Has(string mode) => mode is nameof(GameplayMode.LongCastle) or nameof(GameplayMode.FogOfWar) or nameof(GameplayMode.BridgeOfDeath) or nameof(GameplayMode.FriendlyBattle);

    private static SceneObject? Build(string name)
    {
        if (!name.EndsWith("Mode") || !Has(name[..^4])) return null;
        var mode = Enum.Parse<GameplayMode>(name[..^4]);
        var poster = SceneObject.Rect(name);
        poster.RectTransform.Sized(Width, Height);
        var unit = poster.Add<CasualModeUnit>();
        unit.GameplayMode = mode;
        poster.Picture("Sheet", "GUI/Kit/Poster", Width / 2, Height / 2);
        var frame = poster.Part("Frame", Width / 2, 214, 304, 180);
        frame.Add<Image>().Color = Letters.Ink;
        frame.Picture("Picture", "GUI/CasualMode/View_" + mode, 152, 90, new(300, 176));
        poster.Text("Title", Width / 2, 98, 290, 42, Letters.OnSign with { Size = 29 }, Letters.Ink).Says("TITLE_MODE_HEADER_" + mode);
        var waters = poster.Tag("Waters", 70, 42, 120, 48, "WateringCan");
        (unit.resourceRemain, unit.resourceRemainCell) = (waters.Block(), waters.Owner.Parent!);
        var play = poster.Sign("PlayButton", Meaning.Confirm, 226, 43, mode == GameplayMode.FriendlyBattle ? 252 : 180, 58, mode == GameplayMode.FriendlyBattle ? "TITLE_FRIENDS" : "TITLE_BATTLE", mode == GameplayMode.FriendlyBattle ? "Friends" : null);
        play.Clicked += unit.OnClick;
        unit.playButton = play.RectTransform;
        poster.Mark("InfoButton", "Info", 288, 274).Clicked += unit.OnInforButtonClick;
        return poster;
    }
}

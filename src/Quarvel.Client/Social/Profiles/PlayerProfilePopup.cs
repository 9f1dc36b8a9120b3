using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// A journeyman's book: who somebody is, what he works with, and how far he came.
public sealed class PlayerProfilePopup : AnimatedPopup
{
    private const float StampSeconds = 0.12f, StampPause = 0.35f;

    // Pieces of the template
    public SetTextBlock? title;
    internal Image photo = null!, stamp = null!, badge = null!;
    internal Label number = null!, level = null!, mana = null!, arena = null!, trophies = null!, hall = null!, next = null!;
    internal CustomProgressBar experience = null!;
    internal CardTile hero = null!;
    internal readonly List<CardTile> troops = [];
    internal readonly List<Label> stats = [];
    internal SceneObject pencil = null!, castle = null!, quests = null!, duel = null!, delete = null!, add = null!, ways = null!;

    private PlayerProfileData _data = new();

    private bool _isFolded;

    private static GameSingleton Game => GameSingleton.Instance;
    private static FriendManager Friends => Game.FriendManager;

    public void SetData(PlayerProfileData data)
    {
        Init(BasePopupType.Overlay);
        OpenPopup();
        if (CacheTool.userProfileData?.userId == data.userId || data.userId == CacheTool.cacheUserID) CacheTool.userProfileData = data;
        MessageBus.Subscribe<PopupClosedEvent>(_ => ShowFace(CacheTool.myData.playerAvatarData?.avatarIndex ?? 0)).AddTo(_disposable);
        MessageBus.Subscribe<FriendEvent_OnGetResponse>(OnFriendAnswer).AddTo(_disposable);
        Report.Send(GameAnalyticsEvent.social_player_info_screen);
        _data = data;
        ShowPerson();
        ShowDeck();
        ShowStats();
        ShowWays();
        Tweens.Kill(stamp);
        stamp.Transform.LocalScale = Vector3.Zero;
        Tweens.Value(1.3f, 1, StampSeconds, size => stamp.Transform.LocalScale = new(size)).Delayed(StampPause).For(stamp);
    }

    public void Copy()
    {
        Clipboard.Text = _data.beautyId ?? "";
        Toast.Tell("TITLE_CopyIdToClipBoard");
    }

    public void Challenge() => Duel.Ask(_data.name ?? "", _data.userId ?? "");
    public void Delete() => PopupManager.Instance.ShowDeleteFriendPopup(_data.name ?? "", () => Friends.DeleteFriend(_data.userId ?? ""), null);

    public void Befriend()
    {
        Friends.SendFriendRequest(_data.userId);
        Report.Send(GameAnalyticsEvent.social_add_friend, Report.Text(GameAnalyticsParameterName.location, "SearchByID"), Report.GameStage);
    }

    private void OnFriendAnswer(FriendEvent_OnGetResponse answer)
    {
        if (answer.code == (byte)OperationsCode.DeleteFriend) ClosePopup();
        else if (answer.code == (byte)OperationsCode.AddFriend) add.SetActive(false);
    }

    private void ShowPerson()
    {
        title?.Set(_data.name ?? "");
        title?.Owner.GetInParents<Ribbon>()?.Dye(_data.userId == CacheTool.cacheUserID ? "Blue" : "Red");
        ShowFace(_data.avatarIndex);
        var flag = string.IsNullOrEmpty(_data.countryCode) ? null : Resources.Find<Sprite>("GUI/Stamps/" + _data.countryCode);
        (stamp.Sprite, stamp.Alpha) = (flag, flag is null ? 0 : 1);
        stamp.Owner.SetActive(flag is not null);
        number.Text = $"ID {_data.beautyId}";
        level.Text = $"{Math.Max(_data.level, 1)}";
        var needed = Game.GameConfigManager.GetCastleLevelConfigData(Math.Max(_data.level, 1))?.Expfornextlv ?? 0;
        if (needed > 0) experience.SetNormal(_data.exp, needed, ProgressType.CurrentAndMax, ProgressBarType.Linear);
        else experience.SetMaxLevel(ProgressBarType.Linear);
    }

    private void ShowFace(int avatar)
    {
        var face = avatar >= 0 ? Game.VisualDatabaseManager.GetCardSquareAvatar(PlayerAvatarDatabase.GetCard(avatar)) : Game.GameConfigManager.GetPlayerAvatarData(avatar)?.sprite;
        if (face is not null) photo.Sprite = face;
    }

    private void ShowDeck()
    {
        int[] cards = _data.battleDeckData is { } deck ? [deck.HeroId, .. deck.Datas.Take(troops.Count)] : [];
        foreach (var (tile, i) in troops.Prepend(hero).Select((tile, i) => (tile, i)))
        {
            tile.Owner.SetActive(i < cards.Length);
            if (i < cards.Length) tile.Show(cards[i], _data.GetCardLevel(cards[i]));
        }
        mana.Text = $"{cards.Sum(card => Game.CardManager.GetCardConfigData(card)?.Manacost ?? 0) / 7f:N1}";
    }

    private void ShowStats()
    {
        badge.Sprite = Game.VisualDatabaseManager.GetArenaSIcon(Math.Max(_data.arena, 1));
        (arena.Text, trophies.Text) = ($"{Math.Max(_data.arena, 1)}", $"{_data.currentTrophy:N0}");
        string[] values = [$"{_data.highestTrophy:N0}", $"{_data.cardFound}/{Game.CardManager.GetAllCardID().Count}", $"{_data.totalWinBattles:N0}", _data.rank >= 0 ? $"{_data.rank + 1}" : "---"];
        for (var i = 0; i < values.Length; i++) stats[i].Text = values[i];
    }

    /// Others have no line for their hall: the board is shorter by it.
    private void Fold(bool isFolded)
    {
        if (_isFolded == isFolded) return;
        _isFolded = isFolded;
        var by = isFolded ? -PlayerProfileTemplate.HallRoom : PlayerProfileTemplate.HallRoom;
        Owner.GrowPanel(by);
        ways.RectTransform.AnchoredPosition -= new Vector2(0, by);
    }

    private void ShowWays()
    {
        var (id, config) = (_data.userId ?? "", Game.GameConfigManager);
        var (isOwn, isFriend) = (id == CacheTool.cacheUserID, Friends.IsFriend(id));
        pencil.SetActive(isOwn);
        castle.SetActive(isOwn);
        quests.SetActive(isOwn && Templates.Find(PopupManager.Templates.questPanel) is not null);
        duel.SetActive(!isOwn && isFriend);
        duel.GetOrAdd<CanvasGroup>().Alpha = Duel.CanAsk(Friends.GetFriendOnlineStatus(id)) ? 1 : 0.5f;
        delete.SetActive(!isOwn && isFriend);
        add.SetActive(!isOwn && !isFriend);
        Fold(!isOwn);
        if (!isOwn) return;
        var now = Math.Max(CacheTool.myData.GetCurrentLevel().level, 1);
        var row = config.GetCastleLevelConfigData(now);
        hall.Text = $"{row?.Castlehp:N0}";
        next.Text = config.GetCastleLevelConfigData(now + 1) is { } better ? $"{Ui.Local("TITLE_Level")} {now + 1}: +{better.Castlehp - row?.Castlehp:N0}" : "";
    }
}

[Template("Prefabs/Popups/PlayerProfile")]
internal static class PlayerProfileTemplate
{
    private const float Wide = 608;

    /// The line about the own hall, and the gap below it.
    public const float HallRoom = 106;

    private static readonly (string Icon, string Key)[] Stats = [("Trophy", "TITLE_HighestTrophy"), ("Cards", "TITLE_CardFound"), ("Battle", "TITLE_Wins"), ("Ranks", "TITLE_Rank")];

    private static SceneObject Build() => Ui.Popup<PlayerProfilePopup>(688)
        .Ribbon(popup => popup.title, "Blue")
        .WayOut()
        .Part(206, BuildPerson)
        .Part(330, BuildDeck)
        .Part(196, BuildStats)
        .Part(90, BuildCastle)
        .Part(106, BuildWays)
        .Done();

    private static void BuildPerson(PlayerProfilePopup popup, SceneObject place)
    {
        var photo = place.Picture("Photo", "GUI/Kit/Photo", 92, 104).Owner;
        photo.Transform.LocalAngles = new Vector3(0, 0, 3);
        popup.photo = photo.Picture("Face", "GUI/Troop-Square-Avatar/card_0", 92, 118, new(150, 150));
        var pencil = place.Part("AvatarButton", 166, 30, 64, 64);
        pencil.Piece("Plate", "Badge_Green", 32, 32, 58, 54);
        pencil.Icon("Pencil", 32, 32, 44);
        popup.pencil = pencil;
        var face = photo.Part("Touch", 92, 103, 176, 206);
        foreach (var way in new[] { pencil, face })
        {
            way.TouchArea();
            way.Add<Button>().Clicked += () =>
            {
                if (popup.pencil.ActiveSelf) PopupManager.Instance.ShowChangeAvatarPopup();
            };
        }
        popup.number = place.Text("Number", 316, 160, 220, 44, Letters.OnSign with { Size = 29, Align = TextAlign.Left }, Letters.Ink);
        place.Mark("CopyButton", "Copy", 456, 160).Clicked += popup.Copy;
        popup.stamp = place.Picture("Stamp", "GUI/Stamps/fr", 546, 140, new(116, 90));
        popup.stamp.Transform.LocalAngles = new Vector3(0, 0, -6);
        popup.stamp.Owner.Picture("Postmark", "GUI/Kit/Postmark", 88, 66);
        popup.level = place.Piece("Level", "House", 236, 46, 66, 62).Owner.Parent!.Text("Text", 33, 32, 54, 50, Letters.OnSign with { Size = 32 });
        popup.experience = place.Bar("Experience", 440, 46, 310, 36);
    }

    private static void BuildDeck(PlayerProfilePopup popup, SceneObject place)
    {
        place.Piece("Drawer", "Crate_Oak", Wide / 2, 168, Wide + 12, 344).BlocksTouches = false;
        popup.hero = place.CardTile("Hero", 102, 190, 1.16f);
        popup.mana = place.Tag("Mana", 102, 36, 150, 44, "Mana");
        for (var i = 0; i < 6; i++) popup.troops.Add(place.CardTile("Card", 258 + i % 3 * 132, 244 - i / 3 * 156, 0.74f));
    }

    private static void BuildStats(PlayerProfilePopup popup, SceneObject place)
    {
        popup.badge = place.Picture("Badge", "GUI/ArenaBadges/badge_arena_1", 86, 122, new(146, 146));
        popup.arena = place.Badge("Arena", 86, 60, "Slate");
        popup.trophies = place.Tag("Trophies", 86, 24, 156, 44, "Trophy");
        for (var i = 0; i < Stats.Length; i++)
        {
            var row = place.Row(Stats[i].Icon, 284 + i % 2 * 214, 146 - i / 2 * 98, 206, 90);
            row.Icon(Stats[i].Icon, 40, 45, 54);
            row.Text("Title", 136, 64, 128, 28, Letters.OnSign with { Size = 20, Align = TextAlign.Left }, Letters.Faint).Says(Stats[i].Key);
            popup.stats.Add(row.Text("Value", 136, 32, 128, 38, Letters.OnSign with { Size = 30, Align = TextAlign.Left }, Letters.Ink));
        }
    }

    private static void BuildCastle(PlayerProfilePopup popup, SceneObject place)
    {
        var row = popup.castle = place.Row("Hall", Wide / 2, 45, Wide, 90);
        row.Icon("Home", 52, 46, 76);
        row.Icon("Heart", 122, 45, 48);
        popup.hall = row.Text("Health", 210, 45, 120, 44, Letters.OnSign with { Size = 30, Align = TextAlign.Left }, Letters.Ink);
        popup.next = row.Text("Next", 430, 45, 310, 40, Letters.OnSign with { Size = 24, Align = TextAlign.Right }, Letters.Good);
    }

    private static void BuildWays(PlayerProfilePopup popup, SceneObject place)
    {
        var quests = place.Sign("QuestsButton", Meaning.Neutral, Wide / 2, 50, 320, 84, "TITLE_QUESTS", "Quests");
        quests.Clicked += () => PopupManager.Instance.ShowQuestPanel();
        var duel = place.Sign("DuelButton", Meaning.Main, Wide / 2 + 46, 53, 500, 106, "TITLE_DUEL", "RedMitten");
        duel.Clicked += popup.Challenge;
        var delete = place.Sign("DeleteButton", Meaning.Danger, 44, 50, 84, 84, icon: "Bin");
        delete.Clicked += popup.Delete;
        var add = place.Sign("AddFriendButton", Meaning.Confirm, Wide / 2, 50, 400, 84, "TITLE_AddFriend", "Friends");
        add.Clicked += popup.Befriend;
        popup.ways = place;
        (popup.quests, popup.duel, popup.delete, popup.add) = (quests.Owner, duel.Owner, delete.Owner, add.Owner);
    }
}

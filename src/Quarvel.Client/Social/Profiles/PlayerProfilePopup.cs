/*
 * Shows a player's profile: person, deck, statistics, and the actions that fit whether he is the
 * player himself, a friend or a stranger. SetData opens the popup, subscribes to the message bus
 * and fills each section from _data. Friend news and answers run ShowWays again, which alone
 * decides the buttons and the height of the panel. Actions go out to FriendManager, Duel or a
 * confirming popup, and their results come back as events.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// A journeyman's book: who somebody is, what he works with, and how far he came.
public sealed class PlayerProfilePopup : AnimatedPopup
{
    private const float StampSeconds = 0.12f, StampPause = 0.35f;

    // Pieces of the template
    public SetTextBlock? title;
    internal Image photo = null!, stamp = null!, badge = null!;
    internal Label number = null!, level = null!, mana = null!, arena = null!, trophies = null!, hall = null!, nextLevel = null!, nextHall = null!, nextGold = null!, nextGems = null!;
    internal CustomProgressBar experience = null!;
    internal CardTile hero = null!;
    internal readonly List<CardTile> troops = [];
    /// <summary>
    /// ShowStats writes four values by position, so the template has to supply at least four labels
    /// in that order.
    /// </summary>
    internal readonly List<Label> stats = [];
    internal SceneObject pencil = null!, castle = null!, quests = null!, duel = null!, delete = null!, add = null!, ways = null!, next = null!;

    private PlayerProfileData _data = new();
    /// <summary>
    /// _isFolded remembers the panel's present height, and _hasAsked keeps the add button away
    /// after a request although the person is no friend yet.
    /// </summary>
    private bool _isFolded, _hasAsked;

    private static GameSingleton Game => GameSingleton.Instance;
    private static FriendManager Friends => Game.FriendManager;

    public void SetData(PlayerProfileData data)
    {
        Init(BasePopupType.Overlay);
        OpenPopup();
        // The player's own profile is recognised by either id and kept as the newest copy.
        if (PlayerProfileData.Mine?.userId == data.userId || data.userId == Player.Account.UserId) PlayerProfileData.Mine = data;
        // PickAvatarPopup sends this event after it has stored a new avatar.
        MessageBus.Subscribe<PopupClosedEvent>(_ => ShowFace(Player.Me.playerAvatarData?.avatarIndex ?? 0)).AddTo(_disposable);
        MessageBus.Subscribe<FriendEvent_OnGetResponse>(OnFriendAnswer).AddTo(_disposable);
        // He may come, go, or end the friendship while his book is open.
        MessageBus.Subscribe<FriendEvent_OnGetNewData>(_ => ShowWays()).AddTo(_disposable);
        Report.Send(GameAnalyticsEvent.social_player_info_screen);
        (_data, _hasAsked) = (data, false);
        ShowPerson();
        ShowDeck();
        ShowStats();
        ShowWays();
        Tweens.Kill(stamp);
        // Scale zero hides the stamp during the pause of 0.35 seconds; then it drops from 1.3 to
        // its own size in 0.12.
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

    public void Befriend() => Friends.SendFriendRequest(_data.userId, AddFriendLocation.SearchByID);

    private void OnFriendAnswer(FriendEvent_OnGetResponse answer)
    {
        // The book closes once the answer to a deletion is in, not when the deletion is confirmed.
        if (answer.code == (byte)OperationsCode.DeleteFriend) ClosePopup();
        else if (answer.code == (byte)OperationsCode.AddFriend)
        {
            _hasAsked = true;
            ShowWays();
        }
    }

    private void ShowPerson()
    {
        title?.Set(Ui.AsWritten(_data.name ?? ""));
        title?.Owner.GetInParents<Ribbon>()?.Dye(_data.userId == Player.Account.UserId ? "Blue" : "Red");
        ShowFace(_data.avatarIndex);
        var flag = string.IsNullOrEmpty(_data.countryCode) ? null : Resources.Find<Sprite>("GUI/Stamps/" + _data.countryCode);
        (stamp.Sprite, stamp.Alpha) = (flag, flag is null ? 0 : 1);
        stamp.Owner.SetActive(flag is not null);
        number.Text = $"ID {_data.beautyId}";
        level.Text = $"{Math.Max(_data.level, 1)}";
        // Level 0 is treated as 1. A level without a row, or one that needs no experience, is
        // shown as the highest.
        var needed = Game.GameConfigManager.GetCastleLevelConfigData(Math.Max(_data.level, 1))?.Expfornextlv ?? 0;
        if (needed > 0) experience.SetNormal(_data.exp, needed, ProgressType.CurrentAndMax, ProgressBarType.Linear);
        else experience.SetMaxLevel(ProgressBarType.Linear);
    }

    private void ShowFace(int avatar)
    {
        photo.ShowPlayer(new() { avatarIndex = avatar, fbId = _data.fbId });
        // From 0 upwards a card's face replaces the photo if there is one; a negative index keeps
        // what ShowPlayer has set.
        if (avatar >= 0 && Game.VisualDatabaseManager.GetCardSquareAvatar(PlayerAvatarDatabase.GetCard(avatar)) is { } face) photo.Sprite = face;
    }

    private void ShowDeck()
    {
        // The hero comes first and the troops are cut to the number of tiles, so cards[i] belongs
        // to tile i below; without a deck all tiles are hidden.
        int[] cards = _data.battleDeckData is { } deck ? [deck.HeroId, .. deck.Datas.Take(troops.Count)] : [];
        foreach (var (tile, i) in troops.Prepend(hero).Select((tile, i) => (tile, i)))
        {
            tile.Owner.SetActive(i < cards.Length);
            if (i < cards.Length) tile.Show(cards[i], _data.GetCardLevel(cards[i]));
        }
        // A card without configuration costs 0. A sum of 25 gives 25 / 7 = 3.6, and no deck gives
        // 0.0.
        mana.Text = $"{cards.Sum(card => Game.CardManager.GetCardConfigData(card)?.Manacost ?? 0) / 7f:N1}";
    }

    private void ShowStats()
    {
        badge.Sprite = Game.VisualDatabaseManager.GetArenaSIcon(Math.Max(_data.arena, 1));
        (arena.Text, trophies.Text) = ($"{Math.Max(_data.arena, 1)}", $"{_data.currentTrophy:N0}");
        // Ranks count from zero: 0 is shown as 1, and a negative rank as dashes.
        string[] values = [$"{_data.highestTrophy:N0}", $"{_data.cardFound}/{Game.CardManager.GetAllCardID().Count}", $"{_data.totalWinBattles:N0}", _data.rank >= 0 ? $"{_data.rank + 1}" : "---"];
        for (var i = 0; i < values.Length; i++) stats[i].Text = values[i];
    }

    /// Others have no line for their hall: the board is shorter by it.
    private void Fold(bool isFolded)
    {
        // ShowWays runs at every piece of friend news; without this check the panel would shrink
        // or grow each time.
        if (_isFolded == isFolded) return;
        _isFolded = isFolded;
        // Folding gives a negative amount: the panel loses HallRoom, and subtracting that amount
        // raises the buttons by as much.
        var by = isFolded ? -PlayerProfileTemplate.HallRoom : PlayerProfileTemplate.HallRoom;
        Owner.GrowPanel(by);
        ways.RectTransform.AnchoredPosition -= new Vector2(0, by);
    }

    private void ShowWays()
    {
        var (id, config) = (_data.userId ?? "", Game.GameConfigManager);
        var (isOwn, isFriend) = (id == Player.Account.UserId, Friends.IsFriend(id));
        pencil.SetActive(isOwn);
        castle.SetActive(isOwn);
        quests.SetActive(isOwn && Templates.Find(PopupManager.Templates.questPanel) is not null);
        duel.SetActive(!isOwn && isFriend);
        // This only dims the button for a friend who cannot be asked now; it does not hide it.
        duel.GetOrAdd<CanvasGroup>().Alpha = Duel.CanAsk(Friends.GetFriendOnlineStatus(id)) ? 1 : 0.5f;
        delete.SetActive(!isOwn && isFriend);
        add.SetActive(!isOwn && !isFriend && !_hasAsked);
        // Must come before the return, since the panel has to be folded for others as well.
        Fold(!isOwn);
        if (!isOwn) return;
        var now = Math.Max(Player.Me.GetCurrentLevel().level, 1);
        var row = config.GetCastleLevelConfigData(now);
        hall.Text = $"{row?.Castlehp:N0}";
        // No row for the next level means that the castle is fully built, and the preview is
        // hidden. Otherwise the hall shows the gain: from 1000 to 1200 it reads +200.
        var better = config.GetCastleLevelConfigData(now + 1);
        next.SetActive(better is not null);
        if (better is null) return;
        nextLevel.Text = $"{Ui.Local("TITLE_Level")} {now + 1}";
        (nextHall.Text, nextGold.Text, nextGems.Text) = ($"+{better.Castlehp - row?.Castlehp:N0}", $"+{better.Goldreward:N0}", $"+{better.Gemreward:N0}");
    }
}

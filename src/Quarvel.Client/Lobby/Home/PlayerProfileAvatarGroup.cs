using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// Who somebody is: face, name and flag; at home also how far he came on the road.
public sealed class PlayerProfileAvatarGroup : Component
{
    public Portrait playerAvatarSetter = null!;
    public SetTextBlock? playerNameText;
    public SetCountryFlagBlock? playerFlag;
    public NormalRoadBar? normalRoadBar;

    public void SetData(PlayerProfileData profile)
    {
        playerAvatarSetter.Show(profile.avatarIndex, socialId: profile.fbId ?? "");
        playerNameText?.Set(profile.name ?? "");
        playerFlag?.Set(profile.countryCode ?? "");
        MessageBus.Publish(new PlayerCastleLevelUpdate());
    }

    /// Lessons have a road of their own.
    public void InitNormalRoadBar(bool isTut)
    {
        Owner.SetActive(!isTut);
        if (!isTut) normalRoadBar?.Init();
    }
}

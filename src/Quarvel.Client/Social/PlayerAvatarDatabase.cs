namespace Quarvel.Client;

/// <summary>A picture that players can choose; -1 is their own.</summary>
public sealed class PlayerAvatarCellData(int index, Sprite? sprite)
{
    public int index { get; } = index;
    public Sprite? sprite { get; } = sprite;
}

public sealed class PlayerAvatarDatabase
{
    public List<PlayerAvatarCellData> avatars = [];

    public PlayerAvatarCellData? GetAvatar(int index) => avatars.Find(avatar => avatar.index == index);
}

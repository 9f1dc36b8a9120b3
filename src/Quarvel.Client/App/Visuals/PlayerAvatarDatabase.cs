namespace Quarvel.Client.App;

/// A picture that players can choose.
public sealed record PlayerAvatarCellData(int index, Func<Sprite?> picture)
{
    public Sprite? sprite => picture();
}

public sealed class PlayerAvatarDatabase
{
    /// The player's own, from a social network.
    public const int OwnPicture = -1;

    /// Cards with a face. Choices are kept by their place in this row: new ones go to the end.
    private static readonly int[] Faces =
    [
        0, 1, 2, 3, 4, 5, 1000, 1001, 1003, 1007, 1008, 1009, 1014, 1016, 1024, 1027,
        1029, 1030, 1033, 1035, 1037, 1041, 1043, 1046, 2000, 2001, 2004, 3000,
    ];

    public List<PlayerAvatarCellData> avatars =
        [.. Faces.Select((card, place) => new PlayerAvatarCellData(place, () => Resources.Load<Sprite>($"GUI/Faces/card_{card}")))];

    /// Who is on that picture.
    public static int GetCard(int avatar) => Faces[Math.Clamp(avatar, 0, Faces.Length - 1)];

    public PlayerAvatarCellData? GetAvatar(int index) => avatars.Find(avatar => avatar.index == index);
}

using System.Numerics;
using Quarvel.Art.Interface;

namespace Quarvel.Client.App;

/// A typeface and the materials that texts wear in it.
public sealed record FontData(Font font, TextStyle[] listMaterial);

/// A typeface for each language; all have the same materials in the same order.
public sealed class FontDatabase
{
    private static readonly Func<byte[]?> Korean = () => FontFiles.Having('한', "ko"), Japanese = () => FontFiles.Having('日', "ja");
    private static readonly FontData Usual = Wear(new(() => FontFiles.Inter("Bold"), Korean, Japanese));

    /// Korean and Japanese share signs that each draws in its own way.
    private static readonly FontData InJapan = Wear(new(() => FontFiles.Inter("Bold"), Japanese, Korean));

    private static readonly Font Light = new(() => FontFiles.Inter("Medium"), Korean, Japanese), LightInJapan = new(() => FontFiles.Inter("Medium"), Japanese, Korean);

    /// For whole pages: bold letters tire the eye.
    public static Font ToRead => ReadWriteDataSetting.Language == (int)LANGUAGE_KEY.JP ? LightInJapan : Light;

    public FontData[] listFontAsset { get; } = [.. Enum.GetValues<LANGUAGE_KEY>().Select(language => language == LANGUAGE_KEY.JP ? InJapan : Usual)];

    public FontData GetFontData() => listFontAsset[ReadWriteDataSetting.Language];

    /// The same material in the current language's typeface.
    public TextStyle GetFontMaterial(TextStyle material)
    {
        if (ReadWriteDataSetting.OldLanguage == ReadWriteDataSetting.Language) return material;
        var place = Array.IndexOf(listFontAsset[ReadWriteDataSetting.OldLanguage].listMaterial, material);
        return place < 0 ? material : GetFontData().listMaterial[place];
    }

    private static FontData Wear(Font font)
    {
        var plain = new TextStyle { Font = font };
        return new(font, [plain, plain with { Outline = 2 }, plain with { Shadow = new Vector2(0, -2) }]);
    }
}

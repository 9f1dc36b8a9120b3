using Quarvel.Client.Kit;
using static Quarvel.Client.Battle.HudParts;

namespace Quarvel.Client.Battle;

/// <summary>The last page of a won battle.</summary>
internal static class PackPhaseTemplate
{
    private const float Middle = 360;
    private const int MostKeys = 5;

    public static EndGamePhaseCardPack Build(SceneObject panel)
    {
        panel.Picture("Valley", "GUI/LobbyBackground/Victory", Middle, 640, new(960, 1570)).BlocksTouches = true;
        var phase = panel.Add<EndGamePhaseCardPack>();
        var pack = phase.rewardItemCardpack = panel.Part("Pack", Middle, 720, 700, 600).Add<RewardItemCardpack>();
        pack.packNameText = pack.Owner.Text("Name", 350, 470, 640, 80, OverStreet with { Size = 50, Outline = 5 });
        pack.packVisual = pack.Owner.Part("Picture", 350, 90, 10, 10).Add<FigureImage>();
        (pack.packVisual.BlocksTouches, pack.packVisual.Transform.LocalScale) = (false, new(4.2f));
        pack.keysObjectUI = [.. Enumerable.Range(0, MostKeys).Select(i => pack.Owner.Picture($"Key{i}", "GUI/Icons/Key", 0, 0, new(80, 80)).Owner)];

        pack.keyRow = new(350, -110);

        var purse = panel.Part("Purse", 90, 1200, 10, 10);
        purse.Picture("Key", "GUI/Icons/Key", 5, 5, new(80, 80));
        (phase.resourcesKeyPosition, phase.keyRequiredPosition) = (purse.Transform, pack.packVisual.Transform);

        var open = panel.Sign("OpenPackButton", Meaning.Main, Middle, 150, 456, Ui.LargeSign, "TITLE_OPEN_PACK");
        open.Clicked += phase.OnClick_OpenPackButton;
        phase.buttonTapToOpenCardPack = open.Owner;
        phase.option1 = BuildOption(panel, "SkipOffer", "TITLE_SKIP_PACK");
        phase.option2 = BuildOption(panel, "HomeOffer", "TITLE_HOME");
        return phase;
    }

    private static PhaseCardpackOption BuildOption(SceneObject panel, string name, string leave)
    {
        var option = panel.Part(name, Middle, 150, 700, 240).Add<PhaseCardpackOption>();
        var refill = option.Owner.Sign(name + "Refill", Meaning.Confirm, 350, 180, 560, 96, price: true);
        refill.Clicked += option.OnClick_OpenPackAndRefillKey;
        (option.refillKeyText, option.refillButton) = (refill.Caption(), refill);
        option.Owner.Sign(name + "Leave", Meaning.Neutral, 350, 66, 300, Ui.MediumSign, leave).Clicked += option.OnClick_SkipPack;
        return option;
    }
}

[Template("Prefabs/Popups/Gameplay/FlyingKey")]
internal static class FlyingKeyTemplate
{
    public static SceneObject Build()
    {
        var key = SceneObject.Rect("FlyingKey");
        key.RectTransform.Sized(80, 80);
        var picture = key.Add<Image>();
        (picture.Sprite, picture.BlocksTouches) = (Resources.Load<Sprite>("GUI/Icons/Key"), false);
        return key;
    }
}

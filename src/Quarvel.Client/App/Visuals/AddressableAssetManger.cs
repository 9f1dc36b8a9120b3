using System.Runtime.CompilerServices;

namespace Quarvel.Client.App;

/// Puts pictures on images by their address, as soon as they are there.
public sealed class AddressableAssetManger : IManager
{
    private readonly Dictionary<string, Loading<Sprite>> _sprites = [];

    /// What each image was last asked to show: a late picture must not paint one that shows another by now.
    private readonly ConditionalWeakTable<Image, string> _wanted = [];

    public void Init() => _sprites.Clear();
    public void PosInit() { }

    public void OnDisable()
    {
        foreach (var sprite in _sprites.Values) sprite.Release();
    }

    public void LoadImage(string address, Image image, bool setNativeSize, Action<Sprite>? customCallBack)
    {
        _wanted.AddOrUpdate(image, address);
        var loading = _sprites.GetValueOrDefault(address) is { IsValid: true } known ? known : _sprites[address] = Resources.LoadInBackground<Sprite>(address);
        loading.OnDone(sprite =>
        {
            if (sprite is null || !image.Exists() || !_wanted.TryGetValue(image, out var wanted) || wanted != address) return;
            LogMessage.Log($"Load Image {address} Done! !!!!!!!!!!!!!!!!");
            image.Sprite = sprite;
            if (setNativeSize) image.SetNativeSize();
            customCallBack?.Invoke(sprite);
        });
    }

    public void ReleaseImage(string address) => _sprites.GetValueOrDefault(address)?.Release();
}

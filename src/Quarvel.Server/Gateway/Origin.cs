using System.Net;
using System.Net.Sockets;

namespace Quarvel.Server;

/// From where somebody calls: what one household or office shares.
internal static class Origin
{
    private const int BytesOfHousehold = 8;

    public static string Of(EndPoint? place)
    {
        if (place is not IPEndPoint { Address: var address })
            return "";
        if (address.IsIPv4MappedToIPv6)
            address = address.MapToIPv4();
        return address.AddressFamily == AddressFamily.InterNetwork ? address.ToString() : Convert.ToHexString(address.GetAddressBytes(), 0, BytesOfHousehold);
    }
}

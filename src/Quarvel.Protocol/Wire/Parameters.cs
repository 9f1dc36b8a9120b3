using System.Collections;

namespace Quarvel.Protocol;

/// The values of a message: bool, whole numbers, float, double, string, string[], int[]. An enum counts as its number, null as absent.
/// Whole numbers of every width read alike, and a text may have travelled in pieces.
public class Parameters : IEnumerable<KeyValuePair<ParameterCode, object>>
{
    private readonly Dictionary<ParameterCode, object> values = [];

    public int Count => values.Count;

    public object? this[ParameterCode code]
    {
        get => values.GetValueOrDefault(code);
        set
        {
            if (value is null)
                values.Remove(code);
            else
                values[code] = value is Enum ? Convert.ToInt64(value) : value;
        }
    }

    public bool Has(ParameterCode code) => values.ContainsKey(code);

    public bool Bool(ParameterCode code) => this[code] is bool value ? value : throw Wrong(code, "bool");

    public byte Byte(ParameterCode code) => (byte)Whole(code, byte.MinValue, byte.MaxValue);

    public short Short(ParameterCode code) => (short)Whole(code, short.MinValue, short.MaxValue);

    public int Int(ParameterCode code) => (int)Whole(code, int.MinValue, int.MaxValue);

    public long Long(ParameterCode code) => Whole(code, long.MinValue, long.MaxValue);

    public float Float(ParameterCode code) => (float)Double(code);

    public double Double(ParameterCode code) => this[code] switch
    {
        double value => value,
        float value => value,
        _ => Long(code),
    };

    public string Text(ParameterCode code) => this[code] switch
    {
        string text => text,
        string[] pieces => string.Concat(pieces),
        _ => throw Wrong(code, "text"),
    };

    public string[] Texts(ParameterCode code) => this[code] as string[] ?? throw Wrong(code, "list of texts");

    public int[] Ints(ParameterCode code) => this[code] as int[] ?? throw Wrong(code, "list of numbers");

    public IEnumerator<KeyValuePair<ParameterCode, object>> GetEnumerator() => values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private long Whole(ParameterCode code, long least, long most)
    {
        long? value = this[code] switch
        {
            int number => number,
            long number => number,
            short number => number,
            byte number => number,
            sbyte number => number,
            ushort number => number,
            uint number => number,
            _ => null,
        };
        return value >= least && value <= most ? value.Value : throw Wrong(code, "whole number from " + least + " to " + most);
    }

    private ParameterException Wrong(ParameterCode code, string wanted) =>
        new(code, Has(code) ? code + " is no " + wanted : code + " is missing");
}

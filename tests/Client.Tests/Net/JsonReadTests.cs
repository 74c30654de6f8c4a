/*
 * Reads one document in two forms, as a parsed JsonObject and as nested dictionaries, and expects
 * the same rules from both. Get throws when a value doesn't fit, and TryGet answers false. The
 * tests go through numbers, the helpers of JsonDataUtil, unfit values, nulls and objects within
 * arrays.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Zererizoz.Client.Tests;

public class JsonReadTests
{
    static readonly JsonObject Parsed = JsonDataUtil.Parse("""
        {"half":2.5,"more":3.5,"long":9000000000,"text":"a","none":null,"yes":true,"list":[{"a":1},{"a":2}],"object":{"a":1},"mixed":[1,{"a":1}]}
        """);

    /// <summary>
    /// Must stand before Tree, because static fields are set in the order of the text and Tree
    /// would otherwise hold nulls. Tree's list has this entry twice, while the second one in Parsed
    /// has a = 2.
    /// </summary>
    static readonly Dictionary<string, object> One = new() { ["a"] = 1 };

    /// <summary>The same document in dictionaries.</summary>
    static readonly Dictionary<string, object> Tree = new()
    {
        ["half"] = 2.5, ["more"] = 3.5, ["long"] = 9000000000, ["text"] = "a", ["none"] = null, ["yes"] = true,
        ["list"] = new[] { One, One }, ["object"] = One, ["mixed"] = new object[] { 1, One },
    };

    [Fact]
    public void Numbers_of_every_kind_fit_as_far_as_they_go()
    {
        // Halves go to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4. 9000000000 is beyond
        // int's 2147483647, so it fits a double but overflows an int.
        Assert.Equal((2, 4, 9000000000.0), (Parsed.Get<int>("half"), Parsed.Get<int>("more"), Parsed.Get<double>("long")));
        Assert.Equal((2, 4, 9000000000.0), (Tree.Get<int>("half"), Tree.Get<int>("more"), Tree.Get<double>("long")));
        Assert.Throws<OverflowException>(() => Parsed.Get<int>("long"));
        Assert.Throws<OverflowException>(() => Tree.Get<int>("long"));
    }

    [Fact]
    public void Values_are_read_by_the_same_rules()
    {
        var (number, word) = (Parsed["half"], Parsed["text"]);
        Assert.Equal((2, "a", null), (JsonDataUtil.GetIntValue(number), JsonDataUtil.GetStringValue(word), JsonDataUtil.GetStringProperty(Parsed, "none")));
        Assert.Equal((true, false), (JsonDataUtil.TryGetIntValue(number, out int half), JsonDataUtil.TryGetIntValue(word, out int none)));
        Assert.Equal((2, 0), (half, none));
        Assert.False(JsonDataUtil.TryGetBooleanProperty(Parsed, "none", out _));
        Assert.Equal("jo", Assert.Throws<ArgumentNullException>(() => JsonDataUtil.GetIntProperty(null, "half")).ParamName);
    }

    /// <summary>
    /// No document has the key "missing". "yes" is here because a true isn't taken for the number
    /// 1.
    /// </summary>
    public static readonly TheoryData<string> Unfit = ["text", "none", "yes", "list", "object", "missing"];

    [Theory, MemberData(nameof(Unfit))]
    public void What_is_no_number_is_an_error_or_a_no(string name)
    {
        Assert.ThrowsAny<Exception>(() => Parsed.Get<long>(name));
        Assert.ThrowsAny<Exception>(() => Tree.Get<long>(name));
        Assert.False(Parsed.TryGet(name, out long number) || Tree.TryGet(name, out number));
    }

    [Fact]
    public void Texts_arrays_and_objects_may_be_null_but_not_of_another_kind()
    {
        // A null counts as a text, array or object, so TryGet says true and hands out null,
        // whereas the same key is unfit for a number.
        Assert.True(Parsed.TryGet("none", out string text) && text == null && Parsed.TryGet("none", out JsonArray list) && list == null);
        Assert.True(Tree.TryGet("none", out text) && text == null && Tree.TryGet("none", out Dictionary<string, object> o) && o == null);
        Assert.Equal("JsonData 인스턴스가 Array형식이 아닙니다.", Assert.Throws<InvalidOperationException>(() => Parsed.Get<JsonArray>("text")).Message);
        Assert.False(Parsed.TryGet("object", out text) || Tree.TryGet("object", out text) || Tree.TryGet("text", out o));
    }

    [Fact]
    public void Objects_lie_in_arrays()
    {
        Assert.Equal(2, Parsed.Get<JsonArray>("list")[1].As<JsonObject>().Get<int>("a"));
        Assert.Equal([One, One], Tree.Get<Dictionary<string, object>[]>("list"));
        // The array is [1, One]; the number is left out and the object stays.
        Assert.Equal([One], Tree.Get<Dictionary<string, object>[]>("mixed"));
    }
}

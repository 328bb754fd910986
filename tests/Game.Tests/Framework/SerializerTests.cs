using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class SerializerTests
{
    sealed class Numbers : TesselSerializer<byte>
    {
        public Numbers()
        {
            foreach (var version in (byte[])[3, 1, 2])
            {
                RegisterSerializeCallback(version, (stream, number) =>
                {
                    stream.WriteByte((byte)(number * version));
                    return true;
                });
                RegisterDeserializeCallback(version, stream => (byte)(stream.ReadByte() / version));
            }
        }

        protected override byte[] GetHeader() => "NUM"u8.ToArray();
    }

    [Fact]
    public void The_newest_version_is_written_and_old_ones_can_be_read()
    {
        var stream = new MemoryStream();
        Assert.True(new Numbers().Serialize(stream, 7));
        Assert.Equal([(byte)'N', (byte)'U', (byte)'M', 3, 21], stream.ToArray());
        Assert.Equal(7, new Numbers().Deserialize(new MemoryStream([.. "NUM"u8, 1, 7])));
    }

    [Theory]
    [InlineData("NU", "Header is invalid, need 'NUM', current 'NUÿ'.")]
    [InlineData("NUM\u0009", "Deserialize callback '9' is not exist.")]
    public void What_cannot_be_read_says_why(string data, string message)
    {
        var stream = new MemoryStream(System.Text.Encoding.Latin1.GetBytes(data));
        Assert.Equal(message, Assert.Throws<TesselException>(() => new Numbers().Deserialize(stream)).Message);
        stream.Position = 0;
        Assert.False(new Numbers().TryGetValue(stream, "key", out _));
    }
}

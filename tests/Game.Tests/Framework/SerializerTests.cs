/*
 * Checks the versioned byte format of TesselSerializer: a header, one version byte, then the data.
 * NumberSerializer registers three versions whose callbacks scale the number differently, so the
 * bytes reveal which callback ran.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class SerializerTests
{
    sealed class NumberSerializer : TesselSerializer<byte>
    {
        public NumberSerializer()
        {
            // Registers the highest version first, so a serializer that simply took the latest
            // registration would write 2 instead of 3.
            foreach (var version in (byte[])[3, 1, 2])
            {
                RegisterSerializeCallback(version, (stream, number) =>
                {
                    // Version 3 turns 7 into 21, while version 1 stores 7 as it is.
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
        Assert.True(new NumberSerializer().Serialize(stream, 7));
        Assert.Equal([(byte)'N', (byte)'U', (byte)'M', 3, 21], stream.ToArray());
        Assert.Equal(7, new NumberSerializer().Deserialize(new MemoryStream([.. "NUM"u8, 1, 7])));
    }

    /// <summary>
    /// "NU" ends before the third header byte, which the message shows as byte 255, 'ÿ'. In the
    /// second case the header is right and 9 is a version nobody registered.
    /// </summary>
    [Theory]
    [InlineData("NU", "Header is invalid, need 'NUM', current 'NUÿ'.")]
    [InlineData("NUM\u0009", "Deserialize callback '9' is not exist.")]
    public void Errors_say_why_data_cannot_be_read(string data, string message)
    {
        var stream = new MemoryStream(System.Text.Encoding.Latin1.GetBytes(data));
        Assert.Equal(message, Assert.Throws<TesselException>(() => new NumberSerializer().Deserialize(stream)).Message);
        // The failed attempt has moved the position, so the stream is rewound for TryGetValue,
        // which reports the same failure as false.
        stream.Position = 0;
        Assert.False(new NumberSerializer().TryGetValue(stream, "key", out _));
    }
}

using System.Collections.Concurrent;
using System.IO.Pipes;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Coralby.Desktop;

/// <summary>The named pipe through which a second instance of the game asks the running one to come to the front.</summary>
sealed class GameInstancePipe : IDisposable
{
    /// <summary>
    /// Time limits for connecting to the running game and for its answer, in milliseconds. The game may itself still be starting from a slow disk.
    /// </summary>
    const int ConnectTimeoutMilliseconds = 200, AnswerTimeoutMilliseconds = 30_000;

    readonly CancellationTokenSource end = new();
    readonly ConcurrentQueue<TaskCompletionSource> pendingAnswers = new();

    /// <param name="dataFolder">The folder of the saved games, by which running games are told apart.</param>
    public GameInstancePipe(string dataFolder) => _ = Listen(GetPipeName(dataFolder));

    /// <summary>Asks the running game to come to the front. False if there is none or it is about to end; null if it hangs.</summary>
    public static bool? BringToFront(string dataFolder)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", GetPipeName(dataFolder), PipeDirection.In,
                PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            pipe.Connect(ConnectTimeoutMilliseconds);
            // Only the program that was started last may let another one come to the front.
            if (OperatingSystem.IsWindows()) _ = AllowSetForegroundWindow(AnyProcess);
            using var limit = new CancellationTokenSource(AnswerTimeoutMilliseconds);
            return pipe.ReadAsync(new byte[1], limit.Token).AsTask().GetAwaiter().GetResult() == 1;
        }
        catch (OperationCanceledException) { return null; }
        catch (Exception error) when (error is IOException or TimeoutException or UnauthorizedAccessException or ArgumentException or SocketException)
        {
            return false;
        }
    }

    /// <summary>
    /// Answers all instances of the program that are waiting, so that they exit. Returns true if there were any; the caller must then bring the
    /// game to the front.
    /// </summary>
    public bool TryAnswerNewInstances()
    {
        var hasAnswered = false;
        while (pendingAnswers.TryDequeue(out var answer)) hasAnswered |= answer.TrySetResult();
        return hasAnswered;
    }

    /// <summary>Stops listening. From now on, a second instance finds no running game.</summary>
    public void Dispose() => end.Cancel();

    /// <summary>
    /// Waits for one caller, then immediately listens for the next one: players may start the game several times while it loads slowly.
    /// </summary>
    async Task Listen(string name)
    {
        try
        {
            await using var pipe = new NamedPipeServerStream(name, PipeDirection.Out, NamedPipeServerStream.MaxAllowedServerInstances,
                PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            await pipe.WaitForConnectionAsync(end.Token);
            // Listens again before this pipe is closed: on some systems, closing the last one turns away all callers that are still waiting.
            _ = Listen(name);
            var answer = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            pendingAnswers.Enqueue(answer);
            await answer.Task.WaitAsync(end.Token);
            await pipe.WriteAsync(new byte[] { 1 }, end.Token);
        }
        catch (OperationCanceledException) { }
        // Either the caller has given up, or no pipe can be created. Without a pipe, a second instance only says that the game is running.
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException) { }
    }

    // The name contains the user, since a game can only answer callers of its own user. It is short because some systems create a file for
    // it, whose path must not be long. If the path is still too long, the pipe throws an ArgumentException.
    static string GetPipeName(string dataFolder) =>
        "coralby-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{Environment.UserName}\n{dataFolder}")), 0, 8);

    const int AnyProcess = -1;

    [DllImport("user32.dll")]
    static extern int AllowSetForegroundWindow(int processId);
}

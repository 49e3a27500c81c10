using System.Net;
using System.Net.Sockets;

namespace Brightloom.Framework.Tests.Http;

/// <summary>A web server on this machine that lives as long as a test.</summary>
internal sealed class WebServer : IDisposable
{
    private readonly HttpListener listener;

    /// <param name="answer">Gets a request with its body and gives the status and the body of the answer; null never answers.</param>
    public WebServer(Func<HttpListenerRequest, string, (int Status, string Body)?> answer)
    {
        while (!TryListen(out listener))
        {
            // Another program took the free port first.
        }

        _ = Serve(answer);
    }

    public string Address => listener.Prefixes.Single();

    public void Dispose() => listener.Close();

    private static bool TryListen(out HttpListener listener)
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            listener = new HttpListener { Prefixes = { $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/" } };
        }

        try
        {
            listener.Start();
            return true;
        }
        catch (HttpListenerException)
        {
            return false;
        }
    }

    private async Task Serve(Func<HttpListenerRequest, string, (int Status, string Body)?> answer)
    {
        try
        {
            while (true)
            {
                HttpListenerContext context = await listener.GetContextAsync().ConfigureAwait(false);
                string body = await new StreamReader(context.Request.InputStream).ReadToEndAsync().ConfigureAwait(false);
                if (answer(context.Request, body) is var (status, text))
                {
                    context.Response.StatusCode = status;
                    context.Response.Close(System.Text.Encoding.UTF8.GetBytes(text), willBlock: false);
                }
            }
        }
        catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }
}

const { withMainApplication } = require('expo/config-plugins');

const provider = 'com.facebook.react.modules.network.OkHttpClientProvider';

const client = `    ${provider}.setOkHttpClientFactory {
      val connections = okhttp3.ConnectionPool()
      ${provider}.createClientBuilder()
        .connectionPool(connections)
        .addInterceptor { chain ->
          val request = chain.request()
          // A connection from before a dead spot answers only minutes after the network is back: the check for the
          // server takes a new one. So does a POST: one that the server has just closed would look like a lost reply.
          val asksForServer = request.url.encodedPath.endsWith("/auth/captcha/public-key")
          if (asksForServer || request.method == "POST") connections.evictAll()
          chain.proceed(request)
        }
        .addNetworkInterceptor { chain ->
          try {
            chain.proceed(chain.request())
          } catch (failure: java.io.IOException) {
            // After a failure of this kind the client never sends the request again.
            throw if (chain.request().method == "POST") java.net.ProtocolException(failure.toString()) else failure
          }
        }
        .build()
    }
`;
const start = '    loadReactNative(this)\n';

/**
 * Where the connection breaks before the reply, Android's HTTP client sends the request again by itself, and tells
 * nobody. The server may have carried out the first one: goods would be booked twice.
 */
module.exports = (config) =>
  withMainApplication(config, (file) => {
    const { contents } = file.modResults;
    if (!contents.includes(start)) throw new Error('Android starts React Native in another way than before.');
    if (!contents.includes(client)) file.modResults.contents = contents.replace(start, client + start);
    return file;
  });

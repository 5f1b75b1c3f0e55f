const { withMainApplication } = require('expo/config-plugins');

const provider = 'com.facebook.react.modules.network.OkHttpClientProvider';

const client = `    ${provider}.setOkHttpClientFactory {
      val connections = okhttp3.ConnectionPool()
      ${provider}.createClientBuilder()
        .connectionPool(connections)
        .addInterceptor { chain ->
          // The server may just have closed an idle one, which would look like a lost reply.
          if (chain.request().method == "POST") connections.evictAll()
          chain.proceed(chain.request())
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

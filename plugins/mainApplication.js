/**
 * OkHttp repeats a request by itself when its connection breaks, a payment's too, and the app would take the second
 * answer for the first. It doesn't repeat a body that can be sent only once, so all bodies are marked as such here.
 * Expo's fetch gets its client from the same place.
 */
const { CodeGenerator, withMainApplication } = require("expo/config-plugins");

const additions = [
  {
    tag: "one-shot-body",
    anchor: /^class MainApplication/,
    newSrc: `\
private class OneShotBody(private val body: okhttp3.RequestBody?) : okhttp3.RequestBody() {
  override fun contentType(): okhttp3.MediaType? = body?.contentType()
  override fun contentLength(): Long = body?.contentLength() ?: 0L
  override fun isOneShot(): Boolean = true
  override fun writeTo(sink: okio.BufferedSink) {
    body?.writeTo(sink)
  }
}
`
  },
  {
    tag: "unrepeated-requests",
    anchor: /loadReactNative\(this\)/,
    // All clients share one cache, since two caches can't share React Native's folder. A request that isn't repeated
    // begins a new connection: the server may have closed one that nobody used.
    newSrc: `\
    val httpPool = okhttp3.ConnectionPool()
    val httpCache = okhttp3.Cache(java.io.File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(
      com.facebook.react.modules.network.OkHttpClientFactory {
        com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
          .cache(httpCache)
          .connectionPool(httpPool)
          .addInterceptor { chain ->
            val request = chain.request()
            val isQuestion = request.method == "GET" || request.method == "HEAD"
            if (!isQuestion) httpPool.evictAll()
            chain.proceed(
              if (isQuestion) request
              else request.newBuilder().method(request.method, OneShotBody(request.body)).build()
            )
          }
          .build()
      }
    )`
  }
];

/** Fails where the application lacks the lines before which these belong. */
const addTo = contents =>
  additions.reduce(
    (src, addition) =>
      CodeGenerator.mergeContents({ src, comment: "//", offset: 0, ...addition }).contents,
    contents
  );

module.exports = config =>
  withMainApplication(config, ({ modResults, ...others }) => ({
    ...others,
    modResults: { ...modResults, contents: addTo(modResults.contents) }
  }));

package com.tavirwines.consumer

import android.content.Context
import com.facebook.react.modules.network.OkHttpClientProvider
import okhttp3.Interceptor
import okhttp3.RequestBody
import okhttp3.RequestBody.Companion.toRequestBody
import okio.BufferedSink

/**
 * Prevents duplicate orders. OkHttp resends a request when a reused connection closes without a response, unless the
 * body is marked as "one shot".
 */
private class OnceOnly(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot() = true
}

private val sendOnceOnly = Interceptor { chain ->
  val request = chain.request()
  if (request.method == "GET" || request.method == "HEAD") return@Interceptor chain.proceed(request)
  val body = OnceOnly(request.body ?: ByteArray(0).toRequestBody())
  chain.proceed(request.newBuilder().method(request.method, body).build())
}

/** Applies to all requests of the app's JavaScript code. */
fun sendChangesOnceOnly(context: Context) {
  val client by lazy {
    OkHttpClientProvider.createClientBuilder(context).addInterceptor(sendOnceOnly).build()
  }
  OkHttpClientProvider.setOkHttpClientFactory { client }
}

package com.tavirwines.consumer

import android.content.Context
import com.facebook.react.modules.network.OkHttpClientProvider
import okhttp3.Interceptor
import okhttp3.RequestBody
import okhttp3.RequestBody.Companion.toRequestBody
import okio.BufferedSink

/**
 * When a connection that was used before ends without an answer, the system's client sends the request again by
 * itself, an order too. It leaves that to the app when the body can be sent only once.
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

/** For every request of the app's code. */
fun sendChangesOnceOnly(context: Context) {
  val client by lazy {
    OkHttpClientProvider.createClientBuilder(context).addInterceptor(sendOnceOnly).build()
  }
  OkHttpClientProvider.setOkHttpClientFactory { client }
}

package com.tavo.httpclient

import okhttp3.Interceptor
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/**
 * When a connection breaks, the HTTP client sends a request again by itself, even one that the server has already
 * carried out. It doesn't do so with a body that can be sent only once, nor follow redirects that want it again (307,
 * 308). Reads have none, and may be repeated.
 */
object SentOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body ?: return chain.proceed(request)
    return chain.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
  }

  private class OneShotBody(private val body: RequestBody) : RequestBody() {
    override fun isOneShot() = true

    override fun contentType() = body.contentType()

    override fun contentLength() = body.contentLength()

    override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  }
}

package com.ruvizi.connections

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import java.util.concurrent.TimeUnit

/** A little less than the app itself waits for an answer. */
private const val PATIENCE_S = 28L

/**
 * A connection can die unnoticed, such as while the phone sleeps. Only a call that this limit ends makes the network
 * library look whether the connection still lives. Without it, all further calls would wait on the dead one for minutes.
 */
class ConnectionsPackage : Package {
  override fun createApplicationLifecycleListeners(context: Context): List<ApplicationLifecycleListener> = listOf(
    object : ApplicationLifecycleListener {
      override fun onCreate(application: Application) {
        OkHttpClientProvider.setOkHttpClientFactory {
          OkHttpClientProvider.createClientBuilder().readTimeout(PATIENCE_S, TimeUnit.SECONDS).build()
        }
      }
    }
  )
}

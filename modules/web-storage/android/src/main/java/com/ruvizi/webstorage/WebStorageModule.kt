package com.ruvizi.webstorage

import android.webkit.WebStorage
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Deletes what the web pages in the app have stored. */
class WebStorageModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebStorage")

    AsyncFunction("clear") {
      WebStorage.getInstance().deleteAllData()
    }.runOnQueue(Queues.MAIN)
  }
}

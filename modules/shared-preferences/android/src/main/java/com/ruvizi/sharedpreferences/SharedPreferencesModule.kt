package com.ruvizi.sharedpreferences

import android.content.Context
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Writes texts where the native side of the app reads them. */
class SharedPreferencesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SharedPreferences")

    Function("write") { file: String, key: String, value: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      context.getSharedPreferences(file, Context.MODE_PRIVATE).edit().putString(key, value).apply()
    }
  }
}

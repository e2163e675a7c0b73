package com.ruvizi.geocoder

import android.location.Geocoder
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val MOST_RESULTS = 5

/** Finds what lies at a typed address, also for people who do not share their own position. */
class GeocoderModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Geocoder")

    AsyncFunction("find") { text: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      Geocoder(context).getFromLocationName(text, MOST_RESULTS).orEmpty().map {
        mapOf(
          "latitude" to it.latitude,
          "longitude" to it.longitude,
          "street" to it.thoroughfare,
          "postalCode" to it.postalCode,
          "city" to it.locality,
          "district" to it.subLocality,
          "subregion" to it.subAdminArea,
          "country" to it.countryName
        )
      }
    }
  }
}

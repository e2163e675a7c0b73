package com.ruvizi.geocoder

import android.location.Address
import android.location.Geocoder
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val MOST_RESULTS = 5

/**
 * Finds what lies at a typed address or at a position, also for people who do not share their own. Without a good
 * connection Android takes up to a minute, so this runs in the background: on their common queue, all other modules
 * would wait for it.
 */
class GeocoderModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Geocoder")

    AsyncFunction("find") { text: String ->
      geocoder().getFromLocationName(text, MOST_RESULTS).orEmpty().map { describe(it) }
    }.runOnQueue(appContext.backgroundCoroutineScope)

    AsyncFunction("findAt") { latitude: Double, longitude: Double ->
      geocoder().getFromLocation(latitude, longitude, 1).orEmpty().map { describe(it) }
    }.runOnQueue(appContext.backgroundCoroutineScope)
  }

  private fun geocoder() = Geocoder(appContext.reactContext ?: throw Exceptions.ReactContextLost())

  private fun describe(address: Address): Map<String, Any?> = mapOf(
    "latitude" to address.latitude,
    "longitude" to address.longitude,
    "street" to address.thoroughfare,
    "postalCode" to address.postalCode,
    "city" to address.locality,
    "district" to address.subLocality,
    "subregion" to address.subAdminArea,
    "country" to address.countryName
  )
}

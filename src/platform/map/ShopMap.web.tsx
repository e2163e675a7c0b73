import { useContext, useEffect, useEffectEvent, useState } from "react";
import { createPortal } from "react-dom";
import { Image } from "react-native";
import { BrowserMap } from "./BrowserMap";
import { LeafletMap } from "./leafletMap";
import type { MapMarkerProps, ShopMapProps } from "./mapTypes";

/** A map that fills its parent and draws items close together as one. */
export const ShopMap = <Item,>(props: ShopMapProps<Item>) => <BrowserMap {...(props as ShopMapProps<unknown>)} />;

export function MapMarker({ coordinate, label, image, anchor, onPress, children }: MapMarkerProps) {
  const { leaflet, map } = useContext(LeafletMap) ?? {};
  const [stage] = useState(() => document.createElement("div"));
  const { latitude, longitude } = coordinate;
  const { x, y } = anchor ?? { x: 0.5, y: 1 };
  const isPressable = !!onPress;
  const press = useEffectEvent(() => onPress?.());

  // A marker stays while its look changes: the keyboard may be on it.
  useEffect(() => {
    if (!leaflet || !map) return;
    const icon = leaflet.divIcon({ html: stage, className: "", iconSize: undefined });
    const marker = leaflet
      .marker([latitude, longitude], { icon, interactive: isPressable, keyboard: isPressable })
      .addTo(map);
    if (isPressable) {
      marker.on("click", () => press());
      marker.on("keypress", ({ originalEvent }) => originalEvent.key === "Enter" && press());
    }
    return () => {
      marker.remove();
    };
  }, [leaflet, map, stage, latitude, longitude, isPressable]);

  useEffect(() => {
    const marker = stage.parentElement;
    if (!marker) return;
    marker.ariaLabel = label;
    if (!isPressable) marker.role = "img";
    marker.style.width = "max-content";
    // Moves it by a part of its own size, whatever it holds.
    marker.style.translate = `${-100 * x}% ${-100 * y}%`;
  });

  return createPortal(
    <>
      {image !== undefined && <Image source={image} />}
      {children}
    </>,
    stage,
  );
}

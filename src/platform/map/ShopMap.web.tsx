import { Asset } from "expo-asset";
import { useContext, useEffect, useState } from "react";
import { createPortal } from "react-dom";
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

  useEffect(() => {
    if (!leaflet || !map) return;
    const icon = leaflet.divIcon({ html: stage, className: "", iconSize: undefined });
    const marker = leaflet.marker([latitude, longitude], { icon }).addTo(map);
    if (onPress) {
      marker.on("click", onPress);
      marker.on("keypress", ({ originalEvent }) => originalEvent.key === "Enter" && onPress());
    }
    const element = marker.getElement() as HTMLElement;
    element.ariaLabel = label;
    element.style.width = "max-content";
    // Moves the marker by a part of its own size, whatever it holds.
    element.style.translate = `${-100 * x}% ${-100 * y}%`;
    return () => {
      marker.remove();
    };
  }, [leaflet, map, stage, latitude, longitude, label, onPress, x, y]);

  const picture = image === undefined ? undefined : Asset.fromModule(image);
  return createPortal(
    <>
      {picture && <img src={picture.uri} width={picture.width ?? undefined} alt="" style={{ display: "block" }} />}
      {children}
    </>,
    stage,
  );
}

import { type ComponentProps, type ComponentRef, useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { TopLayer as PhoneTopLayer } from "./TopLayer";

/** Lies over everything drawn before it: screen readers and the keyboard stay inside. */
export function TopLayer({ onEscape, style, ...view }: ComponentProps<typeof PhoneTopLayer>) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const [opener] = useState(() => document.activeElement as HTMLElement);

  const onKeyDown = useEffectEvent((event: KeyboardEvent) => {
    const layer = ref.current as unknown as HTMLElement;
    if (layer.closest("[inert]")) return;
    if (event.key === "Tab") keepFocusInside(layer, event);
    // A menu opened from here stands elsewhere in the page and closes itself.
    const isOurs = event.target === document.body || layer.contains(event.target as Node);
    // While an input method writes a word, such as a Chinese one, Escape only takes back that word.
    if (event.key === "Escape" && isOurs && !event.isComposing) onEscape?.();
  });

  useEffect(() => {
    const layer = ref.current as unknown as HTMLElement;
    // A dialog may open while a spinner covers the app. It then returns the focus to where the spinner took it from.
    const origin = openLayers.get(opener) ?? opener;
    openLayers.set(layer, origin);
    coverWhatLiesBelow();
    layer.ariaLabel ??= layer.querySelector("h1, h2, [role=heading]")?.textContent ?? null;
    layer.style.outline = "none";
    if (!layer.contains(document.activeElement)) layer.focus({ preventScroll: true });
    // Text fields keep their key presses to themselves, so these are heard on their way down.
    document.addEventListener("keydown", onKeyDown, true);
    return () => {
      document.removeEventListener("keydown", onKeyDown, true);
      openLayers.delete(layer);
      coverWhatLiesBelow();
      if (document.activeElement !== document.body) return;
      const top = [...openLayers.keys()].findLast((open) => !open.closest("[inert]"));
      const next = !top || top.contains(origin) ? origin : top;
      next.focus({ preventScroll: true });
    };
  }, [opener]);

  return <View {...view} ref={ref} role="dialog" aria-modal tabIndex={-1} style={[StyleSheet.absoluteFill, style]} />;
}

/** The open layers, each with the element that had the focus before it. */
const openLayers = new Map<HTMLElement, HTMLElement>();

/** The elements that open layers have made inert. Hidden screens are inert by themselves, and must stay so. */
const covered = new Set<HTMLElement>();

/** Whatever comes before an open layer in the page lies below it, and must take neither focus nor clicks. */
function coverWhatLiesBelow() {
  for (const element of covered) element.inert = false;
  covered.clear();
  for (const layer of openLayers.keys()) {
    for (let box: Element = layer; box.parentElement && box !== document.body; box = box.parentElement) {
      const siblings = [...box.parentElement.children] as HTMLElement[];
      for (const below of siblings.slice(0, siblings.indexOf(box as HTMLElement))) {
        if (below.inert) continue;
        below.inert = true;
        covered.add(below);
      }
    }
  }
}

function keepFocusInside(layer: HTMLElement, event: KeyboardEvent) {
  const stops = [...layer.querySelectorAll<HTMLElement>("a[href], button, input, textarea, select, [tabindex]")].filter(
    (element) => element.tabIndex >= 0 && !element.matches(":disabled") && element.getClientRects().length > 0,
  );
  const [first, last] = event.shiftKey ? [stops.at(-1), stops[0]] : [stops[0], stops.at(-1)];
  const { activeElement } = document;
  const isAtTheEnd = activeElement === last || activeElement === document.body;
  const isAtTheStart = event.shiftKey && activeElement === layer;
  if (!first || isAtTheEnd || isAtTheStart) {
    event.preventDefault();
    first?.focus();
  }
}

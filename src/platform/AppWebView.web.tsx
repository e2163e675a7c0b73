import { useEffect, useRef } from "react";
import type { AppWebViewProps } from "./AppWebView";
import { coverFramePages } from "./backButton.web";

/**
 * A browser cannot be asked before a frame opens another site's page. So the pages that end a visit, such as a login or
 * a payment, post their address here, and only then `onShouldStartLoadWithRequest` is called.
 */
export function AppWebView({ source, onShouldStartLoadWithRequest, onLoadEnd, scrollEnabled }: AppWebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  useEffect(() => {
    const onMessage = ({ source: sender, data }: MessageEvent) => {
      const url = data?.reachedAddress;
      if (sender !== frame.current?.contentWindow || typeof url !== "string") return;
      onShouldStartLoadWithRequest?.({ url, navigationType: "other" } as Parameters<
        NonNullable<typeof onShouldStartLoadWithRequest>
      >[0]);
    };
    addEventListener("message", onMessage);
    return () => removeEventListener("message", onMessage);
  }, [onShouldStartLoadWithRequest]);

  useEffect(coverFramePages, []);

  const page = source && ("html" in source ? { srcDoc: source.html } : { src: source.uri });
  return (
    <iframe
      {...page}
      ref={frame}
      title="Ruvizi"
      scrolling={scrollEnabled === false ? "no" : undefined}
      onLoad={() => onLoadEnd?.({} as Parameters<NonNullable<typeof onLoadEnd>>[0])}
      style={{ flex: 1, width: "100%", border: 0 }}
    />
  );
}

import { useEffect, useRef } from "react";
import { View } from "react-native";
import type { AnimationPlayerProps } from "./AnimationPlayer";

export function AnimationPlayer({ source, loop = false, onFinish, style }: AnimationPlayerProps) {
  const stage = useRef<View>(null);
  const finish = useRef(onFinish);

  useEffect(() => {
    finish.current = onFinish;
  }, [onFinish]);

  useEffect(() => {
    let stop: (() => void) | undefined;
    let isGone = false;
    import("lottie-web/build/player/lottie_light").then(({ default: player }) => {
      if (isGone) return;
      const animation = player.loadAnimation({
        container: stage.current as unknown as Element,
        renderer: "svg",
        loop,
        autoplay: true,
        // The player writes into what it gets.
        animationData: structuredClone(source),
      });
      animation.addEventListener("complete", () => finish.current?.());
      stop = () => animation.destroy();
    });
    return () => {
      isGone = true;
      stop?.();
    };
  }, [source, loop]);

  return <View ref={stage} style={style} aria-hidden />;
}

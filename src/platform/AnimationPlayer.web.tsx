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
    const load = import("lottie-web/build/player/lottie_light");
    const play = load.then(({ default: player }) => {
      if (isGone) return;
      const isStill = matchMedia("(prefers-reduced-motion: reduce)").matches;
      const animation = player.loadAnimation({
        container: stage.current as unknown as Element,
        renderer: "svg",
        loop,
        autoplay: !isStill,
        // The player changes the object that it is given.
        animationData: structuredClone(source),
      });
      animation.addEventListener("complete", () => finish.current?.());
      if (isStill) {
        animation.goToAndStop(animation.totalFrames - 1, true);
        finish.current?.();
      }
      stop = () => animation.destroy();
    });
    // Without the player the animation counts as finished: somebody may be waiting for that.
    play.catch(() => finish.current?.());
    return () => {
      isGone = true;
      stop?.();
    };
  }, [source, loop]);

  return <View ref={stage} style={style} aria-hidden />;
}

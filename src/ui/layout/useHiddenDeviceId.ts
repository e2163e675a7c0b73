import { useEffect, useState } from "react";
import { getUniqueId } from "#/platform/device";

/** The device's id, which customer service may ask for, after a number of taps that nobody makes by chance. */
export function useHiddenDeviceId(tapsNeeded = 11) {
  const [taps, setTaps] = useState(0);
  const [deviceId, setDeviceId] = useState<string>();
  const isRevealed = taps >= tapsNeeded;

  useEffect(() => {
    if (isRevealed) getUniqueId().then(setDeviceId);
  }, [isRevealed]);

  return { deviceId, onTap: () => setTaps((count) => count + 1) };
}

import type { CSSProperties } from "react";
import { AppColors } from "#/ui/theme/AppColors";
import type { OBSwitchProps } from "./OBSwitch";

/** How far the touch area reaches beyond the switch. */
const REACH = 7;

const look: CSSProperties = {
  display: "block",
  appearance: "none",
  width: 50,
  height: 30,
  margin: 0,
  borderRadius: 15,
};

/** The thumb is painted on the browser's own checkbox, which brings the keyboard's part with it. */
const paint = (value: boolean) => {
  const track = value ? AppColors.ORANGE_F8951D : AppColors.GREY_9997A2;
  return `radial-gradient(circle at ${value ? 35 : 15}px 50%, ${AppColors.WHITE_FFF} 12.5px, transparent 13.5px) ${track}`;
};

export function OBSwitch({ value, onValueChange, disabled, accessibilityLabel }: OBSwitchProps) {
  return (
    <label style={{ padding: REACH, margin: -REACH, opacity: disabled ? 0.5 : 1 }}>
      <input
        type="checkbox"
        role="switch"
        aria-checked={value}
        aria-label={accessibilityLabel}
        checked={value}
        disabled={disabled}
        onChange={({ target }) => onValueChange(target.checked)}
        style={{ ...look, background: paint(value) }}
      />
    </label>
  );
}

import { type ReactNode, useEffect, useState } from "react";
import { animateNextLayout } from "./animateNextLayout";

type Props = { isOpen: boolean; children?: ReactNode };

/** A section that may open or close while its page is shown. What lies below it moves smoothly. */
export function SoftSection({ isOpen, children }: Props) {
  const [isShown, setIsShown] = useState(isOpen);
  useEffect(() => {
    if (isShown === isOpen) return;
    animateNextLayout("easeInEaseOut");
    setIsShown(isOpen);
  }, [isOpen, isShown]);
  return isShown ? children : null;
}

import { type ReactNode, useEffect, useState } from "react";
import { animateNextLayout } from "./animateNextLayout";

type Props = { isOpen: boolean; children?: ReactNode };

/** A section that may open or close while the page stands: what lies below it moves there softly. */
export function SoftSection({ isOpen, children }: Props) {
  const [isShown, setIsShown] = useState(isOpen);
  useEffect(() => {
    if (isShown === isOpen) return;
    animateNextLayout("easeInEaseOut");
    setIsShown(isOpen);
  }, [isOpen, isShown]);
  return isShown ? children : null;
}

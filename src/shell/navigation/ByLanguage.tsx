import { Fragment, type ReactNode } from "react";
import { useAppLanguage } from "#/core/state/useAppLanguage";

/** Mounts its children again when the language changes: a compiled component keeps the texts that it took first. */
export function ByLanguage({ children }: { children: ReactNode }) {
  const language = useAppLanguage();
  return <Fragment key={language}>{children}</Fragment>;
}

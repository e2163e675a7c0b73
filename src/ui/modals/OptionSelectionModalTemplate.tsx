import type { ReactNode } from "react";
import type { ImageSourcePropType } from "react-native";
import { ModalHeader } from "./ModalHeader";
import { TwoButtonsSelectionRow, type TwoButtonsSelectionRowProps } from "./TwoButtonsSelectionRow";

type Props = TwoButtonsSelectionRowProps & {
  title?: string;
  body?: string;
  icon?: ImageSourcePropType;
  /** Stands between the text and the buttons. */
  children?: ReactNode;
};

/** A question with two answers. */
export function OptionSelectionModalTemplate({ title, body, icon, children, ...buttons }: Props) {
  return (
    <>
      <ModalHeader image={icon} title={title} body={body} />
      {children}
      <TwoButtonsSelectionRow {...buttons} />
    </>
  );
}

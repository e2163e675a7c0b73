import type { ComponentType, Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type ToolbarSearchFieldProps = {
  ref?: Ref<{ focus: () => void }>;
  style?: StyleProp<ViewStyle>;
  searchText?: string;
  searchPlaceholder?: string;
  onSearchTextChange?: (text: string) => void;
  onSubmitSearchText?: () => void;
  /** The field's own clear button. */
  onPressRightImage?: () => void;
  autoFocus?: boolean;
};

let field: ComponentType<ToolbarSearchFieldProps> | undefined;

/** The search field belongs to the catalogue, which stands on these widgets: it hands its field in at start. */
export function registerToolbarSearchField(searchField: ComponentType<ToolbarSearchFieldProps>) {
  field = searchField;
}

export const getToolbarSearchField = () => field;

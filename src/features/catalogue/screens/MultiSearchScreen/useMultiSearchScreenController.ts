import { useLayoutEffect, useRef, useState } from "react";
import type { TextInput } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { whileLoading } from "#/core/state/whileLoading";
import { asUserGetSmartListFromMultiSearch } from "../../use-cases/asUserGetSmartListFromMultiSearch";

export function useMultiSearchScreenController() {
  const [text, setText] = useState("");
  const field = useRef<TextInput>(null);
  const caret = useRef<number>(undefined);

  // If the text is changed while somebody types, a browser moves the caret to its end.
  useLayoutEffect(() => {
    const area = field.current as Partial<HTMLTextAreaElement> | null;
    if (caret.current !== undefined) area?.setSelectionRange?.(caret.current, caret.current);
    caret.current = undefined;
  });

  return {
    field,
    text,
    /** Each product stands on a line of its own. */
    setText(typed: string) {
      const lines = typed.replaceAll(",", "\n");
      if (lines !== typed) caret.current = (field.current as Partial<HTMLTextAreaElement> | null)?.selectionEnd;
      setText(lines);
    },
    isButtonEnabled: text.trim() !== "",
    onRemoveText: () => setText(""),
    onSearch: () =>
      whileLoading(async () => {
        const smartList = await asUserGetSmartListFromMultiSearch(text);
        navigate(EScreenConstants.MULTI_SEARCH_RESULTS_TAB_STACK, { smartList });
      }, false).catch(() => {}),
  };
}

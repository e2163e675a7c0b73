import { useEffect, useState } from "react";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import type { StreetEntity } from "../../model/GeoEntities";
import { FormsCountryInfoService } from "../../services/FormsCountryInfoService";
import { createStreetSearch } from "./createStreetSearch";

/** From how many characters on the search begins by itself. */
const LEAST_TEXT = 3;

export function useSelectStreetScreenController({ route }: ScreenProps<"SelectStreetScreen">) {
  const { postalCode, provinceId, cityId, onSelect } = route.params;
  const [text, changeText] = useState("");
  const [actualSearchList, setActualSearchList] = useState<StreetEntity[]>([]);
  const [isLoading, setIsLoading] = useState(false);

  function showFound(streets: StreetEntity[]) {
    setActualSearchList(streets);
    setIsLoading(false);
  }

  const [{ search, giveUp }] = useState(() =>
    createStreetSearch(
      (part) => FormsCountryInfoService.getInstance().getStreet(part, postalCode, provinceId, cityId),
      showFound,
    ),
  );
  useEffect(() => giveUp, [giveUp]);

  function searchFor(part: string) {
    setIsLoading(true);
    search(part);
  }

  function setText(value: string) {
    changeText(value);
    if (value.length >= LEAST_TEXT) return searchFor(value);
    giveUp();
    showFound([]);
  }

  return {
    text,
    canSearch: text.length >= LEAST_TEXT,
    isLoading,
    actualSearchList,
    setText,
    onSearch: () => searchFor(text),
    onRemoveText: () => setText(""),
    onPressItem(street: StreetEntity) {
      onSelect(street);
      goBack();
    },
  };
}

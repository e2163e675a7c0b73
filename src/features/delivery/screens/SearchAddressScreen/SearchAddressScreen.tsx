import { useState } from "react";
import { ActivityIndicator, FlatList, StyleSheet, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { findPlaces, findPlacesAt, getPosition, type Place } from "#/platform/location";
import { bodyColumn, Screen, useScreenEnd } from "#/ui/layout/Screen";
import { useLatestRequest } from "#/ui/layout/useLoad";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBSearchTextField } from "#/ui/widgets/OBSearchTextField";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TextButton } from "#/ui/widgets/TextButton";
import { AddressCard } from "../../components/AddressCard";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SearchAddressScreen: undefined;
  }
}

/** Hands a found place on to the form for a new address. */
const choose = ({ postalCode = "", streetName = "" }: Place) =>
  navigate(EScreenConstants.ADD_ADDRESS_SCREEN, { addressSelected: { zipCode: postalCode, street: streetName } });

/** Finds a street by its name, or by the member's position. */
export function SearchAddressScreen({ navigation }: ScreenProps<"SearchAddressScreen">) {
  const [searchText, setSearchText] = useState("");
  const [addressFound, setAddressFound] = useState<Place[]>([]);
  const [searchLoading, setSearchLoading] = useState(false);
  const paddingBottom = useScreenEnd();
  const latest = useLatestRequest();

  /** Undefined if something else has been searched for meanwhile. */
  async function ask(places: Promise<Place[]>) {
    const isLatest = latest.ask();
    setSearchLoading(true);
    const found = await places.catch(() => []);
    if (!isLatest()) return undefined;
    setSearchLoading(false);
    return found;
  }

  async function search() {
    const found = await ask(findPlaces(searchText));
    if (found) setAddressFound(found);
  }

  async function addCurrentPosition() {
    const places = await ask(getPosition().then(findPlacesAt));
    if (!places || !navigation.isFocused()) return;
    if (places[0]) choose(places[0]);
    else navigate(EScreenConstants.ADD_ADDRESS_SCREEN, {});
  }

  return (
    <Screen toolbar={<OBToolbar title={TR(I18nConstants.TR_BUSCAR_DIRECCION)} imgLeftSource={AppImages.IC_CLOSE} />}>
      <View style={styles.head}>
        <OBSearchTextField
          searchText={searchText}
          searchPlaceholder={TR(I18nConstants.TR_BUSCAR_DIRECCION)}
          onSearchTextChange={setSearchText}
          onSubmitSearchText={search}
          haveRightImage={false}
          autoFocus={false}
          style={styles.field}
        />
        {searchLoading ? (
          <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D} style={styles.loading} />
        ) : (
          <TextButton onPress={addCurrentPosition}>{TR(I18nConstants.TR_ANYADIR_UBICACION_ACTUAL)}</TextButton>
        )}
      </View>
      <FlatList
        data={addressFound}
        keyExtractor={(_, index) => String(index)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.list, { paddingBottom }]}
        renderItem={({ item }) => (
          <AddressCard
            item={item}
            title={item.streetName || item.locality || ""}
            subtitle={item.streetName ? (item.locality ?? "") : ""}
            onPress={choose}
          />
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { ...bodyColumn, gap: 15, padding: 15, alignItems: "center" },
  field: { alignSelf: "stretch" },
  loading: { height: 24 },
  list: { ...bodyColumn, paddingHorizontal: 15, gap: 10 },
});

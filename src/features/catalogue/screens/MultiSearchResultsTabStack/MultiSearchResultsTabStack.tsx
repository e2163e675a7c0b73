import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { AddProductsToMyShoppingStateCard } from "#/features/cart/components/AddProductsToMyShoppingStateCard";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useChangeCount } from "#/ui/layout/useChangeCount";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { SwipePager, type SwipePagerHandle } from "#/ui/widgets/SwipePager";
import { Touchable } from "#/ui/widgets/Touchable";
import { ApFloatingButton } from "../../components/ApFloatingButton";
import type { SearchList } from "../../use-cases/asUserGetSmartListFromMultiSearch";
import { MultiSearchResultsScreen } from "./MultiSearchResultsScreen";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    MultiSearchResultsTabStack: { smartList: SearchList };
  }
}

/** What was found for each product of a typed list, on a page of its own. */
export function MultiSearchResultsTabStack({ route: { params } }: ScreenProps<"MultiSearchResultsTabStack">) {
  return <Results key={useChangeCount(params)} {...params} />;
}

function Results({ smartList }: { smartList: SearchList }) {
  const names = [...new Set(smartList.products.map(({ name }) => name))];
  const [index, setIndex] = useState(0);
  const pager = useRef<SwipePagerHandle>(null);
  return (
    <View style={styles.screen}>
      <MultiSearchTabBar names={names} index={index} onPress={(page) => pager.current?.goTo(page)} />
      <SwipePager
        ref={pager}
        count={names.length}
        index={index}
        onChange={setIndex}
        ahead={1}
        keepsPages
        renderPage={(page) => <MultiSearchResultsScreen name={names[page]} />}
      />
      <ApFloatingButton />
    </View>
  );
}

type TabBarProps = { names: string[]; index: number; onPress: (index: number) => void };

function MultiSearchTabBar({ names, index, onPress }: TabBarProps) {
  return (
    <>
      <OBToolbar
        title={TR(I18nConstants.TR_RESULTADOS_BUSQUEDA)}
        imgLeftSource={AppImages.IC_CLOSE}
        imgLeftOnPress={() => navigate(EScreenConstants.HOME_TAB_STACK)}
        imgRightEnabled
        imgRightSource={AppImages.IC_EDIT}
        imgRightStyle={styles.pen}
        imgRightOnPress={() => navigate(EScreenConstants.MULTI_SEARCH_SCREEN)}
      />
      <AddProductsToMyShoppingStateCard style={styles.apMode} />
      {names.length > 1 && <Chips names={names} index={index} onPress={onPress} />}
    </>
  );
}

function Chips({ names, index, onPress }: TabBarProps) {
  const row = useRef<ScrollView>(null);
  const places = useRef<number[]>([]);
  // The chip of the shown page stays in sight, with a piece of the one before it.
  useEffect(() => row.current?.scrollTo({ x: Math.max(0, (places.current[index] ?? 0) - 60) }), [index]);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={styles.chips}
      contentContainerStyle={styles.chipsContent}
    >
      {names.map((name, place) => {
        const isShown = place === index;
        return (
          <Touchable
            key={name}
            onPress={() => onPress(place)}
            onLayout={({ nativeEvent }) => {
              places.current[place] = nativeEvent.layout.x;
            }}
            accessibilityRole="tab"
            accessibilityLabel={name}
            aria-selected={isShown}
            hitSlop={4}
            style={[styles.chip, isShown && styles.shownChip]}
          >
            <Text style={[styles.chipText, isShown && styles.shownText]}>{name}</Text>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  pen: { width: 20, height: 20, tintColor: AppColors.ORANGE_F8951D },
  apMode: { marginHorizontal: 15, marginBottom: 15 },
  chips: { flexGrow: 0 },
  chipsContent: { gap: 8, paddingHorizontal: 15, paddingVertical: 5 },
  chip: {
    minHeight: 36,
    justifyContent: "center",
    paddingHorizontal: 15,
    borderRadius: 30,
    backgroundColor: AppColors.WHITE_F1F1F1,
  },
  shownChip: { backgroundColor: AppColors.ORANGE_F8951D },
  chipText: { ...textStyles.rowLabel, color: AppColors.TEXT_565466 },
  shownText: { fontFamily: AppFonts.Nunito_Extra_Bold, color: AppColors.WHITE_FFF },
});

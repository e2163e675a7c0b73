/*
 * Draws the four buttons that lead into the catalogue and works out the name and icon of the one
 * for groups, which the store's configuration can change. The screen's heading reads that name
 * through the same hook, so button and heading agree. The row keeps no state: it gets the selected
 * mode and hands each tap to a callback.
 */
import { type ImageSourcePropType, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { TranslationsUtils } from "#/core/labels/TranslationsUtils";
import type { LabelTree } from "#/core/model/LabelTree";
import type { PlindoMasterData } from "#/core/model/PlindoMasterData";
import { useAppSelector } from "#/core/state/AppStore";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { shadows } from "#/ui/theme/shadows";
import { textStyles } from "#/ui/theme/textStyles";
import { RemotePicture } from "#/ui/widgets/RemotePicture";
import { Touchable } from "#/ui/widgets/Touchable";
import { ESearchProductMode } from "./useSearchProductScreenController";

/** The name and the icon that the online store gives the section of catalogue groups. */
export function searchSpecialSectionLiterals(configuration: PlindoMasterData, labels?: LabelTree) {
  // Each step of the path may be missing, and the empty object at its end lets the destructuring
  // go on with both values undefined. The configured title is a translation key, not the text
  // itself; without one, the app's own wording is used.
  const { title, iconUrl } = configuration.params?.general?.header?.panelLeft?.groups ?? {};
  return {
    title: title
      ? TranslationsUtils.getInstance().getTranslationFromKey(title, labels)
      : TR(I18nConstants.TR_MOMENTOS_RUVIZI_N),
    iconUrl,
  };
}

/**
 * Selects the two parts of the store separately, so the result follows a change in either. It is a
 * new object at each call, so depend on its fields and not on the object.
 */
export const useSearchSpecialSectionLiterals = () =>
  searchSpecialSectionLiterals(
    useAppSelector((state) => state.TolMasterDataReducer.plindoMasterdata),
    useAppSelector((state) => state.TranslationsReducer.active),
  );

type Props = {
  onPressAllProducts: () => void;
  onPressNowCheaper: () => void;
  onPressMoments: () => void;
  onPressMostPurchases: () => void;
  /**
   * Marks one of the first three buttons. The fourth has no mode of its own and is never marked,
   * because it leaves the list as it is.
   */
  selected: ESearchProductMode;
  style?: StyleProp<ViewStyle>;
};

/** The ways into the catalogue. */
export function SpecialSectionsRow({ selected, style, ...actions }: Props) {
  const moments = useSearchSpecialSectionLiterals();
  const isValencian = useAppLanguage() === "ca";
  const { ALL_PRODUCTS, NOW_CHEAPER, RUVIZI_MOMENTS } = ESearchProductMode;
  return (
    <View style={[styles.row, style]}>
      <SpecialSectionButton
        text={TR(I18nConstants.TR_CATEGORIAS)}
        image={AppImages.IC_ALL_PRODUCTS}
        onPress={actions.onPressAllProducts}
        isMarked={selected === ALL_PRODUCTS}
        iconSize={26}
      />
      <SpecialSectionButton
        text={TR(I18nConstants.TR_AHORA_MAS_BARATO_N)}
        image={isValencian ? AppImages.IC_NOW_CHEAPER_VLC : AppImages.IC_NOW_CHEAPER}
        onPress={actions.onPressNowCheaper}
        isMarked={selected === NOW_CHEAPER}
      />
      <SpecialSectionButton
        text={moments.title}
        image={moments.iconUrl ? { uri: moments.iconUrl } : AppImages.IC_RUVIZI_LOGO}
        onPress={actions.onPressMoments}
        isMarked={selected === RUVIZI_MOMENTS}
      />
      <SpecialSectionButton
        text={TR(I18nConstants.TR_TUS_MAS_COMPRADOS_N)}
        image={AppImages.IC_SHOPPING_BAG}
        onPress={actions.onPressMostPurchases}
      />
    </View>
  );
}

type ButtonProps = {
  text: string;
  image: ImageSourcePropType;
  onPress: () => void;
  isMarked?: boolean;
  /**
   * Side of the square that holds the picture, within a circle of 58.
   */
  iconSize?: number;
};

/** How far the text may grow: four names stand side by side. */
const LARGEST_TEXT = 1.2;

/**
 * A system font scale of 1.5 is held to 1.2 here. The label read aloud has a space where the
 * visible text breaks its line.
 */
export function SpecialSectionButton({ text, image, onPress, isMarked = false, iconSize = 33 }: ButtonProps) {
  return (
    <Touchable
      onPress={onPress}
      accessibilityLabel={text.replace("\n", " ")}
      aria-selected={isMarked}
      style={styles.button}
    >
      <View style={[styles.circle, isMarked && styles.markedCircle]}>
        <View style={{ width: iconSize, height: iconSize }}>
          <RemotePicture source={image} resizeMode="contain" />
        </View>
      </View>
      <Text style={[styles.text, isMarked && styles.markedText]} maxFontSizeMultiplier={LARGEST_TEXT}>
        {text}
      </Text>
    </Touchable>
  );
}

/**
 * The buttons share the width equally: a row of 330 loses 3 gaps of 10 and leaves 75 for each. The
 * circle of 58 fits in that, and the text may take 85, as its margins reach 5 beyond either side.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10 },
  button: { flex: 1, alignItems: "center", gap: 10 },
  circle: {
    width: 58,
    height: 58,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: AppColors.WHITE_FFF,
    borderRadius: 22,
    backgroundColor: AppColors.WHITE_FFF,
    ...shadows.card,
  },
  markedCircle: { backgroundColor: AppColors.ORANGE_FFEDD7 },
  // The longest names are a little wider than their share of the row.
  text: { ...textStyles.small, marginHorizontal: -5, textAlign: "center" },
  markedText: { fontFamily: AppFonts.Nunito_Bold },
});

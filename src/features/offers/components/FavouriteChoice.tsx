/*
 * Shows how far the member has got with choosing favourites, and offers products to choose. The
 * header reads the limit, the chosen products and the choosable ones from hooks, and gives the
 * card above the list two plain numbers. A product's card leaves the change itself to
 * OBFavoriteAction and supplies the function that reports a failure. No state is held here.
 */
import { type ImageSourcePropType, StyleSheet, Text, View } from "react-native";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { useAppLocateText } from "#/core/state/transformAppLocaleText";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { StringUtils } from "#/ui/format/StringUtils";
import { bodyColumn } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToast } from "#/ui/toast/OBToast";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { Chevron } from "#/ui/widgets/Chevron";
import { OBImage } from "#/ui/widgets/OBImage";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { Touchable } from "#/ui/widgets/Touchable";
import {
  useNextMouthSelectedFavorites,
  useNextMouthSelectListWithProductThatCanBeSelected,
  useSelectionPeriodInfo,
} from "../hooks/favouriteChoice";
import { type FavoriteProduct, nameOfFavourite } from "../model/FavoriteSelection";
import { isLimitReached, OBFavoriteAction } from "./OBFavoriteAction";

type HeaderProps = {
  title: string;
  /** The icon of the button that goes back. */
  icon?: ImageSourcePropType;
  /** Called when the card with the count is pressed. */
  onPress?: () => void;
};

/** The head of the screens in which favourites are chosen. */
export function MyNextMonthFavoritesHeader({ title, icon = AppImages.IC_CLOSE, onPress }: HeaderProps) {
  // May be undefined. The card then shows the count without the limit.
  const { max_favourites } = useSelectionPeriodInfo();
  const { length } = useNextMouthSelectedFavorites();
  // An empty choice looks the same whether nothing is chosen or nothing has loaded, so the list of
  // choosable products decides. With 40 choosable and none chosen the card says 0; with none
  // choosable it gets undefined and shows no count.
  const isKnown = useNextMouthSelectListWithProductThatCanBeSelected().length > 0;
  return (
    <>
      <OBToolbar title={title} imgLeftSource={icon} style={styles.toolbar} />
      <View style={bodyColumn}>
        <SelectedFavoritesInfoCard selected={isKnown ? length : undefined} total={max_favourites} onPress={onPress} />
      </View>
    </>
  );
}

type InfoProps = {
  /** While it is not known yet, the card keeps its place. */
  selected?: number;
  /** How many can be chosen at most. Left out of the text while it is not known yet. */
  total?: number;
  /**
   * Without it the card is plain text: it is disabled, has the role "text" and shows no chevron.
   */
  onPress?: () => void;
};

export function SelectedFavoritesInfoCard({ selected, total, onPress }: InfoProps) {
  // The numbers are compared with undefined, not tested for truth, because 0 is a count that must
  // be shown. With 3 chosen and a limit of 10, the text is put together from the opening word, the
  // 3 in extra bold and the part with the 10.
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={0.6}
      accessibilityRole={onPress ? "button" : "text"}
      disabled={!onPress}
      style={styles.info}
    >
      {selected !== undefined && (
        <Text style={styles.infoText}>
          {`${TR(I18nConstants.TR_TIENES)} `}
          <Text style={styles.count}>{TR(I18nConstants.TR_NUM_FAVORITOS_PLACEHOLDER, selected)}</Text>
          {total !== undefined &&
            ` ${StringUtils.keepAmountsWhole(TR(I18nConstants.TR_SELECCIONADOS_DE_PLACEHOLDER, total))}`}
        </Text>
      )}
      {onPress && <Chevron color={AppColors.WHITE_FFF} />}
    </Touchable>
  );
}

/**
 * Sorts a failed change into three cases: silence, a short toast or an error dialog. It is passed
 * on as onMaxFavoritesReached, but deals with other failures than the limit as well.
 */
function tellFailure(failure: unknown) {
  // Has to come first, or a member who has left would still get the general error dialog.
  if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
  // A reached limit is told in the failure's own words, so its text must be fit for the member to
  // read. Other failures get a general text instead.
  if (isLimitReached(failure)) OBToast.show(String(failure));
  else DialogUtils.showErrorDialog(TR(I18nConstants.TR_NO_SE_HA_PODIDO_MODIFICAR_EL_PRODUCTO_FAVORITO));
}

/** A product that can be chosen. */
export function SelectNextFavoriteCardItem({ item }: { item: FavoriteProduct }) {
  // The name is translated by a hook inside the markup, so it must not be moved into a condition.
  return (
    <BaseCard style={styles.card}>
      <OBImage source={{ uri: item.image_url }} resizeMode="contain" style={styles.picture} />
      <Text maxFontSizeMultiplier={1.6} style={styles.name}>
        {useAppLocateText(nameOfFavourite(item))}
      </Text>
      <OBFavoriteAction product={item} onMaxFavoritesReached={tellFailure} style={styles.heart} />
    </BaseCard>
  );
}

/**
 * In the info card, flex-end keeps the chevron at the right while the text, which otherwise fills
 * the free width, is still missing; the minimum height of 46 holds the card's place. In a
 * product's card, minWidth 0 lets a long name wrap instead of pushing the heart out.
 */
const styles = StyleSheet.create({
  toolbar: { backgroundColor: AppColors.TRANSPARENT },
  info: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 10,
    minHeight: 46,
    marginHorizontal: 15,
    marginBottom: 10,
    paddingHorizontal: 15,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: AppColors.ORANGE_EE7128,
  },
  infoText: { ...textStyles.rowLabel, flex: 1, color: AppColors.WHITE_FFF },
  count: { fontFamily: AppFonts.Nunito_Extra_Bold },
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 15,
    marginVertical: 6,
    marginHorizontal: 15,
    padding: 10,
  },
  picture: { width: 90, height: 90 },
  name: { ...textStyles.body, flex: 1, minWidth: 0 },
  heart: { alignSelf: "flex-start" },
});

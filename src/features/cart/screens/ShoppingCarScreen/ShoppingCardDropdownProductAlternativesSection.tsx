import { useEffect, useState } from "react";
import { Animated, Easing, ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ProductHorizontalList } from "#/features/catalogue/components/ProductHorizontalList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { isMotionReduced } from "#/ui/layout/reducedMotion";
import { useAppSize } from "#/ui/layout/useAppSize";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBImage } from "#/ui/widgets/OBImage";
import { TextButton } from "#/ui/widgets/TextButton";
import type { TolNotPurchasableItem } from "../../model/TolShoppingCart";
import { useProductsAlternatives } from "./useProductsAlternatives";

const SLIDE_MS = 300;

type Props = {
  /** The sheet is open while there is one. */
  product?: TolNotPurchasableItem;
  onClose: () => void;
  /** The tab bar lies below the sheet. */
  hideBottomSafeArea?: boolean;
};

/** Offers products in place of one that can no longer be bought. */
export function ShoppingCardDropdownProductAlternativesSection({ product, onClose, hideBottomSafeArea }: Props) {
  // The sheet keeps its product while it slides away.
  const [shown, setShown] = useState(product);
  if (product && product !== shown) setShown(product);
  const [openness] = useState(() => new Animated.Value(0));
  const { height } = useAppSize();
  const isOpen = !!product;

  useEffect(() => {
    const duration = isMotionReduced() ? 0 : SLIDE_MS;
    const slide = { toValue: Number(isOpen), duration, easing: Easing.out(Easing.ease), useNativeDriver: true };
    Animated.timing(openness, slide).start(({ finished }) => {
      if (finished && !isOpen) setShown(undefined);
    });
  }, [isOpen, openness]);

  if (!shown) return null;
  const translateY = openness.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <View accessibilityViewIsModal style={StyleSheet.absoluteFill}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: openness }]} />
      <Animated.View style={[styles.place, { transform: [{ translateY }] }]}>
        <Sheet product={shown} onClose={onClose} hideBottomSafeArea={hideBottomSafeArea} />
      </Animated.View>
    </View>
  );
}

function Sheet({ product, onClose, hideBottomSafeArea }: Required<Pick<Props, "product">> & Omit<Props, "product">) {
  const { top, bottom } = useSafeAreaInsets();
  const { products, isLoading, visualizationListType, onPressAlternative } = useProductsAlternatives(product);
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={[styles.sheet, { marginTop: top }]}
      contentContainerStyle={{ paddingBottom: 15 + (hideBottomSafeArea ? 0 : bottom) }}
    >
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {TR(I18nConstants.TR_SELECCIONAR_PRODUCTO_ALTERNATIVO)}
        </Text>
        <TextButton onPress={onClose} textStyle={textStyles.smallTextButton}>
          {TR(I18nConstants.TR_CANCELAR)}
        </TextButton>
      </View>
      <Text style={styles.text}>
        {TR(I18nConstants.TR_ELIGE_UNA_O_MAS_ALTERNATIVAS_PARA_SUSTITUIR_AL_PRODUCTO_NO_DISPONIBLE)}
      </Text>
      <SimpleImageCard image={product?.imageURL} title={product?.name} label={product?.brand?.name} />
      <ProductHorizontalList
        data={products}
        isLoading={isLoading}
        visualizationListType={visualizationListType}
        onPressProduct={onPressAlternative}
        headerStyle={styles.noHeader}
        style={styles.list}
      />
      <OBButton text={TR(I18nConstants.TR_CONTINUAR_COMPRANDO)} onPress={onClose} style={styles.button} />
    </ScrollView>
  );
}

function SimpleImageCard({ image, title, label }: { image?: string; title?: string; label?: string }) {
  return (
    <BaseCard style={styles.card}>
      <OBImage source={{ uri: image }} resizeMode="contain" style={styles.picture} />
      <View style={styles.cardTexts}>
        <Text style={styles.label} numberOfLines={1}>
          {label}
        </Text>
        <Text style={textStyles.rowLabel} numberOfLines={useLines(2)}>
          {title}
        </Text>
      </View>
    </BaseCard>
  );
}

const styles = StyleSheet.create({
  dim: { backgroundColor: AppColors.COLOR_BACKGROUND_APP_DIALOG_MODAL },
  place: { flex: 1, justifyContent: "flex-end" },
  sheet: {
    flexGrow: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: AppColors.WHITE_FFF,
  },
  head: { flexDirection: "row", justifyContent: "space-between", gap: 15, marginTop: 20, marginHorizontal: 15 },
  title: { ...textStyles.sectionTitle, flex: 1 },
  text: { ...textStyles.small, marginTop: 10, marginHorizontal: 15 },
  card: { flexDirection: "row", alignItems: "center", gap: 15, marginTop: 15, marginHorizontal: 15, padding: 10 },
  picture: { width: 100, height: 100 },
  cardTexts: { flex: 1 },
  label: { ...textStyles.small, color: AppColors.TEXT_9997A2 },
  noHeader: { display: "none" },
  list: { marginTop: 15 },
  button: { width: "auto", marginTop: 15, marginHorizontal: 15 },
});

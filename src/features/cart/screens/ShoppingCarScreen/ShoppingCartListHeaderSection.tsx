import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useLoteDiscountImage } from "#/features/catalogue/hooks/useSavingsBundle";
import type { TolProductPromotion } from "#/features/catalogue/model/TolProduct";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { OBCard } from "#/ui/widgets/OBCard";
import { TextButton } from "#/ui/widgets/TextButton";
import { SectionHeaderTitle } from "../../components/SectionHeaderTitle";
import { usePromotionDiscountsLoteAdded } from "../../hooks/cartSelectors";

/** The savings bundles that the cart completes, above its products. */
export function ShoppingCartListHeaderSection() {
  const lotes = usePromotionDiscountsLoteAdded();
  if (!lotes.length) return null;
  return (
    <View style={styles.section}>
      <SectionHeaderTitle title={TR(I18nConstants.TR_LOTES_AHORRO)} />
      <LotesAhorroAppliedList lotes={lotes} />
    </View>
  );
}

function LotesAhorroAppliedList({ lotes }: { lotes: TolProductPromotion[] }) {
  const image = useLoteDiscountImage();
  return (
    <View style={styles.list}>
      {lotes.map(({ promotionId, shortDescription = "" }, index) => (
        <IconTitleButtonCard
          // biome-ignore lint/suspicious/noArrayIndexKey: a bundle that counts twice stands here twice
          key={index}
          image={image}
          title={shortDescription}
          buttonText={TR(I18nConstants.TR_VER_LOTE)}
          onPress={() => promotionId && navigate(EScreenConstants.OFERTA_LOTE_AHORRO_SCREEN, { promotionId })}
        />
      ))}
    </View>
  );
}

type Props = {
  image: ImageSourcePropType;
  title: string;
  buttonText: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

function IconTitleButtonCard({ image, title, buttonText, onPress, style }: Props) {
  // With larger text the link goes below the words, as there is no room beside them.
  const flexBasis = 120 * useWindowDimensions().fontScale;
  return (
    <OBCard style={[styles.card, style]}>
      <Image source={image} style={styles.image} />
      <Text style={[styles.title, { flexBasis }]}>{title}</Text>
      <TextButton
        underline
        onPress={onPress}
        accessibilityLabel={`${buttonText}, ${title}`}
        style={styles.linkPlace}
        textStyle={styles.link}
      >
        {buttonText}
      </TextButton>
    </OBCard>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 5, paddingBottom: 5 },
  list: { gap: 15, paddingTop: 10, paddingHorizontal: 15 },
  card: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12, padding: 15 },
  image: { width: 40, height: 40, resizeMode: "contain" },
  title: { ...textStyles.rowLabel, flexGrow: 1, flexShrink: 1, fontFamily: AppFonts.Nunito_Extra_Bold },
  linkPlace: { marginLeft: "auto" },
  link: { fontSize: AppFontSizes.SIZE_14, lineHeight: 19 },
});

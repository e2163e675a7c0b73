import { StyleSheet, Text, View } from "react-native";
import type { TolUnavailableLine } from "#/features/cart/model/TolShoppingCart";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { TolUtils } from "#/features/catalogue/services/TolUtils";
import { StringUtils } from "#/ui/format/StringUtils";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { OBImage } from "#/ui/widgets/OBImage";

type Line = TolUnavailableLine | TolProduct;

const isProduct = (line: Line): line is TolProduct => !("errorCode" in line && line.errorCode);

const contentOf = (line: Line) =>
  isProduct(line)
    ? { image: line.media?.[0]?.url ?? line.productData?.imageURL, text: line.productData?.description }
    : { image: line.productData?.imageUrl, text: line.productData?.largeDescription };

/** A product in a message. */
export function OBProductListCard({ product }: { product?: Line }) {
  const nameLines = useLines(2);
  if (!product) return null;
  const { image, text } = contentOf(product);
  const address = TolUtils.getInstance().getImageUrlResized(image, "SHORT");
  const brand = product.productData?.brand?.name;
  return (
    <View style={styles.row}>
      <OBImage source={{ uri: address }} resizeMode="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Text style={textStyles.cartProductName} numberOfLines={nameLines}>
          {StringUtils.keepAmountsWhole(text)}
        </Text>
        {!!brand && <Text style={textStyles.small}>{brand}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 15,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: AppColors.GREY_E3E3E3,
  },
  picture: { width: 55, height: 55 },
  texts: { flex: 1 },
});

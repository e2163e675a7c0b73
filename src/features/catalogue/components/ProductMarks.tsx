import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { AppImages } from "#/ui/theme/AppImages";
import { RemotePicture } from "#/ui/widgets/RemotePicture";
import { EProductAttributeCode } from "../model/EProductAttributeCode";
import type { TolProduct } from "../model/TolProduct";
import { getValueFromAttribute } from "../model/tastingAttributes";

/** A mark on a product. Its picture is the lightest there is, as marks come and go while a list moves. */
export const MarkImage = ({ source, style }: { source: ImageSourcePropType; style?: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <RemotePicture source={source} resizeMode="contain" />
  </View>
);

type EcoProps = { product?: TolProduct; imageSize?: number; style?: StyleProp<ViewStyle> };

/** Marks an organic product; nothing for others. */
export function OBProductEcoFilterImage({ product, imageSize = 60, style }: EcoProps) {
  const isOrganic = product?.productData.attributes?.some(
    (attribute) => attribute.code === EProductAttributeCode.ECO_FILTER && getValueFromAttribute(attribute)[0] === "1",
  );
  if (!isOrganic) return null;
  return (
    <View style={style}>
      <EcoImage size={imageSize} />
    </View>
  );
}

function EcoImage({ size }: { size: number }) {
  const isValencian = useAppLanguage() === "ca";
  return (
    <MarkImage
      source={isValencian ? AppImages.IC_ECO_FILTER_VLC : AppImages.IC_ECO_FILTER}
      style={{ width: size, height: size }}
    />
  );
}

/** Marks a new product, in the corner of what it stands on. */
export function OBNewProductImage({ imageStyle }: { imageStyle?: StyleProp<ViewStyle> }) {
  const isValencian = useAppLanguage() === "ca";
  return (
    <MarkImage
      source={isValencian ? AppImages.IC_NEW_PRODUCT_VLC : AppImages.IC_NEW_PRODUCT}
      style={[styles.new, imageStyle]}
    />
  );
}

const styles = StyleSheet.create({ new: { position: "absolute", top: 0, right: 0, width: 40, height: 40 } });

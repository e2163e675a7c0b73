import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";

type Props = {
  image: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  title: string;
  description?: string;
  style?: StyleProp<ViewStyle>;
};

export function ImageWithTitleAndDescriptionBottom({ image, imageStyle, title, description, style }: Props) {
  return (
    <View style={[styles.card, style]}>
      <Image source={image} style={[styles.image, imageStyle]} />
      <Text style={styles.title}>{title}</Text>
      {!!description && <Text style={styles.description}>{description}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: "center" },
  image: { width: 70, height: 70, resizeMode: "contain" },
  title: { ...textStyles.rowLabel, textAlign: "center", marginTop: 15 },
  description: { ...textStyles.body, textAlign: "center", color: AppColors.TEXT_565466, marginTop: 5 },
});

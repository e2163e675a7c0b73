import type { ReactNode } from "react";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBCard } from "#/ui/widgets/OBCard";
import { RowWithBigCenter } from "./LogoHeader";

type Props = {
  image: ImageSourcePropType;
  title?: ReactNode;
  subTitle?: string;
  titleStyle?: StyleProp<TextStyle>;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A card with a picture that leads somewhere. */
export function ChevronTitleCard({ image, title, subTitle, titleStyle, onPress, style }: Props) {
  return (
    <OBCard onPress={onPress} style={styles.card} touchableStyle={style}>
      <RowWithBigCenter
        left={<Image source={image} style={styles.picture} />}
        center={
          <>
            {!!title && <Text style={[textStyles.sectionTitle, titleStyle]}>{title}</Text>}
            {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
          </>
        }
        right={<Image source={AppImages.IC_CHEVRON_RIGHT} style={styles.chevron} />}
      />
    </OBCard>
  );
}

const styles = StyleSheet.create({
  card: { padding: 15 },
  picture: { width: 45, height: 45, resizeMode: "contain" },
  subTitle: { ...textStyles.small, fontFamily: AppFonts.Nunito_Extra_Bold },
  chevron: { width: 18, height: 18, resizeMode: "contain", tintColor: AppColors.GREY_8E8E9A },
});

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
import { textStyles } from "#/ui/theme/textStyles";
import { Chevron } from "#/ui/widgets/Chevron";
import { SeparatorLine } from "#/ui/widgets/SeparatorLine";
import { Touchable } from "#/ui/widgets/Touchable";

type Props = {
  title: string;
  description: string;
  /** A third line in very small type. */
  extraDescription?: string;
  imgSource: ImageSourcePropType;
  /** Without it the row cannot be pressed. */
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  imgStyle?: StyleProp<ImageStyle>;
  centerTextsContainerStyle?: StyleProp<ViewStyle>;
};

/** A way to get help. */
export function OBHelpItem(props: Props) {
  return (
    <View>
      <Touchable
        onPress={props.onPress}
        disabled={!props.onPress}
        activeOpacity={0.6}
        style={[styles.row, props.containerStyle]}
      >
        <Image source={props.imgSource} style={[styles.icon, props.imgStyle]} />
        <View style={[styles.texts, props.centerTextsContainerStyle]}>
          <Text style={textStyles.rowLabel}>{props.title}</Text>
          <Text style={textStyles.small}>{props.description}</Text>
          {!!props.extraDescription && <Text style={textStyles.caption}>{props.extraDescription}</Text>}
        </View>
        <Chevron />
      </Touchable>
      <SeparatorLine />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 15, padding: 15 },
  icon: { alignSelf: "flex-start", width: 18, height: 18, marginTop: 2, resizeMode: "contain" },
  texts: { flex: 1, gap: 3 },
});

import { StyleSheet, Text, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useAppSize } from "#/ui/layout/useAppSize";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { OBCard } from "#/ui/widgets/OBCard";
import { OBImage } from "#/ui/widgets/OBImage";
import { SwipedRow } from "#/ui/widgets/SwipedRow";
import type { NotificationEntity } from "../model/NotificationEntity";

const NARROW_WINDOW = 320;

type Props = {
  notification: NotificationEntity;
  onPress: (notification: NotificationEntity) => void;
  onDelete: (notification: NotificationEntity) => void;
};

export function NotificationListItem({ notification, onPress, onDelete }: Props) {
  const { read, title, image, sentDate } = notification;
  const imageSize = useAppSize().width > NARROW_WINDOW ? 64 : 48;
  const titleLines = useLines(2);
  const sentAt = dayjs(sentDate);
  const look = read ? readLook : unreadLook;
  return (
    <SwipedRow name={title} onPress={() => onPress(notification)} onAction={() => onDelete(notification)}>
      {(press) => (
        <OBCard onPress={press} style={[styles.card, look.card]}>
          <View style={styles.edge}>
            <View style={[styles.bar, look.bar]} />
          </View>
          {!!image && (
            <OBImage source={{ uri: image }} style={[styles.image, { width: imageSize, height: imageSize }]} />
          )}
          <View style={styles.column}>
            <Text numberOfLines={titleLines} style={[textStyles.rowLabel, look.title]}>
              {title}
            </Text>
            <Text style={[styles.date, look.date]}>
              {TR(I18nConstants.TR_PLACEHOLDER_A_LAS_PLACEHOLDER, sentAt.format("DD MMM"), sentAt.format("HH:mm"))}
            </Text>
          </View>
        </OBCard>
      )}
    </SwipedRow>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 84,
    paddingTop: 10,
    paddingBottom: 10,
    paddingLeft: 17,
    paddingRight: 15,
    gap: 12,
  },
  // Rounds the bar off at the card's corners. If the card did that itself, its shadow would be cut off too.
  edge: { ...StyleSheet.absoluteFill, borderRadius: 12, overflow: "hidden" },
  bar: { width: 5, height: "100%" },
  image: { borderRadius: 8, overflow: "hidden" },
  column: { flex: 1, alignSelf: "stretch", justifyContent: "space-between" },
  date: { alignSelf: "flex-end", fontFamily: AppFonts.Nunito_Bold, fontSize: 12, lineHeight: 16 },
});

const unreadLook = StyleSheet.create({
  card: { backgroundColor: "#FCF4E9" },
  bar: { backgroundColor: AppColors.ORANGE_F8951D },
  title: { color: AppColors.GREY_565466 },
  date: { color: AppColors.ORANGE_F8951D },
});

const readLook = StyleSheet.create({
  card: { backgroundColor: AppColors.WHITE_FFF },
  bar: { backgroundColor: AppColors.GREY_9997A2 },
  title: { color: AppColors.GREY_C6C6C6 },
  date: { color: AppColors.GREY_C6C6C6 },
});

import { Image, StyleSheet, Text, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { shadows } from "#/ui/theme/shadows";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import type { Section } from "../../model/Turn";
import { useTurnRequestScreenController } from "./useTurnRequestScreenController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    TurnRequestScreen: undefined;
  }
}

/** The counters of the store that the customer stands in, and their turns there. */
export function TurnRequestScreen({ navigation }: ScreenProps<"TurnRequestScreen">) {
  const { loading, sections, confirmIssueTicket, confirmCancelTicket } = useTurnRequestScreenController(navigation);
  return (
    <Screen
      scrolls
      toolbar={<OBToolbar title={TR(I18nConstants.TR_PEDIR_TURNO)} />}
      isLoading={loading}
      style={styles.content}
    >
      <Text accessibilityRole="header" style={textStyles.pageHeading}>
        {TR(I18nConstants.TR_SOLICITUD_DE_TURNO_EN_TIENDA)}
      </Text>
      <Text style={styles.advice}>{TR(I18nConstants.TR_PULSA_LA_SECCION_EN_LA_QUE_QUIERAS_PEDIR_TURNO)}</Text>
      {sections.map((section) =>
        section.myTicket ? (
          <SectionWithTurn key={section.id} section={section} onCancel={() => confirmCancelTicket(section)} />
        ) : (
          <SectionWithoutTurn key={section.id} section={section} onPress={() => confirmIssueTicket(section)} />
        ),
      )}
    </Screen>
  );
}

const useIsNarrow = () => useAppSize().width <= 320;

function SectionWithoutTurn({ section, onPress }: { section: Section; onPress: () => void }) {
  const isNarrow = useIsNarrow();
  const text = TR(I18nConstants.TR_PEDIR_BN_TURNO);
  return (
    <View style={[styles.card, { minHeight: isNarrow ? 112 : 128 }]}>
      <Image source={section.icon} style={isNarrow ? styles.smallIcon : styles.icon} />
      <Text
        allowFontScaling={false}
        // Long names may break between their words, not within one.
        numberOfLines={section.name.split(" ").length}
        adjustsFontSizeToFit
        style={[styles.name, styles.nameBeside, isNarrow && styles.smallName, { color: section.color }]}
      >
        {section.name}
      </Text>
      <OBButton
        text={text}
        numberOfLines={2}
        accessibilityLabel={`${text.replace("\n", " ")}, ${section.name}`}
        onPress={onPress}
        style={styles.button}
      />
    </View>
  );
}

function SectionWithTurn({ section, onCancel }: { section: Section; onCancel: () => void }) {
  const isNarrow = useIsNarrow();
  const cancel = TR(I18nConstants.TR_CANCELAR_TURNO);
  return (
    <View style={[styles.card, { minHeight: isNarrow ? 144 : 152 }]}>
      <View style={styles.side}>
        <Image source={section.icon} style={isNarrow ? styles.smallIcon : styles.icon} />
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.name, { color: section.color }]}
        >
          {section.name}
        </Text>
        <Text allowFontScaling={false} style={textStyles.caption}>
          {TR(I18nConstants.TR_TURNO_SOLICITADO)}
        </Text>
      </View>
      <View style={styles.turn}>
        <View style={styles.numbers}>
          <TurnNumber title={TR(I18nConstants.TR_TU_TURNO)} value={section.myTicket} isOwn />
          <TurnNumber title={TR(I18nConstants.TR_TURNO_ACTUAL)} value={section.lastTicket} />
        </View>
        <OBButton
          text={cancel}
          accessibilityLabel={`${cancel}, ${section.name}`}
          onPress={onCancel}
          style={styles.cancel}
        />
      </View>
    </View>
  );
}

function TurnNumber({ title, value = "", isOwn = false }: { title: string; value?: string; isOwn?: boolean }) {
  const color = isOwn && styles.own;
  return (
    <View accessible accessibilityLabel={`${title}: ${value}`} style={[styles.number, isOwn && styles.ownNumber]}>
      <Text allowFontScaling={false} numberOfLines={1} style={[styles.numberTitle, color]}>
        {title.toUpperCase()}
      </Text>
      <Text allowFontScaling={false} accessibilityLiveRegion="polite" style={[styles.figure, color]}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 15, gap: 15 },
  advice: { ...textStyles.body, marginTop: -12, color: AppColors.TEXT_565466 },
  card: {
    ...shadows.card,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
    paddingVertical: 15,
    paddingHorizontal: 20,
    borderRadius: 12,
    backgroundColor: AppColors.WHITE_FFF,
  },
  icon: { width: 60, height: 60, resizeMode: "contain" },
  smallIcon: { width: 46, height: 46, resizeMode: "contain" },
  name: {
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_20,
    lineHeight: 26,
    includeFontPadding: false,
  },
  nameBeside: { flex: 1, marginLeft: 4 },
  smallName: { marginLeft: 0, fontSize: AppFontSizes.SIZE_16 },
  // Where a button is lower than its label and padding together, the label shrinks.
  button: { width: 96, height: 64, paddingVertical: 0 },
  side: { flexShrink: 1, gap: 3 },
  turn: { width: 168, gap: 10 },
  numbers: { flexDirection: "row", gap: 8 },
  number: {
    flex: 1,
    height: 66,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 8,
    backgroundColor: AppColors.WHITE_F1F1F1,
  },
  ownNumber: { backgroundColor: AppColors.BURGUNDI_7C0C34 },
  numberTitle: {
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_9,
    lineHeight: 13,
    color: AppColors.GREY_4A4A4A,
    includeFontPadding: false,
  },
  figure: {
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_26,
    lineHeight: 34,
    color: AppColors.GREY_4A4A4A,
    includeFontPadding: false,
  },
  own: { color: AppColors.WHITE_FFF },
  cancel: { height: 44, paddingVertical: 0, backgroundColor: AppColors.GREY_C6C6C6 },
});

/*
 * Shows the member's receipts as years, each with its months, of which one can be open at a time.
 * The controller loads the receipts and keeps the pass and the open month; this screen turns that
 * state into rows and cards and reports presses back. Loading, an empty result and a failure are
 * told apart here, so that a failed search is not presented as an empty one.
 */
import { StyleSheet, Text, useWindowDimensions, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { Touchable } from "#/ui/widgets/Touchable";
import { WarningBoxWithTitle } from "#/ui/widgets/WarningBoxWithTitle";
import type { TicketsFilter } from "../../model/Ticket";
import type { TicketYearSection } from "../../services/groupTickets";
import { TicketContent } from "./TicketContent";
import { ETicketRowMode, ETicketSeparatorMode, TicketRow } from "./TicketRow";
import { useTicketsScreenController } from "./useTicketsScreenController";

/**
 * Adds this route to the app's shared list by declaration merging, which is how ScreenProps knows
 * its parameters. They may be left out entirely, which means no filter.
 */
declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    TicketsScreen: { filter?: TicketsFilter } | undefined;
  }
}

/**
 * A font scale of exactly 1.5 still counts as normal, as the comparison is strict.
 */
const LARGE_TEXT = 1.5;

/** The receipts of the member's purchases, month by month. */
export function TicketsScreen({ route }: ScreenProps<"TicketsScreen">) {
  const filter = route.params?.filter;
  const { tickets, nmtPass, activeSections, loading, error, onSelectRow, onSearch } =
    useTicketsScreenController(filter);
  // Also true while loading and after a failure, because the controller then gives an empty list.
  // That is why the empty text below checks both of these too.
  const isEmpty = tickets.length === 0;
  // With large text the warning scrolls with the receipts, or it would leave them no room.
  const isTextLarge = useWindowDimensions().fontScale > LARGE_TEXT;
  const emptyText = filter ? I18nConstants.TR_NO_SE_HAN_ENCONTRADO_TICKETS : I18nConstants.TR_TICKETS_VACIO;
  // The year's id is the heading's text, while its numeric title completes the months' spoken
  // names.
  const renderYear = ({ id, title, data }: TicketYearSection) => (
    <View key={id}>
      <TicketRow name={id} />
      {data.map((item, index) => {
        const isExpanded = activeSections.includes(item.id);
        // Months without receipts stay in the list, but cannot be pressed.
        const hasTickets = item.data.length > 0;
        // Read out by screen readers, for instance "Enero 2027": the month alone would not tell
        // which year is meant.
        const name = `${item.title} ${title}`;
        return (
          <View key={item.id}>
            <Touchable
              disabled={!hasTickets}
              onPress={() => onSelectRow(item)}
              aria-expanded={isExpanded}
              accessibilityLabel={hasTickets ? name : `${name}, ${TR(I18nConstants.TR_SIN_TICKETS)}`}
            >
              <TicketRow
                name={item.title}
                item={item}
                rowMode={isExpanded ? ETicketRowMode.EXPANDED : ETicketRowMode.COLLAPSED}
                separatorMode={getSeparatorMode(
                  data.map(({ id: month }) => month),
                  index,
                  activeSections,
                )}
              />
            </Touchable>
            <TicketContent nmtPass={nmtPass} activeSections={activeSections} item={item} />
          </View>
        );
      })}
    </View>
  );
  const warning = (
    <WarningBoxWithTitle
      title={TR(I18nConstants.TR_SOLO_TUS_TICKETS_DE_SUPERMERCADOS_RUVIZI)}
      style={[styles.warning, isTextLarge && styles.warningInList]}
    />
  );
  // The warning is drawn exactly once, either as the fixed footer or as the last item of the
  // scrolling content.
  return (
    <Screen
      scrolls
      toolbar={
        <OBToolbar
          title={TR(I18nConstants.TR_MIS_TICKETS)}
          imgRightEnabled
          imgRightSource={AppImages.IC_SEARCH}
          imgRightStyle={styles.search}
          imgRightOnPress={onSearch}
        />
      }
      footer={!isTextLarge && warning}
      style={styles.body}
    >
      {loading && <LoadingView />}
      {!loading && isEmpty && !error && <Text style={styles.empty}>{TR(emptyText)}</Text>}
      {!loading && !isEmpty && !filter && (
        <Text style={styles.period}>{TR(I18nConstants.TR_TICKETS_DE_LOS_ULTIMOS_DIAS)}</Text>
      )}
      {!loading && tickets.map(renderYear)}
      {isTextLarge && warning}
    </Screen>
  );
}

/** An open month has its own background, so there is no line above the month that follows it. */
export function getSeparatorMode(months: string[], index: number, activeSections: string[]): ETicketSeparatorMode {
  // The first month follows the year's heading and gets no line, even when it is open.
  if (index === 0) return ETicketSeparatorMode.HIDDEN;
  // Must come before the check of the previous month, or an open month following another open one
  // would lose its line. With March, February and January listed and February open, the result is
  // HIDDEN, EXPANDED, HIDDEN.
  if (activeSections.includes(months[index])) return ETicketSeparatorMode.EXPANDED;
  if (activeSections.includes(months[index - 1])) return ETicketSeparatorMode.HIDDEN;
  // Between two closed months. With March open, February gets HIDDEN and January gets this short
  // line.
  return ETicketSeparatorMode.COLLAPSED;
}

const styles = StyleSheet.create({
  search: { width: 26, height: 26 },
  body: { paddingHorizontal: 0 },
  warning: { backgroundColor: AppColors.ORANGE_FFEDD7 },
  warningInList: { marginTop: 25, marginHorizontal: 15 },
  period: { ...textStyles.body, fontSize: 18, lineHeight: 24, margin: 15, color: AppColors.TEXT_565466 },
  empty: {
    ...textStyles.body,
    margin: "auto",
    paddingHorizontal: 24,
    color: AppColors.TEXT_565466,
    textAlign: "center",
  },
});

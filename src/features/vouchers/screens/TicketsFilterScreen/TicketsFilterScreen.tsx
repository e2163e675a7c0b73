/*
 * Lets the member edit a filter for the receipts by text, price, dates and kind of payment. The
 * whole form is one state object, started from the filter in the route, and each field writes its
 * change into it. Nothing reaches the list of receipts until the button at the bottom is pressed,
 * which tidies the values and passes them on as a route parameter. Cancelling goes back and drops
 * the edits. The two date fields limit each other through the state they share.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, isInMainStack, navigate, navigateReplace } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { AppTextField } from "#/ui/widgets/AppTextField";
import { Chevron } from "#/ui/widgets/Chevron";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBRadioButton } from "#/ui/widgets/OBRadioButton";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBSearchTextField } from "#/ui/widgets/OBSearchTextField";
import { RowStructure } from "#/ui/widgets/RowStructure";
import { TextButton } from "#/ui/widgets/TextButton";
import { ETicketPayment, type TicketsFilter } from "../../model/Ticket";
import { TICKETS_DAYS } from "../../services/groupTickets";
import type { DatePickerProps } from "./DatePicker";
import { DatePickerButtonWrapper } from "./DatePickerButtonWrapper";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /**
     * The filter that is in use, so that the form opens with it. Without one the form starts
     * empty.
     */
    TicketsFilterScreen: { filter?: TicketsFilter } | undefined;
  }
}

/**
 * The empty form, used at the start and for clearing. It has no dates and no payment, which means
 * no limit by them.
 */
export const TICKET_DEFAULT_FILTER: TicketsFilter = { criteria: "", priceMin: "", priceMax: "" };

/** Narrows the receipts. */
export function TicketsFilterScreen({ route }: ScreenProps<"TicketsFilterScreen">) {
  // The route's filter is read on the first render alone. Later edits live in this state and don't
  // touch the parameter.
  const [form, setForm] = useState(route.params?.filter ?? TICKET_DEFAULT_FILTER);
  // The text fields need strings, but an accepted filter holds undefined for an empty price. The
  // defaults turn that back into empty text when the filter returns here.
  const { criteria = "", priceMin = "", priceMax = "", dateMin, dateMax, payment } = form;
  // Merges into the form of the current render and keeps the fields that aren't named. Two calls
  // in one event would both start from the same form, and the second would undo the first, so
  // related fields belong in one call.
  const change = (fields: TicketsFilter) => setForm({ ...form, ...fields });
  const now = dayjs();
  // The first day on offer, as many days back as TICKETS_DAYS says. It is worked out anew on each
  // render.
  const earliest = now.subtract(TICKETS_DAYS, "day");
  // Where text is large, each price takes a line of its own.
  const leastWidth = 110 * useWindowDimensions().fontScale;

  // Clears the form and stays on the screen. The list keeps its old filter until the member
  // applies the empty one.
  const onCleanPressed = () => setForm(TICKET_DEFAULT_FILTER);

  // Turns the form into a filter. Empty prices become undefined, so they don't count as a limit,
  // and the dates are widened to whole days: from 3 to 5 May covers 3 May at 00:00 until the last
  // millisecond of 5 May. The search text and the payment go on as they are.
  function onAcceptPressed() {
    const filter = {
      ...form,
      priceMin: priceMin || undefined,
      priceMax: priceMax || undefined,
      dateMin: dateMin?.startOf("day"),
      dateMax: dateMax?.endOf("day"),
    };
    // The screen of receipts below has closed if its last search failed.
    const open = isInMainStack(EScreenConstants.TICKETS_SCREEN) ? navigate : navigateReplace;
    open(EScreenConstants.TICKETS_SCREEN, { filter });
  }

  // The width is 45 percent, but not below leastWidth. At a font scale of 2 each field needs 220,
  // so two of them no longer fit in a row of 360 and the second wraps.
  const renderPrice = (label: string, value: string, onChangeText: (text: string) => void) => (
    <AppTextField
      label={label}
      value={value}
      onChangeText={onChangeText}
      keyboardType="numeric"
      returnKeyType="done"
      style={[styles.price, { minWidth: leastWidth }]}
    />
  );
  // A second tap on the selected kind sets it to NONE, which radio buttons don't offer by
  // themselves. As both buttons compare with the same field, they can't be selected together.
  const renderPayment = (label: string, code: ETicketPayment) => (
    <OBRadioButton
      selected={payment === code}
      onPress={() => change({ payment: payment === code ? ETicketPayment.NONE : code })}
      containerStyle={styles.payment}
    >
      <Text style={textStyles.body}>{label}</Text>
    </OBRadioButton>
  );

  // Each date field takes the other's value as its limit, so a start picked here can't lie after
  // the end. With an end of 10 May the start can be 10 May at the latest, and with a start of 3
  // May the end can't be earlier than that. Where the other date is missing, the limits are the
  // earliest day and today.
  return (
    <Screen
      scrolls
      toolbar={
        <OBSafeAreaView>
          <RowStructure style={styles.head}>
            <TextButton onPress={onCleanPressed} textStyle={styles.clear}>
              {TR(I18nConstants.TR_LIMPIAR_FILTROS)}
            </TextButton>
            <TextButton onPress={goBack}>{TR(I18nConstants.TR_CANCELAR)}</TextButton>
          </RowStructure>
        </OBSafeAreaView>
      }
      footer={<OBButton text={TR(I18nConstants.TR_APLICAR_BUSQUEDA)} onPress={onAcceptPressed} />}
    >
      <OBSearchTextField
        searchText={criteria}
        searchPlaceholder={TR(I18nConstants.TR_BUSCAR)}
        onSearchTextChange={(text) => change({ criteria: text })}
        haveRightImage={false}
        autoFocus={false}
      />
      <Section title={TR(I18nConstants.TR_PRECIO)}>
        <View style={styles.prices}>
          {renderPrice(TR(I18nConstants.TR_PRECIO_MIN_TICKET), priceMin, (text) => change({ priceMin: text }))}
          {renderPrice(TR(I18nConstants.TR_PRECIO_MAX_TICKET), priceMax, (text) => change({ priceMax: text }))}
        </View>
      </Section>
      <Section title={TR(I18nConstants.TR_FECHA)}>
        <DateField
          label={TR(I18nConstants.TR_FECHA_INICIO)}
          date={dateMin}
          minimumDate={earliest}
          maximumDate={dateMax?.endOf("day") ?? now}
          onConfirm={(date) => change({ dateMin: date })}
        />
        <DateField
          label={TR(I18nConstants.TR_FECHA_FIN)}
          date={dateMax}
          minimumDate={dateMin?.startOf("day") ?? earliest}
          maximumDate={now.endOf("day")}
          onConfirm={(date) => change({ dateMax: date })}
        />
      </Section>
      <Section title={TR(I18nConstants.TR_TIPO_DE_PAGO)}>
        {renderPayment(TR(I18nConstants.TR_EFECTIVO), ETicketPayment.CASH)}
        {renderPayment(TR(I18nConstants.TR_TARJETA), ETicketPayment.CARD)}
      </Section>
    </Screen>
  );
}

/**
 * A fragment, so the title and its fields are laid out directly by the screen's column.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <View style={styles.fields}>{children}</View>
  </>
);

/**
 * The date becomes optional here, as a filter may lack it, and the texts of the two buttons are
 * left out because DateField sets them itself.
 */
type DateFieldProps = Omit<DatePickerProps, "date" | "cancelText" | "confirmText"> & {
  label: string;
  date?: DatePickerProps["date"];
};

/**
 * Without a date the calendar opens at today, or at the nearest day within the limits, while the
 * field stays empty until the member confirms.
 */
function DateField({ label, date, ...picker }: DateFieldProps) {
  // An empty value is filtered out of the accessibility label, so a screen reader gets the label
  // alone and not a label with a loose full stop.
  const value = date?.format(DateFormats.DD__MM__YYYY) ?? "";
  return (
    <DatePickerButtonWrapper
      {...picker}
      date={date ?? dayjs()}
      cancelText={TR(I18nConstants.TR_CANCELAR)}
      confirmText={TR(I18nConstants.TR_ACEPTAR)}
      accessibilityLabel={[label, value].filter(Boolean).join(". ")}
    >
      <AppTextField label={label} value={value} isPressed renderRightAccessory={() => <Chevron />} />
    </DatePickerButtonWrapper>
  );
}

/**
 * The wrap and the rowGap work together with the least width of the prices: the gap shows once
 * they stand on two lines.
 */
const styles = StyleSheet.create({
  head: { minHeight: 55, paddingHorizontal: 15 },
  clear: { fontFamily: AppFonts.Nunito_Regular, color: AppColors.TEXT_565466 },
  title: { ...textStyles.rowLabel, fontSize: 17, lineHeight: 23, marginTop: 32, color: AppColors.TEXT_565466 },
  fields: { gap: 15, marginTop: 15 },
  prices: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 15 },
  price: { width: "45%" },
  payment: { gap: 12 },
});

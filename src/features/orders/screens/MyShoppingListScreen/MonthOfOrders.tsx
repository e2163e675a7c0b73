/*
 * Draws a month of orders as a header with the total, and below it the cards of its orders once it
 * is pressed. The collapsible view holds whether it is open and hands that to the header, which
 * turns its arrow accordingly. The cards come from a function, so a closed month costs no more
 * than its header. A month without orders shows a text in place of the total and cannot be opened.
 */
import { type ReactNode, useState } from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { StringUtils } from "#/ui/format/StringUtils";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";
import type { OrdersOfMonth } from "../../model/OrdersByYear";
import { MyShoppingListCard } from "./MyShoppingListCard";

/** A month of the orders list; it opens to show its orders. */
export const MonthOfOrders = ({ month }: { month: OrdersOfMonth }) => (
  <OptimizedCollapsibleView
    disabled={month.data.length === 0}
    renderHeader={(isOpen) => <MyShoppingListHeader month={month} isOpen={isOpen} />}
  >
    {() => month.data.map(({ data }) => <MyShoppingListCard key={data.order.orderId} order={data} />)}
  </OptimizedCollapsibleView>
);

type CollapsibleProps = {
  /**
   * Draws the header as closed and without a touch area, and hides the content even if it was open
   * before.
   */
  disabled: boolean;
  renderHeader: (isOpen: boolean) => ReactNode;
  /** Draws what the open view shows; it is not drawn before. */
  children: () => ReactNode;
};

function OptimizedCollapsibleView({ disabled, renderHeader, children }: CollapsibleProps) {
  // Each month has its own state, so several can be open at once.
  const [isOpen, setIsOpen] = useState(false);

  function toggle() {
    // Has to come before the state changes, as it is the layout that follows which is to be
    // animated.
    animateNextLayout("easeInEaseOut");
    setIsOpen(!isOpen);
  }

  return (
    <>
      {disabled ? (
        renderHeader(false)
      ) : (
        <Touchable onPress={toggle} activeOpacity={0.6} aria-expanded={isOpen}>
          {renderHeader(isOpen)}
        </Touchable>
      )}
      {isOpen && !disabled && <View style={styles.content}>{children()}</View>}
    </>
  );
}

function MyShoppingListHeader({ month: { mountCode, data }, isOpen }: { month: OrdersOfMonth; isOpen: boolean }) {
  // Date counts months from 0, so "0" gives January and "11" December. The year 2000 is arbitrary,
  // since only the month's name is printed, in the language of dayjs. The day is left out and
  // becomes 1, which exists in every month.
  const name = dayjs(new Date(2000, Number(mountCode))).format("MMMM");
  // Adds up the amounts of all orders in the month: 20 and 35.5 give 55.5. Without orders it is 0,
  // but then the header does not show it.
  const total = data.reduce((sum, { data: { order } }) => sum + order.amount, 0);
  return (
    <View style={styles.header}>
      <Text style={styles.month}>{StringUtils.capitalizeFirstLetter(name)}</Text>
      {data.length > 0 ? (
        <>
          <Text allowFontScaling={false} style={styles.total}>
            {`${CommonUtils.formatNumber(total)}\u00A0`}
            <Text style={styles.euro}>{TR(I18nConstants.TR_EURO_ACRON)}</Text>
          </Text>
          <Image source={isOpen ? AppImages.IC_ARROW_UP : AppImages.IC_ARROW_DOWN} style={styles.arrow} />
        </>
      ) : (
        <Text style={textStyles.count}>{TR(I18nConstants.TR_SIN_COMPRAS)}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 56, flexDirection: "row", alignItems: "center", gap: 12 },
  month: { ...textStyles.categoryBand, flex: 1 },
  total: { ...textStyles.rowLabel, fontFamily: AppFonts.Nunito_Extra_Bold },
  euro: { fontSize: AppFontSizes.SIZE_12 },
  arrow: { width: 18, height: 18, resizeMode: "contain", tintColor: AppColors.ORANGE_F8951D },
  content: { gap: 15, paddingTop: 5, paddingBottom: 20 },
});

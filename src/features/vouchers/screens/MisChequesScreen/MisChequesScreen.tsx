import { Image, StyleSheet, Text, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { OffersEmptyView } from "#/features/offers/components/OffersEmptyView";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen, useScreenEnd } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { ChequeShortCodeBox } from "../../components/ChequeShortCodeBox";
import { VoucherHistoryList } from "../../components/VoucherHistoryList";
import { WarningBoxChequesCumulativeTotal } from "../../components/WarningBoxChequesCumulativeTotal";
import { CurrentCheque } from "./CurrentCheque";
import { TotalSavedBand } from "./TotalSavedBand";
import { useMisChequesScreenController } from "./useMisChequesScreenController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** With `openAppRating` the member is asked to rate the app. */
    MisChequesScreen: { openAppRating?: boolean } | undefined;
  }
}

/** The member's gift vouchers: this month's with its code, and those before it. */
export function MisChequesScreen({ route }: ScreenProps<"MisChequesScreen">) {
  const { chequesList, initialLoading, hasFailed, isCodeAhead, refreshing, reload } = useMisChequesScreenController(
    route.params?.openAppRating,
  );
  const end = useScreenEnd();
  const isEmpty = chequesList.length === 0;
  return (
    <Screen
      toolbar={<OBToolbar title={TR(I18nConstants.TR_MIS_CHEQUES)} />}
      isLoading={isEmpty && initialLoading && !isCodeAhead}
    >
      {isEmpty ? (
        <>
          <VoucherHeader />
          {isCodeAhead && <ChequeShortCodeBox />}
          {initialLoading ? (
            <LoadingView />
          ) : (
            <OffersEmptyView
              text={TR(
                hasFailed ? I18nConstants.TR_ERROR_AL_CARGAR : I18nConstants.TR_EN_ESTE_MOMENTO_NO_DISPONES_DE_CHEQUES,
              )}
              top={isCodeAhead ? 0.1 : 0.2}
              style={styles.empty}
            />
          )}
        </>
      ) : (
        <VoucherHistoryList
          ListHeaderComponent={() => (
            <>
              <TotalSavedBand />
              <VoucherHeader />
              <CurrentCheque />
            </>
          )}
          ListFooterComponent={<WarningBoxChequesCumulativeTotal style={styles.total} />}
          refreshControl={
            <OBRefreshControlForList refreshing={refreshing} onRefresh={reload} tintColor={AppColors.ORANGE_F8951D} />
          }
          contentContainerStyle={{ paddingBottom: end }}
        />
      )}
    </Screen>
  );
}

const VoucherHeader = () => (
  <View style={styles.header}>
    <Image source={AppImages.IC_CHEQUE} style={styles.icon} />
    <Text accessibilityRole="header" style={textStyles.pageHeading}>
      {TR(I18nConstants.TR_MI_CHEQUE)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: 10, marginVertical: 10, marginHorizontal: 15 },
  icon: { width: 65, height: 65, resizeMode: "contain" },
  empty: { gap: 30 },
  total: { marginTop: 15, marginHorizontal: 15 },
});

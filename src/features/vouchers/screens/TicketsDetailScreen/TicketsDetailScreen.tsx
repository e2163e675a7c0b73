import { useEffect } from "react";
import { Platform } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import type { Id } from "#/core/model/Id";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { I18nConstants } from "#/i18n/I18nConstants";
import { getLocale } from "#/i18n/locale";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { WebPage } from "#/ui/widgets/WebPage";
import { sharePdf } from "../../services/sharePdf";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** The member's pass for the receipts' service, and the receipt's id there. */
    TicketsDetailScreen: { nmtPass: string; ticket: Id };
  }
}

/** Whether the page itself redirects to a file. Links that the member taps open in the page. */
const isRedirectToPdf = ({ navigationType, url }: { navigationType: string; url: string }) =>
  Platform.OS === "ios" && navigationType === "other" && url.toLowerCase().includes(".pdf");

/** A receipt, on a page of the receipts' service. */
export function TicketsDetailScreen({ route }: ScreenProps<"TicketsDetailScreen">) {
  const { nmtPass, ticket } = route.params;
  const uri = `${ApiUrls.URL_SHOW_TICKET}?pass=${nmtPass}&language=${getLocale()}&ticketId=${ticket}&pdfredirect=true`;

  useEffect(() => {
    AnalyticsEvents.TICKET.VER_TICKET_ELECTRONICO.eventTrack();
    TargetOneManthan.postEvent("VER_TICKET_ELECTRONICO", {});
  }, []);

  return (
    <Screen toolbar={<OBToolbar title={TR(I18nConstants.TR_MIS_TICKETS)} />}>
      <WebPage
        source={{ uri }}
        // The address contains the pass, so nothing of the visit may stay on the device.
        incognito
        bounces={false}
        textZoom={100}
        // Android saves a receipt that is a file, and says so. The library's own words are English.
        downloadingMessage={TR(I18nConstants.TR_CARGANDO_TU_INFORMACION)}
        lackPermissionToDownloadMessage={TR(I18nConstants.TR_NO_SE_HAN_PODIDO_CARGAR_TICKETS)}
        onShouldStartLoadWithRequest={(request) => {
          if (isRedirectToPdf(request)) sharePdf(request.url);
          return true;
        }}
      />
      <OBSafeAreaView top={false} />
    </Screen>
  );
}

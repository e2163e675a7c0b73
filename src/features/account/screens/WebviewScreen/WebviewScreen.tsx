import type { ScreenProps } from "#/core/navigation/RootParamList";
import { SimpleListHeaderTemplate } from "#/features/catalogue/components/SimpleListHeaderTemplate";
import { AppWebView, type AppWebViewProps } from "#/platform/AppWebView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    WebviewScreen: { source: AppWebViewProps["source"] };
  }
}

/** Any page, by its address or its content. */
export const WebviewScreen = ({ route }: ScreenProps<"WebviewScreen">) => (
  <SimpleListHeaderTemplate headerSection={<OBToolbar title="" />}>
    <AppWebView source={route.params.source} />
  </SimpleListHeaderTemplate>
);

import type { ScreenProps } from "#/core/navigation/RootParamList";
import { AppWebView, type AppWebViewProps } from "#/platform/AppWebView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";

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

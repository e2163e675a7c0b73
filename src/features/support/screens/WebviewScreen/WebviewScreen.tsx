import type { ScreenProps } from "#/core/navigation/RootParamList";
import type { AppWebViewProps } from "#/platform/AppWebView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";
import { WebPage } from "#/ui/widgets/WebPage";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    WebviewScreen: { source: AppWebViewProps["source"] };
  }
}

/** Any page, by its address or its content. */
export const WebviewScreen = ({ route }: ScreenProps<"WebviewScreen">) => (
  <SimpleListHeaderTemplate headerSection={<OBToolbar title="" />}>
    <WebPage source={route.params.source} />
  </SimpleListHeaderTemplate>
);

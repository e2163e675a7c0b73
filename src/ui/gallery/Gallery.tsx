import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { type ComponentType, type ReactNode, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider } from "react-redux";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigationRef } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { I18nUtils } from "#/i18n/I18nUtils";
import { AppColumn } from "#/ui/layout/AppColumn";
import { DecisionModal } from "#/ui/modals/DecisionModal";
import { ErrorDialogModal } from "#/ui/modals/ErrorDialogModal";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { InfoTextModal } from "#/ui/modals/InfoTextModal";
import { LoadingModal } from "#/ui/modals/LoadingModal";
import { TextModal } from "#/ui/modals/TextModal";
import { BlockNavigationIfLoading } from "#/ui/overlay/BlockNavigationIfLoading";
import { AppColors } from "#/ui/theme/AppColors";
import { loadFonts } from "#/ui/theme/fonts";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToast } from "#/ui/toast/OBToast";
import { TourHost } from "#/ui/tour/TourHost";
import { ImagesViewerScreen } from "#/ui/viewer/ImagesViewerScreen";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { TextButton } from "#/ui/widgets/TextButton";
import { BarSamples } from "./BarSamples";
import { ButtonSamples } from "./ButtonSamples";
import { CardSamples } from "./CardSamples";
import { FieldSamples } from "./FieldSamples";
import { ListSamples } from "./ListSamples";
import { BigPictureSample, ClassModalSample, modalSamples, RadioModalSample } from "./modalSamples";
import { Section } from "./Section";
import { TourSamples } from "./TourSamples";

const Stack = createNativeStackNavigator();

// Routes differ in their parameters.
// biome-ignore lint/suspicious/noExplicitAny: see above
const modals: Record<string, ComponentType<any>> = {
  [EModalConstants.TEXT_MODAL]: TextModal,
  [EModalConstants.DECISION_MODAL]: DecisionModal,
  [EModalConstants.INFO_TEXT_MODAL]: InfoTextModal,
  [EModalConstants.ERROR_DIALOG_MODAL]: ErrorDialogModal,
  [EModalConstants.GENERAL_CONNECTION_ERROR_MODAL]: GeneralConnectionErrorModal,
  [EModalConstants.LOADING_MODAL]: LoadingModal,
  ClassModalSample,
  RadioModalSample,
  BigPictureSample,
};

/** Every element of the interface in its states, for development alone. `children` are samples of the features. */
export function Gallery({ children }: { children?: ReactNode }) {
  const [hasFonts, setHasFonts] = useState(false);
  useEffect(() => {
    loadFonts().finally(() => setHasFonts(true));
  }, []);
  if (!hasFonts) return null;
  return (
    <GestureHandlerRootView style={styles.fill}>
      <SafeAreaProvider>
        <AppColumn>
          <Provider store={AppStore}>
            <NavigationContainer ref={navigationRef} navigationInChildEnabled>
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name={EScreenConstants.MAIN_STACK}>{() => <Samples>{children}</Samples>}</Stack.Screen>
                <Stack.Screen
                  name={EScreenConstants.IMAGES_VIEWER_SCREEN}
                  component={ImagesViewerScreen as ComponentType}
                />
                <Stack.Group screenOptions={{ presentation: "transparentModal", animation: "fade" }}>
                  {Object.entries(modals).map(([name, component]) => (
                    <Stack.Screen key={name} name={name} component={component} />
                  ))}
                </Stack.Group>
              </Stack.Navigator>
            </NavigationContainer>
            <BlockNavigationIfLoading />
          </Provider>
          <OBToast />
        </AppColumn>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

function Samples({ children }: { children?: ReactNode }) {
  const scroll = useRef<ScrollView>(null);
  const [language, setLanguage] = useState(I18nUtils.getLocale());
  const [isRefreshing, setIsRefreshing] = useState(false);
  function show(next: typeof language) {
    I18nUtils.setLocale(next);
    setLanguage(next);
  }
  function refresh() {
    setIsRefreshing(true);
    setTimeout(setIsRefreshing, 1500, false);
  }
  return (
    <TourHost scroll={scroll}>
      <ScrollView
        ref={scroll}
        refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, refresh)}
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        <OBSafeAreaView />
        <View style={styles.languages}>
          {(["es", "ca"] as const).map((code) => (
            <TextButton key={code} underline={language === code} onPress={() => show(code)}>
              {code === "es" ? "Castellano" : "Valencià"}
            </TextButton>
          ))}
        </View>
        <View key={language}>
          <Section name="Modals">
            <View style={styles.modals}>
              {Object.entries(modalSamples).map(([name, open]) => (
                <TextButton key={name} onPress={open} textStyle={textStyles.smallTextButton}>
                  {name}
                </TextButton>
              ))}
            </View>
          </Section>
          <ButtonSamples />
          <FieldSamples />
          <CardSamples />
          <ListSamples />
          <BarSamples />
          <TourSamples />
          {children}
        </View>
      </ScrollView>
    </TourHost>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { backgroundColor: AppColors.WHITE_FFF },
  content: { padding: 15 },
  languages: { flexDirection: "row", justifyContent: "center", gap: 30 },
  modals: { flexDirection: "row", flexWrap: "wrap", columnGap: 20, rowGap: 15 },
});

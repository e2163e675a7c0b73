import { createNavigatorFactory, TabRouter, useNavigationBuilder } from "@react-navigation/native";
import { type ReactNode, useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";

type Options = Parameters<typeof useNavigationBuilder>[1] & { tabBar: (props: object) => ReactNode };

/** Browsers have no native tabs: each tab is drawn when first opened, and then stays behind the one in front. */
function Tabs({ tabBar, ...options }: Options) {
  const { state, descriptors, navigation, render } = useNavigationBuilder(TabRouter, options);
  const inFront = state.routes[state.index].key;
  const [opened, setOpened] = useState([inFront]);
  if (!opened.includes(inFront)) setOpened([...opened, inFront]);
  return render(
    <View style={styles.tabs}>
      <View style={styles.screens}>
        {state.routes
          .filter(({ key }) => opened.includes(key))
          .map(({ key }) => (
            <View key={key} style={[StyleSheet.absoluteFill, styles.screen, key !== inFront && styles.behind]}>
              {descriptors[key].render()}
            </View>
          ))}
      </View>
      {tabBar({ state, descriptors, navigation })}
    </View>,
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1 },
  screens: { flex: 1, overflow: "hidden" },
  screen: { zIndex: 0, backgroundColor: AppColors.WHITE_FFF },
  // Hidden like this, a tab keeps its scroll positions, costs no drawing, and the Tab key does not reach it.
  behind: { zIndex: -1, visibility: "hidden" } as ViewStyle,
});

export const createTabs = createNavigatorFactory(Tabs);

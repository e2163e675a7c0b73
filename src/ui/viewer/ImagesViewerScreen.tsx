import { useState } from "react";
import { StyleSheet } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { GestureViewer, useGestureViewerController, useGestureViewerState } from "react-native-gesture-image-viewer";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useAppSize } from "#/ui/layout/useAppSize";
import { TopLayer } from "#/ui/overlay/TopLayer";
import { AppColors } from "#/ui/theme/AppColors";
import { OBImage } from "#/ui/widgets/OBImage";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { PageDots } from "#/ui/widgets/PageDots";
import { PagerKeys } from "./PagerKeys";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ImagesViewerScreen: { images: { uri?: string }[]; index?: number };
  }
}

/** Pictures on the whole screen, to swipe through and to zoom. A picture left behind loses its zoom. */
export function ImagesViewerScreen({ route, navigation }: ScreenProps<"ImagesViewerScreen">) {
  const { images, index = 0 } = route.params;
  const { width } = useAppSize();
  const [height, setHeight] = useState(0);
  const { currentIndex } = useGestureViewerState(route.key);
  const { goToNext, goToPrevious } = useGestureViewerController(route.key);
  return (
    <GestureHandlerRootView style={styles.fill}>
      <TopLayer onEscape={() => navigation.goBack()} style={styles.screen}>
        <OBSafeAreaView />
        <OBTouchableImage onPress={() => navigation.goBack()} style={styles.close} touchableStyle={styles.closePlace} />
        <PagerKeys
          label={`${currentIndex + 1} / ${images.length}`}
          onNext={goToNext}
          onPrevious={goToPrevious}
          style={styles.pager}
          onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
        >
          {height > 0 && (
            <GestureViewer
              id={route.key}
              data={images}
              initialIndex={index}
              width={width}
              height={height}
              backdropStyle={styles.ground}
              dismiss={{ enabled: false }}
              renderItem={({ uri = "" }) => (
                <OBImage source={{ uri }} resizeMode="contain" style={{ width: width - 50, height }} />
              )}
            />
          )}
        </PagerKeys>
        <PageDots count={images.length} current={currentIndex} style={styles.dots} />
      </TopLayer>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { paddingVertical: 15, backgroundColor: AppColors.WHITE_FFF },
  ground: { backgroundColor: AppColors.WHITE_FFF },
  closePlace: { alignSelf: "flex-end", marginTop: 5, marginRight: 25, zIndex: 1 },
  close: { width: 20, tintColor: AppColors.ORANGE_F8951D },
  pager: { flex: 1 },
  dots: { minHeight: 50 },
});

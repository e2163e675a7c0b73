import { StyleSheet } from "react-native";
import { SoftSection } from "#/ui/layout/SoftSection";
import { useAppSize } from "#/ui/layout/useAppSize";
import { useHomeBanners, useStoreBanners } from "../hooks/banners";
import { BannerSlider } from "./BannerSlider";

const SIDES = 20;

/** The banners of both homes. The next and the previous one show a little at the screen's edges. */
export function HomeBannerSection() {
  const { width, height } = useAppSize();
  const groups = useHomeBanners()?.components;
  const frameHeight = Math.min(height * 0.18, width * 0.4);
  return (
    <SoftSection isOpen={!!groups?.[0]?.components.length}>
      <BannerSlider
        bannerGroup={groups}
        containerStyle={{ height: frameHeight, marginBottom: -5 }}
        // At the full width of a tablet the pictures would be cropped, and lose their words.
        carouselConfigProps={{ itemWidth: Math.min(width - SIDES, frameHeight * 3), sliderWidth: width }}
        imageStyle={styles.picture}
      />
    </SoftSection>
  );
}

/** The banners of the store's first page. */
export function StoreBannerSection() {
  const { width } = useAppSize();
  const groups = useStoreBanners()?.components;
  const itemWidth = width - SIDES;
  return (
    <SoftSection isOpen={!!groups?.[0]?.components.length}>
      <BannerSlider
        bannerGroup={groups}
        containerStyle={styles.storeFrame}
        carouselConfigProps={{
          itemWidth,
          sliderWidth: itemWidth,
          containerCustomStyle: { flexGrow: 0, height: (itemWidth - 10) / 4 },
        }}
        imageStyle={styles.picture}
      />
    </SoftSection>
  );
}

const styles = StyleSheet.create({
  // The room below the dots is a part of the space between sections.
  storeFrame: { marginBottom: -10 },
  // 10 between two banners, half of it at each side.
  picture: { marginHorizontal: 5 },
});

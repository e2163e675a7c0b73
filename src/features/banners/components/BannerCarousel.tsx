/*
 * Shows a list of banners as slides and reports each one that comes into view to analytics.
 * LoopingSlides owns the scroll position and calls back with the index of the slide at rest, which
 * is logged and kept here only to mark the right dot. A tap hands the whole banner to
 * BannersService, which opens it.
 */
import { useEffect, useState } from "react";
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { PageDots } from "#/ui/widgets/PageDots";
import type { BannerEntity } from "../model/BannerContentEntity";
import { BannersService } from "../services/BannersService";
import { LoopingSlides } from "./LoopingSlides";

export type BannerCarouselProps = {
  bannerList: BannerEntity[];
  /** Both widths are the screen's by default. */
  carouselConfigProps?: {
    itemWidth?: number;
    sliderWidth?: number;
    containerCustomStyle?: StyleProp<ViewStyle>;
    contentContainerCustomStyle?: StyleProp<ViewStyle>;
  };
  bannerImageStyle?: StyleProp<ImageStyle>;
  pagination?: {
    paginationContainerStyle?: StyleProp<ViewStyle>;
    /** The free height below a single banner, which has no dots. */
    notDotSeparation?: number;
  };
};

/** Banners one after the other, each with a dot. */
export function BannerCarousel({ bannerList, carouselConfigProps, bannerImageStyle, pagination }: BannerCarouselProps) {
  const { width } = useAppSize();
  // An itemWidth below sliderWidth lets the neighbours show: 380 in a slider of 400 leaves 10 at
  // each side.
  const { itemWidth = width, sliderWidth = width } = carouselConfigProps ?? {};
  const [active, setActive] = useState(0);

  // LoopingSlides reports only a change of slide, so the view of the first banner has to be logged
  // here. It is logged again whenever a new array comes in, so callers should keep the same array
  // between renders.
  useEffect(() => AnalyticsUtils.logViewPromotion(bannerList[0]?.analytics), [bannerList]);

  // The index is that of the real banner, even if a repeated slide came to rest: with 3 banners,
  // the place after the last one arrives here as 0.
  function show(index: number) {
    AnalyticsUtils.logViewPromotion(bannerList[index].analytics);
    setActive(index);
  }

  // Runs for the repeated slides too, so one banner can be drawn more than once in the row.
  function renderBanner(index: number) {
    const banner = bannerList[index];
    return (
      <OBTouchableImage
        key={banner.image.src}
        source={{ uri: banner.image.src }}
        animateLoading
        onPress={() => BannersService.getInstance().openBanner(banner)}
        accessibilityLabel={banner.title.text}
        touchableStyle={styles.slide}
        touchableProps={{ activeOpacity: 0.7, accessibilityRole: "link" }}
        extraProps={{ resizeMode: "cover", style: [styles.picture, bannerImageStyle] }}
      />
    );
  }

  // The active index outlives a list that gets shorter: at index 4 with 3 banners left, the dots
  // mark 2.
  return (
    <>
      <LoopingSlides
        count={bannerList.length}
        itemWidth={itemWidth}
        sliderWidth={sliderWidth}
        renderSlide={renderBanner}
        onShow={show}
        style={carouselConfigProps?.containerCustomStyle}
        contentStyle={carouselConfigProps?.contentContainerCustomStyle}
      />
      {bannerList.length > 1 ? (
        <PageDots
          count={bannerList.length}
          current={Math.min(active, bannerList.length - 1)}
          style={[styles.dots, pagination?.paginationContainerStyle]}
          dotStyle={styles.dot}
          currentDotStyle={styles.currentDot}
        />
      ) : (
        <View style={{ height: pagination?.notDotSeparation ?? 10 }} />
      )}
    </>
  );
}

/**
 * The negative offset draws the focus outline inside the slide's own edge.
 */
const styles = StyleSheet.create({
  slide: { flex: 1, outlineOffset: -2 },
  // Below the focus ring.
  picture: { flex: 1, zIndex: -1 },
  // The dots stand on the picture, 10 above its lower edge, with 10 free below it.
  dots: { marginTop: -18, marginBottom: 20 },
  dot: { backgroundColor: AppColors.GREY_565466, opacity: 0.24 },
  currentDot: { backgroundColor: AppColors.ORANGE_F8951D, opacity: 1 },
});

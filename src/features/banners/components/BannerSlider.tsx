/*
 * Picks the slider group out of a place's groups and frames it as a carousel. The sizes and styles
 * pass through to BannerCarousel, which does the showing and logging.
 */
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useIsUserLogged } from "#/core/state/isUserLogged";
import { type BannerGroupEntity, EBannerGroupTypeEntity } from "../model/BannerContentEntity";
import { BannerCarousel, type BannerCarouselProps } from "./BannerCarousel";

type Props = {
  bannerGroup?: BannerGroupEntity[];
  containerStyle?: StyleProp<ViewStyle>;
  carouselConfigProps?: BannerCarouselProps["carouselConfigProps"];
  imageStyle?: StyleProp<ImageStyle>;
  paginationProps?: BannerCarouselProps["pagination"];
};

/** The banners of a place; without any it takes no room. */
export function BannerSlider({ bannerGroup, containerStyle, carouselConfigProps, imageStyle, paginationProps }: Props) {
  const isLogged = useIsUserLogged();
  // Only the first slider group counts; further ones are not shown.
  const banners = bannerGroup?.find(({ type }) => type === EBannerGroupTypeEntity.SLIDER)?.components;
  // This stands after the hook, which has to run in every render, and guarantees the carousel at
  // least one banner.
  if (!banners?.length) return null;
  // The key also holds the number of groups: going from "1" to "User-1" mounts a new carousel,
  // while new banners under an equal key keep its position.
  return (
    <View style={[styles.frame, containerStyle]}>
      <BannerCarousel
        // Members get other banners than visitors, so the slider begins again with the first.
        key={`${isLogged ? "User-" : ""}${bannerGroup?.length}`}
        bannerList={banners}
        carouselConfigProps={carouselConfigProps}
        bannerImageStyle={[styles.picture, imageStyle]}
        pagination={paginationProps}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: "center" },
  picture: { borderRadius: 12 },
});

import { useState } from "react";
import { Animated, Image, Platform, StyleSheet, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useAppSelector } from "#/core/state/AppStore";
import { OfferCodeTextBox, OfferShortDescription } from "#/features/offers/components/CouponWidgets";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { useAppSize } from "#/ui/layout/useAppSize";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { PageDots } from "#/ui/widgets/PageDots";
import { OBProductDiscountImage } from "../../components/OBProductDiscountImage";
import { OBNewProductImage, OBProductEcoFilterImage } from "../../components/ProductMarks";
import type { TolProduct } from "../../model/TolProduct";
import { ProductTextFormatter } from "../../services/ProductTextFormatter";
import { TolUtils } from "../../services/TolUtils";

type Props = { tolProduct?: TolProduct; offer?: CouponEntity };

/** The pictures of a product, or the one of the offer that stands for it. */
function usePictures({ tolProduct, offer }: Props) {
  const sizes = useAppSelector((state) => state.TolMasterDataReducer.plindoMasterdata.app?.api?.images);
  const pictures = ProductTextFormatter.getProductImages(tolProduct)
    .filter(({ uri }) => uri)
    .map(({ uri }) => ({ uri: TolUtils.getInstance().getImageUrlResized(uri, "LARGE", sizes) }));
  return pictures.length === 0 && offer?.image ? [{ uri: offer.image }] : pictures;
}

export function ProductDetailsHeaderSection({ tolProduct, offer }: Props) {
  const pictures = usePictures({ tolProduct, offer });
  const [current, setCurrent] = useState(0);
  const isNew = tolProduct?.productData?.novelty;
  const typeImage = TolUtils.getInstance().getProductTypeImage(tolProduct);
  return (
    <View>
      <View>
        <Pictures
          pictures={pictures}
          label={ProductTextFormatter.getProductName(tolProduct, offer)}
          onShow={setCurrent}
        />
        <OBProductDiscountImage product={tolProduct} offer={offer} imageSize={50} style={styles.discount} />
        {isNew && <OBNewProductImage imageStyle={styles.new} />}
        {!!typeImage && <Image source={typeImage} style={[styles.type, isNew && styles.belowNew]} />}
        <OBProductEcoFilterImage product={tolProduct} style={styles.eco} />
      </View>
      <PageDots count={pictures.length} current={current} style={styles.dots} />
      {offer && (
        <View style={styles.offer}>
          <OfferShortDescription offer={offer} style={styles.half} />
          <OfferCodeTextBox offer={offer} style={styles.half} />
        </View>
      )}
    </View>
  );
}

type PicturesProps = { pictures: { uri: string }[]; label: string; onShow: (index: number) => void };

/** The neighbour of the picture in the middle is smaller and paler until it arrives there. */
function Pictures({ pictures, label, onShow }: PicturesProps) {
  const { width, height } = useAppSize();
  const [offset] = useState(() => new Animated.Value(0));
  const follow = Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
    useNativeDriver: Platform.OS !== "web",
    listener: ({ nativeEvent }: { nativeEvent: unknown }) => {
      const { contentOffset } = nativeEvent as { contentOffset: { x: number } };
      onShow(Math.round(contentOffset.x / width));
    },
  });
  return (
    <Animated.ScrollView
      horizontal
      pagingEnabled
      nestedScrollEnabled
      scrollEnabled={pictures.length > 1}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      style={{ height: height * 0.2 }}
    >
      {pictures.map(({ uri }, index) => {
        const inputRange = [index - 1, index, index + 1].map((place) => place * width);
        const between = (aside: number) =>
          offset.interpolate({ inputRange, outputRange: [aside, 1, aside], extrapolate: "clamp" });
        return (
          <Animated.View
            // biome-ignore lint/suspicious/noArrayIndexKey: a picture may come twice, and pictures never move
            key={`${uri} ${index}`}
            style={{ opacity: between(0.8), transform: [{ scale: between(0.6) }] }}
          >
            <OBTouchableImage
              source={{ uri }}
              animateLoading
              onPress={() => navigate(EScreenConstants.IMAGES_VIEWER_SCREEN, { images: pictures, index })}
              accessibilityLabel={label}
              touchableProps={{ hitSlop: 0 }}
              touchableStyle={styles.picture}
              style={{ width, height: height * 0.2 }}
            />
          </Animated.View>
        );
      })}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  picture: { outlineOffset: -2 },
  discount: { position: "absolute", top: 0, left: 15 },
  new: { top: 0, right: 15, width: 60, height: 60 },
  type: { position: "absolute", top: 0, right: 15, width: 35, height: 35, resizeMode: "contain" },
  belowNew: { top: 65 },
  eco: { position: "absolute", bottom: 0, right: 15 },
  dots: { minHeight: 8, marginTop: 12, marginBottom: 15 },
  offer: { flexDirection: "row", justifyContent: "space-between", marginHorizontal: 15, marginBottom: 15 },
  half: { width: "49%" },
});

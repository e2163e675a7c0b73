import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { Id } from "#/core/model/Id";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { SavedOffersButton } from "#/features/offers/components/SavedOffersButton";
import { useCouponById } from "#/features/offers/hooks/coupons";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { AppImages } from "#/ui/theme/AppImages";
import { shareText } from "#/ui/toast/shareText";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { TaskGetProductById } from "../../api/productCalls";
import type { TolProduct } from "../../model/TolProduct";

/** A product, or its id alone. */
type ProductOrId = TolProduct | Id;

type Props = { offer?: CouponEntity; tolProduct?: ProductOrId };

export function ProductDetailsTabHeader({ offer, tolProduct }: Props) {
  const ownOffer = useCouponById(typeof tolProduct === "object" ? tolProduct.coupons?.[0]?.id : undefined);
  return (
    <OBToolbar
      title={TR(I18nConstants.TR_DETALLE_DE_PRODUCTO)}
      rightCustomComponent={() => (
        <View style={styles.right}>
          <ShareProductButton product={tolProduct} />
          {(offer || ownOffer) && <SavedOffersButton />}
        </View>
      )}
    />
  );
}

const getCode = async (product: ProductOrId) =>
  typeof product === "object" ? product.code : (await new TaskGetProductById().makeCallForAnyone({ id: product })).code;

/** Sends the address of a product to whom the member chooses. */
export function ShareProductButton({ product, style }: { product?: ProductOrId; style?: StyleProp<ViewStyle> }) {
  const { DEEP_LINKING_SCHEME_TOL, DEEP_LINKING_HOST_TOL, DEEP_LINKING_PATH_TOL_ES_P, DEEP_LINKING_PATH_TOL_VL_P } =
    BuildConfig;
  const path = useAppLanguage() === "ca" ? DEEP_LINKING_PATH_TOL_VL_P : DEEP_LINKING_PATH_TOL_ES_P;
  if (!product) return null;

  async function send(shared: ProductOrId) {
    const code = await getCode(shared);
    if (!code) return;
    await shareText({
      url: `${DEEP_LINKING_SCHEME_TOL}://${DEEP_LINKING_HOST_TOL}${path}${encodeURIComponent(code)}`,
      message: TR(I18nConstants.TR_CREO_QUE_ESTE_PRODUCTO_TE_INTERESA),
      title: TR(I18nConstants.TR_NOMBRE_APP),
    });
  }

  return (
    <OBTouchableImage
      source={AppImages.IC_SHARE}
      onPress={() => send(product).catch(() => {})}
      touchableStyle={style}
      style={styles.share}
    />
  );
}

const styles = StyleSheet.create({
  right: { flexDirection: "row", alignItems: "center", gap: 15 },
  share: { width: 20, height: 20 },
});

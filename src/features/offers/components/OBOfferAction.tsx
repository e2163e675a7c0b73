import type { StyleProp, ViewStyle } from "react-native";
import { StyleSheet } from "react-native";
import { spoken } from "#/i18n/spokenTexts";
import { AppImages } from "#/ui/theme/AppImages";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import type { CouponEntity } from "../model/CouponEntity";
import { CouponsSavedService } from "../services/CouponsSavedService";

type Props = {
  offer?: CouponEntity;
  isSaved?: boolean;
  /** Runs before the coupon is saved or taken back. */
  onPress?: () => void;
  touchableStyle?: StyleProp<ViewStyle>;
};

/** Saves a coupon for the till of a store, or takes it back. */
export function OBOfferAction({ offer, isSaved = false, onPress, touchableStyle }: Props) {
  if (!offer?.isOfflineAvailable) return null;
  return (
    <OBTouchableImage
      source={isSaved ? AppImages.IC_BASKET_REMOVE : AppImages.IC_BASKET_ADD}
      onPress={() => {
        onPress?.();
        CouponsSavedService.addOrRemoveCoupon(offer.couponCode);
      }}
      accessibilityLabel={spoken(isSaved ? "FORGET_COUPON" : "SAVE_COUPON")}
      touchableStyle={[styles.area, touchableStyle]}
    />
  );
}

const styles = StyleSheet.create({ area: { width: 32, height: 25, alignItems: "center", justifyContent: "center" } });

import { watchScreen } from "#/core/navigation/watchScreen";
import { showProduct } from "#/features/catalogue/services/openCatalogue";
import { TolUtils } from "#/features/catalogue/services/TolUtils";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { TaskTOLGetUserCouponsCache } from "../api/TaskTOLGetUserCoupons";
import { asUserGetMyCoupons } from "../use-cases/asUserGetMyCoupons";
import { CouponsService } from "./CouponsService";

const RELOAD_PAUSE_MS = 200;

/** Acts on what the scanner has read, or a link that could have been scanned. */
export const ScannerUtils = {
  /** Gives the member the coupon of a link such as "…/qr/?code=DESAYUNO". Rejects without a value if it has no code. */
  async readQRCode(text: string): Promise<string> {
    const [, code] = /qr\/\?code=(.*)/s.exec(text) ?? /qr\?code=(.*)/s.exec(text) ?? [];
    return code ? ScannerUtils.addQR(code) : Promise.reject();
  },

  /** Opens the product of a barcode. Gives false for a text that is no number. */
  async readEanCode(text: string) {
    if (!/^\s*\d+\s*$/.test(text)) return false;
    const isStillInFront = watchScreen();
    try {
      const product = await TolUtils.getInstance().getTolProductByEAN(Number.parseInt(text, 10));
      if (isStillInFront()) {
        showProduct(product);
      }
      return product;
    } catch {
      if (isStillInFront()) DialogUtils.showDialog(TR(I18nConstants.TR_NO_SE_HA_ENCONTRADO_NINGUN_PRODUCTO));
    }
  },

  /** Gives the member the coupon, which shows among the others shortly after. */
  async addQR(code: string): Promise<string> {
    await CouponsService.addQrCoupon(code);
    setTimeout(() => {
      TaskTOLGetUserCouponsCache.forget();
      asUserGetMyCoupons().catch(() => {});
    }, RELOAD_PAUSE_MS);
    return code;
  },
};

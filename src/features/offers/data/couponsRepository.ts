import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { ECouponSource } from "../model/ECouponSource";
import { couponsDatasource } from "./couponsDatasource";
import { couponsDatasourceV1 } from "./couponsDatasourceV1";

const datasources = { couponsDatasource, couponsDatasourceV1 };

const memberDocument = () => AppStore.getState().UserReducer.userData?.datosPersonales.documentoIdentidad;

/** The member's coupons at the member service in use. */
export const couponsRepository = {
  /** Gives them by their codes. Fails with "NO_DATA" without a member. */
  async getCoupons(source = ECouponSource.TOL, { couponsDatasource, couponsDatasourceV1 } = datasources) {
    const document = memberDocument();
    if (!document) throw EServiceErrorCodes.NO_DATA;
    const inUse = RemoteConfig.getUseNewAPIVersion() ? couponsDatasource : couponsDatasourceV1;
    const coupons = await inUse.getCoupons(source, document);
    // A late answer is not for the next member.
    if (memberDocument() !== document) throw EServiceErrorCodes.NO_DATA;
    return coupons;
  },
};

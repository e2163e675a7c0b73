import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { heldMember } from "#/core/state/heldMember";
import { unlessMemberLeaves } from "#/core/state/session";
import { ECouponSource } from "../model/CouponEntity";
import { couponsDatasource } from "./couponsDatasource";
import { couponsDatasourceV1 } from "./couponsDatasourceV1";
import { userFavouritesDatasource } from "./userFavouritesDatasource";
import { userFavouritesDatasourceV1 } from "./userFavouritesDatasourceV1";

const ofCoupons = { couponsDatasource, couponsDatasourceV1 };
const ofFavourites = { userFavouritesDatasource, userFavouritesDatasourceV1 };

/** The number of the member's identity document. Throws "NO_DATA" without a member. */
function needDocument() {
  const document = heldMember()?.datosPersonales.documentoIdentidad;
  if (!document) throw EServiceErrorCodes.NO_DATA;
  return document;
}

/** The member's savings coupons and day offers, by their codes, at the member service in use. */
export const couponsRepository = {
  async getCoupons(source = ECouponSource.TOL, { couponsDatasource, couponsDatasourceV1 } = ofCoupons) {
    const document = needDocument();
    const inUse = usesNewService() ? couponsDatasource : couponsDatasourceV1;
    return unlessMemberLeaves(inUse.getCoupons(source, document));
  },
};

/** The member's favourites offers, likewise. */
export const favouritesRepository = {
  async getFavourites({ userFavouritesDatasource, userFavouritesDatasourceV1 } = ofFavourites) {
    const document = needDocument();
    const inUse = usesNewService() ? userFavouritesDatasource : userFavouritesDatasourceV1;
    return unlessMemberLeaves(inUse.getFavourites(document));
  },
};

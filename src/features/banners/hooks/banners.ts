/*
 * Selects the first loaded entry of a home place from the store, or undefined while there is none.
 */
import { useAppSelector } from "#/core/state/AppStore";
import { EBannerCodeTypeEntity } from "../model/BannerContentEntity";

export const useHomeBanners = () =>
  useAppSelector(({ BannersReducer }) =>
    BannersReducer.homeBanner.find(({ code }) => code === EBannerCodeTypeEntity.APP_HOME_BANNER),
  );

export const useStoreBanners = () =>
  useAppSelector(({ BannersReducer }) =>
    BannersReducer.storeBanner.find(({ code }) => code === EBannerCodeTypeEntity.HOME_APP_BUY_ZONE),
  );

import { combineReducers } from "@reduxjs/toolkit";
import { AppLoadingReducer } from "./AppLoadingReducer";
import { AvatarReducer } from "./AvatarReducer";
import { BannersReducer } from "./BannersReducer";
import { BookingReducer } from "./BookingReducer";
import { ChequesReducer } from "./ChequesReducer";
import { ConfigurationReducer } from "./ConfigurationReducer";
import { CouponsReducer } from "./CouponsReducer";
import { CouponsSavedReducer } from "./CouponsSavedReducer";
import { GeneralReducer } from "./GeneralReducer";
import { MasterDataReducer } from "./MasterDataReducer";
import { MisFavoritosReducer } from "./MisFavoritosReducer";
import { MyOnlineShoppingsApModeReducer } from "./MyOnlineShoppingsApModeReducer";
import { MyOnlineShoppingsReducer } from "./MyOnlineShoppingsReducer";
import { NotificationsReducer } from "./NotificationsReducer";
import { OrderTypeReducer } from "./OrderTypeReducer";
import { SelectFavoritesReducer } from "./SelectFavoritesReducer";
import { ShoppingCarReducer } from "./ShoppingCarReducer";
import { ShoppingListReducer } from "./ShoppingListReducer";
import { SmartListReducer } from "./SmartListReducer";
import { TolMasterDataReducer } from "./TolMasterDataReducer";
import { TolUserDataReducer } from "./TolUserDataReducer";
import { TolUserTokenReducer } from "./TolUserTokenReducer";
import { TranslationsReducer } from "./TranslationsReducer";
import { UserReducer } from "./UserReducer";

export const rootReducer = combineReducers({
  AppLoadingReducer,
  AvatarReducer,
  ChequesReducer,
  CouponsReducer,
  CouponsSavedReducer,
  GeneralReducer,
  MasterDataReducer,
  MisFavoritosReducer,
  MyOnlineShoppingsApModeReducer,
  MyOnlineShoppingsReducer,
  NotificationsReducer,
  OrderTypeReducer,
  SelectFavoritesReducer,
  ShoppingCarReducer,
  ShoppingListReducer,
  SmartListReducer,
  TolMasterDataReducer,
  TolUserDataReducer,
  TolUserTokenReducer,
  TranslationsReducer,
  UserReducer,
  BannersReducer,
  BookingReducer,
  ConfigurationReducer,
});

export type RootState = ReturnType<typeof rootReducer>;

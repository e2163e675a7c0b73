import type { Id } from "#/core/model/Id";
import type { LabelTree } from "#/core/model/LabelTree";
import { type TolUserData, TolUserDataReducerInitialState } from "#/core/state/TolUserDataReducer";
import type { TolUserToken } from "#/core/state/TolUserTokenReducer";
import type { EAvatarCode } from "#/features/account/model/AvatarReducer";
import type { StoredUserEntity } from "#/features/account/model/StoredUserEntity";
import type { UserLogin } from "#/features/account/model/UserLogin";
import type { ProductMarks } from "#/features/lists/model/ShoppingList";
import type { SavedCheque } from "#/features/vouchers/model/UserChequeEntity";
import { type AppLanguage, getFullDeviceLocale } from "#/i18n/locale";
import { SecureStorageManager } from "./SecureStorageManager";

/** A date, which comes back as a text. */
type StoredDate = Date | string;

/** The stored form of a voucher: its dates are texts. */
type StoredCheque = { [Field in keyof SavedCheque]: SavedCheque[Field] | string };

interface UnfinishedOrder {
  begun: string;
  /** How much there was of each product. */
  ordered: Record<string, number>;
  /** The orders that stood before it. */
  earlierOrders?: Id[];
  /** Missing while the store has not answered. */
  orderId?: Id;
}

/** A record holds only what was saved into it: a field that is saved separately from the others can be missing. */
interface StoredRecords {
  UserLogin: UserLogin;
  TolToken: TolUserToken;
  /** Local time, written "YYYY MM DD HH mm". */
  TolTokenExpiresDate: { dateFromLastServerRefresh: string };
  TolMasterDataAndUser: TolUserData;
  OBToken: { token: string };
  UserData: Partial<StoredUserEntity>;
  UserCheques: Partial<StoredCheque> & { isProcessing?: boolean };
  /** Prompts that are shown once a day at most. */
  ShownModalsDates: { chooseFavoritesProducts?: StoredDate | null; showInvoiceAdviceModal?: StoredDate | null };
  Settings: {
    settingsNfcEnabledHasBeenShown?: boolean;
    settingsExtraIdentificationHasBeenShown?: boolean;
    /** 0 for January. */
    lastMonthNotificationModalHasBeenShown?: number;
    /** A year. */
    birthdayModalHasBeenShown?: number;
  };
  ChequesGuardados: { cheques: StoredCheque[] };
  DescuentosGuardados: { offers: { couponCode?: string }[] };
  IHaveAlreadyProducts: { data: ProductMarks };
  AppLanguage: { actualLanguage?: AppLanguage; es?: LabelTree; vl?: LabelTree; updateData?: string };
  /** By member code, so that each member finds their own choice again. */
  UserAvatar: Record<string, EAvatarCode>;
  UserOrder: Record<string, number>;
  SelectedPostalCode: { idZone?: string; firstTimeModal?: boolean };
  InstallReferred: { isUpload: boolean };
  DeletedNotifications: Record<Id, true>;
  NewsShowed: { V10DialogShowed?: boolean; nextGiftVoucherShowedFix?: boolean };
  ChangeChanelDialogShowed: { showed: boolean };
  ChangeEcoTicketShowed: { lastDateShowed?: StoredDate; showCount?: number };
  RootCheck: { isCheck: boolean };
  VersionCheck: { lastVersion: string };
  LastApiVersion: { version: string };
  /**
   * Members whose carts hold products for a placed order, by `memberKey`. Kept when they log out: their next login
   * empties the cart.
   */
  ApMode: { isActive: boolean; members?: string[] };
  /**
   * By `memberKey`, how much of each product a new order has taken, until the store has removed it from their cart.
   * Kept for their next login.
   */
  OrderedProducts: Record<string, Record<string, number>>;
  /** By `memberKey`, an order of which they do not know yet whether it was placed. Kept for their next login. */
  UnfinishedOrder: Record<string, UnfinishedOrder>;
  /** Which generation of the member service a "pre" build uses. */
  EnvText: { useV2: boolean };
  copilot: { nextGiftVoucher?: boolean; myShoppingMenu?: boolean };
  /** The zone and postal code that banners are chosen by. */
  lastStoreSelected: { zoneId?: string; zip?: string };
}

const now = new Date();

const defaults: StoredRecords = {
  UserLogin: {
    login: "",
    password: "",
    loginDate: now,
    userLogged: false,
    token: "",
    refresh_token: "",
    extraIdentification: "",
    tokenDateExpires: now,
    userId: "",
  },
  TolToken: {
    access_token: "",
    token_type: "",
    session_state: "",
    refresh_token: "",
    expires_in: 0,
    refresh_expires_in: 0,
    tolUserId: "",
  },
  TolTokenExpiresDate: { dateFromLastServerRefresh: "" },
  TolMasterDataAndUser: TolUserDataReducerInitialState,
  OBToken: { token: "" },
  UserData: {},
  UserCheques: {},
  ShownModalsDates: { chooseFavoritesProducts: null, showInvoiceAdviceModal: null },
  Settings: {
    settingsNfcEnabledHasBeenShown: false,
    settingsExtraIdentificationHasBeenShown: false,
    lastMonthNotificationModalHasBeenShown: 0,
    birthdayModalHasBeenShown: 0,
  },
  ChequesGuardados: { cheques: [] },
  DescuentosGuardados: { offers: [] },
  IHaveAlreadyProducts: { data: {} },
  AppLanguage: { actualLanguage: getFullDeviceLocale(), es: {}, vl: {}, updateData: "" },
  UserAvatar: {},
  UserOrder: {},
  SelectedPostalCode: { idZone: "0", firstTimeModal: true },
  InstallReferred: { isUpload: false },
  DeletedNotifications: {},
  NewsShowed: { V10DialogShowed: false, nextGiftVoucherShowedFix: false },
  ChangeChanelDialogShowed: { showed: false },
  ChangeEcoTicketShowed: { lastDateShowed: undefined, showCount: 0 },
  RootCheck: { isCheck: false },
  VersionCheck: { lastVersion: "" },
  LastApiVersion: { version: "" },
  ApMode: { isActive: false },
  OrderedProducts: {},
  UnfinishedOrder: {},
  EnvText: { useV2: false },
  copilot: { nextGiftVoucher: false, myShoppingMenu: false },
  lastStoreSelected: { zoneId: "", zip: "" },
};

export const OriginalStorageModel = SecureStorageManager.createFromModel(defaults);

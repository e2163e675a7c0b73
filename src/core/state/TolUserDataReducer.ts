import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { Id } from "#/core/model/Id";
import type { TolDeliveryAddress } from "#/features/delivery/model/TolDeliveryAddress";

/** The online store's user as the store answers it. */
export interface TolUser {
  billingInfo: { cif?: string; businessName?: string; billingAddress?: object } | null;
  couponsUpdateDate: string;
  deliveryAddresses: TolDeliveryAddress[];
  email: string;
  enabled: boolean;
  growingCheckUpdateDate: string;
  paymentDataInfo: object | null;
  /** Null for a member without an address. */
  personalAddress: {
    streetType: string;
    street: string;
    streetAnnex: string;
    stair: string;
    floor: string;
    letter: string;
    zipCode: string;
    city: string;
    region: string;
    number: number;
    operationalPoint: string | null;
    countryCode: number;
    id?: Id;
  } | null;
  personalInfo: {
    birthday: string;
    document: string;
    documentType: string;
    gender: string;
    name: string;
    nationality: string;
    phone1: string;
    phone2: string;
    surname1: string;
    surname2: string;
    loyaltyMemberCode: string;
    partner: number;
    freelance: boolean;
  };
  presentCheckUpdateDate: string;
  recallToken: string;
  tolApplicationPreferences: {
    wantSms: boolean;
    wantInvoice: boolean;
    allowConnectOnBehalfOf: boolean;
    wantEmail: boolean;
    deliveryType: string;
    observations: string;
    allowReplacement: number;
    wantNewsletter: number;
    wantCustomRecomendations: number;
    allowUseConditions: number;
    returnsBlocked: string;
  };
  /** 0 until the store has answered. */
  userId: number;
  /** The number of the member's identity document. */
  userName: string;
  userType: string;
}

/** The user, and the app's choices for the online store. */
export interface TolUserData extends TolUser {
  /** "0" while no delivery zone is chosen. */
  selectedZoneId: string;
  selectedAddress: TolDeliveryAddress | null;
  /** Every text but "false" allows promotional codes in the zone. */
  canAddPromotionalCodeState: string;
  canBookingShoppingSlot: boolean;
}

const noUser: TolUser = {
  billingInfo: null,
  couponsUpdateDate: "",
  deliveryAddresses: [],
  email: "",
  enabled: false,
  growingCheckUpdateDate: "",
  paymentDataInfo: null,
  personalAddress: {
    streetType: "",
    street: "",
    streetAnnex: "",
    stair: "",
    floor: "",
    letter: "",
    zipCode: "",
    city: "",
    region: "",
    number: -1,
    operationalPoint: null,
    countryCode: 0,
    id: undefined,
  },
  personalInfo: {
    birthday: "",
    document: "",
    documentType: "",
    gender: "",
    name: "",
    nationality: "",
    phone1: "",
    phone2: "",
    surname1: "",
    surname2: "",
    loyaltyMemberCode: "",
    partner: 0,
    freelance: false,
  },
  presentCheckUpdateDate: "",
  recallToken: "",
  tolApplicationPreferences: {
    wantSms: false,
    wantInvoice: false,
    allowConnectOnBehalfOf: false,
    wantEmail: false,
    deliveryType: "string",
    observations: "string",
    allowReplacement: 0,
    wantNewsletter: 0,
    wantCustomRecomendations: 0,
    allowUseConditions: 0,
    returnsBlocked: "any",
  },
  userId: 0,
  userName: "",
  userType: "",
};

export const TolUserDataReducerInitialState: TolUserData = {
  ...noUser,
  selectedZoneId: "0",
  selectedAddress: null,
  canAddPromotionalCodeState: "false",
  canBookingShoppingSlot: false,
};

const userFields = Object.keys(noUser) as (keyof TolUser)[];

const slice = createSlice({
  // `TranslationsReducer` has the same name, and actions are told apart by it: the two must not share an action's name.
  name: "counter",
  initialState: TolUserDataReducerInitialState,
  reducers: {
    /** Takes over the store's own fields only: the zone and the address chosen in the app stay. */
    onSetUserData: (state, { payload: { userData } }: PayloadAction<{ userData: TolUser }>) => ({
      ...state,
      ...Object.fromEntries(userFields.map((field) => [field, userData[field]])),
    }),
    onChangeDefaultCPCode(state, { payload }: PayloadAction<{ id: string }>) {
      state.selectedZoneId = payload.id;
    },
    onChangeSelectedZone(state, { payload }: PayloadAction<{ address: TolDeliveryAddress | null }>) {
      state.selectedAddress = payload.address;
    },
    onChangeCanAddPromotionalCodeState(
      state,
      { payload }: PayloadAction<{ status: string; canBookingShoppingSlot: boolean }>,
    ) {
      state.canAddPromotionalCodeState = payload.status;
      state.canBookingShoppingSlot = payload.canBookingShoppingSlot;
    },
    onResetReducer: ({ canBookingShoppingSlot }) => ({ ...TolUserDataReducerInitialState, canBookingShoppingSlot }),
  },
});

export const TolUserDataReducerSliceActions = slice.actions;
export const TolUserDataReducer = slice.reducer;

/** How the club writes to a member. */
export enum EChanelCode {
  /** By post. */
  ORDINARY = "1",
  ONLINE = "3",
}

/** The channels of a member's record in the member service. */
export enum CommunicationChannelCode {
  CORREO_ORDINARIO = 1,
  SMS = 2,
  EMAIL = 3,
  SEGMENTACION = 5,
  ECO_TICKET = 7,
}

/** A way in which the club can write to the member. */
export type ChannelOption = {
  codcan: EChanelCode;
  /** Its name in Spanish. */
  desc30: string;
  /** Its name in Valencian. */
  desc30_va: string;
};

export const nameOfChannel = (channel: ChannelOption) => ({ es: channel.desc30, va: channel.desc30_va });

/** As the old member service answers, twice wrapped. */
export type ChannelList = {
  success: boolean;
  message: string;
  data: { success: boolean; message: string; data: ChannelOption[] };
};

import type { EChanelCode } from "./EChanelCode";

/** A way in which the club can write to the member. */
export type ChannelOption = {
  codcan: EChanelCode;
  /** Its name in Spanish. */
  desc30: string;
  /** Its name in Valencian. */
  desc30_va: string;
};

/** As the old member service answers, twice wrapped. */
export type ChannelList = {
  success: boolean;
  message: string;
  data: { success: boolean; message: string; data: ChannelOption[] };
};

/** The patterns in which dates come from the back ends, go to them and are shown. */
export const DateFormats = {
  YYYY_MM_DD: "YYYY-MM-DD",
  YYYYMM: "YYYYMM",
  YYYYMMDD: "YYYYMMDD",
  YYYY_MM_DD___HH_mm_ss: "YYYY-MM-DD HH:mm:ss",
  DD__MM__YYYY: "DD/MM/YYYY",
  MM__YYYY: "MM/YYYY",
} as const;

/** The member service's yes and no. */
export enum EYesNo {
  SI = "SI",
  NO = "NO",
}

export const yesNo = (isYes: boolean) => (isYes ? EYesNo.SI : EYesNo.NO);

/** The sensor that opens a member's login, by the name that each kind of phone gives it. */
export enum ExtraIdentificationType {
  TOUCH_ID = "Touch ID",
  FINGERPRINT = "Fingerprint",
  FACE_ID = "Face ID",
}

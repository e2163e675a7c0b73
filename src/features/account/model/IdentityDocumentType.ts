export enum IdentityDocumentType {
  PASSPORT = "PASSPORT",
  OTHER = "OTHER",
}

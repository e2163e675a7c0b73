/** How the club writes to a member. */
export enum EChanelCode {
  /** By post. */
  ORDINARY = "1",
  ONLINE = "3",
}

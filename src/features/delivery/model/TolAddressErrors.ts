/** Why an address cannot be added. */
export enum TolAddressErrors {
  /** The online store does not deliver to its postal code. */
  NO_VALID_ADDRESS = 0,
}

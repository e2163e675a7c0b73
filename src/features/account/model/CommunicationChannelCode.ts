/** The channels of a member's record in the member service. */
export enum CommunicationChannelCode {
  CORREO_ORDINARIO = 1,
  SMS = 2,
  EMAIL = 3,
  SEGMENTACION = 5,
  ECO_TICKET = 7,
}

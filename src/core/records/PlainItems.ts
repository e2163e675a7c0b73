/** The items of the plain store. They belong to the device and outlive every member. */
export const PlainItems = {
  /** "1" once the app has asked for the notification permission. */
  NOTIFICATION_PERMISSION_ASKED: "areNotificationPermissionCalled",
  /** The ids under which this device took counter turns, with blanks between. */
  TURN_DEVICES: "turnDevices",
};

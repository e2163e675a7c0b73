import { post } from "../requests/call";
import { plainCall } from "../requests/plainCall";
import { ApiUrls } from "../urls/ApiUrls";

const headers = { "Content-Type": "application/json" };

/** Tells the personalisation service what the member did. */
export const TaskPostManthanEvent = plainCall((event: object) => ({
  ...post(ApiUrls.URL_TARGET_ONE_MANTHAN, event),
  headers,
}));

/** Tells the personalisation service that the member opened one of its notifications. */
export const TaskPostManthanNotificationEvent = plainCall((event: object) => ({
  ...post(ApiUrls.URL_TARGET_ONE_MANTHAN_NOTIFICATION, event),
  headers,
}));

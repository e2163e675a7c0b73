import type { Id } from "#/core/model/Id";

/** An entry of the notification centre. */
export interface NotificationEntity {
  id: Id;
  /** Reported when the notification is read. */
  crm_id?: string;
  read: boolean;
  title: string;
  message: string;
  image?: string;
  /** Opens in place of the notification's detail. */
  url?: string;
  sentDate: string;
  /** What the detail's accept button opens, together with `element_id`. */
  type?: string;
  element_id?: Id;
}

/** What a notification says and carries. */
export type PushPayload = {
  /** Title and text in Spanish, then in Valencian. */
  t?: string;
  alert?: string;
  t_cat?: string;
  alert_cat?: string;
  additionalData?: Record<string, unknown>;
};

/** What the service tells all whom it concerns. */
export interface GlobalNotification {
  id: number;
  /** With markup. */
  message: string;
  button_text: string | null;
  button_link: string | null;
}

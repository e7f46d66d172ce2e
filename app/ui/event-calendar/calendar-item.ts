/** One thing that happens on a day. */
export interface CalendarItem {
  readonly id: string;
  /** On the clocks of the calendar: "yyyy-MM-dd HH:mm", or "yyyy-MM-dd" for a whole day. */
  readonly start: string;
  readonly title: string;
  /** Light, under the title. */
  readonly color: string;
  /** The same stronger, where there is no title. */
  readonly mark: string;
  /** Done, and struck through. */
  readonly is_resolved: boolean;
}

export type CalendarDisplayType = 'week' | 'month';

/** How long before it a reminder comes, in days. */
enum ReminderOffset {
  FiveDaysBefore = 5,
  FifteenDaysBefore = 15,
  ThirtyDaysBefore = 30,
}

export const reminderOffsetI18n: Record<number, string> = {
  [ReminderOffset.FiveDaysBefore]: $localize`5 days before`,
  [ReminderOffset.FifteenDaysBefore]: $localize`15 days before`,
  [ReminderOffset.ThirtyDaysBefore]: $localize`30 days before`,
};

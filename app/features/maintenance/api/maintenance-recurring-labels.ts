/*
 * Turns the codes of a recurring series into what people read: translated names, status badges and
 * options for selects. The badges and the frequency options take their text from the label tables,
 * so a wording is changed in one place. MaintenanceRecurringHelper builds its options from the
 * reminder labels too, and cuts them down to those that fit a frequency.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { MaintenanceRecurringStatus, RecurringRequestFrequency as Frequency, ReminderDayOffset } from './maintenance-recurring';

/**
 * As a full Record it fails to compile when a status is added without a name. $localize runs once,
 * as the module loads, so translations have to be in place by then.
 */
export const MaintenanceRecurringStatusI18n: Record<MaintenanceRecurringStatus, string> = {
  [MaintenanceRecurringStatus.Active]: $localize`Active`,
  [MaintenanceRecurringStatus.Future]: $localize`Future`,
  [MaintenanceRecurringStatus.Ended]: $localize`Ended`,
};

const badge = (status: MaintenanceRecurringStatus, color: EStatusOption['color'], icon: string): EStatusOption => ({
  text: MaintenanceRecurringStatusI18n[status],
  color,
  icon,
});

export const maintenanceRecurringEStatus: Record<MaintenanceRecurringStatus, EStatusOption> = {
  [MaintenanceRecurringStatus.Active]: badge(MaintenanceRecurringStatus.Active, 'primary', 'ri-stack-fill'),
  [MaintenanceRecurringStatus.Future]: badge(MaintenanceRecurringStatus.Future, 'info', 'ri-timer-line'),
  [MaintenanceRecurringStatus.Ended]: badge(MaintenanceRecurringStatus.Ended, 'master', 'ri-indeterminate-circle-fill'),
};

export const recurringRequestFrequencyI18n: Record<Frequency, string> = {
  [Frequency.Weekly]: $localize`Weekly`,
  [Frequency.TwoWeekly]: $localize`Every two weeks`,
  [Frequency.Monthly]: $localize`Monthly`,
  [Frequency.Quarterly]: $localize`Quarterly`,
  [Frequency.Semiannually]: $localize`Semi-annually`,
  [Frequency.Annually]: $localize`Annually`,
  [Frequency.EveryTwoMonth]: $localize`Every two months`,
  [Frequency.EveryTwoYears]: $localize`Every two years`,
};

/** From the most frequent on, which isn't the order of their numbers. */
export const recurringRequestFrequencyOptions: SelectOption<Frequency>[] = [
  Frequency.Weekly,
  Frequency.TwoWeekly,
  Frequency.Monthly,
  Frequency.EveryTwoMonth,
  Frequency.Quarterly,
  Frequency.Semiannually,
  Frequency.Annually,
  Frequency.EveryTwoYears,
].map((key) => ({ key, value: recurringRequestFrequencyI18n[key] }));

export const reminderDayOffsetI18n: Record<ReminderDayOffset, string> = {
  [ReminderDayOffset.SameDay]: $localize`Same day`,
  [ReminderDayOffset.FiveDays]: $localize`5 days`,
  [ReminderDayOffset.TenDays]: $localize`10 days`,
  [ReminderDayOffset.FifteenDays]: $localize`15 days`,
  [ReminderDayOffset.ThirtyDays]: $localize`30 days`,
  [ReminderDayOffset.FortyFiveDays]: $localize`45 days`,
};

/** A request is posted after the one before. */
const longest: Partial<Record<Frequency, ReminderDayOffset>> = {
  [Frequency.Weekly]: ReminderDayOffset.FiveDays,
  [Frequency.TwoWeekly]: ReminderDayOffset.TenDays,
  [Frequency.Monthly]: ReminderDayOffset.ThirtyDays,
};

export class MaintenanceRecurringHelper {
  /** How long before each service its request can be posted. */
  static getRecurringOptions(frequency: Frequency): SelectOption<ReminderDayOffset>[] {
    // Frequencies that `longest` doesn't name get the greatest offset, so Quarterly keeps all six
    // options.
    const most = longest[frequency] ?? ReminderDayOffset.FortyFiveDays;
    // Object.entries hands out keys as strings, so they are turned back into numbers to match the
    // enum. Integer keys come in ascending order, which puts the options from 0 to 45 days.
    const offsets = Object.entries(reminderDayOffsetI18n).map(([key, value]) => ({ key: Number(key) as ReminderDayOffset, value }));
    // The limit itself is included: Weekly, with 5, leaves 0 and 5, and Monthly, with 30, drops
    // only 45.
    return offsets.filter(({ key }) => key <= most);
  }
}

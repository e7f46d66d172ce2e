/*
 * Provides the schedule controls and the request body that the create modal and the wizard have in
 * common. The days in advance come from the caller when given, and otherwise from the user's
 * settings; the injection happens only in that second case, and a given 0 is kept. For the body,
 * text is renamed to description and the other fields pass through unchanged.
 */
import { inject } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { type MaintenanceRecurringBody, RecurringRequestFrequency, type ReminderDayOffset } from '../../api/maintenance-recurring';
import { daysBeforeOf } from '../../settings/api/maintenance-settings';

const { required } = Validators;

/** When the service is due: for `maintenance-recurring-schedule`. Where things can be injected. */
export const scheduleControls = (daysBefore?: ReminderDayOffset) => ({
  next_date: new FormControl<string | null>(null, required),
  end_date: new FormControl<string | null>(null, required),
  period: new FormControl(RecurringRequestFrequency.Annually, { nonNullable: true, validators: required }),
  days_before: new FormControl(daysBefore ?? daysBeforeOf(inject(UserService).settings()), {
    nonNullable: true,
    validators: required,
  }),
});

/**
 * Derived from the function, so a control added there is known to the schedule component without a
 * second declaration.
 */
export type ScheduleControls = ReturnType<typeof scheduleControls>;

/** The fields have the names of a request. */
export const bodyOf = <Entered extends object>({ text, ...entered }: Entered & { text: string | null }) =>
  ({ ...entered, description: text }) as unknown as MaintenanceRecurringBody;

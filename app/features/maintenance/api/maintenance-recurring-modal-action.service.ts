/*
 * Opens the dialogs that create, end or delete a series, and passes on what they answer. Creating
 * has a dialog of its own; ending and deleting share one, which `confirm` fills with a question
 * made of texts and a `send` callback. Dialog components are loaded by dynamic import when a
 * method is called, so pages that merely inject this service don't load them up front.
 */
import { Injectable, inject } from '@angular/core';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { SeriesQuestion } from '../recurring/dialogs/maintenance-recurring-confirm-modal.component';
import {
  type MaintenanceRecurring,
  type MaintenanceRecurringBody,
  MaintenanceRecurringStatusHelper,
  type ReminderDayOffset,
} from './maintenance-recurring';
import { MaintenanceRecurringApi } from './maintenance-recurring.api';

/** What is known before the dialog opens. */
export interface MaintenanceRecurringData {
  categoryId?: number | null;
  title?: string;
  description?: string | null;
  days_before?: ReminderDayOffset;
  /** Where it is, and what it is for. It is sent along. */
  meta: Pick<MaintenanceRecurringBody, 'property_id' | 'unit_id' | 'equipment_id' | 'maintenance_request_id'>;
}

/** The dialogs of series, for whatever pages have to do with them. Nothing when the user has thought better of it. */
@Injectable({ providedIn: 'root' })
export class MaintenanceRecurringModalActionService {
  private readonly dialogAction = inject(DialogActionService);
  private readonly maintenanceRecurringApi = inject(MaintenanceRecurringApi);

  create(
    data: MaintenanceRecurringData,
    message = $localize`Recurring request has been created`,
  ): Promise<MaintenanceRecurring | undefined> {
    // The promise of the component goes to `ask` without being awaited here, so loading the code
    // and opening the dialog are both left to `ask`.
    const dialog = import('../recurring/dialogs/maintenance-recurring-create-modal.component').then(
      (file) => file.MaintenanceRecurringCreateModalComponent,
    );
    return this.dialogAction.ask(dialog, data, message);
  }

  end(id: string): Promise<MaintenanceRecurring | undefined> {
    return this.confirm($localize`Recurring request has been ended`, {
      title: $localize`End recurring request`,
      text: $localize`All the future requests in this series will be not posted. All published requests in this series will remain. The recurring posting will be ended.`,
      consent: $localize`Yes, I'm sure`,
      button: $localize`Confirm`,
      // A callback, not a call: building the question sends nothing, and the series ends only once
      // `send` is run.
      send: () => this.maintenanceRecurringApi.end(id),
    });
  }

  /** Answers with the id. */
  delete({ id, meta }: Pick<MaintenanceRecurring, 'id' | 'meta'>): Promise<string | undefined> {
    // An ended series has no posting left to stop, so its text speaks of the published requests
    // alone. Active and Future both get the longer one.
    return this.confirm($localize`Recurring request has been deleted`, {
      title: $localize`Delete recurring request`,
      text: MaintenanceRecurringStatusHelper.isEnded(meta.status)
        ? $localize`All the published requests in this series will be deleted, with your own invoices for them.`
        : $localize`The recurring posting will stop and all the published requests in this series will be deleted, with your own invoices for them.`,
      consent: $localize`Delete this recurring request`,
      button: $localize`Delete`,
      isDanger: true,
      // The API's own answer is replaced by the id, so the caller learns which series to drop from
      // a list and can tell a deletion from undefined.
      send: () => this.maintenanceRecurringApi.delete(id).then(() => id),
    });
  }

  /**
   * `Answer` follows from what `send` resolves to: the series for `end`, the id for `delete`.
   */
  private async confirm<Answer>(message: string, question: SeriesQuestion<Answer>): Promise<Answer | undefined> {
    const dialog = import('../recurring/dialogs/maintenance-recurring-confirm-modal.component').then(
      (file) => file.MaintenanceRecurringConfirmModalComponent,
    );
    // The cast isn't checked at run time. It holds as long as the dialog answers with the result
    // of `send`, so the two have to be changed together.
    return (await this.dialogAction.ask(dialog, question, message)) as Answer | undefined;
  }
}

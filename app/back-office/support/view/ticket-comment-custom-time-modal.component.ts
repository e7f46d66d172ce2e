/*
 * Asks when a reply is to be sent and hands the time to the `save` function of the opener. The
 * form holds it as text in the zone of DateFormatService, and the line below the picker shows the
 * same moment in the zone of the client. It starts with the time set before or, without one, with
 * the earliest possible.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { TicketLimits } from '@app/features/support/api/ticket-terms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { TicketScheduleHelper } from '../api/ticket-schedule.helper';
import { ReceiverTimeComponent } from './receiver-time.component';

const PATTERN = 'MM/dd/yyyy HH:mm';

interface ScheduledReply {
  /**
   * Without a time zone, ReceiverTimeComponent falls back to the zone of DateFormatService, so the
   * chosen time is shown unshifted.
   */
  client: { name: string; time_zone?: string | null };
  /** Of a reply that waits for its time already. */
  sendAt?: string | null;
  /**
   * Gets the text as the form holds it, in PATTERN and in the zone of DateFormatService, not in
   * UTC.
   */
  save: (sendAt: string) => Promise<unknown>;
}

/** When a reply shall reach its user. */
@Component({
  selector: 'ticket-comment-custom-time-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, ReceiverTimeComponent],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Schedule comment</modal-title>
      <modal-body>
        <div class="grid-form">
          <p i18n>You can schedule the ticket comment for later.</p>
          <pickline-date-time-picker
            data-test="schedule-ticket"
            formControlName="send_at"
            i18n-label
            label="Date & time"
            name="send_at"
            validationField
            [min]="earliest"
          />
          <receiver-time [client]="modalRef.data.client" [value]="sendAt()" />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Schedule</button>
      </modal-footer>
    </form>
  `,
})
export class TicketCommentCustomTimeModalComponent extends ModalBase<ScheduledReply, true> {
  /**
   * Stands first, since the initializers below need it.
   */
  private readonly zone = inject(DateFormatService).timeZone;
  /**
   * Worked out once, when the dialog opens. With a wait of 15 minutes, 10:33:27 would give 10:50.
   */
  protected readonly earliest = TicketScheduleHelper.getMinTimeForSchedule(TicketLimits.MINIMUM_WAITING_MINUTES, this.zone).format(PATTERN);
  /**
   * The stored time is read as UTC and moved into the zone of the form: six hours behind, 18:00
   * becomes 12:00.
   */
  private readonly former = this.modalRef.data.sendAt
    ? toDateTime(this.modalRef.data.sendAt).utcToZonedTime(this.zone).format(PATTERN)
    : this.earliest;
  protected readonly form = new FormGroup({
    send_at: new FormControl(this.former, { nonNullable: true, validators: Validators.required }),
  });
  /**
   * `valueChanges` is silent until the first change, so the initial value is what fills the
   * receiver's time at the start.
   */
  protected readonly sendAt = toSignal(this.form.controls.send_at.valueChanges, { initialValue: this.former });
  protected readonly save = () => this.modalRef.data.save(this.form.getRawValue().send_at);
}

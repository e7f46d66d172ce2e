/*
 * Shows the reports on a listing or a profile one below the other, in a dialog that offers nothing
 * but closing. The action services map their own reports to `ShownReport` before opening it, so
 * one dialog serves both and needs to know neither.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';

/** What a visitor has reported, of whatever it was. */
export interface ShownReport {
  created_at: string;
  /**
   * Set for profile reports and absent for listing reports, where the email then stands alone.
   */
  name?: string;
  email: string;
  /**
   * Already a readable label: the callers look up the code, and the template prints this as it is.
   */
  reason: string;
  /**
   * Interpolated as plain text, so markup in it shows literally, while `pre-line` keeps its line
   * breaks.
   */
  text: string;
}

/**
 * The reports carry no id in this shape, so the loop tracks them by index, and two identical
 * reports both appear.
 */
@Component({
  selector: 'report-details-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, ModalModule],
  template: `
    <div modal>
      <modal-title i18n>Details</modal-title>
      <modal-body>
        @for (report of reports; track $index) {
          <section>
            <dl>
              <dt data-test="dialog-date-title" i18n>Date:</dt>
              <dd data-test="dialog-date">{{ report.created_at | dateFormat: 'date' }}</dd>
              <dt data-test="dialog-reported-by-title" i18n>Reported by:</dt>
              <dd data-test="dialog-reported-by">
                @if (report.name) {
                  {{ report.name }}<br />
                }
                {{ report.email }}
              </dd>
              <dt data-test="dialog-reason-title" i18n>Reason:</dt>
              <dd data-test="dialog-reason">{{ report.reason }}</dd>
            </dl>
            <p data-test="dialog-details">{{ report.text }}</p>
          </section>
        }
      </modal-body>
      <modal-footer><button btn i18n modalClose type="button">Ok, got it!</button></modal-footer>
    </div>
  `,
  styles: `
    section + section {
      margin-top: var(--space-4);
      padding-top: var(--space-4);
      border-top: 1px solid var(--line);
    }

    dl {
      display: grid;
      grid-template-columns: auto 1fr;
      gap: var(--space-1) var(--space-3);
      margin: 0 0 var(--space-3);
    }

    dt {
      color: var(--muted);
      font-weight: 400;
    }

    dd {
      margin: 0;
      color: var(--ink);
      overflow-wrap: anywhere;
    }

    p {
      margin: 0;
      white-space: pre-line;
    }
  `,
})
export class ReportDetailsModalComponent extends ModalBase<readonly ShownReport[]> {
  /**
   * A plain field, read once when the dialog is created. The callers pass a newly mapped array, so
   * a later reload of the list does not alter an open dialog.
   */
  protected readonly reports = this.modalRef.data;
}

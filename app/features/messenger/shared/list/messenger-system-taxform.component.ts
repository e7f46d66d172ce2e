/*
 * Draws a system message that carries a tax form: a titled card in the common list row, with a
 * button that downloads the form. The title comes from the report labels, not from the message or
 * its file name. The first file of the message is taken as the form, and further ones are ignored.
 * When the message has no files, the card still shows its title but has no button.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportType } from '@app/features/reports/api/report-type';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import type { Message } from '../../api/message';
import { MessengerListItemBaseComponent } from './messenger-list-item-base.component';

/** A tax form from the landlord. */
@Component({
  selector: 'messenger-system-taxform',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, MessengerListItemBaseComponent],
  template: `
    <messenger-list-item-base [message]="message()">
      <article data-test="messenger-tax-form">
        <i aria-hidden="true" class="ri-file-marked-line"></i>
        <h3 data-test="name">{{ title }}</h3>
        @if (message().files[0]; as file) {
          <button data-test="view" i18n link type="button" (click)="files.download(file)">view</button>
        }
      </article>
    </messenger-list-item-base>
  `,
  styles: `
    article {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      gap: var(--space-1) var(--space-3);
      align-items: center;
      width: min(420px, 100%);
      margin-top: var(--space-1);
      padding: var(--space-3) var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
      background: var(--surface);
    }

    i {
      grid-row: 1 / span 2;
      color: var(--master);
      font-size: 28px;
    }

    h3 {
      font-size: var(--text-md);
      font-weight: 600;
    }

    button {
      justify-self: start;
    }
  `,
})
export class MessengerSystemTaxformComponent {
  readonly message = input.required<Message>();

  /**
   * The download service, not the files of the message, which the template reads from
   * `message().files`.
   */
  protected readonly files = inject(FileDownloadService);
  /**
   * Read once when the component is created.
   */
  protected readonly title = reportTypeI18n[ReportType.TaxForm];
}

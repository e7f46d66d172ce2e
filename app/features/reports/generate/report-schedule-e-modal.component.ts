/*
 * Explains Schedule E in a dialog and lists which system categories and subcategories belong to
 * each of its lines. Whoever opens the dialog hands the lines in as its data; they are turned into
 * rows once, and the template draws one table body per line. The column headings appear on desktop
 * only.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { ScheduleECategory } from '../api/schedule-e';

/** Which categories stand on which line of the tax form. */
@Component({
  selector: 'report-generate-schedule-e-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <modal>
      <modal-title i18n>Schedule E</modal-title>
      <modal-body>
        <p i18n>
          The Schedule E (Form 1040) is used in the USA to report income or loss from rental real estate. When the Schedule E option is
          enabled in the Tax Preparation report, the Expense section of the report is configured. Only those expense categories required by
          the IRS in the Schedule E (Form 1040) are displayed. Expense categories from the Accounting tool are associated with Schedule E
          categories in the following way below.
        </p>
        @if (lines.length) {
          <table>
            @if (isDesktop()) {
              <thead>
                <tr>
                  <th i18n scope="col">Schedule E category</th>
                  <th i18n scope="col">System categories</th>
                  <th i18n scope="col">Subcategories</th>
                </tr>
              </thead>
            }
            @for (line of lines; track line.name) {
              <tbody>
                @for (category of line.categories; track category.name) {
                  <tr>
                    @if ($first) {
                      <th scope="rowgroup" [attr.rowspan]="line.categories.length">{{ line.name }}</th>
                    }
                    <td>{{ category.name }}</td>
                    <td>{{ category.subcategories }}</td>
                  </tr>
                }
              </tbody>
            }
          </table>
        }
      </modal-body>
    </modal>
  `,
  styles: `
    table {
      width: 100%;
      margin-top: var(--space-4);
      border-collapse: collapse;
    }

    th,
    td {
      padding: var(--space-2);
      border-bottom: 1px solid var(--line);
      text-align: start;
      vertical-align: top;
    }

    th {
      font-weight: 600;
    }
  `,
})
export class ReportScheduleEModalComponent extends ModalBase<readonly ScheduleECategory[]> {
  /**
   * Kept uncalled, so that the template asks for the current answer each time it is checked.
   */
  protected readonly isDesktop = inject(MediaService).isDesktop;
  /**
   * Turns each record of categories into a list the template can loop over: `{ Repairs: ['Roof',
   * 'Paint'] }` becomes `{ name: 'Repairs', subcategories: 'Roof, Paint' }`, and an empty list
   * leaves a blank cell. This happens once, at creation, so the data must be complete when the
   * dialog opens. The line's name is drawn with its first category and spans as many rows as there
   * are categories. Names also serve as keys for tracking, so they should differ within a list.
   */
  protected readonly lines = this.modalRef.data.map(({ categories, name }) => ({
    name,
    categories: Object.entries(categories).map(([system, below]) => ({ name: system, subcategories: below.join(', ') })),
  }));
}

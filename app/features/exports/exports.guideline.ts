/*
 * Shows the export directive at work on a small page with a search field and two buttons. Both
 * buttons take the same form value as their filter and differ only in the kind of file, so a click
 * on either exports the properties under the current search.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { ExportCsvType } from './api/export.api';
import { ExportCsvDirective } from './shared/export-csv.directive';

@Component({
  selector: 'guideline-exports',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ExportCsvDirective, PicklineInputComponent, ReactiveFormsModule],
  template: `
    <section>
      <h2>A list as a spreadsheet</h2>
      <p>With the rows that the list shows under its filter. Here they are the landlord's properties.</p>
      <form [formGroup]="filter">
        <pickline-input formControlName="search" label="Search" />
        <button
          btn-default
          color="neutral"
          data-test="csv"
          size="sm"
          type="button"
          [exportCsv]="Type.Properties"
          [exportCsvFilter]="filter.value"
        >
          CSV
        </button>
        <button
          btn-default
          color="neutral"
          data-test="xlsx"
          size="sm"
          type="button"
          [exportCsv]="Type.PropertiesXlsx"
          [exportCsvFilter]="filter.value"
        >
          XLSX
        </button>
      </form>
    </section>
  `,
  styles: `
    form {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      align-items: center;
    }

    pickline-input {
      flex: 0 1 320px;
    }
  `,
})
export default class ExportsGuideline {
  /**
   * A template reaches only the members of its class, so the enum has to be one of them.
   */
  protected readonly Type = ExportCsvType;
  /**
   * Starts as null, which the directive leaves out: an untouched form sends `{}`, and a search for
   * 'rent' sends `{ search: 'rent' }`.
   */
  protected readonly filter = new FormGroup({ search: new FormControl<string | null>(null) });
}

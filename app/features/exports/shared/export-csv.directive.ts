/*
 * Turns a click on its host into an export: it posts the filter for the given kind of list and
 * hands the answer to `ExportService`, which shows the progress and saves the file.
 */
import { Directive, inject, input } from '@angular/core';
import { ObjectHelper } from '@app/core/model/object.helper';
import { ExportApi, type ExportCsvType } from '../api/export.api';
import { ExportService } from '../api/export.service';

/** A click saves the whole list as a spreadsheet, under the filter that it has. */
@Directive({ selector: '[exportCsv]', host: { '(click)': 'export()' } })
export class ExportCsvDirective {
  readonly type = input.required<ExportCsvType>({ alias: 'exportCsv' });
  readonly filter = input<object | null>({}, { alias: 'exportCsvFilter' });

  private readonly exportApi = inject(ExportApi);
  private readonly exportService = inject(ExportService);

  protected async export(): Promise<void> {
    // A null filter counts as an empty one. If the request fails, `begin` is not reached and no
    // download is listed.
    this.exportService.begin(await this.exportApi.csv(this.type(), ObjectHelper.getObjectWithoutNulls(this.filter() ?? {})));
  }
}

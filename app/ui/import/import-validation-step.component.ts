/*
 * Builds the table in which the rows of an import are checked, corrected and deleted. The config
 * supplies the data columns, the labels and the edit dialog, while ImportActionService carries out
 * updates and deletions. After either one succeeds the rows are reloaded, so the table shows what
 * the host answers and nothing is patched locally. A row that is still being checked can be
 * neither ticked nor edited.
 */
import { ChangeDetectionStrategy, Component, Injector, computed, inject, input } from '@angular/core';
import { BtnDefaultDirective } from '../buttons/btn-default.directive';
import { LinkDirective } from '../buttons/link.directive';
import { MenuModule } from '../display/menu/menu.module';
import type { EStatusOptions } from '../display/status/e-status-options';
import { Selection } from '../patterns/list/selection';
import { ListPageModule } from '../patterns/list/list-page.module';
import { type RowTable, drawnBy } from '../patterns/table/column';
import { ColumnTableComponent } from '../patterns/table/column-table.component';
import { LoadingService } from '../services/progress/loading.service';
import { ImportActionService } from './import-action.service';
import { IMPORT_CONFIG, labelOf } from './import-config';
import { ImportEditComponent, ImportFaultsComponent } from './import-cells';
import { ImportRowStatus } from './import-record';
import type { ImportRows } from './import-rows';
import type { Import, ImportRow } from './import.api';

const { Validating, Valid, Invalid } = ImportRowStatus;

/** The rows of the file as they were understood. Wrong ones are corrected or deleted here. */
@Component({
  selector: 'import-validation-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ColumnTableComponent, LinkDirective, ListPageModule, MenuModule],
  templateUrl: './import-validation-step.component.html',
  styleUrl: './import-validation-step.component.css',
})
export class ImportValidationStepComponent {
  readonly import = input.required<Import>();
  /**
   * Owned by the parent. This step reads it and calls reload, but does not create it.
   */
  readonly rows = input.required<ImportRows>();

  private readonly config = inject(IMPORT_CONFIG);
  private readonly importActionService = inject(ImportActionService);
  private readonly injector = inject(Injector);
  private readonly loadingService = inject(LoadingService);

  protected readonly sizes = [10, 25, 50, 100];
  /**
   * Has to stand above table: fields are initialised in order, and the status column reads this
   * object at once. The same holds for config.
   */
  private readonly statuses: EStatusOptions = {
    [Validating]: { text: $localize`Checking`, color: 'progress' },
    [Valid]: { text: $localize`Valid`, color: 'primary', icon: 'ri-checkbox-circle-fill' },
    [Invalid]: { text: $localize`Error`, color: 'danger', icon: 'ri-close-circle-fill' },
  };
  protected readonly texts = {
    empty: $localize`No rows`,
    description: $localize`All rows of the file have been deleted.`,
    failed: $localize`The rows could not be loaded`,
  };

  /**
   * Number, status and edit are fixed; the columns of the config are spread between them once, at
   * creation. The detail is null unless a row is invalid, so only invalid rows hand faults to the
   * component below them.
   */
  protected readonly table: RowTable<ImportRow> = {
    columns: [
      { title: '#', text: ({ row_number }) => row_number, width: '70px', card: 'none' },
      { title: $localize`Status`, key: 'status', status: ({ status }) => status, options: this.statuses, sort: 'status' },
      ...this.config.columns.map(({ title, value }) => ({ title, text: ({ mapped_data }: ImportRow) => value(mapped_data) as string })),
      {
        title: $localize`Edit`,
        width: '70px',
        cell: drawnBy(ImportEditComponent, (row: ImportRow) => ({ isBusy: row.status === Validating, edit: () => this.edit(row) })),
        card: 'corner',
      },
    ],
    detail: drawnBy(ImportFaultsComponent, (row: ImportRow) => (row.status === Invalid ? { faults: this.faultsOf(row) } : null)),
    // Built from the position in the file, not from the id: row 2 has the key "row-2".
    key: ({ row_number }) => `row-${row_number}`,
    ticksAll: true,
  };

  /**
   * Made anew when the rows input hands over another object. The predicate turns down rows that
   * are still being checked.
   */
  protected readonly selection = computed(() => new Selection(this.rows(), ({ status }) => status !== Validating));

  /**
   * Takes the ids of the ticked rows at the moment of the call. A falsy answer from the service
   * leaves the table as it is, without a reload.
   */
  protected async delete(): Promise<void> {
    if (
      await this.importActionService.delete(
        this.import().id,
        this.selection()
          .rows()
          .map(({ id }) => id),
      )
    )
      this.rows().reload();
  }

  private async edit(row: ImportRow): Promise<void> {
    // The config yields the dialog as a promise, and the loader covers the wait for it. The
    // injector of this step is then handed on to the service together with the dialog and the row.
    const dialog = await this.loadingService.withLoader(this.config.editRow());
    if (await this.importActionService.update(dialog, row, this.injector)) this.rows().reload();
  }

  /** What the user has to correct before the import starts. */
  private faultsOf({ errors }: ImportRow): { label: string; text: string }[] {
    // All messages of a field are joined here: ['Unknown.', 'Too long.'] becomes "Unknown. Too
    // long."
    return Object.entries(errors).map(([key, texts]) => ({ label: labelOf(this.config, key), text: texts.join(' ') }));
  }
}

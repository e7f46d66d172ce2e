import { ChangeDetectionStrategy, Component, Injector, computed, inject, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '../buttons/btn-default.directive';
import { BtnIconDirective } from '../buttons/btn-icon.directive';
import { LinkDirective } from '../buttons/link.directive';
import { MenuModule } from '../display/menu/menu.module';
import type { EStatusOptions } from '../display/status/e-status-options';
import { ControlCheckboxComponent } from '../forms/checkbox/control-checkbox.component';
import { TableCellAlignDirective, TableRowIsActiveDirective, TableTitleDirective } from '../lists/table/table-pieces';
import { TableSortDirective } from '../lists/table/table-sort';
import { TableStatusComponent } from '../lists/table/table-status.component';
import { TableComponent } from '../lists/table/table.component';
import { Selection } from '../patterns/list/selection';
import { ListPageModule } from '../patterns/list/list-page.module';
import { LoadingService } from '../services/progress/loading.service';
import { ViewholderPipe } from '../services/text/viewholder.pipe';
import { ImportActionService } from './import-action.service';
import { IMPORT_CONFIG, labelOf } from './import-config';
import { ImportRowStatus } from './import-record';
import type { ImportRows } from './import-rows';
import type { Import, ImportRow } from './import.api';

const { Validating, Valid, Invalid } = ImportRowStatus;

/** The rows of the file as they were understood. Wrong ones are corrected or deleted here. */
@Component({
  selector: 'import-validation-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnIconDirective,
    ControlCheckboxComponent,
    FormsModule,
    LinkDirective,
    ListPageModule,
    MenuModule,
    TableCellAlignDirective,
    TableComponent,
    TableRowIsActiveDirective,
    TableSortDirective,
    TableStatusComponent,
    TableTitleDirective,
    ViewholderPipe,
  ],
  templateUrl: './import-validation-step.component.html',
  styleUrl: './import-validation-step.component.css',
})
export class ImportValidationStepComponent {
  readonly import = input.required<Import>();
  readonly rows = input.required<ImportRows>();

  private readonly config = inject(IMPORT_CONFIG);
  private readonly importActionService = inject(ImportActionService);
  private readonly injector = inject(Injector);
  private readonly loadingService = inject(LoadingService);

  protected readonly columns = this.config.columns;
  protected readonly sizes = [10, 25, 50, 100];
  protected readonly Validating = Validating;
  protected readonly Invalid = Invalid;
  protected readonly statuses: EStatusOptions = {
    [Validating]: { text: $localize`Checking`, color: 'progress' },
    [Valid]: { text: $localize`Valid`, color: 'primary', icon: 'ri-checkbox-circle-fill' },
    [Invalid]: { text: $localize`Error`, color: 'danger', icon: 'ri-close-circle-fill' },
  };
  protected readonly texts = {
    empty: $localize`No rows`,
    description: $localize`All rows of the file have been deleted. Go back to choose another file.`,
    failed: $localize`The rows could not be loaded`,
  };

  protected readonly selection = computed(() => new Selection(this.rows(), ({ status }) => status !== Validating));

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

  protected async edit(row: ImportRow): Promise<void> {
    const dialog = await this.loadingService.withLoader(this.config.editRow());
    if (await this.importActionService.update(dialog, row, this.injector)) this.rows().reload();
  }

  /** What the user has to correct before the import starts. */
  protected faultsOf({ errors }: ImportRow): { label: string; text: string }[] {
    return Object.entries(errors).map(([key, texts]) => ({ label: labelOf(this.config, key), text: texts.join(' ') }));
  }
}

/*
 * Lists the elements held under one configuration key and lets staff add, edit and delete them.
 * The rows are derived from the config input and aren't changed here. The modal and the delete
 * action each write through changeConfig, and the saved output then asks the parent for a fresh
 * configuration, which brings the new rows. The row actions are told of through the component's
 * ActionEventService, whereas the add button stands outside the table and emits saved by itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import type { ConfigurationMap } from '../api/company-configuration';
import type { CompanyElements } from '../api/company-fields';
import { valueAt } from '../api/company-tree';
import { CompanyApi } from '../api/company.api';

/** What each phone app has for itself. */
@Component({
  selector: 'company-elements',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, ColumnTableComponent, PanelMainPlaceholderComponent, SettingsModule],
  providers: [ActionEventService],
  template: `
    <settings-fieldset>
      <settings-fieldset-header>
        <settings-fieldset-title data-test="title">{{ elements().title }}</settings-fieldset-title>
        <settings-fieldset-description data-test="description">{{ elements().description }}</settings-fieldset-description>
      </settings-fieldset-header>
      <settings-fieldset-body>
        @if (rows().length) {
          <column-table [rows]="rows()" [table]="table" />
        } @else {
          <panel-main-placeholder>{{ elements().texts.empty }}</panel-main-placeholder>
        }
        <button btn data-test="add-new-app-button" icon="ri-add-line" type="button" (click)="add()">{{ elements().texts.add }}</button>
      </settings-fieldset-body>
    </settings-fieldset>
  `,
  styles: `
    button {
      margin-top: var(--space-4);
    }
  `,
})
export class CompanyElementsComponent {
  readonly company = input.required<string>();
  readonly config = input.required<ConfigurationMap>();
  readonly elements = input.required<CompanyElements>();
  readonly saved = output();

  private readonly companyApi = inject(CompanyApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);

  /**
   * A key without an entry, or with null as its value, counts as an empty list and brings up the
   * placeholder.
   */
  protected readonly rows = computed(() => (this.config()[this.elements().key]?.value ?? []) as object[]);
  /**
   * The functions in here read the inputs when they are called and not when this object is made,
   * which is before the inputs are set.
   */
  protected readonly table: RowTable<object> = {
    columns: [{ title: $localize`Name`, text: (item) => this.nameOf(item) }],
    actions: (item) => [
      { label: $localize`Edit`, icon: 'ri-pencil-line', type: 'edit', run: () => this.edit(item) },
      { label: $localize`Delete`, icon: 'ri-delete-bin-line', type: 'delete', isDanger: true, run: () => this.delete(item) },
    ],
  };

  /**
   * The service comes from this component's own providers, so each list on a page has its own and
   * hears nothing of the actions in another.
   */
  constructor() {
    inject(ActionEventService).action$.subscribe(() => this.saved.emit());
  }

  /**
   * Calling edit without an item opens the modal for a new element. When the answer is false,
   * nothing is emitted and the page doesn't reload.
   */
  protected async add(): Promise<void> {
    if (await this.edit()) this.saved.emit();
  }

  /**
   * Gives the id as text, which serves both as the name in the table and as the mark by which
   * delete knows an element. The ids 7 and "7" therefore count as the same.
   */
  private nameOf(item: object): string {
    return String(valueAt(item, this.elements().idKey));
  }

  /**
   * The modal is imported on demand, so its code loads when somebody first opens it. The promise
   * is passed on without waiting for it here. The item decides the text for success as well as
   * what the modal does.
   */
  private edit(item?: object): Promise<boolean> {
    const { added, updated } = this.elements().texts;
    const dialog = import('./company-element-modal.component').then((file) => file.CompanyElementModalComponent);
    return this.dialogAction.run(dialog, { company: this.company(), elements: this.elements(), item }, item ? updated : added);
  }

  private async delete(item: object): Promise<boolean> {
    const { key, question, texts } = this.elements();
    // Taken once, so the question that staff confirm and the filter below speak of the same
    // element.
    const name = this.nameOf(item);
    return !!(await this.confirmAction.run({
      title: $localize`You're about to delete this`,
      description: question(name),
      // Filters the list as it is read at that moment, so elements that were added since the page
      // loaded stay. Elements are compared by name and not by reference, since the fresh list
      // holds other objects than the table. Of "a", "b" and "c", deleting "b" sends back "a" and
      // "c".
      send: () => this.companyApi.changeConfig<object[]>(this.company(), key, (held) => held.filter((each) => this.nameOf(each) !== name)),
      success: texts.deleted,
    }));
  }
}

/*
 * Adds or edits one element of a list that is stored as a single configuration value. Each control
 * is named by the path of its value inside the element; valueAt fills the controls and withValue
 * puts their values back on saving. The element then takes its place in a freshly read list, which
 * changeConfig sends back whole. When the form reports that it was sent, the modal closes with
 * true.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { BackendValidationMapper } from '@app/ui/forms/validation/validators/backend-validation-mapper';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { CompanyElements } from '../api/company-fields';
import { valueAt, withValue } from '../api/company-tree';
import { CompanyApi, renameErrors } from '../api/company.api';
import { CompanyFieldComponent } from './company-field.component';

export interface EditedElement {
  company: string;
  elements: CompanyElements;
  /** Nothing to add one. */
  item?: object;
}

/** One element of a list: a client, or a project. */
@Component({
  selector: 'company-element-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CompanyFieldComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title>{{ title }}</modal-title>
      <modal-body>
        <div class="grid-form">
          @for (field of fields; track field[0]) {
            <company-field [control]="form.controls[field[0]]!" [field]="field[1]" [key]="field[0]" />
          }
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" type="submit">{{ confirmText }}</button>
      </modal-footer>
    </form>
  `,
})
export class CompanyElementModalComponent extends ModalBase<EditedElement, true> {
  private readonly companyApi = inject(CompanyApi);
  /**
   * Must stay above the fields below, whose initializers read it in this order.
   */
  private readonly data = this.modalRef.data;

  protected readonly fields = Object.entries(this.data.elements.fields);
  protected readonly title = this.data.item ? this.data.elements.texts.edit : this.data.elements.texts.add;
  protected readonly confirmText = this.data.item ? $localize`Update` : $localize`Add`;
  /**
   * The names of the controls may contain dots, so they are looked up in form.controls by the
   * whole path. form.get would take each dot for a step into a nested group.
   */
  protected readonly form = new FormGroup<Record<string, FormControl<unknown>>>(
    Object.fromEntries(
      this.fields.map(([path, { rules = [] }]) => [
        path,
        new FormControl<unknown>(valueAt(this.data.item, path) ?? null, BackendValidationMapper.mapBackendValidation(rules)),
      ]),
    ),
  );

  protected readonly save = async () => {
    const { company, elements, item } = this.data;
    const { idKey, key } = elements;
    // Starts from the item itself, so what it holds without a field here is kept. withValue copies
    // at each step and leaves the item in the table untouched. An emptied field drops out: { id:
    // "a", name: "x" } with no name left becomes { id: "a" }.
    const entered = Object.entries(this.form.getRawValue()).reduce<object>((all, [path, value]) => withValue(all, path, value), item ?? {});
    // Set inside the callback but needed in the catch, where it is cut off the paths. With the key
    // "projects" and place 2, "projects.2.name" becomes "name", which is the name of a control.
    let place = 0;
    try {
      await this.companyApi.changeConfig<object[]>(company, key, (held) => {
        // Looks for the id that the item had when the modal opened, not the entered one, so the id
        // itself can be edited.
        const found = held.findIndex((each) => !!item && valueAt(each, idKey) === valueAt(item, idKey));
        // An element that isn't found goes to the end. In a list of three, found = 1 replaces the
        // second element, while -1 gives place 3 and a list of four.
        place = found < 0 ? held.length : found;
        return [...held.slice(0, place), entered, ...held.slice(place + 1)];
      });
    } catch (error) {
      // What is wrong with others is no business of these fields.
      renameErrors(error, (path) => (path.startsWith(`${key}.${place}.`) ? path.slice(`${key}.${place}.`.length) : path));
      throw error;
    }
  };
}

/*
 * Draws a name and a quantity field for each row of a form that the parent owns. `form-list` goes
 * through the rows and is given the limits, while each row's group is bound directly to the
 * fields, so what is typed lands in the parent's form without any output from here.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { MaintenanceConfig } from '../api/maintenance-terms';
import type { MaterialRows } from './maintenance-material.form';

/** The materials of a request, wherever they are typed. */
@Component({
  selector: 'maintenance-material-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormListComponent, FormListItemDirective, PicklineFormsModule],
  template: `
    <form-list addText="Add row" hasRows i18n-addText i18n-name name="Material" test="row" [least]="least()" [most]="most()">
      <ng-template let-index="index" let-row [formListItem]="rows()">
        <div class="grid-form" [formGroup]="row">
          <pickline-input
            class="g-col-16"
            i18n-label
            i18n-placeholder
            label="Item"
            placeholder="Type a name"
            validationField
            [attr.data-test]="'materials.' + index + '.name'"
            formControlName="name"
          />
          <pickline-number
            class="g-col-8"
            i18n-label
            isWhole
            label="Quantity"
            validationField
            [attr.data-test]="'materials.' + index + '.quantity'"
            formControlName="quantity"
          />
        </div>
      </ng-template>
    </form-list>
  `,
})
export class MaintenanceMaterialRowsComponent {
  /**
   * Has to be the very object that stands in the parent's form; a separate one would leave the
   * parent without the typed values.
   */
  readonly rows = input.required<MaterialRows>();
  /**
   * Zero lets a form go without materials; the modal for adding passes 1.
   */
  readonly least = input(0);
  /**
   * Defaults to the limit for a whole request. A parent that adds to existing materials passes
   * only what is left, such as 2 when 8 of 10 are taken.
   */
  readonly most = input(MaintenanceConfig.MAX_MATERIALS);
}

/*
 * Lists the additional occupants of the property form and draws one item form for each row. The
 * rows belong to the parent's form, so this component holds no state of its own.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { LeaseConfig } from '../../api/lease-config';
import type { LeaseClassicPropertyForm } from '../models/lease-classic-property.form';
import { LeaseClassicDependentItemFormComponent } from './lease-classic-dependent-item-form.component';

/** Who else will live there. */
@Component({
  selector: 'lease-classic-dependent',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormListComponent, FormListItemDirective, LeaseClassicDependentItemFormComponent],
  template: `
    <form-list addText="Add dependent" i18n-addText i18n-name name="Dependent" test="dependent" [most]="most">
      <ng-template let-dependent let-index="index" [formListItem]="dependents()">
        <lease-classic-dependent-item-form [index]="index" [itemForm]="dependent" />
      </ng-template>
    </form-list>
  `,
})
export class LeaseClassicDependentComponent {
  readonly parentForm = input.required<LeaseClassicPropertyForm>();

  /**
   * Worked out again when another parent form is passed in, not when a row is added: that changes
   * the control itself, which this signal doesn't notice.
   */
  protected readonly dependents = computed(() => this.parentForm().formGroup.controls.additional_occupants);
  protected readonly most = LeaseConfig.ADDITIONAL_OCCUPANTS_LIMIT;
}

/*
 * Dialog for one utility provider: category, service professional and estimated monthly cost. The
 * record in the modal data fills the controls, and without one they start empty. The controls form
 * an inner group, which recordFormGroup wraps as the only entry of a 'providers' list, so the
 * template binds two groups: the outer on the form element, the inner around the inputs.
 * Submitting goes to the save callback from the modal data.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { UserClientRole } from '@app/core/user/user-role';
import { UserClientSelectCreateDirective } from '@app/features/contacts/pickers/user-client-select-create.directive';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import type { UtilityProvider } from '../../../api/ownership';
import { PropertyFormLimits } from '../../../api/property-form-limits';
import { UtilityCategories } from '../../../api/utility-categories';
import { RecordFormComponent, recordFormGroup } from '../record-form.component';
import type { RecordFormData } from '../record-kind';

/** Who delivers what to a home, and for how much a month. */
@Component({
  selector: 'property-provider-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RecordFormComponent, UserClientSelectComponent, UserClientSelectCreateDirective],
  template: `
    <form edits recordForm [formGroup]="form" [heading]="heading" [note]="note" [send]="data.save">
      <div class="grid-form" [formGroup]="fields">
        <pickline-select
          data-test="utility"
          formControlName="utility_category_id"
          i18n-label
          label="Utility"
          validationField
          [options]="utilities"
        />
        <user-client-select
          formControlName="professional"
          i18n-label
          label="Service Pro"
          userClientSelectCreate
          userClientSelectCreateRole="professional"
          validationField
          [filter]="professionals"
        />
        <pickline-amount
          data-test="amount"
          formControlName="amount"
          i18n-label
          label="Estimated monthly cost"
          placeholder="0.00"
          validationField
          [currency]="data.currency"
        />
      </div>
    </form>
  `,
})
export class PropertyProviderModalComponent extends ModalBase<RecordFormData<UtilityProvider>, unknown> {
  protected readonly data = this.modalRef.data;
  protected readonly heading = { add: $localize`Add utility provider`, edit: $localize`Edit utility provider` };
  /**
   * Appears just while adding, since the form dialog hides it for an existing record.
   */
  protected readonly note = $localize`You can add up to ${PropertyFormLimits.providers}:count: utility providers.`;
  protected readonly utilities = UtilityCategories.utilityOptions;
  /**
   * Narrows the picker to professionals, matching the role the template sets for a contact created
   * from it.
   */
  protected readonly professionals = { roles: [UserClientRole.Professional] };

  /**
   * The record nests a whole professional, but the control holds just the id: for a provider with
   * professional 7 it starts as 7. The cost has no validator, so it may stay empty.
   */
  protected readonly fields = new FormGroup({
    utility_category_id: new FormControl(this.data.item?.utility_category_id, Validators.required),
    professional: new FormControl(this.data.item?.professional.id, Validators.required),
    amount: new FormControl(this.data.item?.amount),
  });
  protected readonly form = recordFormGroup('providers', this.data.item, this.fields);
}

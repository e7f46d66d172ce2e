import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { RequireFieldsDirective } from '@app/ui/forms/guard/require-fields.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ResidenceFormModel } from './residence.form';

/** Where somebody lives or has lived, and whom to ask about it. */
@Component({
  selector: 'residence-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  hostDirectives: [{ directive: RequireFieldsDirective, inputs: ['parentFormGroup', 'requireFields'] }],
  host: { class: 'grid-form' },
  templateUrl: './residence-fields.component.html',
})
export class ResidenceFieldsComponent {
  readonly parentFormGroup = input.required<ResidenceFormModel['formGroup']>();

  protected readonly currency = inject(UserService).user().currency;
  protected readonly value = controlValueSignal(() => this.parentFormGroup());
}

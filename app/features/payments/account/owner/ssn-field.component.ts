/*
 * Shows the number either as a masked input or, when the control it is handed is disabled, as a
 * fixed stub of stars. The component holds no value of its own: the host creates the control and
 * passes it in, so validation and the decision to disable stay with the host.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { SsnMaskDirective } from '@app/ui/forms/masks/ssn-mask.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';

/** A social security number. One that the provider has already shows as stars. */
@Component({
  selector: 'ssn-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InputModeMaskDirective, PicklineFormsModule, PicklineInputStubComponent, SsnMaskDirective],
  template: `
    @if (control().disabled) {
      <pickline-input-stub data-test="id-number" label="SSN" value="***-**-****" />
    } @else {
      <pickline-input
        autocomplete="off"
        data-test="id-number"
        inputModeMask="numeric"
        label="SSN"
        [name]="name()"
        placeholder="000-00-0000"
        ssnMask
        validationField
        [formControl]="control()"
      />
    }
  `,
  styles: ':host { display: block; min-width: 0 }',
})
export class SsnFieldComponent {
  /**
   * Disabling this control is what selects the stub, whose text is constant, so the control's
   * value is not shown there. `disabled` is a plain property and not a signal: changing it does
   * not by itself mark this OnPush component for checking.
   */
  readonly control = input.required<FormControl<string | null>>();
  /** The host's path of it. */
  readonly name = input('id_number');
}

import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { PaymentMethodHelper } from './payment-method.helper';

/** How money was paid or given back. Stands among the fields of a `grid-form`. */
@Component({
  selector: 'payment-method-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <ng-container [formGroup]="form()">
      <pickline-select
        allowClear
        class="g-col-md-12"
        data-test="method"
        formControlName="method"
        i18n-label
        label="Method"
        validationField
        [options]="options()"
      />
      @if (hasDetails()) {
        <pickline-input
          class="g-col-md-12"
          data-test="method-details"
          formControlName="method_details"
          i18n-label
          i18n-placeholder
          label="Number"
          placeholder="Of the check or money order"
          validationField
        />
      }
      @if (form().controls['details']) {
        <pickline-textarea data-test="details" formControlName="details" i18n-label label="Description" validationField />
      }
    </ng-container>
  `,
  styles: `
    :host.grid-form {
      display: contents;
    }
  `,
  host: { class: 'grid-form' },
})
export class PaymentMethodFieldsComponent {
  /** With the controls `method`, `method_details` and, where the payment has a description of its own, `details`. */
  readonly form = input.required<FormGroup>();

  private readonly value = controlValueSignal(this.form);
  /** Nobody chooses the way of a payment that came online. */
  protected readonly options = computed(() =>
    this.form().controls['method']!.disabled ? PaymentMethodHelper.getMethodOptions() : PaymentMethodHelper.getFormMethodOptions(),
  );
  protected readonly hasDetails = computed(() => PaymentMethodHelper.isRequiredMethodDetails(this.value()['method']));
}

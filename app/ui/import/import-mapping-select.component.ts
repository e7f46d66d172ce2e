/*
 * Shows one field beside a select of file columns and lets the user put a column's key into the
 * control that the parent owns. The parent passes all columns and those still free; from both, and
 * from the control's current value, the component computes what this select offers. A choice here
 * changes what is free for the other fields, so the parent has to derive `dynamicOptions` from the
 * whole form.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { PicklineInputStubComponent } from '../forms/controls/pickline-input-stub.component';
import { controlValueSignal } from '../forms/model/control-value-signal';
import type { SelectOption } from '../forms/options/select-option';
import { PicklineSelectComponent } from '../forms/select/pickline-select.component';
import { ValidationFieldDirective } from '../forms/validation/validation-field.directive';

/** A field of the system, and the column of the file that fills it. */
@Component({
  selector: 'import-mapping-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineInputStubComponent, PicklineSelectComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <pickline-input-stub [label]="'Field #' + index()" [required]="isRequired()" [value]="placeholder()" />
    <i aria-hidden="true" class="ri-arrow-right-line"></i>
    <!-- eslint-disable no-restricted-syntax -- its label is the same in each row -->
    <pickline-select
      allowClear
      i18n-label
      i18n-placeholder
      label="Map"
      placeholder="Select an option"
      validationField
      [attr.data-test]="name()"
      [name]="name()"
      [formControl]="control()"
      [options]="options()"
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr) 24px minmax(0, 1fr);
      gap: var(--space-4);
      align-items: start;
    }

    i {
      margin-top: 34px;
      font-size: 24px;
    }

    @media (max-width: 767.98px) {
      :host {
        grid-template-columns: minmax(0, 1fr) 16px minmax(0, 1fr);
        gap: var(--space-1);
      }

      i {
        margin-top: 38px;
        font-size: 16px;
      }
    }
  `,
})
export class ImportMappingSelectComponent {
  readonly control = input.required<FormControl<number | null>>();
  /** All columns. */
  readonly allOptions = input.required<readonly SelectOption<number>[]>();
  /** Those that no field has taken. */
  readonly dynamicOptions = input.required<readonly SelectOption<number>[]>();
  /** Of the field, counted from 1. */
  readonly index = input.required<number>();
  readonly name = input.required<string>();
  /** The label of the field. */
  readonly placeholder = input.required<string>();

  /**
   * The control's value as a signal, so that `options` follows each choice.
   */
  private readonly value = controlValueSignal(this.control);
  /**
   * `hasValidator` compares by reference: the control must carry `Validators.required` itself,
   * since a wrapped or composed validator would not be recognised.
   */
  protected readonly isRequired = computed(() => this.control().hasValidator(Validators.required));
  protected readonly options = computed(() => {
    // The column held here counts as taken and is missing from `dynamicOptions`, so without this
    // line the select could not show its own choice. With columns 0 to 3, 1 held here and 2 by
    // another field, the list becomes 1, 0, 3.
    const own = this.allOptions().filter(({ key }) => key === this.value());
    // `includes` compares option objects, not keys: both inputs have to share the same objects, as
    // they do when one list is filtered from the other.
    return [...own, ...this.dynamicOptions().filter((option) => !own.includes(option))];
  });
}

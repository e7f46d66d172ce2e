/*
 * Wraps two form fields so that templates outside reactive forms can bind them by value. The
 * shared base class holds an inner FormControl, which the wrapped field edits. Values from outside
 * enter through writeValue, and the user's edits leave through the callback given to
 * registerOnChange. The subclasses add only their template and, for the select, its options.
 */
import { ChangeDetectionStrategy, Component, Directive, effect, input } from '@angular/core';
import { type ControlValueAccessor, FormControl, ReactiveFormsModule } from '@angular/forms';
import type { DateRange } from './dates/date-range.helper';
import { PicklineDateRangeComponent } from './dates/pickline-date-range.component';
import type { SelectOption } from './options/select-option';
import { PicklineSelectComponent } from './select/pickline-select.component';
import type { SelectValue } from './select/select-settings';
import { ValidationFieldDirective } from './validation/validation-field.directive';

/** A field of the kit for legacy templates, which bind it by `ng-model`. */
@Directive()
abstract class LegacyField<Value> implements ControlValueAccessor {
  readonly label = input('');
  readonly name = input('');
  readonly isDisabled = input(false);
  readonly isRequired = input(false);

  protected readonly control = new FormControl<Value | null>(null);

  constructor() {
    // Follows isDisabled in both directions. Without emitEvent: false, valueChanges would fire and
    // the outer model would be told of an edit that nobody made.
    effect(() => this.control[this.isDisabled() ? 'disable' : 'enable']({ emitEvent: false }));
  }

  writeValue(value?: Value | null): void {
    // An undefined model becomes null, the control's own empty value. The write is silent because
    // valueChanges feeds onChange, which would send the model its own value back.
    this.control.setValue(value ?? null, { emitEvent: false });
  }

  registerOnChange(onChange: (value: Value | null) => void): void {
    // Passes on what the wrapped field changes; the silent writes above do not arrive here.
    this.control.valueChanges.subscribe(onChange);
  }

  registerOnTouched(): void {
    // Legacy forms show errors once they are sent.
  }
}

@Component({
  selector: 'legacy-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineSelectComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <pickline-select
      validationField
      [formControl]="control"
      [label]="label()"
      [name]="name()"
      [options]="options()"
      [required]="isRequired()"
    />
  `,
})
export class LegacySelectComponent extends LegacyField<SelectValue> {
  readonly options = input<readonly SelectOption[]>();
}

/**
 * Start and end travel as one DateRange value through the inherited control.
 */
@Component({
  selector: 'legacy-date-range',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineDateRangeComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `<pickline-date-range validationField [formControl]="control" [label]="label()" [name]="name()" [required]="isRequired()" />`,
})
export class LegacyDateRangeComponent extends LegacyField<DateRange> {}

/*
 * Lets the user pick the source of a payment from options that the parent supplies. While these
 * are loading, a placeholder stands in for the select, so nobody can choose from an incomplete
 * list.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';

/** From which money that is held an invoice is paid. */
@Component({
  selector: 'apply-from',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    @if (isLoading()) {
      <div class="skeleton-animation"></div>
    } @else {
      <pickline-select
        data-test="apply-from"
        i18n-label
        label="Apply from"
        validationField
        [formControl]="control()"
        [name]="name()"
        [options]="options()"
      />
    }
  `,
  styles: `
    .skeleton-animation {
      height: 46px;
      border-radius: var(--radius);
    }
  `,
})
export class ApplyFromComponent {
  /**
   * The parent owns the control, so its value outlasts the switch between placeholder and select.
   * Null means that nothing is chosen.
   */
  readonly control = input.required<FormControl<string | null>>();
  readonly name = input.required<string>();
  readonly options = input.required<readonly SelectOption<string>[]>();
  /** What is held isn't known yet. */
  readonly isLoading = input.required<boolean>();
}

/*
 * Shows one recipient with a field for the amount, bound to a control that the host owns. The text
 * for a missing amount is computed from the recipient, so it changes with the item. A control that
 * starts out empty is touched on init, before the user has been there.
 */
import { ChangeDetectionStrategy, Component, type OnInit, computed, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { UserClientRole } from '@app/core/user/user-role';
import { PicklineLabelStyle } from '@app/ui/forms/controls/pickline-style.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { TaxFormRecipient } from '../api/tax-form';
import { TaxFormPersonComponent } from './tax-form-person.component';

@Component({
  selector: 'tax-form-wizard-amount-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, TaxFormPersonComponent],
  template: `
    <tax-form-person [item]="item()">
      <pickline-amount
        currency="USD"
        data-test="recipient-amount"
        i18n-label
        label="Amount"
        placeholder="0.00"
        [formControl]="control()"
        [labelStyle]="labelStyle"
        [name]="name()"
        [validationField]="messages()"
      />
    </tax-form-person>
  `,
  styles: `
    pickline-amount {
      width: 260px;
      margin: 0;

      @media (max-width: 767.98px) {
        width: 100%;
      }
    }
  `,
})
export class TaxFormWizardAmountItemComponent implements OnInit {
  readonly item = input.required<TaxFormRecipient>();
  readonly control = input.required<FormControl<number | null>>();
  /** Of the host's field. */
  readonly name = input.required<string>();

  protected readonly labelStyle = PicklineLabelStyle.Inline;
  protected readonly messages = computed(() => {
    const { has_properties, role } = this.item();
    // Both must hold: an owner with has_properties set gets the text about invoices, as does
    // everybody with another role.
    const isWithoutHomes = role === UserClientRole.Owner && !has_properties;
    return {
      required: isWithoutHomes ? $localize`No assigned properties to calculate` : $localize`No invoices to calculate`,
    };
  });

  /** Why there is no amount is said before anybody looks for it. */
  ngOnInit(): void {
    // Required inputs can't be read in the constructor yet, so this waits for init. Just null
    // counts as missing: an amount of 0 leaves the control untouched.
    if (this.control().value === null) this.control().markAsTouched();
  }
}

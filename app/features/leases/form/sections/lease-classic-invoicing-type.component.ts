/*
 * Offers the invoicing types as radio cards bound to the property form. While a lease is edited or
 * renewed, the choice is settled: the list shrinks to the current type, its card is disabled and a
 * note says why. In the other modes both cards can be picked.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { LeaseInvoicingType } from '../../api/lease';
import type { LeaseClassicPropertyForm } from '../models/lease-classic-property.form';
import type { LeaseClassicMode } from '../lease-classic-mode';

/**
 * The titles are translated when this module is loaded, so translations have to be there before
 * that. Each key is compared with the form's value further down.
 */
const cards = [
  {
    key: LeaseInvoicingType.Separated,
    icon: 'ri-user-line',
    title: $localize`Tenants pay individually`,
    text: $localize`The rent amount will be split between tenants with exact portion of rent for each tenant. The system will post separate invoices.`,
    test: 'tenants-pay-individually',
  },
  {
    key: LeaseInvoicingType.Combined,
    icon: 'ri-group-line',
    title: $localize`Tenants pay jointly`,
    text: $localize`The tenants will each see one invoice with a full rental amount and will be collectively responsible for it.`,
    test: 'tenants-pay-jointly',
  },
];

/** Whether each of several tenants gets invoices of their own. That is settled once the lease runs. */
@Component({
  selector: 'lease-classic-invoicing-type',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    ReactiveFormsModule,
  ],
  template: `
    <control-radio-group
      aria-label="Invoicing type"
      i18n-aria-label
      name="roommate_invoicing_type"
      [formControl]="parentFormGroup().controls.roommate_invoicing_type"
    >
      @for (card of shown(); track card.key) {
        <control-radio-card [attr.data-test]="card.test" [disabled]="isSettled()" [key]="card.key">
          <control-radio-card-icon [class]="card.icon" />
          <control-radio-card-title>{{ card.title }}</control-radio-card-title>
          <control-radio-card-description>{{ card.text }}</control-radio-card-description>
        </control-radio-card>
      }
    </control-radio-group>
    @if (isSettled()) {
      <p>
        <i aria-hidden="true" class="ri-error-warning-line"></i>
        @if (type() === 'edit') {
          <ng-container i18n>You cannot change the invoicing type while editing the lease.</ng-container>
        } @else {
          <ng-container i18n>You cannot change the invoicing type while renewing the lease.</ng-container>
        }
      </p>
    }
  `,
  styles: `
    p {
      margin: var(--space-3) 0 0;
    }
  `,
})
export class LeaseClassicInvoicingTypeComponent {
  readonly parentFormGroup = input.required<LeaseClassicPropertyForm['formGroup']>();
  /**
   * Decides whether the type is settled, and which of the two notes is shown.
   */
  readonly type = input.required<LeaseClassicMode>();

  /**
   * Drives the filter, the disabled cards and the note alike, so a further mode that settles the
   * type has to be added here alone.
   */
  protected readonly isSettled = computed(() => this.type() === 'edit' || this.type() === 'renew');
  protected readonly shown = computed(() => {
    // The raw value includes the type even if its control is disabled. It isn't a signal, though:
    // this runs again when the group or the mode changes, so the type should be in the form before
    // the section is shown.
    const { roommate_invoicing_type } = this.parentFormGroup().getRawValue();
    // With Combined stored, an edit shows the joint card alone. A value that matches neither key
    // leaves no card.
    return this.isSettled() ? cards.filter(({ key }) => key === roommate_invoicing_type) : cards;
  });
}

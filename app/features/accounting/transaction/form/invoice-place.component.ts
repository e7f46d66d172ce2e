/*
 * Shows the fields that say where an invoice belongs, depending on the role of the contact. A
 * tenant gets a lease select, filtered by their id and bound to `item_id`; others get a property
 * select with a unit select, bound to `property_id` and `unit_id`. For an owner, `homes` narrows
 * the properties to their own and turns preselection on: an id of '12' gives a filter with owner
 * 12, while other roles give undefined and so no filter and no preselection. The host has no box
 * of its own, so its fields lie directly in the grid around it.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import { LeaseSelectComponent } from '@app/features/leases/pickers/lease-select.component';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { InvoiceFormModel } from './invoice-form.model';
import { TransactionLeaseCurrencyChangeDirective, TransactionPropertyCurrencyChangeDirective } from './transaction-change.directives';

/** Where it is that somebody pays for, or works: the lease of a tenant, or a property. Stands among the fields of a `grid-form`. */
@Component({
  selector: 'invoice-place',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LeaseSelectComponent,
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    TransactionLeaseCurrencyChangeDirective,
    TransactionPropertyCurrencyChangeDirective,
    UnitSelectComponent,
  ],
  template: `
    @let controls = form().controls;
    @if (isTenant()) {
      <lease-select
        i18n-label
        label="Lease"
        preselect
        transactionLeaseCurrencyChange
        [filter]="{ tenant_id: payer().id }"
        [formControl]="controls.item_id"
        [tenantId]="payer().id"
      />
    } @else {
      <div align="half-width" [propertyGroup]="form()">
        <property-select
          class="property-select"
          i18n-label
          label="Property"
          propertySelectCreate
          transactionPropertyCurrencyChange
          [filter]="homes()"
          [formControl]="controls.property_id"
          [preselect]="!!homes()"
        />
        <unit-select
          *propertyGroupMulti
          allowClear
          class="unit-select"
          i18n-label
          i18n-placeholder
          label="Unit"
          placeholder="All units"
          [formControl]="controls.unit_id"
        />
      </div>
    }
  `,
  styles: `
    :host.grid-form {
      display: contents;
    }
  `,
  host: { class: 'grid-form' },
})
export class InvoicePlaceComponent {
  /**
   * The group of the surrounding form itself, not a copy: the selects write straight into its
   * controls, and nothing has to be sent back through an output.
   */
  readonly form = input.required<InvoiceFormModel['formGroup']>();
  /**
   * Required, and read as soon as the template renders, so a parent has to wait with this
   * component until a contact is chosen.
   */
  readonly payer = input.required<UserClientItem>();

  /**
   * Computed from the input, so choosing a contact of another role swaps the lease select for the
   * property fields, or back, without further code.
   */
  protected readonly isTenant = computed(() => this.payer().role === UserClientRole.Tenant);
  /** Owners pay and get paid for what is theirs. */
  protected readonly homes = computed(() => (this.payer().role === UserClientRole.Owner ? { owner: Number(this.payer().id) } : undefined));
}

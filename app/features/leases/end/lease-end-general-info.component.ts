/*
 * Turns a lease into a short list of labelled facts, so that whoever ends it can see which one it
 * is. The lease comes in as an input, a computed signal derives the rows, and the facts component
 * draws them. Nothing is loaded or changed here.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { roommateInvoicingI18n } from '@app/core/model/roommate-invoicing-i18n';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Lease } from '../api/lease';
import { leaseTypeI18n } from '../api/lease-labels';

/** Which lease it is. */
@Component({
  selector: 'lease-end-general-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent],
  template: '<facts [facts]="facts()" />',
})
export class LeaseEndGeneralInfoComponent {
  readonly lease = input.required<Lease>();

  private readonly dateFormatService = inject(DateFormatService);

  protected readonly facts = computed((): Fact[] => {
    // What is read here has to be among the fields and includes of LeaseEndQuery, which loads the
    // lease for this page.
    const { lease_type, property, rent_from, rent_to, roommate_invoicing_type, unit } = this.lease();
    // The unit has a row only where PropertyHelper.isMulti holds for the property. Without
    // rent_to, the end date is neither formatted nor shown.
    return [
      { label: $localize`Property`, value: property?.name },
      { label: $localize`Unit`, value: unit?.name, isShown: PropertyHelper.isMulti(property) },
      { label: $localize`Lease Type`, value: leaseTypeI18n[lease_type] },
      { label: $localize`Lease Invoicing`, value: roommateInvoicingI18n[roommate_invoicing_type] },
      { label: $localize`Start Date`, value: this.dateFormatService.format(rent_from, 'date') },
      { label: $localize`End date`, value: rent_to && this.dateFormatService.format(rent_to, 'date'), isShown: !!rent_to },
    ];
  });
}

/*
 * Lists properties, each with a select for the bank account that receives its money, and saves a
 * choice as soon as it is made. One load joins the properties, the banks and the choices made so
 * far into rows, and each row carries its own options and its own control. From then on the
 * control does the work: a change is sent to the server, and a failed one is taken back on the
 * screen. There is no submit button and no form around the selects.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Property } from '@app/features/properties/api/property';
import { PropertyOptionQuery } from '@app/features/properties/api/property-option-query';
import { PropertyApi } from '@app/features/properties/api/property.api';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { FilterSearchComponent } from '@app/ui/patterns/list/filter/filter-search.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { forkJoin, map } from 'rxjs';
import { StripeConnectAccountLayoutComponent } from '../account/stripe-connect-account-layout.component';
import { BankEvent } from '../api/bank-event';
import { PaymentAccountOptionService } from '../api/payment-account-option.service';
import { PropertyBankApi } from '../api/property-bank.api';
import { StripeConnectAccountBankStatus } from '../api/stripe-connect-account-bank';
import { StripeConnectAccountBankApi } from '../api/stripe-connect-account-bank.api';
import { propertyBankFilter } from './property-bank.filter';

/** To which bank the money of each property goes. */
@Component({
  selector: 'stripe-connect-account-link',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilterSearchComponent, ListPageModule, PicklineFormsModule, StripeConnectAccountLayoutComponent],
  template: `
    <stripe-connect-account-layout>
      <p i18n>
        What is paid online for a property goes to its bank account. Without one it goes to the main bank account of your main entity.
      </p>
      @if (list.items()?.length || list.isFiltered()) {
        <filter-search [control]="list.form.controls['search']!" />
      }
      <list-rows [texts]="texts">
        <ng-template let-rows [listRows]="list">
          <div>
            @for (row of rows; track row.property.id) {
              <pickline-select
                allowClear
                data-test="property-bank"
                i18n-placeholder
                placeholder="Main bank account"
                [formControl]="row.bank"
                [label]="row.property.name"
                [options]="row.options"
                [settings]="{ itemHeight: 46 }"
              />
            }
          </div>
        </ng-template>
      </list-rows>
    </stripe-connect-account-layout>
  `,
  styles: `
    p,
    filter-search {
      display: block;
      margin-bottom: var(--space-4);
      color: var(--muted);
    }

    div {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(280px, 100%), 1fr));
      gap: var(--space-3) var(--space-5);
      align-items: end;
    }
  `,
})
export class StripeConnectAccountLinkComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly notifyService = inject(NotifyService);
  private readonly paymentAccountOptionService = inject(PaymentAccountOptionService);
  private readonly propertyApi = inject(PropertyApi);
  private readonly propertyBankApi = inject(PropertyBankApi);
  private readonly stripeConnectAccountBankApi = inject(StripeConnectAccountBankApi);

  protected readonly texts = { empty: $localize`No properties`, failed: $localize`Your properties could not be loaded` };
  protected readonly list = new ListPage({
    filter: propertyBankFilter,
    follows: BankEvent.Changed,
    right: { section: PermissionSection.Properties },
    // The three requests run side by side, and forkJoin emits once all of them have completed, so
    // one that fails makes the whole load fail. Filter and custom narrow the properties alone;
    // banks and choices are fetched regardless of them, as a row on any page may need them.
    load: ({ filter, custom }) =>
      forkJoin([
        this.propertyApi.getList(new PropertyOptionQuery({ filter, custom })),
        this.stripeConnectAccountBankApi.getList({ custom: { take: 9999 }, include: ['account'] }),
        this.propertyBankApi.getList(),
      ]).pipe(
        map(([{ list, pagination }, banks, chosen]) => {
          const rows = list.map((property) => {
            // The property's id is converted because the comparison is strict: an id of '7' would
            // never equal a property_id of 7. Without an entry for the property the source is
            // undefined, and the control below starts at null.
            const source = chosen.find(({ property_id }) => property_id === Number(property.id))?.source_id;
            // Verified banks are open to every property. A bank that is not verified stays on
            // offer only where it is already chosen, as the select would otherwise have no option
            // for its value. With A verified and B not, a property linked to B gets A and B, and
            // the others get A.
            const open = banks.list.filter(
              ({ source_id, status }) => source_id === source || status === StripeConnectAccountBankStatus.Verified,
            );
            const options = this.paymentAccountOptionService.transformBanksToOptions(open);
            return { property, options, bank: this.controlFor(property, source) };
          });
          // There is exactly one row per property, so the pagination of the property request also
          // fits the rows.
          return { list: rows, pagination };
        }),
      ),
  });

  /**
   * Makes the control of one row, which saves itself. Null means that the property has no bank of
   * its own. The subscription lasts until the component is destroyed, not just until the next
   * load, which makes new controls.
   */
  private controlFor({ id }: Property, sourceId: string | null = null): FormControl<string | null> {
    const control = new FormControl(sourceId);
    // The last value known to be on the server, and the one to return to. It moves on only after
    // assign has succeeded.
    let saved = sourceId;
    control.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(async (chosen) => {
      try {
        await this.propertyBankApi.assign(id, chosen);
        saved = chosen;
        this.notifyService.success($localize`Changes have been saved`);
      } catch {
        // Without emitEvent false, going back would count as a new choice and send another
        // request. If the row was at A and saving B fails, the control shows A again and nothing
        // more is sent.
        control.setValue(saved, { emitEvent: false });
      }
    });
    return control;
  }
}

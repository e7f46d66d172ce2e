/*
 * Confirms a move-in from the activated lease that the modal is opened with. Names and home are
 * there at once, while the first due invoice and the listing of the unit are fetched separately,
 * so each paragraph appears when its answer arrives. Both requests are extras: a failure becomes
 * undefined and merely leaves its paragraph out. Taking the home off the market goes through the
 * listing service, and a local flag then hides the offer.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { withoutNotice } from '@app/core/http/request-context';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { ListingActionService } from '@app/features/listings/shared/listing-action.service';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { UnitApi } from '@app/features/properties/api/unit.api';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ModalCloseDirective } from '@app/ui/modal/close/modal-close.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { catchError, map, of } from 'rxjs';
import { LandlordLeaseApi } from '../api/landlord-lease.api';
import type { ActivatedLease } from '../api/lease-write';
import { getFirstDue } from './first-due';

/** Who has moved in where, what is to be paid first, and whether the home is still on offer. The lease is the page below. */
@Component({
  selector: 'lease-move-in-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CurrencyFormatPipe, DateFormatPipe, LinkDirective, ModalCloseDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n
        >You have moved <b>{{ tenants }}</b> into <b>{{ home }}</b>.</well-done-description
      >
      @if (firstDue(); as due) {
        <p data-test="first-due" i18n>
          First due: <b>{{ due.amount | currencyFormat: lease.property.currency }}</b> on {{ due.date | dateFormat: 'date' }}. The invoices
          are posted by themselves.
        </p>
      }
      @if (listing(); as listing) {
        <p data-test="listed">
          <ng-container i18n>The home is still on the market.</ng-container>&ngsp;
          <button data-test="unlist" i18n link type="button" (click)="unlist(listing.id)">Unlist</button>
        </p>
      }
      <well-done-actions><button btn data-test="view-lease" i18n modalClose type="button">View lease</button></well-done-actions>
    </well-done-modal>
  `,
})
export class LeaseMoveInWellDoneModalComponent extends ModalBase<ActivatedLease> {
  private readonly listingActionService = inject(ListingActionService);
  /**
   * Stands above the fields that read it, as initialisers run from top to bottom.
   */
  protected readonly lease = this.modalRef.data;
  /**
   * Without options the list is joined with "and": "Ann, Ben, and Cleo".
   */
  protected readonly tenants = new Intl.ListFormat('en-US').format(this.lease.roommates.map(({ contact }) => contact.name));
  protected readonly home = PropertyHelper.getName(this.lease.property, this.lease.property_unit.name);

  /** The success stands without it. */
  protected readonly firstDue = toSignal(
    inject(LandlordLeaseApi)
      .getItem(this.lease.id, withoutNotice())
      .pipe(
        map(getFirstDue),
        catchError(() => of(undefined)),
      ),
  );

  /**
   * The listing is fetched once and stays as it was, so what happens to it afterwards has to be
   * remembered here.
   */
  private readonly isUnlisted = signal(false);
  private readonly mayUnlist = permissionSignal({ section: PermissionSection.Listings, action: PermissionAction.Delete });
  /**
   * Undefined until the unit has arrived, and also when the request fails or the unit has no
   * listing. `listing.rules` has to be included, because the rule for unlisting is read from it.
   */
  private readonly offered = toSignal(
    inject(UnitApi)
      .getItem(this.lease.property_unit.id, { include: ['listing', 'listing.rules'] }, withoutNotice())
      .pipe(
        map(({ listing }) => listing),
        catchError(() => of(undefined)),
      ),
  );
  protected readonly listing = computed(() => {
    const listing = this.offered();
    // Three things have to hold: the listing itself allows it, the user has the right to delete
    // listings, and it hasn't been done in this modal. If one fails, the whole paragraph goes and
    // not just its button.
    return listing?.rules.unlist.allowed && this.mayUnlist() && !this.isUnlisted() ? listing : undefined;
  });

  /**
   * The flag is set only when the service answers with success. Otherwise the paragraph stays, and
   * the button can be pressed again.
   */
  protected async unlist(id: string): Promise<void> {
    if (await this.listingActionService.unlist(id)) this.isUnlisted.set(true);
  }
}

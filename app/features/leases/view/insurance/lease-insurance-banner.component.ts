/*
 * Shows how many of the roommates who must be insured are insured, and lets the landlord request
 * insurance or cancel the request. The status worked out from the roommates decides which of the
 * two buttons is there, and the whole banner is hidden where insurance is not offered. Both
 * actions go through dialogs or calls of the action service and announce success with an
 * `insurance` event; the bound lease is never changed here.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { InsuranceHelper } from '@app/features/insurance/api/insurance.helper';
import { LandlordLeaseApi } from '../../api/landlord-lease.api';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { AvatarListDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { LeaseInsuranceActionService } from '../../actions/insurance/lease-insurance-action.service';
import { LeaseInsuranceHelper, LeaseInsuranceStatus } from '../../actions/insurance/lease-insurance.helper';
import type { Lease } from '../../api/lease';

/** Who has to be insured, and who is. The insurer takes no mobile homes. */
@Component({
  selector: 'lease-insurance-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, AvatarListDirective, BadgeComponent, BtnDefaultDirective, PermissionTooltipDirective],
  template: `
    <h2 i18n>Renters insurance</h2>
    @if (status()) {
      <badge data-test="insurance-status" [color]="isInsured() ? 'primary' : 'warning'">{{ counted() }}</badge>
      @if (insured().length) {
        <avatar-list>
          @for (roommate of insured(); track roommate.id) {
            <avatar size="sm" [item]="roommate.contact" [title]="roommate.contact.name" />
          }
        </avatar-list>
      }
      <button
        *permissionTooltip="right"
        btn-default
        color="master"
        data-test="cancel-insurance"
        i18n
        size="sm"
        type="button"
        (click)="cancel()"
      >
        Cancel request
      </button>
    } @else {
      <p i18n>Your tenants don't have to be insured.</p>
      <button *permissionTooltip="right" btn-default data-test="require-insurance" i18n size="sm" type="button" (click)="request()">
        Request insurance
      </button>
    }
  `,
  styleUrl: '../../shared/view/lease-banner.css',
  host: { '[hidden]': '!isOffered()' },
})
export class LeaseInsuranceBannerComponent {
  readonly lease = input.required<Lease>();

  private readonly events = inject(ActionEventService);
  private readonly leaseInsuranceActionService = inject(LeaseInsuranceActionService);
  private readonly landlordLeaseApi = inject(LandlordLeaseApi);

  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
  /**
   * The base for both numbers of the badge and for the avatars.
   */
  private readonly required = computed(() => this.lease().roommates.filter((roommate) => roommate.is_insurance_required));
  /**
   * Taken from those who must be insured, so a roommate who has a policy without being asked for
   * one is not counted.
   */
  protected readonly insured = computed(() => this.required().filter(({ meta }) => meta.has_insurance));
  protected readonly status = computed(() => LeaseInsuranceHelper.getInsuranceStatus(this.lease().roommates));
  protected readonly isInsured = computed(() => this.status() === LeaseInsuranceStatus.Active);
  /**
   * With three roommates, two of them required and one of these two insured, it reads "1 of 2
   * insured". The names between colons label the placeholders for translators and are not shown.
   */
  protected readonly counted = computed(() => $localize`${this.insured().length}:insured: of ${this.required().length}:required: insured`);
  /**
   * The kind of home comes first: a unit type that is not allowed, or details that tell of a
   * mobile home, hide the banner even if there is a status. Otherwise an existing status keeps it
   * visible, so that a request can still be cancelled. Without a status, one uninsured roommate is
   * enough; with no roommates `every` is true and the banner stays hidden.
   */
  protected readonly isOffered = computed(() => {
    const { unit, insurance_details, roommates } = this.lease();
    if (!InsuranceHelper.isAssurantAllowUnitType(unit?.type) || LeaseInsuranceHelper.isMobileHome(insurance_details)) return false;
    // Whoever is insured already needs no request.
    return !!this.status() || !roommates.every(({ meta }) => meta.has_insurance);
  });

  /** The insurer has to know enough of the home first. */
  protected async request(): Promise<void> {
    // Read once, so that all steps concern the same lease even if another is bound while a dialog
    // is open.
    const lease = this.lease();
    const roommates = await this.leaseInsuranceActionService.requestInsurance(lease);
    // The second step runs only if the first gave roommates. If either ends without a result, the
    // method stops before the update and the event.
    const insurance_details = roommates && (await this.leaseInsuranceActionService.completeDetails(lease));
    if (!insurance_details) return;
    // The details just entered may turn out to describe a mobile home. They are saved all the
    // same, but then nobody is required: roommates chosen as true and false are sent as false and
    // false, while for any other home they go out as chosen.
    const isPossible = !LeaseInsuranceHelper.isMobileHome(insurance_details);
    await this.landlordLeaseApi.insuranceUpdate(lease.id, {
      insurance_details,
      is_insurance_required: isPossible,
      residents: roommates.map(({ contact, is_insurance_required }) => ({
        user_client_id: Number(contact.id),
        is_insurance_required: isPossible && is_insurance_required,
      })),
    });
    // Sent after the update has succeeded, so that whoever loads the lease again on it gets the
    // new state. If the update fails, the method throws here and neither the event nor the last
    // dialog follows.
    this.events.action$.next({ type: 'insurance' });
    const { property } = lease;
    // The closing dialog appears only if insurance was really requested. The check of `property`
    // also narrows its type, which is why it is passed again beside the spread lease.
    if (isPossible && property) {
      // Only those who were asked are handed on, not all roommates of the lease.
      const asked = roommates.filter((roommate) => roommate.is_insurance_required);
      await this.leaseInsuranceActionService.openWelDone({ ...lease, property, roommates: asked });
    }
  }

  /**
   * The event depends on the answer of the service: with a falsy one nothing is announced.
   */
  protected async cancel(): Promise<void> {
    if (await this.leaseInsuranceActionService.cancelInsurance(this.lease().id)) this.events.action$.next({ type: 'insurance' });
  }
}

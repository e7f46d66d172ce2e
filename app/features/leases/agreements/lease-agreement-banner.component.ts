/*
 * Tells from the lease alone how far its agreements are, and offers to send, edit or cancel them.
 * Everything shown is computed from the lease input: the agreements say whether something is
 * pending, the roommates say who has to sign and who has done so. Cancelling changes nothing in
 * here; it announces an event, and the banner shows the new state once it is given a new lease.
 * The host hides itself when nothing can be sent and nothing is pending.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { AvatarListDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { Lease } from '../api/lease';
import { SignatureStatus } from '../api/lease-agreement';
import { LeaseRules } from '../api/lease-rules';
import { LeaseAgreementApi } from './lease-agreement.api';

/** How far the agreements of a lease are, and the way to send some. */
@Component({
  selector: 'lease-agreement-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, AvatarListDirective, BadgeComponent, BtnDefaultDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <h2 i18n>Lease agreements</h2>
    @if (!lease().agreements.length) {
      <p i18n>Your tenants have got no agreements yet.</p>
    } @else if (signers().length) {
      <badge data-test="agreement-progress" [color]="isPending() ? 'warning' : 'primary'">{{ counted() }}</badge>
      @if (signed().length) {
        <avatar-list>
          @for (roommate of signed(); track roommate.id) {
            <avatar size="sm" [item]="roommate.contact" [title]="roommate.contact.name" />
          }
        </avatar-list>
      }
    } @else {
      <p>{{ state() }}</p>
    }
    <!-- Whoever wants others once somebody has signed cancels first, and is told what is lost. -->
    @if (canSend() && lease().roommates.length && (!isPending() || !signed().length)) {
      <a *permissionTooltip="right" btn-default data-test="send-agreements" size="sm" [routerLink]="link()">
        @if (isPending()) {
          <ng-container i18n>Edit agreements</ng-container>
        } @else {
          <ng-container i18n>Send agreements</ng-container>
        }
      </a>
    }
    @if (isPending()) {
      <button
        *permissionTooltip="right"
        btn-default
        color="master"
        data-test="cancel-agreements"
        i18n
        size="sm"
        type="button"
        (click)="cancelAgreements()"
      >
        Cancel agreements
      </button>
    }
  `,
  styleUrl: '../shared/view/lease-banner.css',
  host: { '[hidden]': '!isOffered()' },
})
export class LeaseAgreementBannerComponent {
  readonly lease = input.required<Lease>();
  readonly tenantId = input.required<string>();

  private readonly confirmAction = inject(ConfirmActionService);
  private readonly events = inject(ActionEventService);
  private readonly leaseAgreementApi = inject(LeaseAgreementApi);

  /**
   * Read by the permission directive on both the link and the cancel button, so sending and
   * cancelling need the same right: to edit leases.
   */
  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
  /**
   * Depends on the status of the lease alone. The template adds its own conditions: there must be
   * roommates, and no signature may have been given while agreements are pending.
   */
  protected readonly canSend = computed(() => LeaseRules.canSendAgreements(this.lease().lease_status));
  /** They can be taken back after the end of the lease too. */
  protected readonly isOffered = computed(() => this.canSend() || this.isPending());
  protected readonly link = computed(() => TenantRoute.LeaseAgreement(this.tenantId(), this.lease().id));
  /**
   * One waiting agreement is enough, even if others of the lease are signed or just shared. It
   * turns the link from sending to editing and brings up the cancel button.
   */
  protected readonly isPending = computed(() => this.lease().agreements.some(({ status }) => status === SignatureStatus.Pending));
  /** Where nobody can be named: nobody has to sign, or this user may not see who does. */
  protected readonly state = computed(() => {
    // Has to come first: with one agreement signed and another pending, the check below would
    // otherwise claim that everybody has signed.
    if (this.isPending()) return $localize`They wait for signatures.`;
    // Nothing is pending from here on, so a single signed agreement means that signing is over.
    // Without one, the agreements were merely shared.
    const isSigned = this.lease().agreements.some(({ status }) => status === SignatureStatus.Signed);
    return isSigned ? $localize`Everybody has signed them.` : $localize`Your tenants can read them. Nobody has to sign.`;
  });
  /**
   * Empty when no roommate is marked as having to sign; the template then shows the sentence from
   * the state instead of a count.
   */
  protected readonly signers = computed(() => this.lease().roommates.filter(({ is_signature_required }) => is_signature_required));
  /**
   * Filtered from those who have to sign, not from all roommates, so the count can't exceed its
   * total.
   */
  protected readonly signed = computed(() => this.signers().filter(({ meta }) => meta.was_signed));
  /**
   * With three roommates of whom two have to sign and one has, this reads "1 of 2 signed". The
   * names between the colons label the placeholders for translators, who may reorder them.
   */
  protected readonly counted = computed(() => $localize`${this.signed().length}:signed: of ${this.signers().length}:signers: signed`);

  protected async cancelAgreements(): Promise<void> {
    // Waits until the dialog is settled. The texts warn of the loss because signatures already
    // given go with the agreements.
    const isCancelled = await this.confirmAction.run({
      title: $localize`You're about to cancel these agreements`,
      description: $localize`Are you sure you want to take them back? The tenants can't sign them any more, and signatures that were given already are lost.`,
      success: $localize`The agreements have been cancelled`,
      // A function, so that the request doesn't start before the service calls it.
      send: () => this.leaseAgreementApi.cancel(this.lease().id),
    });
    // Announced only after a cancellation that went through, so listeners don't react to a dialog
    // that was closed.
    if (isCancelled) this.events.action$.next({ type: 'agreements' });
  }
}

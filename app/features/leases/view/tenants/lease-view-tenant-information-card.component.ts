/*
 * Draws one tenant of a lease as a card with contact links, a badge for sharing, perhaps one for
 * insurance, and at most one button. Badges and buttons are computed from the tenant and the lease
 * by shared rules, so the card keeps no state of its own. A button hands the tenant and the lease
 * to the action service and waits for its answer. If that is true, an event goes out on the shared
 * stream, and it is up to the listeners to refresh what the card was given.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import type { BadgeColor } from '@app/ui/display/status/badge.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { LeaseViewActionService } from '../../actions/lease-view-action.service';
import { type Lease, type LeaseRoommate, LeaseStatusHelper } from '../../api/lease';
import { LeaseRules } from '../../api/lease-rules';

/**
 * What a badge needs, so that the color and the text of a state are chosen together.
 */
interface Mark {
  color: BadgeColor;
  text: string;
}

/** A tenant of a lease: how to reach them, whether they are insured, and whether they see the lease. */
@Component({
  selector: 'lease-view-tenant-information-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, BtnDefaultDirective, PermissionTooltipDirective, PhoneMaskPipe, RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    <short-info-avatar size="md" [item]="tenant().contact" />
    <div>
      <a data-test="tenant-name" [routerLink]="link()">{{ tenant().contact.name }}</a>
      @if (tenant().contact.email; as email) {
        <a data-test="tenant-email" link-contact [href]="'mailto:' + email">{{ email }}</a>
      }
      @if (tenant().contact.phone; as phone) {
        <a data-test="tenant-phone" link-contact [href]="'tel:+' + phone">{{ phone | phoneMask }}</a>
      }
    </div>
    <footer>
      <p>
        <badge data-test="share-status" [color]="sharing().color">{{ sharing().text }}</badge>
        @if (insurance(); as insurance) {
          <badge data-test="insurance-status" [color]="insurance.color">{{ insurance.text }}</badge>
        }
      </p>
      @if (mayShare() && isNotShared()) {
        <button *permissionTooltip="right" btn-default data-test="share" i18n size="sm" type="button" (click)="share()">Share</button>
      } @else if (mayShare() && mayResend()) {
        <button *permissionTooltip="right" btn-default data-test="resend" i18n size="sm" type="button" (click)="resend()">
          Send again
        </button>
      }
    </footer>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      gap: var(--space-3);
      padding: var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
    }

    a {
      display: block;
      overflow-wrap: anywhere;
    }

    [data-test='tenant-name'] {
      color: var(--ink);
      font-weight: 600;
      line-height: 24px;
    }

    footer {
      display: flex;
      grid-column: 1 / -1;
      gap: var(--space-2);
      align-items: center;
      align-self: end;
      min-height: 32px;
    }

    p {
      display: flex;
      flex: 1;
      flex-wrap: wrap;
      gap: var(--space-2);
      margin: 0;
    }
  `,
})
export class LeaseViewTenantInformationCardComponent {
  readonly lease = input.required<Lease>();
  readonly tenant = input.required<LeaseRoommate>();

  /**
   * Carries the news of a finished action out of the card, which has no output of its own.
   */
  private readonly events = inject(ActionEventService);
  private readonly leaseViewActionService = inject(LeaseViewActionService);

  /**
   * Covers both buttons: sharing and sending again need the right to edit leases.
   */
  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
  /**
   * Leads to the contact, not to the roommate entry, whose id is a different number: entry 1 may
   * belong to contact 201.
   */
  protected readonly link = computed(() => TenantRoute.View(this.tenant().contact.id));
  /**
   * The order matters: a tenant who has the lease is Shared, even if an invitation is on record
   * too. A pending one depends on the status of the lease, since the same flag means Not invited
   * yet on a draft and Invitation sent afterwards.
   */
  protected readonly sharing = computed((): Mark => {
    if (LeaseRules.isShared(this.tenant())) return { color: 'primary', text: $localize`Shared` };
    if (LeaseRules.isPendingShare(this.tenant())) {
      return LeaseStatusHelper.isDraft(this.lease().lease_status)
        ? { color: 'default', text: $localize`Not invited yet` }
        : { color: 'warning', text: $localize`Invitation sent` };
    }
    return { color: 'default', text: $localize`Not shared` };
  });
  /**
   * Existing insurance beats the other states, and pending beats the plain requirement. Null means
   * that insurance is neither there, pending nor required, and the card then has no second badge.
   */
  protected readonly insurance = computed((): Mark | null => {
    const { is_insurance_required, meta } = this.tenant();
    if (meta.has_insurance) return { color: 'primary', text: $localize`Insured` };
    if (LeaseRules.isInsurancePending(this.tenant(), this.lease().lease_status)) {
      return { color: 'warning', text: $localize`Insurance pending` };
    }
    return is_insurance_required ? { color: 'default', text: $localize`Not insured` } : null;
  });
  protected readonly isNotShared = computed(() => LeaseRules.isNotShared(this.tenant()));
  /**
   * Pending alone isn't enough. A tenant invited just now reads Invitation sent but gets no Send
   * again.
   */
  protected readonly mayResend = computed(() => LeaseRules.isPendingShare(this.tenant()) && LeaseRules.canResendShare(this.tenant()));
  /**
   * Guards both buttons in the template, so where this is false neither shows, whatever the other
   * two signals say. It takes the status of the lease into account as well as the tenant.
   */
  protected readonly mayShare = computed(() => LeaseRules.canShare(this.tenant(), this.lease().lease_status));

  /**
   * The service reports whether the lease was shared. Nothing on the card changes before that, and
   * the new badge comes with new inputs.
   */
  protected async share(): Promise<void> {
    this.tell(await this.leaseViewActionService.share(this.tenant(), this.lease()));
  }

  protected async resend(): Promise<void> {
    this.tell(await this.leaseViewActionService.resend(this.tenant(), this.lease()));
  }

  /**
   * Silent when nothing was done, so listeners don't act for no reason. Sending again uses the
   * same type, share, and so has the same effect on them as a first share.
   */
  private tell(isDone: boolean): void {
    if (isDone) this.events.action$.next({ type: 'share' });
  }
}

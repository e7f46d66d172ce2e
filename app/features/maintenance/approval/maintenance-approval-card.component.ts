/*
 * Shows the person on the other side of an approval with its status, or a muted note when nothing
 * is requested. The template branches once, on `asked`, which turns a canceled approval into null.
 * The person and the link come from inputs of their own, so the caller decides which side is shown
 * and must keep them in line with the approval.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { AvatarItem } from '@app/ui/display/avatar/avatar.component';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { maintenanceApprovalEStatus } from '../api/maintenance-labels';
import { MaintenanceApprovalStatus } from '../api/maintenance-terms';
import type { MaintenanceApproval } from './api/maintenance-approval.api';

/** The other side: the owner who decides, or the landlord who has asked. */
export type ApprovalPerson = AvatarItem & { email?: string | null; phone?: string | null };

/** Who decides, or has asked, and how far it has come. What was taken back counts as never asked. */
@Component({
  selector: 'maintenance-approval-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EmailComponent, EStatusComponent, PhoneComponent, RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    @if (asked(); as approval) {
      <short-info-avatar size="lg" [item]="user()" />
      <div>
        @if (linkUrl(); as link) {
          <a class="name" data-test="approval-user" [routerLink]="link">{{ user()?.name }}</a>
        } @else {
          <span class="name" data-test="approval-user">{{ user()?.name }}</span>
        }
        @if (user()?.phone; as phone) {
          <small><phone data-test="approval-phone" [value]="phone" /></small>
        }
        @if (user()?.email; as email) {
          <small><email data-test="approval-email" [value]="email" /></small>
        }
        <e-status data-test="status" isIcon [options]="statuses" [status]="approval.status" />
      </div>
    } @else {
      <short-info-avatar size="lg" />
      <span class="nobody" i18n>Not requested</span>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
    }

    div {
      display: grid;
      gap: var(--space-1);
      justify-items: start;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    .name {
      color: var(--ink);
      font-weight: 600;

      &:any-link:hover {
        text-decoration: underline;
      }
    }

    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }

    .nobody {
      color: var(--muted);
      font-weight: 600;
    }
  `,
  host: { 'data-test': 'approval-card' },
})
export class MaintenanceApprovalCardComponent {
  /**
   * Required yet nullable: a request without an approval has to pass null explicitly.
   */
  readonly item = input.required<MaintenanceApproval | null>();
  /**
   * Not read from `item`. If it is missing while an approval stands, the status still shows,
   * beside an empty name.
   */
  readonly user = input<ApprovalPerson | null>();
  /**
   * Tested for truth, so an empty string gives plain text instead of a link, just as a missing
   * value does.
   */
  readonly linkUrl = input<string>();

  /**
   * A field because the template can reach members of the class but not imports of the module.
   */
  protected readonly statuses = maintenanceApprovalEStatus;
  /**
   * A pending, approved or declined approval passes through unchanged, and a canceled one becomes
   * null. When `item` is null, the optional chaining yields undefined, which is not `Canceled`, so
   * that null is returned as it is and the template takes the same branch.
   */
  protected readonly asked = computed(() => {
    const approval = this.item();
    return approval?.status === MaintenanceApprovalStatus.Canceled ? null : approval;
  });
}

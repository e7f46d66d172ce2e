import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { MaintenanceBidRequest } from '../api/maintenance-bid';

/** The other side of a job. */
@Component({
  selector: 'maintenance-bid-view-user-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ShortInfoAvatarComponent, TooltipDirective],
  template: `
    @let person = user();
    <short-info-avatar [item]="person" [size]="isMobile() ? 'lg' : 'xl'" />
    <div>
      <b data-test="full-name">{{ person.name }}</b>
      <small data-test="description">
        @if (person.verification?.status === Status.Verified) {
          <i class="ri-verified-badge-fill" role="img" aria-label="Verified" i18n-aria-label i18n-tooltip tooltip="Verified"></i>
        }
        {{ labels[person.role] }}
      </small>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
    }

    b {
      display: block;
      color: var(--ink);
      font-weight: 600;
      overflow-wrap: anywhere;
    }

    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }

    i {
      color: var(--brand);
      vertical-align: -2px;
    }
  `,
})
export class MaintenanceBidViewUserCardComponent {
  readonly user = input.required<NonNullable<MaintenanceBidRequest['user']>>();

  protected readonly Status = VerificationStatus;
  protected readonly labels = inject(USER_ROLE_I18N);
  protected readonly isMobile = inject(MediaService).isMobile;
}

/*
 * Shows one person of a job with avatar, name, verification and role. The person comes in complete
 * from the parent, so nothing is loaded here; the role is turned into a label through an injected
 * map.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { VerificationStatusComponent } from '@app/features/verification/shared/verification-status.component';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { MaintenanceBidRequest } from '../api/maintenance-bid';

/** The other side of a job. */
@Component({
  selector: 'maintenance-bid-view-user-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ShortInfoAvatarComponent, VerificationStatusComponent],
  template: `
    @let person = user();
    <short-info-avatar [item]="person" [size]="isMobile() ? 'lg' : 'xl'" />
    <div>
      <b data-test="full-name">{{ person.name }}</b>
      <small data-test="description">
        <verification-status [verification]="person.verification" />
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
  `,
})
export class MaintenanceBidViewUserCardComponent {
  readonly user = input.required<NonNullable<MaintenanceBidRequest['user']>>();

  /**
   * Looked up by person.role in the template; a role that isn't in the map would leave the label
   * blank.
   */
  protected readonly labels = inject(USER_ROLE_I18N);
  /**
   * Only picks the avatar's size, lg on phones and xl elsewhere.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
}

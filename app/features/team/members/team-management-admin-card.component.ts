/*
 * Shows a user's avatar, name, email and administrator badge in a card, with a phone line if there
 * is a number. It takes no inputs: the person comes from `UserService` and the layout from
 * `MediaService`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { CardModule } from '@app/ui/display/cards/card.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { MediaService } from '@app/ui/services/viewport/media.service';

/** The signed-in user, whose team it is. */
@Component({
  selector: 'team-management-admin-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, BadgeComponent, CardModule, PhoneComponent],
  template: `
    <card data-test="admin" [align]="isMobile() ? 'horizontal' : 'column'">
      <card-header-left><badge data-test="role" i18n>Administrator</badge></card-header-left>
      <card-avatar><avatar size="lg" [item]="user()" /></card-avatar>
      <card-title i18n>{{ user().name }} (you)</card-title>
      <card-description>{{ user().email }}</card-description>
      @if (user().phone; as phone) {
        <card-extra-content><phone [value]="phone" /></card-extra-content>
      }
    </card>
  `,
  styles: `
    :host {
      display: grid;
    }
  `,
})
export class TeamManagementAdminCardComponent {
  /**
   * Chooses a horizontal card on mobile and a column otherwise, as the member cards do.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Kept uncalled. The template calls it, so the card is not tied to the user data of the moment
   * it was created.
   */
  protected readonly user = inject(UserService).user;
}

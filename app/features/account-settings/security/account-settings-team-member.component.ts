/*
 * Shows the account that `master()` returns as a settings item, with avatar, name and email
 * wrapped in a single link. The link leads to the messenger's list route and carries that
 * account's id as `clientId`, together with the channel `admins`. Picture, texts and link all read
 * the same computed signal, so they can't point at different accounts. The class sends nothing and
 * changes no state.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { AccountSettingsItemComponent } from '@app/features/settings/shared/account-settings-item.component';
import {
  AvatarProfileInfoDirective,
  AvatarProfileInfoSubtitleDirective,
  AvatarProfileInfoTextDirective,
  AvatarProfileInfoWrapDirective,
} from '@app/ui/display/avatar/avatar-profile-info';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';

/** Whose team a member belongs to, with the way to write to them. */
@Component({
  selector: 'account-settings-team-member',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountSettingsItemComponent,
    AvatarComponent,
    AvatarProfileInfoDirective,
    AvatarProfileInfoSubtitleDirective,
    AvatarProfileInfoTextDirective,
    AvatarProfileInfoWrapDirective,
    RouterLinkDirective,
    SettingsModule,
  ],
  template: `
    <account-settings-item
      description="Account that you are a member of."
      i18n-description
      i18n-label
      icon="ri-team-line"
      label="Team account"
    >
      <settings-fieldset>
        <settings-fieldset-header>
          <settings-fieldset-title i18n>Team account</settings-fieldset-title>
          <settings-fieldset-description i18n>Account that you are a member of.</settings-fieldset-description>
        </settings-fieldset-header>
        <settings-fieldset-body>
          <a avatarProfileInfo [queryParams]="{ clientId: owner().id, channel: 'admins' }" [routerLink]="messages">
            <avatar size="xl" [item]="owner()" />
            <avatar-profile-info-wrap>
              <avatar-profile-info-subtitle data-test="short-info-title" i18n>Team member</avatar-profile-info-subtitle>
              <avatar-profile-info-text data-test="short-info-user-name">{{ owner().name }}</avatar-profile-info-text>
              <avatar-profile-info-subtitle data-test="short-info-subtitle">{{ owner().email }}</avatar-profile-info-subtitle>
            </avatar-profile-info-wrap>
          </a>
        </settings-fieldset-body>
      </settings-fieldset>
    </account-settings-item>
  `,
  styles: `
    :host {
      padding: 0;
    }
  `,
  host: { class: 'account-settings-team-member' },
})
export class AccountSettingsTeamMemberComponent {
  private readonly userService = inject(UserService);
  /**
   * The template reads `id`, `name` and `email` from this without a null check, so the component
   * belongs only where the user has a master account; otherwise rendering would throw. As a
   * computed it follows whatever signals `master()` reads, which an OnPush template needs in order
   * to redraw.
   */
  protected readonly owner = computed(() => this.userService.master());
  /**
   * A field, because a template can reach members of its class but not the imports of the file.
   */
  protected readonly messages = MessengerRoute.List;
}

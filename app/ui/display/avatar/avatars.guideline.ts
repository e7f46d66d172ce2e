/*
 * Shows the avatars and what is built around them side by side, as a page of the style guide. The
 * class only supplies sample records for the template: one without a picture, one with, a company
 * account and a row of people. None of the samples comes from a server.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ShortInfoComponent } from '../info/short-info.component';
import { UserInfoComponent } from '../info/user-info.component';
import { MenuModule } from '../menu/menu.module';
import { BadgeComponent } from '../status/badge.component';
import { TooltipDirective } from '../tooltip/tooltip.directive';
import { AccountUserAvatarComponent } from './account-user-avatar.component';
import { AvatarCounterComponent } from './avatar-counter.component';
import { AvatarMenuComponent } from './avatar-menu.component';
import { AvatarBorderDirective, AvatarListDirective } from './avatar-parts';
import {
  AvatarProfileInfoDirective,
  AvatarProfileInfoSubtitleDirective,
  AvatarProfileInfoTextDirective,
  AvatarProfileInfoWrapDirective,
} from './avatar-profile-info';
import type { AvatarSize } from './avatar-size.directive';
import { AvatarComponent } from './avatar.component';
import { CompanyAvatarComponent } from './company-avatar.component';

@Component({
  selector: 'guideline-avatars',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountUserAvatarComponent,

    AvatarBorderDirective,
    AvatarComponent,
    AvatarCounterComponent,
    AvatarListDirective,
    AvatarMenuComponent,
    AvatarProfileInfoDirective,
    AvatarProfileInfoSubtitleDirective,
    AvatarProfileInfoTextDirective,
    AvatarProfileInfoWrapDirective,
    BadgeComponent,
    CompanyAvatarComponent,
    MenuModule,
    RouterLinkDirective,
    ShortInfoComponent,
    TooltipDirective,
    UserInfoComponent,
  ],
  templateUrl: './avatars.guideline.html',
  styles: `
    .examples {
      grid-template-columns: repeat(auto-fill, minmax(240px, 1fr));
    }

    menu-custom {
      padding: var(--space-3);
    }
  `,
})
export default class AvatarsGuideline {
  /**
   * Stops before `xxxl`, which would be 160 pixels wide.
   */
  protected readonly sizes: AvatarSize[] = ['xs', 'sm', 'md', 'lg', 'xl', 'xxl'];
  /**
   * Has no picture, so an avatar of it falls back to the initials.
   */
  protected readonly ann = { name: 'Ann Lee' };
  /**
   * Goes by "Lee Homes" in the account pill, as the company comes before the first name.
   */
  protected readonly account = { name: 'Ann Lee', firstName: 'Ann', company: 'Lee Homes', isCompany: true };
  /**
   * As an `svg` it needs no `sizes`: the avatar takes `file_url` directly.
   */
  protected readonly pictured = { name: 'Keystead', avatar: { ext: 'svg', file_url: '/images/shared/icons/google-icon.svg' } };
  protected readonly people = [{ name: 'Ben Kowalski' }, { name: 'Carla Díaz-Montgomery' }, { name: 'Dan Okafor' }];
  /**
   * Starts with the second person. It holds the very object from `people`, so the two can be
   * compared by identity, and it has to be declared after that list because it reads it while the
   * page is constructed.
   */
  protected readonly chosen = signal(this.people[1]);
}

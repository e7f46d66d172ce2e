/*
 * Draws the bar at the top of the first steps, with the logo on one side. On the other, a user
 * with a role gets the user component, which is told whether the role can be changed. Without a
 * role there is a link for logging out instead. The user comes from the userData directive, so the
 * choice follows what that hands to the template.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserDataDirective } from '@app/core/user/user-data.directive';
import { UserService } from '@app/core/user/user.service';
import { LogoutRoute } from '@app/features/auth/api/logout-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';
import { OnBoardingUserComponent } from './on-boarding-user.component';

/** The brand, and the way out. */
@Component({
  selector: 'on-boarding-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, CompanyMediaUrlPipe, OnBoardingUserComponent, RouterLinkDirective, UserDataDirective],
  template: `
    <img alt="Logo" data-test="company-logo" height="20" i18n-alt i18n-title title="Logo" [src]="'logo_svg' | companyMediaUrl" />
    <ng-container *userData="let user">
      @if (user.role) {
        <on-boarding-user [canChangeRole]="canChangeRole()" />
      } @else {
        <a btn-default color="neutral" data-test="logout" i18n [routerLink]="logoutPath" [size]="isDesktop() ? 'md' : 'sm'">Log out</a>
      }
    </ng-container>
  `,
  styles: `
    :host {
      position: fixed;
      inset: 0 0 auto;
      z-index: 91;
      display: flex;
      gap: var(--space-4);
      align-items: center;
      justify-content: space-between;
      box-sizing: border-box;
      height: 60px;
      padding: 0 var(--space-5);
      border-bottom: 1px solid var(--line);
      background: var(--surface);

      @media (max-width: 767.98px) {
        padding: 0 var(--space-4);
      }
    }
  `,
  host: { class: 'on-boarding-header', role: 'banner' },
})
export class OnBoardingHeaderComponent {
  /**
   * By default landlords can. The default is read once, when the component is created, and gives
   * way to what a parent binds, as the layout does.
   */
  readonly canChangeRole = input(inject(UserService).isLandlord());

  /**
   * Chooses the size of the link: md on a desktop, sm elsewhere.
   */
  protected readonly isDesktop = inject(MediaService).isDesktop;
  protected readonly logoutPath = LogoutRoute.Logout;
}

/*
 * Shows a link to a user's profile or, where it may not be opened, a disabled button with the
 * reason in a tooltip. CompanyPermissionService decides from the user's organization, and the role
 * and id build the address.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { UserRole } from '@app/core/user/user-role';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { CompanyPermissionService } from '../api/company-permission.service';

/**
 * The least a row must carry to be passed in, so records of different lists fit.
 */
interface ViewedUser {
  id: number | string;
  role: UserRole;
  organization?: string;
}

/** The way to a user's page, off with its reason where that user belongs to another organization. */
@Component({
  selector: 'user-view-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, RouterLinkDirective, TooltipDirective],
  template: `
    @if (isOpen()) {
      <a btn-icon color="neutral" i18n-title title="View profile" transparent [icon]="icon()" [routerLink]="link()" [size]="size()"></a>
    } @else {
      <span [tooltip]="refusal">
        <button
          btn-icon
          color="neutral"
          disabled
          i18n-title
          title="View profile"
          transparent
          type="button"
          [icon]="icon()"
          [size]="size()"
        ></button>
      </span>
    }
  `,
})
export class UserViewBtnComponent {
  readonly item = input.required<ViewedUser>();
  /**
   * Picks which of the user's two pages the link leads to.
   */
  readonly page = input<'stats' | 'account'>('stats');
  readonly size = input<'sm' | 'md'>('md');
  readonly icon = input('ri-arrow-right-s-line');

  private readonly companyPermissionService = inject(CompanyPermissionService);
  /**
   * The tooltip sits on a span around the button, because a disabled button doesn't react to the
   * pointer by itself.
   */
  protected readonly refusal = $localize`Access restricted. This user is registered with other organization`;
  /**
   * Staff of the main organization get the link for everybody. For staff of dormly, a user of
   * dormly has the link and one of keystead the disabled button.
   */
  protected readonly isOpen = computed(() => this.companyPermissionService.canViewProfile(this.item().organization));
  /**
   * Only the branch with the link reads this, so no address is built for a user who can't be
   * opened.
   */
  protected readonly link = computed(() => {
    const { role, id } = this.item();
    return this.page() === 'account' ? UserProfileRoute.Account(role, id) : UserProfileRoute.Stats(role, id);
  });
}

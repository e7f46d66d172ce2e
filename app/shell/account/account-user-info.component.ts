/*
 * Decides which entries the account menu offers to the given user. Inputs bring the user and the
 * profile link, while the navigation, the router and the session supply the conditions as signals.
 * The results are derived values, so an open menu follows a change of session or page by itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { RouterStateService } from '@app/core/router/router-state.service';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { ModalCloseDirective } from '@app/ui/modal/close/modal-close.directive';
import { NavigationService } from '../sidebar/navigation.service';
import { MultiAccountListComponent } from './multi-account-list.component';

const SETTINGS = '/settings';

/** The content of the account menu, and on phones of the dialog in its place. */
@Component({
  selector: 'account-user-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ModalCloseDirective, MultiAccountListComponent, RouterLinkDirective, UserInfoComponent],
  templateUrl: './account-user-info.component.html',
  styleUrl: './account-user-info.component.css',
})
export class AccountUserInfoComponent {
  readonly item = input.required<User>();
  readonly profileLink = input.required<string>();
  /**
   * The dialog turns this off for suspended users; otherwise the list is allowed.
   */
  readonly isShowMultiAccounts = input(true);

  private readonly navigation = inject(NavigationService);
  private readonly routerState = inject(RouterStateService);
  /**
   * Must stay above `hasMultiAccountFeature`, whose initializer calls it while the component is
   * being built.
   */
  private readonly userService = inject(UserService);

  protected readonly settingsLink = SETTINGS;
  protected readonly isStaffSession = computed(() => !!this.userService.meta().is_admin_session);
  /** Staff have one account. */
  protected readonly hasMultiAccountFeature = !this.userService.isAdmin();
  /**
   * Follows the input: another profile link is checked against the navigation anew.
   */
  protected readonly hasProfile = computed(() => this.navigation.isOpen({ route: this.profileLink() }));
  /**
   * The link is left out where it would lead to the page already open. The name is searched, not
   * compared, so `settings.list.team` counts as well as `settings.list`. Before the first
   * completed navigation there is no name, and the page counts as another one.
   */
  protected readonly hasSettings = computed(() => {
    const isSettingsPage = this.routerState.lastSuccessfulNavigation()?.to().name?.includes('settings.list');
    // An open route is not enough: with no settings to list, the link would lead to an empty page.
    return !isSettingsPage && this.navigation.isOpen({ route: SETTINGS }) && this.navigation.settings().length > 0;
  });
}

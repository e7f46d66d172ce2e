/*
 * Lists the linked accounts and passes clicks on to the action service. The list is loaded when
 * the component is created, and again after an unlinking or a failed switch. Signals hold the list
 * and the running switch, so the template follows both without further calls.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { UserService } from '@app/core/user/user.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { MenuComponent } from '@app/ui/display/menu/menu.component';
import { MarkDirective } from '@app/ui/display/status/mark.directive';
import { ModalCloseDirective } from '@app/ui/modal/close/modal-close.directive';
import { MultiAccountActionService } from './multi-account-action.service';
import { type LinkedAccount, MultiAccountApi } from './multi-account.api';

/** The accounts that the user manages besides the one that is open. */
@Component({
  selector: 'multi-account-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, MarkDirective, ModalCloseDirective, UserInfoComponent, UserRoleI18nPipe],
  templateUrl: './multi-account-list.component.html',
  styleUrl: './multi-account-list.component.css',
})
export class MultiAccountListComponent {
  /**
   * Null where no menu surrounds the list, as in the dialog on phones.
   */
  private readonly menu = inject(MenuComponent, { optional: true });
  private readonly multiAccountActionService = inject(MultiAccountActionService);
  private readonly multiAccountApi = inject(MultiAccountApi);

  private readonly meta = inject(UserService).meta;

  /** Who manages which accounts is the user's own choice. */
  protected readonly isStaffSession = computed(() => !!this.meta().is_admin_session);
  /**
   * Undefined until an answer has come, and again after a failed load; an empty array means that
   * the host named no accounts.
   */
  protected readonly accounts = signal<LinkedAccount[] | undefined>(undefined);
  protected readonly isSwitching = signal(false);

  constructor() {
    // Can go unawaited, because `load` catches a failed request itself and so leaves no unhandled
    // rejection.
    void this.load();
  }

  /** A new page follows, unless it fails: the account may be linked no longer. */
  protected async switchTo(account: LinkedAccount): Promise<void> {
    this.isSwitching.set(true);
    try {
      await this.multiAccountActionService.switchTo(account);
    } catch (error) {
      ignoreFailedRequest(error);
      // Has to come before the loading, or the cached list would be shown again with the account
      // that just failed.
      this.multiAccountApi.forget();
      await this.load();
    } finally {
      // Runs after the reload too, so the flag stays set until the fresh list is there.
      this.isSwitching.set(false);
    }
  }

  protected addAccount(): Promise<void> {
    // The menu goes first, so that it doesn't stand open beside the dialog.
    this.menu?.closeMenu();
    return this.multiAccountActionService.addAccount();
  }

  protected async unlink(account: LinkedAccount): Promise<void> {
    // A declined question gives undefined, and the list stays without a new request. After `true`
    // the cache has already been emptied, so `load` gets a fresh list.
    if (await this.multiAccountActionService.unlinkAccount(account).catch(ignoreFailedRequest)) await this.load();
  }

  private async load(): Promise<void> {
    // Without an answer the rest of the menu is what it always is.
    this.accounts.set(await this.multiAccountApi.getMultiAccounts().catch(() => undefined));
  }
}

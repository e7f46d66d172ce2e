/*
 * Shows the signed-in user and opens the account menu, or the dialog on phones. It also guards
 * navigation for open dialogs: one that holds changes raises a question first, and once a
 * navigation starts, the menu and all dialogs are closed. The template chooses between menu and
 * dialog by the viewport.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TransitionHookUtil } from '@app/core/router/transition-hook.util';
import { UserService } from '@app/core/user/user.service';
import { AccountUserAvatarComponent } from '@app/ui/display/avatar/account-user-avatar.component';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuComponent } from '@app/ui/display/menu/menu.component';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { ModalService } from '@app/ui/modal/modal.service';
import { askBeforeLeaving } from '@app/ui/patterns/form/leave-question';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import { AccountActionService } from './account-action.service';
import { AccountUserInfoComponent } from './account-user-info.component';

/** Who is signed in, the way to their settings and other accounts, and the way out. */
@Component({
  selector: 'account-user',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountUserAvatarComponent, AccountUserInfoComponent, AvatarComponent, MenuModule],
  templateUrl: './account-user.component.html',
  styleUrl: './account-user.component.css',
})
export class AccountUserComponent {
  readonly profileLink = input('/settings/account/profile');

  protected readonly accountActionService = inject(AccountActionService);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly isMenuOpen = signal(false);
  protected readonly user = inject(UserService).user;
  /**
   * Undefined while the template shows no menu, hence the optional call when closing.
   */
  private readonly menu = viewChild(MenuComponent);

  /**
   * Both registrations belong in the constructor: `takeUntilDestroyed` without an argument works
   * only in an injection context, and it ends the subscription together with the component.
   */
  constructor() {
    const modalService = inject(ModalService);
    // Dialogs already on their way out don't count, or their last moments would hold up a
    // navigation. For the rest, being held or having unsaved changes is enough to ask.
    askBeforeLeaving(() => modalService.modals.some((modal) => !modal.isClosing && (modal.isHeld() || modal.holdsChanges())));
    // What was opened from a page must not stand over the next one.
    TransitionHookUtil.getHookObservable(inject(UIRouter).transitionService.onStart)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.menu()?.closeMenu();
        // Reached when a transition starts. One that was refused beforehand leaves the dialogs
        // standing.
        modalService.closeAll();
      });
  }
}

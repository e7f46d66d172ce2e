/*
 * Offers the same user info in two ways: on mobile a button opens it in a dialog, elsewhere a menu
 * holds it. Both get the user as computed here, with the e-mail in place of a missing name. A
 * subscription to the start of router transitions closes both.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TransitionHookUtil } from '@app/core/router/transition-hook.util';
import { UserService } from '@app/core/user/user.service';
import { AccountUserAvatarComponent } from '@app/ui/display/avatar/account-user-avatar.component';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuComponent } from '@app/ui/display/menu/menu.component';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { ModalService } from '@app/ui/modal/modal.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TransitionService } from '@uirouter/core';
import { hasName } from '../on-boarding-redirect';
import { OnBoardingUserInfoModalComponent } from './on-boarding-user-info-modal.component';
import { OnBoardingUserInfoComponent } from './on-boarding-user-info.component';

/** Who is signed in, and the way out. */
@Component({
  selector: 'on-boarding-user',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountUserAvatarComponent, AvatarComponent, MenuModule, OnBoardingUserInfoComponent],
  template: `
    @if (isMobile()) {
      <button data-test="avatar-block" i18n-title title="Account" type="button" (click)="openInfo()">
        <avatar size="xs" [item]="user()" />
      </button>
    } @else {
      <menu align="end" data-test="avatar-block" (isActive)="isMenuOpen.set($event)">
        <button i18n-title menuTrigger title="Account" type="button">
          <account-user-avatar data-test="account-avatar" [active]="isMenuOpen()" [item]="user()" />
        </button>
        <menu-custom aria-label="Account" i18n-aria-label role="dialog">
          <on-boarding-user-info [canChangeRole]="canChangeRole()" [item]="user()" />
        </menu-custom>
      </menu>
    }
  `,
})
export class OnBoardingUserComponent {
  readonly canChangeRole = input.required<boolean>();

  private readonly modalService = inject(ModalService);
  /**
   * Undefined on mobile, where the template renders no menu; hence the optional call in the
   * constructor.
   */
  private readonly menu = viewChild(MenuComponent);
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Set by the menu's isActive output and passed on to the avatar as its active input.
   */
  protected readonly isMenuOpen = signal(false);
  private readonly account = inject(UserService).user;
  /** Known by the address, until there is a name. */
  protected readonly user = computed(() => {
    const account = this.account();
    return hasName(account) ? account : { ...account, firstName: undefined, name: account.email };
  });

  /**
   * takeUntilDestroyed without an argument needs an injection context, so the subscription has to
   * be made here and not in a later hook.
   */
  constructor() {
    // What was opened from a page must not stand over the next one.
    TransitionHookUtil.getHookObservable(inject(TransitionService).onStart)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.menu()?.closeMenu();
        // The service is shared, so this is not limited to the dialog that openInfo opens.
        this.modalService.closeAll();
      });
  }

  protected openInfo(): void {
    // Both signals are read at the click: the dialog gets plain values, not the signals.
    this.modalService.open(OnBoardingUserInfoModalComponent, { data: { user: this.user(), canChangeRole: this.canChangeRole() } });
  }
}

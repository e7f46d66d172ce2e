import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { RouterLinkDirective } from '../links/router-link.directive';

/** Who is signed in, and the way out. */
@Component({
  selector: 'account-user',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, MenuModule, RouterLinkDirective],
  template: `
    <menu data-test="avatar-block">
      <button menuTrigger class="trigger" data-test="account-avatar" [title]="user().name">
        <avatar [item]="user()" [size]="isMobile() ? 'sm' : 'md'" />
        <span class="title text-xs lh-small fw-600" i18n>Account</span>
      </button>
      <a menuItem routerLink="/logout" data-test="logout"><i class="ri-logout-circle-r-line"></i><span i18n>Log out</span></a>
    </menu>
  `,
  styles: `
    :host {
      display: grid;
      place-items: center;
    }

    .trigger {
      display: grid;
      justify-items: center;
      color: var(--muted);
    }

    :host-context(.m-header) .title {
      display: none;
    }
  `,
})
export class AccountUserComponent {
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly user = inject(UserService).user;
}

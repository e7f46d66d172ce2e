import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { RouterLinkDirective } from '../links/router-link.directive';

/** Who is signed in, and the way out. */
@Component({
  selector: 'account-user',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, MenuModule, RouterLinkDirective],
  template: `
    <menu data-test="avatar-block">
      <button menuTrigger data-test="account-avatar" [title]="user().name"><avatar [item]="user()" /></button>
      <a menuItem routerLink="/logout" data-test="logout"><i class="ri-logout-circle-r-line"></i><span i18n>Log out</span></a>
    </menu>
  `,
})
export class AccountUserComponent {
  protected readonly user = inject(UserService).user;
}

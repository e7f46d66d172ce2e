import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { UserService } from '@app/core/user/user.service';
import { RouterLinkDirective } from '../../links/router-link.directive';

/** Greets the roles whose portal has no home page of its own. */
@Component({
  selector: 'plain-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterLinkDirective, UserRoleI18nPipe],
  templateUrl: './plain-home.component.html',
  styleUrl: './plain-home.component.css',
})
export class PlainHomeComponent {
  protected readonly user = inject(UserService).user;
}

/*
 * Shows a user's name with the e-mail address beneath it in smaller, muted type. It takes just
 * these two fields, so a partly loaded user is enough.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { User } from '@app/core/user/user';

@Component({
  selector: 'user-search-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p class="text-truncate">{{ item().name }}</p>
    <p class="email text-truncate">{{ item().email }}</p>
  `,
  styles: `
    .email {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class UserSearchItemComponent {
  readonly item = input.required<Pick<User<string>, 'name' | 'email'>>();
}

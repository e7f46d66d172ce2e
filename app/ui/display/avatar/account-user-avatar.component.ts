/*
 * Shows an account as a pill with its name and avatar. Only the text goes through
 * `AccountUserInfoPipe`; the avatar gets the account as it is. A company account with the name
 * "Ann Lee" and the company "Lee Homes" therefore reads "Lee Homes", while its avatar still works
 * from "Ann Lee".
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { type AccountUser, AccountUserInfoPipe } from './account-user-info.pipe';
import { AvatarComponent } from './avatar.component';

/** The signed-in account in the page's header. */
@Component({
  selector: 'account-user-avatar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountUserInfoPipe, AvatarComponent],
  host: { '[class.active]': 'active()' },
  template: `
    <span class="text-truncate">{{ (item() | accountUserInfo).name }}</span>
    <avatar [item]="item()" />
  `,
  styles: `
    :host {
      display: inline-flex;
      gap: var(--space-2);
      align-items: center;
      max-width: 240px;
      padding: 3px 3px 3px 14px;
      border: 1px solid var(--line);
      border-radius: var(--radius-pill);
      color: var(--ink);
      font-size: var(--text-sm);
      font-weight: 560;
      cursor: pointer;
      transition: background 0.12s;
    }

    :host(:hover) {
      background: var(--surface-hover);
    }

    :host(.active) {
      border-color: var(--line-strong);
      background: var(--page);
    }
  `,
})
export class AccountUserAvatarComponent {
  readonly item = input.required<AccountUser>();
  /**
   * Changes the looks alone, through the `active` class. The bare attribute counts as true.
   */
  readonly active = input(false, { transform: booleanAttribute });
}

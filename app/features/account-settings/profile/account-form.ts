import { Directive, type Signal, computed, inject } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import { AccountSettingsActionService } from '../api/account-settings-action.service';

/** What the forms of the own account share: their fields are those of the user. */
@Directive()
export abstract class AccountForm {
  protected abstract readonly form: FormGroup;
  private readonly actionService = inject(AccountSettingsActionService);
  protected readonly user: Signal<User> = inject(UserService).user;

  protected readonly stored = computed((): object => {
    const known = this.known(this.user());
    return Object.fromEntries(Object.keys(this.form.controls).map((name) => [name, known[name] === undefined ? '' : known[name]]));
  });

  protected readonly save = (changes: object): Promise<User> => this.actionService.update(changes);

  /** The account by the names of the form. */
  protected known(user: User): Record<string, unknown> {
    return { ...user, avatar: user.avatar ?? null };
  }
}

/*
 * Tells when the password was last changed and opens the dialog to change it or set one up.
 * Creating the component dispatches the fetch; its result comes back through the `last` selector
 * and is joined in `text` with what the user signal says about having a password.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { AccountSettingsLineComponent } from '@app/features/settings/shared/account-settings-line.component';
import { ModalService } from '@app/ui/modal/modal.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { AccountSettingsLogState, FetchPasswordChange } from './account-settings-log.state';

@Component({
  selector: 'account-settings-password',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsLineComponent],
  template: `
    <account-settings-line
      i18n-label
      icon="ri-lock-password-line"
      label="Password"
      test="edit-password-link"
      [action]="action()"
      [description]="text()"
      (openSettingsClick)="change()"
    >
      <span data-test="password-description">{{ text() }}</span>
    </account-settings-line>
  `,
})
export class AccountSettingsPasswordComponent {
  private readonly dateFormat = inject(DateFormatService);
  private readonly modalService = inject(ModalService);
  private readonly store = storeWith(AccountSettingsLogState);
  private readonly last = this.store.selectSignal(AccountSettingsLogState.last);
  private readonly user = inject(UserService).user;

  /**
   * Changes the wording alone: `change` opens the same dialog in both cases.
   */
  protected readonly action = computed(() => (this.user().has_password ? $localize`Change` : $localize`Set up`));
  protected readonly text = computed(() => {
    const last = this.last();
    // Undefined means the log isn't loaded, so nothing is claimed yet. Null means it was loaded
    // and holds no change, which gives the "haven’t changed" sentence.
    if (last === undefined) return '';
    const changed = last
      ? $localize`Last updated on ${this.dateFormat.format(last.created_at, 'date')}`
      : $localize`You haven’t changed the password yet.`;
    // Without a password, the second sentence is added to whichever first one applies.
    return this.user().has_password ? changed : `${changed} ${$localize`You have no password.`}`;
  });

  constructor() {
    // The empty handler keeps a failed request from surfacing as an unhandled error. If nothing
    // was loaded before, the description then stays empty and the rest of the line still works.
    this.store.dispatch(new FetchPasswordChange()).subscribe({ error: () => undefined });
  }

  protected change(): void {
    const modal = import('../dialogs/account-change-password-modal.component').then((file) => file.AccountChangePasswordModalComponent);
    void this.modalService.ask(modal, undefined);
  }
}

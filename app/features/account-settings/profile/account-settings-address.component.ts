/*
 * Shows the user's full address on one settings line and opens a dialog to change it. The text is
 * computed from the user signal, so it follows any change of the user without help from `change`.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AccountSettingsLineComponent } from '@app/features/settings/shared/account-settings-line.component';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { ModalService } from '@app/ui/modal/modal.service';

@Component({
  selector: 'account-settings-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsLineComponent],
  template: `
    <account-settings-line
      i18n-label
      icon="ri-user-location-line"
      label="Address"
      test="edit-address"
      [description]="address()"
      (openSettingsClick)="change()"
      >{{ address() }}</account-settings-line
    >
  `,
})
export class AccountSettingsAddressComponent {
  private readonly modalService = inject(ModalService);
  private readonly user = inject(UserService).user;

  /**
   * Empty parts are dropped before joining, so no stray commas appear. State and zip are joined
   * first with a space: "1 Main St", "Austin", "TX" and "78701" without a known country give "1
   * Main St, Austin, TX 78701". With no parts at all the text is empty.
   */
  protected readonly address = computed(() => {
    const { address1, address2, city, state, zip, country } = this.user();
    const name = CountryOptions.find(({ key }) => key === country)?.value;
    return [address1, address2, city, [state, zip].filter(Boolean).join(' '), name].filter(Boolean).join(', ');
  });

  protected change(): void {
    const modal = import('../dialogs/account-address-settings-modal.component').then((file) => file.AccountAddressSettingsModalComponent);
    void this.modalService.ask(modal, undefined);
  }
}

/*
 * Shows the notification editor on an account settings page named Notifications, with the padding
 * of the editor element set to zero; it has no state or logic, as the editor loads and saves by
 * itself.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AccountSettingsPageComponent } from '@app/features/settings/shared/account-settings-page.component';
import { NotificationEditComponent } from './notification-edit.component';

@Component({
  selector: 'account-notification',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsPageComponent, NotificationEditComponent],
  template: '<account-settings-page i18n-name name="Notifications"><notification-edit /></account-settings-page>',
  styles: `
    notification-edit {
      padding: 0;
    }
  `,
})
export class AccountNotificationComponent {}

/*
 * Gives the settings sections their common ground: the API to save with, the user service to read
 * from, the help paths and the right that editing needs.
 */
import { Directive, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { AccountingSettingsFaqUrlConfig } from '../api/accounting-settings-faq-url-config';
import { AccountingSettingsApi } from '../api/accounting-settings.api';

/** What the sections of the page have in common. */
@Directive()
export abstract class AccountingSettingsSection {
  protected readonly accountingSettingsApi = inject(AccountingSettingsApi);
  protected readonly userService = inject(UserService);

  protected readonly faq = AccountingSettingsFaqUrlConfig;
  /**
   * A section under another permission overrides this, as the one for partial payments does.
   */
  protected readonly right = { section: PermissionSection.AccountingSettings, action: PermissionAction.Edit };

  /**
   * Read at each call, not once at construction. Without settings it gives an empty object, so
   * sections can fall back to their own defaults.
   */
  protected get settings() {
    return this.userService.settings()?.accounting ?? {};
  }
}

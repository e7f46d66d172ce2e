/*
 * Edits the email and phone stored as the Tenant Turner integration in the listing settings, and
 * removes them on request. The stored values come from the user's settings through computed
 * signals and go to the settings form, which gets save as its send function. Disabling asks first
 * and then uses the same save with null. There is no separate flag for on and off: having both
 * values is what counts as active.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { AccountSettingsActionService } from '../api/account-settings-action.service';

/** Who arranges showings of the homes for the landlord. */
@Component({
  selector: 'account-tenant-turner-integration',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, BtnDefaultDirective, PermissionTooltipDirective, PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <form settingsForm data-test="tenant-turner-section" [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title>
        <ng-container i18n>Tenant Turner</ng-container>&ngsp;
        @if (isActive()) {
          <badge color="primary" i18n>active</badge>
        }
      </settings-fieldset-title>
      <settings-fieldset-description i18n
        >Leads of your listings go there, where showings are arranged for you.</settings-fieldset-description
      >
      <div class="grid-form">
        <pickline-input
          class="g-col-md-12"
          data-test="tenant-turner-email"
          formControlName="email"
          i18n-label
          label="Email"
          type="email"
          validationField
        />
        <pickline-phone
          class="g-col-md-12"
          data-test="tenant-turner-phone"
          formControlName="phone"
          i18n-label
          label="Phone"
          validationField
        />
      </div>
      @if (isActive()) {
        <button
          *permissionTooltip="right"
          btn-default
          settingsFormAction
          color="danger"
          data-test="tenant-turner-disable"
          i18n
          type="button"
          (click)="disable()"
        >
          Disable
        </button>
      }
    </form>
  `,
})
export class AccountTenantTurnerIntegrationComponent {
  private readonly actionService = inject(AccountSettingsActionService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly userService = inject(UserService);

  /**
   * The settings form gets it, and so does the tooltip on the Disable button, so both work with
   * the same permission.
   */
  protected readonly right = { section: PermissionSection.Listings, action: PermissionAction.Edit };
  /**
   * The control names are also the keys of stored. nonNullable makes a reset go back to the
   * initial string rather than to null, so the values stay strings.
   */
  protected readonly form = new FormGroup({
    email: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.email] }),
    phone: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });
  /**
   * Undefined as long as the settings or their listings part are absent; null has to be expected
   * too, since disable sends it.
   */
  private readonly integration = computed(() => this.userService.settings()?.listings?.tenant_turner_integration);
  /**
   * Both are needed: with an email but no phone this is false, so neither the badge nor the
   * Disable button shows.
   */
  protected readonly isActive = computed(() => !!this.integration()?.email && !!this.integration()?.phone);
  /**
   * Missing parts become strings, as the controls are not meant to hold null.
   */
  protected readonly stored = computed(() => ({ email: this.integration()?.email ?? '', phone: this.integration()?.phone ?? '' }));

  /**
   * An arrow function, since the template passes it on as a bare value and a method would lose its
   * this. Null stands for no integration at all.
   */
  protected readonly save = (tenant_turner_integration: object | null): Promise<User> =>
    this.actionService.update({ settings: { listings: { tenant_turner_integration } } });

  protected disable(): void {
    void this.confirmAction.run({
      title: $localize`You're about to disable Tenant Turner`,
      description: $localize`Leads of your listings no longer go there.`,
      // Once the user's settings hold null, isActive turns false and stored falls back to its
      // defaults.
      send: () => this.save(null),
    });
  }
}

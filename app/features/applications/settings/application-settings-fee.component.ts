/*
 * Lets the landlord say whether applicants pay a fee and how much, as one tab of the application
 * settings. The page component puts a form component into the layout's template, and the layout
 * passes the loaded settings down to it. The form holds a switch and an amount, and what it sends
 * goes through the `save` it inherits. One signal of the form's value drives both the display of
 * the amount and its validation, so the two change together. The currency and the sentence about
 * online payment come from the user and payments services and are not part of what is saved.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { UserService } from '@app/core/user/user.service';
import { SettingsPaymentRoute } from '@app/features/payments/api/settings-payment-route';
import { PaymentGatewayHelper } from '@app/features/payments/api/payment-gateway.helper';
import { UserPaymentsService } from '@app/features/payments/api/user-payments.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { APPLICATION_FEE_MIN } from '../api/application-settings';
import { ApplicationSettingsLayoutComponent } from './application-settings-layout.component';
import { ApplicationSettingsSection } from './application-settings-section';

/** What an application costs. */
@Component({
  selector: 'application-settings-amount',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PicklineFormsModule, RouterLinkDirective, SettingsFormComponent, SettingsModule],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title i18n>Application fee</settings-fieldset-title>
      <settings-fieldset-description i18n>
        What each application costs: the same amount in the currency of each home. A listing can have a fee of its own.
      </settings-fieldset-description>
      <pickline-switch data-test="fee-enabled" formControlName="fee_enabled" i18n>Applicants pay a fee</pickline-switch>
      @if (value().fee_enabled) {
        <pickline-amount
          data-test="fee-amount"
          formControlName="fee_amount"
          i18n-label
          label="Amount"
          name="fee_amount"
          validationField
          [currency]="currency()"
        />
      }
      <p data-test="fee-payment">
        @if (isOnline()) {
          <ng-container i18n>Applicants can pay it online, since your account takes online payments.</ng-container>
        } @else {
          <ng-container i18n>Applicants can pay it offline only, since your account takes no online payments yet.</ng-container>
          @if (maySetUp()) {
            &ngsp;<a link i18n [routerLink]="paymentsLink">Set up online payments</a>
          }
        }
      </p>
    </form>
  `,
  styles: `
    pickline-switch {
      display: block;
      margin-bottom: var(--space-4);
    }

    pickline-amount {
      max-width: 240px;
    }

    p {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class ApplicationSettingsAmountComponent extends ApplicationSettingsSection {
  private readonly userPaymentsService = inject(UserPaymentsService);
  private readonly userService = inject(UserService);
  /**
   * The control names are the names under which the settings are sent, because `save` passes the
   * changes on as they come: `{ fee_enabled: true, fee_amount: 1 }`. An amount of null means that
   * none is entered, which is allowed while the switch is off.
   */
  protected readonly form = new FormGroup({
    fee_enabled: new FormControl(false, { nonNullable: true }),
    fee_amount: new FormControl<number | null>(null),
  });
  /**
   * Read by the template and by the rule in the constructor. As a signal it makes this OnPush
   * component render again when the switch is toggled.
   */
  protected readonly value = controlValueSignal(this.form);
  protected readonly currency = computed(() => this.userService.master().currency);
  /**
   * An account without a gateway for application fees gives an empty list, and with it the
   * sentence about paying offline.
   */
  protected readonly isOnline = computed(
    () => PaymentGatewayHelper.getAllowPayApplicationGateways(this.userPaymentsService.getPayments()).length > 0,
  );
  /**
   * Another right than `right`, which governs the form. Somebody who may change the application
   * settings but not the payments reads the offline sentence without the link.
   */
  protected readonly maySetUp = permissionSignal({ section: PermissionSection.Payments, action: PermissionAction.Edit });
  protected readonly paymentsLink = SettingsPaymentRoute.List;

  constructor() {
    super();
    // Has to run in the constructor, since the `effect` behind it needs an injection context;
    // `form` and `value` are set by then, as fields are initialized right after `super()`. With
    // the switch on, an empty amount or 0.99 is an error and 1 is accepted. With it off, neither
    // rule applies, so a hidden field can't block saving.
    this.demandWhile(() => this.value().fee_enabled, this.form.controls.fee_amount, Validators.min(APPLICATION_FEE_MIN));
  }
}

/**
 * The form stands in a template, so it is not created with this page but when the layout renders
 * that template, with the settings as its context. It can therefore take `settings` as an input
 * without handling the time before they are loaded.
 */
@Component({
  selector: 'application-settings-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationSettingsAmountComponent, ApplicationSettingsLayoutComponent],
  template: `
    <application-settings-layout i18n-name name="Fee">
      <ng-template let-settings>
        <div class="m-panel-main-shadow"><application-settings-amount [settings]="settings" /></div>
      </ng-template>
    </application-settings-layout>
  `,
  styles: `
    .m-panel-main-shadow {
      padding: var(--space-5);
    }
  `,
})
export class ApplicationSettingsFeeComponent {}

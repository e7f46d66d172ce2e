/*
 * Edits who bears the fee of a bounced bank payment, the card it is taken from, and whether the
 * tenant is invoiced. The input feeds a writable signal of what is stored, from which the form is
 * built; the form's value, again as a signal, decides which controls are shown and whether a card
 * is required. Saving sends the form whole, and the result that the form component emits is
 * written back as the stored state. The cards to choose from live in a shared store and are
 * requested on creation if they are not there yet.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, linkedSignal } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { inBackground } from '@app/core/http/request-context';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { storeWith } from '@app/core/store-with';
import { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { AccountingSettingsFaqUrlConfig } from '@app/features/accounting/settings/api/accounting-settings-faq-url-config';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CreditCardService } from '../../api/credit-card.service';
import { CreditCardState, FetchCreditCards } from '../../api/credit-card.state';
import type { NsfSettings } from '../../api/nsf-settings';
import { NsfSettingsApi } from '../../api/nsf-settings.api';
import { CreditCardActionService } from '../../cards/credit-card-action.service';
import { NsfSettingsForm } from './nsf-settings.form';

/** Who bears the fee when a bank payment bounces, and how it is paid. */
@Component({
  selector: 'stripe-connect-account-settings-nsf',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    LinkAddDirective,
    LinkDirective,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
    SupportSiteUrlDirective,
  ],
  template: `
    <form
      data-test="nsf-settings"
      settingsForm
      [formGroup]="form"
      [right]="right"
      [send]="save"
      [stored]="stored()"
      (sent)="stored.set($event)"
    >
      <settings-fieldset-title i18n>Bounced payments</settings-fieldset-title>
      <settings-fieldset-description i18n>
        A bank payment that bounces costs {{ fee | currencyFormat: 'USD' }}. Until you say who bears it, nobody is charged.
        <a link [supportSiteUrl]="faq">Learn more</a>
      </settings-fieldset-description>
      <pickline-select
        data-test="nsf-responsible"
        formControlName="responsible"
        i18n-label
        label="Who bears the fee"
        name="responsible"
        validationField
        [filter]="false"
        [options]="payers"
      />
      @if (isBorne()) {
        @if (isMember) {
          <p i18n>The fee is paid by a card of the account owner, who alone can choose it.</p>
        } @else {
          <pickline-select
            data-test="nsf-card"
            formControlName="card_id"
            i18n-label
            label="Your card"
            name="card_id"
            validationField
            [filter]="false"
            [options]="cards()"
          />
          <button data-test="nsf-card-add" i18n link-add type="button" (click)="addCard()">Add new card</button>
        }
        <control-checkbox data-test="nsf-invoice" formControlName="create_invoice_for_tenant" i18n isBoolean>
          Send the tenant an invoice
        </control-checkbox>
        @if (value().create_invoice_for_tenant) {
          <pickline-amount
            data-test="nsf-amount"
            formControlName="tenant_invoice_amount"
            i18n-label
            label="Amount of the invoice"
            name="tenant_invoice_amount"
            validationField
          />
        }
      } @else if (value().responsible) {
        <p data-test="nsf-tenant" i18n>The tenant gets an invoice over {{ fee | currencyFormat: 'USD' }}.</p>
      }
    </form>
  `,
  styles: `
    p {
      color: var(--muted);
    }

    control-checkbox {
      display: block;
      margin-top: var(--space-4);
    }

    pickline-amount {
      display: block;
      max-width: 240px;
      margin-top: var(--space-3);
    }
  `,
})
export class StripeConnectAccountSettingsNsfComponent {
  /**
   * Required inputs have no value yet while fields are initialised and reading one then throws, so
   * the fields below pass the signal on or read it lazily.
   */
  readonly settings = input.required<NsfSettings>();

  private readonly cardActions = inject(CreditCardActionService);
  private readonly creditCardService = inject(CreditCardService);
  private readonly nsfSettingsApi = inject(NsfSettingsApi);
  private readonly store = storeWith(CreditCardState);

  /**
   * Shown in two texts of the template. Without a configured fee it is 0, and the texts then speak
   * of a zero amount.
   */
  protected readonly fee = inject(AppConfigService).nsfFee ?? 0;
  protected readonly faq = AccountingSettingsFaqUrlConfig.NSF_FEE;
  protected readonly right = { section: PermissionSection.Payments, action: PermissionAction.Edit };
  /**
   * The keys are what the `responsible` control holds, and `isBorne` compares against the first of
   * them.
   */
  protected readonly payers: SelectOption<string>[] = [
    { key: UserRole.Landlord, value: $localize`You` },
    { key: UserRole.Tenant, value: $localize`The tenant` },
  ];
  /** Those of the account are closed to its team. */
  protected readonly isMember = inject(UserService).isLandlordAdmin();

  /**
   * Follows the input but can also be set, which the template does after a save. A later value of
   * the input replaces what was set here.
   */
  protected readonly stored = linkedSignal(this.settings);
  /**
   * Gets the signal itself and not its value, which could not be read at this point.
   */
  protected readonly form = new NsfSettingsForm(this.stored).formGroup;
  /**
   * Makes the form's value a signal, so that the computed values, the effect and the OnPush
   * template follow changes in the controls.
   */
  protected readonly value = controlValueSignal(this.form);
  /**
   * False both for the tenant and for no choice at all. The template tells these two apart by
   * looking at `responsible` again, and shows the tenant's text only in the first case.
   */
  protected readonly isBorne = computed(() => this.value().responsible === UserRole.Landlord);
  /**
   * Falsy as long as the store holds no cards state, which is how the constructor sees that they
   * have to be fetched.
   */
  private readonly savedCards = this.store.selectSignal(CreditCardState.cards);
  /**
   * Stays undefined until the cards are known, rather than posing as an empty list. A card with
   * the brand name Visa and the last digits 4242 becomes "Visa •••• 4242", with its id as the key
   * that `card_id` takes.
   */
  protected readonly cards = computed(() =>
    this.savedCards()?.map((card) => ({
      key: card.id,
      value: `${this.creditCardService.getCardBrandName(card.brand)} •••• ${card.last4}`,
    })),
  );
  /** As a whole: one choice leaves others behind. */
  protected readonly save = () => this.nsfSettingsApi.update(this.form.getRawValue());

  constructor() {
    // Team members see a text in place of the card picker, so a required card would leave them
    // with an invalid form they could not mend. For others the rule follows the choice: it is set
    // when the landlord bears the fee and lifted when the tenant does. The effect runs after
    // construction, when the input can be read.
    effect(() => toggleRequired(this.form.controls.card_id, this.isBorne() && !this.isMember));
    // An empty array is truthy, so an account known to have no cards is not asked about again.
    if (!this.savedCards()) this.store.dispatch(new FetchCreditCards(inBackground()));
  }

  /**
   * Puts a newly added card into the form but does not save it; that is left to the form's own
   * button. Without a card the form stays as it was.
   */
  protected async addCard(): Promise<void> {
    const card = await this.cardActions.add();
    if (!card) return;
    // The id alone goes into the control. Its label comes from `cards`, and so from the store.
    this.form.controls.card_id.setValue(card.id);
    // Setting a value from code does not mark a control as dirty in Angular, so without this the
    // new card would not count as a change by the user.
    this.form.controls.card_id.markAsDirty();
  }
}

/*
 * Loads one entity and its owners, derives from them what the card shows and offers, and loads
 * again after each step that may change them. The account input gives the id; load() fills the
 * entity and owners signals, and the computed values follow. News from the socket go through
 * follow(), which limits how often they lead to a load. What concerns the whole list, such as a
 * new main entity, is reported through accountChange. Several computed values assert that the
 * entity is there, so they may be read only after a load has succeeded.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  NgZone,
  type OnInit,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { featureFlagSignal } from '@app/core/flags/feature-flag-signal';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { UIRouter } from '@uirouter/core';
import { filter, firstValueFrom } from 'rxjs';
import { PaymentGateway } from '../../api/payment-gateway';
import { PaymentGatewayStatus } from '../../api/payment-gateway-status';
import {
  PaymentAccountBusinessType,
  type StripeConnectAccount,
  type StripeConnectEntity,
  type StripeConnectPerson,
  isDue,
} from '../../api/stripe-connect-account';
import { paymentAccountBusinessTypeI18n, stripeConnectAccountEStatus } from '../../api/stripe-connect-account-labels';
import { StripeConnectAccountSocketService } from '../../api/stripe-connect-account-socket.service';
import { StripeConnectAccountStatus } from '../../api/stripe-connect-account-status';
import { StripeConnectAccountApi } from '../../api/stripe-connect-account.api';
import { StripeConnectAccountHelper } from '../../api/stripe-connect-account.helper';
import { UserPaymentsService } from '../../api/user-payments.service';
import { StripeConnectAccountActionService } from '../stripe-connect-account-action.service';
import { StripeConnectAccountEntityActionService } from './stripe-connect-account-entity-action.service';
import { StripeConnectAccountEntityOwnerListComponent } from './stripe-connect-account-entity-owner-list.component';

/** So long the provider looks at what it was given. */
const PATIENCE = 5 * 60_000;

/** A legal entity that is paid online: who it is, and what the provider still wants to know. */
@Component({
  selector: 'stripe-connect-account-entity-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BadgeComponent,
    BtnDefaultDirective,
    BtnDirective,
    DateFormatPipe,
    EStatusComponent,
    ExplanationBannerModule,
    FailurePlaceholderComponent,
    MenuBtnIconDirective,
    PhoneComponent,
    PlaceholderComponent,
    StripeConnectAccountEntityOwnerListComponent,
  ],
  templateUrl: './stripe-connect-account-entity-item.component.html',
  styleUrl: './stripe-connect-account-entity-item.component.css',
})
export class StripeConnectAccountEntityItemComponent implements OnInit {
  readonly account = input.required<StripeConnectAccount>();
  /** Another entity has become the main one, or this one is gone or has another status. */
  readonly accountChange = output<void>();

  private readonly accountActions = inject(StripeConnectAccountActionService);
  private readonly entityActions = inject(StripeConnectAccountEntityActionService);
  private readonly router = inject(UIRouter);
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);
  private readonly userPaymentsService = inject(UserPaymentsService);
  private readonly zone = inject(NgZone);
  /**
   * At most one is pending: each piece of news clears it before setting the next, and leaving the
   * page clears the last.
   */
  private timer?: ReturnType<typeof setTimeout>;

  protected readonly statuses = stripeConnectAccountEStatus;
  protected readonly types = paymentAccountBusinessTypeI18n;
  /**
   * Undefined until the first load succeeds. A later load that fails leaves the former entity in
   * place and only sets hasFailed.
   */
  protected readonly entity = signal<StripeConnectEntity | undefined>(undefined);
  /**
   * Stays empty unless the entity is a company.
   */
  protected readonly owners = signal<readonly StripeConnectPerson[]>([]);
  protected readonly hasFailed = signal(false);
  /**
   * True from the first news until five minutes have passed without any.
   */
  protected readonly isUpdatedRecently = signal(false);

  protected readonly isCompany = computed(() => this.entity()?.business_type === PaymentAccountBusinessType.Company);
  /**
   * The business type doubles as the key of the details: an entity of type individual is read at
   * entity.individual. Undefined before the entity is loaded.
   */
  protected readonly holder = computed(() => this.entity()?.[this.entity()!.business_type]);
  protected readonly name = computed(() => {
    const { company, individual } = this.entity() ?? {};
    // A company's name wins if it is there. Otherwise the parts of the person's name are joined,
    // and trimming removes the space left by a missing one: a first name "Ann" alone gives "Ann",
    // and nothing at all gives an empty text.
    return company?.name ?? `${individual?.first_name ?? ''} ${individual?.last_name ?? ''}`.trim();
  });
  protected readonly address = computed(() => {
    const { line1, city, state, postal_code } = this.holder()?.address ?? {};
    // Empty parts are filtered out before joining, so no stray commas or spaces appear: city
    // "Austin" and state "TX" without a street or postal code give "Austin, TX".
    return [line1, city, [state, postal_code].filter(Boolean).join(' ')].filter(Boolean).join(', ');
  });
  /**
   * The entity is spread last, so its fresher fields win over those of the list. Before it is
   * loaded, spreading undefined adds nothing and the account alone decides.
   */
  protected readonly isActive = computed(() => StripeConnectAccountHelper.isAccountActive({ ...this.account(), ...this.entity() }));
  /** Nobody has submitted it yet: all that is missing is asked for by the wizard. */
  protected readonly isIncomplete = computed(() => this.entity()?.status === StripeConnectAccountStatus.Unverified);
  protected readonly isRejected = computed(() => this.entity()?.status === StripeConnectAccountStatus.Rejected);
  /** In the provider's words. */
  protected readonly reasons = computed(() => [...new Set(this.entity()?.requirements.errors?.map(({ reason }) => reason))]);
  /**
   * Safe to read before the entity is loaded, when it is false; the two checks with isDue are not.
   */
  protected readonly isInformationDue = computed(() => !!this.entity()?.requirements.eventually_due.length);
  /**
   * Throws without an entity, so the template must ask for it first.
   */
  protected readonly isRepresentativeDue = computed(() => isDue(this.entity()!.requirements, 'representative'));
  private readonly hasDocumentUpload = featureFlagSignal(FeatureFlagKey.StripeConnectDocumentsUpload);
  /** What is missing of the entity itself can be handed in here as well. */
  protected readonly isUploadOffered = computed(
    () => this.hasDocumentUpload() && isDue(this.entity()!.requirements, this.entity()!.business_type),
  );
  /**
   * Looks at the owners one by one, while isInformationDue looks at the entity's own list.
   */
  protected readonly hasDueOwners = computed(() => this.owners().some(({ requirements }) => requirements.eventually_due.length));

  /**
   * Deactivate and Activate exclude each other, and both are for the main entity alone. A main one
   * that is active shows the first, a deactivated one the second, and one that is neither active
   * nor deactivated shows none of them. Deletion is offered in each case, and only it reports to
   * the list from here.
   */
  protected readonly actions = computed((): Action[] => {
    const isMain = this.account().is_main;
    const isDeactivated = this.userPaymentsService.getPaymentsStatus(PaymentGateway.StripeConnect) === PaymentGatewayStatus.Deactivated;
    return [
      {
        label: $localize`Deactivate`,
        icon: 'ri-pause-circle-line',
        isShown: isMain && this.isActive() && !isDeactivated,
        run: () => this.accountActions.deactivateMainAccount(this.account()),
      },
      {
        label: $localize`Activate`,
        icon: 'ri-play-circle-line',
        isShown: isMain && isDeactivated,
        run: () => this.accountActions.activateMainAccount(),
      },
      deleteAction({ run: () => this.tell(this.accountActions.deleteAccount(this.account())) }),
    ];
  });

  /**
   * Subscribed here because takeUntilDestroyed without an argument needs the injection context.
   * The filter reads the account with each piece of news, not now, when the required input is not
   * bound yet.
   */
  constructor() {
    inject(StripeConnectAccountSocketService)
      .accountChanged$.pipe(
        filter(({ id }) => id === this.account().gateway_account_id),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.follow());
    // Otherwise the timer could still load an entity up to five minutes after its card has gone.
    // Clearing an undefined timer does nothing.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  /**
   * The earliest place to load: the id comes from a required input, which cannot be read in the
   * constructor.
   */
  ngOnInit(): void {
    void this.load();
  }

  /**
   * Also the way to try again, since it takes back hasFailed first. Both signals are set only
   * after both requests have answered, so a failure of either leaves the old entity with its old
   * owners.
   */
  protected async load(): Promise<void> {
    this.hasFailed.set(false);
    const id = this.account().gateway_account_id;
    try {
      const entity = await this.stripeConnectAccountApi.getEntity(id, { with_meta: { representative: true } });
      const isCompany = entity.business_type === PaymentAccountBusinessType.Company;
      // False instead of a promise unless it is a company, which spares the request. The
      // representative is asked for as well, so the list may hold someone who is no owner.
      const people = isCompany && firstValueFrom(this.stripeConnectAccountApi.getOwners(id, { params: { with_representative: true } }));
      // Awaiting false gives false, which becomes an empty list. The owners are set before the
      // entity, so whoever sees a new entity finds its owners with it.
      this.owners.set((await people) || []);
      this.entity.set(entity);
      // What can be done on the page depends on it.
      if (entity.status !== this.account().status) this.accountChange.emit();
    } catch {
      this.hasFailed.set(true);
    }
  }

  protected async provideInformation(): Promise<void> {
    // The dialog gives no result that would tell whether something was entered on the provider's
    // page, so the entity is read again in any case.
    await this.entityActions.provideInformation(this.entity()!.id);
    await this.load();
  }

  protected async verifyEntity(): Promise<void> {
    // Without a result nothing was handed in, and the reload is spared.
    if (await this.entityActions.verifyEntity(this.entity()!)) await this.load();
  }

  protected async verifyOwners(): Promise<void> {
    // Takes over the owners verified so far, also when the user stopped halfway.
    this.changeOwners(await this.entityActions.openOnboardingVerification(this.entity()!.id, this.owners()));
  }

  /** With them, what the provider still needs has changed. */
  protected changeOwners(owners: readonly StripeConnectPerson[]): void {
    // Shown at once, without waiting for the load, which then replaces them with what the provider
    // says.
    this.owners.set(owners);
    void this.load();
  }

  /**
   * The list has to be told, because the former main entity is another card and changes as well.
   */
  protected makeMain(): void {
    void this.tell(this.accountActions.makeMainAccount(this.account()));
  }

  protected completeSetup(): void {
    // Chooses the branch of the wizard, since the two have states of their own: a company goes to
    // business, anything else to individual.
    const kind = this.isCompany() ? 'business' : 'individual';
    void this.router.stateService.go(`gen2stripe_connect_wizard.${kind}.add`, { accountId: this.account().gateway_account_id });
  }

  private async tell(changing: Promise<boolean>): Promise<void> {
    // Only a change that really took place is reported; false, such as after a cancelled dialog,
    // leaves the list alone.
    if (await changing) this.accountChange.emit();
  }

  /** News come in showers: they are read with the first one, and once more when they must be over. */
  private follow(): void {
    // Restarts the five minutes with each piece of news, so the closing read comes after the last
    // one. News at minute 0 and minute 1 lead to reads at minute 0 and minute 6.
    clearTimeout(this.timer);
    // Must stand before the flag is set, or even the first news would wait for the timer.
    if (!this.isUpdatedRecently()) void this.load();
    this.isUpdatedRecently.set(true);
    // Inside the zone, a timeout this long would count as pending work of the application for five
    // minutes. The signals set in it still update the view.
    this.timer = this.zone.runOutsideAngular(() =>
      setTimeout(() => {
        // Reset before the load, so that news arriving from now on are again read at once.
        this.isUpdatedRecently.set(false);
        void this.load();
      }, PATIENCE),
    );
  }
}

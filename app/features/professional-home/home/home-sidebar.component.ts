/*
 * Feeds the sidebar of a service pro's home from two sources: the signed-in user, whose signal the
 * computed values follow, and the figures of the host. The figures are read once at the start and
 * again on each reload. Whatever concerns verification goes through one mapped status, from which
 * the flags for the template are derived.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SiteUrlService } from '@app/core/links/site-url.service';
import { UserService } from '@app/core/user/user.service';
import { AccountRoute } from '@app/features/account-settings/api/account-route';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TransactionFilterStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { BusinessProfileRoute } from '@app/features/business-profile/api/business-profile-route';
import { AddReminderComponent } from '@app/features/calendar/shared/add-reminder.component';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { hasProgramme } from '@app/features/verification/api/can-open-verification';
import { VerificationFaqUrlConfig } from '@app/features/verification/api/verification-config';
import { provettaEStatus } from '@app/features/verification/provetta/api/provetta-labels';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { ProvettaHelper, ProvettaStatusHelper } from '@app/features/verification/provetta/api/provetta-status.helper';
import { VerificationStatusComponent } from '@app/features/verification/shared/verification-status.component';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { catchError, of, switchMap } from 'rxjs';
import { ProfessionalHomeApi } from '../api/professional-home.api';
import { reviewRate } from '../api/review-rate';

/**
 * The statuses that are worth showing; isShowStatus tests against them.
 */
const { Declined, Expired, ReportOrdered, Verified } = ProvettaStatus;

/** Who the service pro is, what waits for them, and what others see of them. */
@Component({
  selector: 'home-sidebar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AddReminderComponent,
    AvatarComponent,
    CurrencyFormatPipe,
    EStatusComponent,
    LinkDirective,
    PhoneMaskPipe,
    RouterLinkDirective,
    SupportSiteUrlDirective,
    VerificationStatusComponent,
  ],
  templateUrl: './home-sidebar.component.html',
  styleUrl: './home-sidebar.component.css',
})
export class HomeSidebarComponent {
  private readonly homeApi = inject(ProfessionalHomeApi);
  private readonly navigation = inject(NavigationService);
  private readonly siteUrlService = inject(SiteUrlService);
  private readonly userService = inject(UserService);
  /**
   * Only the change of this number matters, not its value: each new one makes stats ask the host
   * again.
   */
  private readonly turn = signal(0);

  /**
   * The service's own signal, not a copy, so a change of the user reaches everything computed
   * below.
   */
  protected readonly user = this.userService.user;
  /**
   * Gathered here because a template sees only the members of its component, not imported
   * constants.
   */
  protected readonly links = {
    calendar: '/calendar',
    jobs: MaintenanceRoute.Search,
    preferences: BusinessProfileRoute.JobPreferences,
    security: AccountRoute.Security,
    transactions: TransactionRoute.List,
  };
  /**
   * Made once, so the template is given the same object at every check.
   */
  protected readonly openOnes = { status: TransactionFilterStatus.WithBalance };
  protected readonly article = VerificationFaqUrlConfig.VERIFICATION;
  protected readonly statuses = provettaEStatus;

  /** Null when they could not be read. */
  protected readonly stats = toSignal(
    toObservable(this.turn).pipe(switchMap(() => this.homeApi.getDashboardStats().pipe(catchError(() => of(null))))),
  );
  /**
   * stats is undefined until the first answer and null after a failure. Both give a rate of 0, the
   * same as when there is no average yet.
   */
  protected readonly rate = computed(() => reviewRate(this.stats()?.average_reviews_rate));
  /**
   * Asks about the same route that links.transactions leads to.
   */
  protected readonly hasAccounting = computed(() => this.navigation.isOpen({ route: TransactionRoute.List }));
  protected readonly isFromUsa = computed(() => this.userService.isFromUsa());
  /**
   * Missing settings or a missing website count as not activated.
   */
  protected readonly isBusinessProfileActivated = computed(() => !!this.user().settings?.website?.is_inited);
  protected readonly siteUrl = computed(() => this.siteUrlService.getPublicUrl(undefined, this.user().subdomain));

  protected readonly hasProgramme = computed(() => hasProgramme(this.user()));
  /**
   * Undefined when the user has no status of this kind. Otherwise the raw status is passed through
   * getStatus first, so the values below must be built on this one and not on what the user
   * carries.
   */
  protected readonly verificationStatus = computed(() => {
    const status = ProvettaHelper.getProvetta(this.user())?.status;
    return status && ProvettaHelper.getStatus(status);
  });
  /**
   * Gets undefined too when there is no status, as does isVerified.
   */
  protected readonly isExpired = computed(() => ProvettaStatusHelper.isExpired(this.verificationStatus()));
  protected readonly isVerified = computed(() => ProvettaStatusHelper.isVerified(this.verificationStatus()));
  /**
   * A status outside these four stays hidden, and so does a missing one. The check for a value
   * comes first because includes expects a real status.
   */
  protected readonly isShowStatus = computed(() => {
    const status = this.verificationStatus();
    return !!status && [Declined, Expired, ReportOrdered, Verified].includes(status);
  });

  /**
   * Asks for the figures once more, for instance after they could not be read. The new number goes
   * through switchMap, which drops a request still on its way, so an older answer can't overwrite
   * a newer one. This works after a failure too: the error is caught inside the single request,
   * and the outer stream lives on. Until the answer comes, stats keeps its last value.
   */
  protected reload(): void {
    this.turn.update((turn) => turn + 1);
  }
}

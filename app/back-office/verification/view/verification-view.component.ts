/*
 * Shows the verification of one person to staff and offers the decisions that fit its state.
 * ViewPage loads the record, and computed signals derive from it the facts, the end of an ignored
 * period and the set of offered decisions. A chosen decision goes through decide to the action
 * service, and a reload then fetches the record anew for those signals. They read the record
 * without checking that it is there, so they must be read only once it has loaded; being lazy,
 * they compute nothing before.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TicketPermission, VerificationPermission } from '@app/back-office/shell/api/staff-permissions';
import { regainFocus } from '@app/back-office/shell/shared/regain-focus';
import { TicketDeskRoute } from '@app/back-office/support/api/ticket-desk-route';
import { FraudStatusComponent } from '@app/back-office/users/api/fraud-status.component';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { staffRoleLabel } from '@app/back-office/users/api/user-state-labels';
import { UserTimelineComponent } from '@app/back-office/users/shared/user-timeline.component';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { VerificationStatusHelper } from '@app/features/verification/api/verification.helper';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { AdminVerificationActionService } from '../actions/admin-verification-action.service';
import { AdminVerificationApi } from '../api/admin-verification.api';
import type { StaffVerification } from '../api/staff-verification';
import { VERIFICATION_CHANGED } from '../api/verification-changed';
import { VerificationReviewRoute } from '../api/verification-review-route';
import { VerificationRowComponent } from './verification-row.component';
import { VerificationViewCreditCardComponent } from './verification-view-credit-card.component';
import { VerificationViewIdComponent } from './verification-view-id.component';
import { VerificationViewPhoneComponent } from './verification-view-phone.component';
import { VerificationViewProgrammeComponent } from './verification-view-programme.component';
import { VerificationViewStatusComponent } from './verification-view-status.component';
import { VerificationViewStripeAddressComponent } from './verification-view-stripe-address.component';
import { VerificationViewStripeDocumentComponent } from './verification-view-stripe-document.component';
import { VerificationViewStripeIdNumberComponent } from './verification-view-stripe-id-number.component';

const { Declined, Pending, Verified } = VerificationStatus;

/** All that somebody has handed in to prove who they are, and the decisions on it. */
@Component({
  selector: 'verification-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    BtnDefaultDirective,
    BtnDirective,
    DateFormatPipe,
    ExplanationBannerModule,
    FactsComponent,
    FraudStatusComponent,
    RichTextComponent,
    RouterLinkDirective,
    UserTimelineComponent,
    VerificationRowComponent,
    VerificationViewCreditCardComponent,
    VerificationViewIdComponent,
    VerificationViewPhoneComponent,
    VerificationViewProgrammeComponent,
    VerificationViewStatusComponent,
    VerificationViewStripeAddressComponent,
    VerificationViewStripeDocumentComponent,
    VerificationViewStripeIdNumberComponent,
    ViewPageModule,
  ],
  templateUrl: './verification-view.component.html',
  styleUrl: './verification-view.component.css',
})
export class VerificationViewComponent {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly verificationApi = inject(AdminVerificationApi);
  private readonly actionService = inject(AdminVerificationActionService);
  /**
   * Read once as the component is built, so a later change of role doesn't reach this view. It has
   * to stand above mayDecide, since fields are initialised in order.
   */
  private readonly staffRole = inject(UserService).user().role;

  protected readonly accountLink = UserProfileRoute.Account;
  /** All others may only decline. */
  protected readonly mayDecide = VerificationPermission.manage(this.staffRole);
  protected readonly page = new ViewPage<StaffVerification>({
    load: (id) => this.verificationApi.getItem(id),
    // Copes with there being no record, and then the kind stays empty.
    kind: (record) => (record ? staffRoleLabel(record.user) : ''),
    list: { name: $localize`Verifications`, link: VerificationReviewRoute.List },
    // An empty name counts as none and gives way to the email.
    name: ({ user }) => user.name || user.email,
    follows: VERIFICATION_CHANGED,
    // The link carries the person's id as receiver_id, and the action shows only to staff who may
    // view tickets.
    actions: ({ user }) => [
      {
        label: $localize`Add ticket`,
        type: 'add-ticket',
        icon: 'ri-customer-service-2-line',
        isShown: TicketPermission.view(this.staffRole),
        link: TicketDeskRoute.Add,
        queryParams: { receiver_id: user.id },
      },
    ],
  });
  /**
   * The country is looked up by its code; a code that isn't in CountryOptions is shown as it is,
   * and without a code the row is hidden.
   */
  protected readonly facts = computed((): Fact[] => {
    const { phone, user } = this.page.record()!;
    const country = phone?.country;
    return [
      { label: $localize`Registered`, value: this.dateFormatService.format(user.created_at, 'datetime') },
      {
        label: $localize`Phone country`,
        value: CountryOptions.find(({ key }) => key === country)?.value ?? country,
        isShown: !!country,
      },
    ];
  });

  /**
   * The status alone isn't enough: the date must pass isIgnored as well, otherwise null comes out.
   */
  protected readonly ignoredUntil = computed(() => {
    const { ignored_until, status } = this.page.record()!.user.verification;
    return status === VerificationStatus.Ignored && VerificationStatusHelper.isIgnored(ignored_until) ? ignored_until : null;
  });

  /**
   * Declining depends on the status alone, the other four on mayDecide too. Verify and override
   * exclude each other through hasFailed: with mayDecide, a Pending check whose newest document
   * attempt has an error gives decline, ignore and override, while one without errors gives
   * decline, ignore and verify.
   */
  protected readonly offered = computed(() => {
    const { address, document, id_number, user } = this.page.record()!;
    const { status } = user.verification;
    // Only the newest attempt of each step counts, so an old failure followed by a good attempt
    // doesn't call for an override. A step without attempts counts as not failed.
    const hasFailed = [address, document, id_number].some((sessions) => !!sessions?.[0]?.error);
    return {
      decline: status === Pending,
      ignore: this.mayDecide && (status === Pending || status === Declined),
      override: this.mayDecide && status !== Verified && hasFailed,
      verify: this.mayDecide && status !== Verified && !hasFailed,
      unverify: this.mayDecide && status === Verified,
    };
  });
  /**
   * False when nothing is offered, as for a Verified record seen by staff without mayDecide.
   */
  protected readonly isOpen = computed(() => Object.values(this.offered()).some(Boolean));

  constructor() {
    regainFocus(this.page.record);
  }

  /**
   * The decision doubles as the name of the method on the action service, so the names in this
   * union have to match it. The page reloads only on a truthy result; after a falsy one it is left
   * alone.
   */
  protected async decide(decision: 'decline' | 'ignore' | 'override' | 'unverify' | 'verify'): Promise<void> {
    if (await this.actionService[decision](this.page.record()!.user)) this.page.reload();
  }
}

/*
 * Profile page of one affiliate, with a summary, referral counts and a list of payouts. `ViewPage`
 * loads the record by the user id from the URL, and the payouts are loaded by a separate
 * `ListPage` with the same id. Since the two load independently, a change on one side has to
 * refresh the other: the template reloads the page when the list reports a change, and `pay`
 * reloads the list. Every action ends in a promise of a boolean that tells whether it was carried
 * out.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import {
  AffiliateAccountStatus,
  type AffiliatePayout,
  AffiliatePayoutStatus,
  affiliateEStatus,
} from '@app/features/affiliate/api/affiliate';
import { affiliatePayoutColumns } from '@app/features/affiliate/shared/affiliate-payout-columns';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { SupportPermission } from '../shell/api/staff-permissions';
import { UserProfileRoute } from '../users/api/user-profile-route';
import type { AdminAffiliate } from './admin-affiliate';
import { AffiliateAdminApi, AffiliateStatsRoute } from './admin-affiliate.api';

/** One affiliate: what they have brought, and what they were paid. */
@Component({
  selector: 'affiliate-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, EStatusComponent, FactsComponent, LinkDirective, ListPageModule, RouterLinkDirective, ViewPageModule],
  template: `
    <view-page>
      <ng-template let-affiliate [viewSide]="page">
        <div class="view-summary">
          <header>
            <h1 data-test="name">{{ affiliate.user.name }}</h1>
          </header>
          <p>{{ affiliate.user.email }}</p>
          <p><a data-test="user" i18n link [routerLink]="linkTo(affiliate.user.role, affiliate.user.id)">User’s profile</a></p>
          <p><e-status [options]="statuses" [status]="affiliate.status" /></p>
          <p data-test="balance">
            <b>{{ affiliate.balance | currencyFormat: 'USD' }}</b>&ngsp;<ng-container i18n>Balance</ng-container>
          </p>
        </div>
      </ng-template>
      <ng-template i18n-tab tab="Overview" tabKey="overview">
        <div class="view-sections">
          <view-section heading="Referrals" i18n-heading icon="ri-group-line"><facts [facts]="counts()" /></view-section>
          <view-section heading="Payouts" i18n-heading icon="ri-hand-coin-line">
            <list-rows [list]="list" [texts]="texts" (changed)="page.reload()" />
          </view-section>
        </div>
      </ng-template>
    </view-page>
  `,
})
export class AffiliateProfileComponent {
  private readonly affiliateAdminApi = inject(AffiliateAdminApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  /**
   * Read once when the component is created. It governs both the actions of the page and those of
   * each payout.
   */
  private readonly mayManage = SupportPermission.manage(inject(UserService).user().role);

  protected readonly linkTo = UserProfileRoute.Stats;
  protected readonly statuses = affiliateEStatus;
  /**
   * `param` has to be the name of the URL parameter in the state declaration. It holds the id of
   * the user, not that of the affiliate record, and the API expects the same.
   */
  protected readonly page = new ViewPage<AdminAffiliate>({
    param: 'user',
    load: (user) => this.affiliateAdminApi.getAffiliateProfile(user),
    kind: $localize`Affiliate`,
    list: { name: $localize`Affiliate program`, link: AffiliateStatsRoute.Stats },
    name: ({ user }) => user.name,
    // Built from the loaded record. Any status other than Active offers to reactivate. With a
    // balance of 0 `refusal` carries a text, with 25.5 it is null.
    actions: ({ balance, status, user_id }) => {
      const isActive = status === AffiliateAccountStatus.Active;
      return [
        {
          label: $localize`Record payment`,
          icon: 'ri-hand-coin-line',
          type: 'payment',
          isButton: true,
          isShown: this.mayManage,
          refusal: balance > 0 ? null : $localize`There is nothing to pay`,
          // The balance becomes the highest amount that the modal accepts. It has to be above 0,
          // because the modal takes a `most` of 0 as not set and would ask for a payment id
          // instead.
          run: () => this.pay(user_id, balance),
        },
        {
          label: isActive ? $localize`Terminate participation` : $localize`Reactivate participation`,
          icon: isActive ? 'ri-forbid-line' : 'ri-play-line',
          type: 'participation',
          isDanger: isActive,
          isShown: this.mayManage,
          run: () => this.change(user_id, isActive),
        },
      ];
    },
  });
  /**
   * Computed lazily, on the first read from the overview tab. The assertion relies on the record
   * being there by then; destructuring a missing one would throw.
   */
  protected readonly counts = computed((): Fact[] => {
    const { invited, signed, subscribed } = this.page.record()!;
    return [
      { label: $localize`Invited`, value: invited, isStrong: true },
      { label: $localize`Registered`, value: signed, isStrong: true },
      { label: $localize`Qualified`, value: subscribed, isStrong: true },
    ];
  });
  protected readonly texts = { empty: $localize`No payouts`, failed: $localize`The payouts could not be loaded` };
  /**
   * Ten payouts at a time. The columns are shared with another feature, so each is copied before
   * its sorting is taken away, which leaves the shared array as it was.
   */
  protected readonly list = new ListPage<AffiliatePayout>({
    take: 10,
    // The id comes from the page and is read anew on each load.
    load: ({ custom }) => this.affiliateAdminApi.getPayouts(this.page.id()!, custom),
    table: {
      columns: affiliatePayoutColumns.map((column) => ({ ...column, sort: undefined })),
      // Only a pending payout can be decided, and only by staff who may manage; all other rows get
      // an empty list of actions.
      actions: ({ id, status }) =>
        this.mayManage && status === AffiliatePayoutStatus.Pending
          ? [
              { label: $localize`Manually confirmation`, icon: 'ri-edit-line', type: 'provide', run: () => this.provide(id) },
              { label: $localize`Confirm payout`, icon: 'ri-check-line', type: 'confirm', run: () => this.decide(id, 'confirm') },
              {
                label: $localize`Decline payout`,
                icon: 'ri-close-line',
                type: 'decline',
                isDanger: true,
                run: () => this.decide(id, 'decline'),
              },
            ]
          : [],
    },
  });

  /**
   * `isActive` is the state before the change, so true leads to termination and false to
   * reactivation. Only the harmless direction sets its own title and a primary button; for the
   * other these are left to `ConfirmActionService`.
   */
  private async change(user: number, isActive: boolean): Promise<boolean> {
    const question = isActive
      ? { description: $localize`Are you sure you want to terminate this Affiliate?`, btnConfirmTitle: $localize`Terminate` }
      : {
          title: $localize`Reactivate Affiliate`,
          description: $localize`Are you sure you want to re-activate this Affiliate?`,
          btnConfirmTitle: $localize`Reactivate`,
          btnConfirmColor: 'primary' as const,
        };
    // `question` is spread after the common text, so it could replace the cancel title as well.
    // `!!` turns whatever the service answers into the boolean that actions return.
    return !!(await this.confirmAction.run({
      btnCancelTitle: $localize`Cancel`,
      ...question,
      // Wrapped in a function because calling the API method sends the request straight away. The
      // service can thus put the question first.
      send: () => this.affiliateAdminApi.changeParticipation(user, isActive ? 'terminate' : 'reactivate'),
    }));
  }

  /**
   * Serves the two decisions that need no more than a yes. The third one, `provide`, needs a
   * payment id and goes through the modal.
   */
  private async decide(payout: number, decision: 'confirm' | 'decline'): Promise<boolean> {
    const question =
      decision === 'confirm'
        ? {
            title: $localize`Confirm payout`,
            description: $localize`Are you sure you want to confirm this payout?`,
            btnConfirmTitle: $localize`Confirm payout`,
            btnConfirmColor: 'primary' as const,
          }
        : { description: $localize`Are you sure you want to decline this payout?`, btnConfirmTitle: $localize`Decline payout` };
    return !!(await this.confirmAction.run({
      btnCancelTitle: $localize`Cancel`,
      ...question,
      send: () => this.affiliateAdminApi.decide(this.page.id()!, payout, decision),
    }));
  }

  /**
   * Opens the modal without `most`, so it asks for a payment id and a tick. The amount it reports
   * is 0 and is dropped here; only `details` is sent on, as `payment_id`.
   */
  private provide(payout: number): Promise<boolean> {
    const send = (details: string) => this.affiliateAdminApi.decide(this.page.id()!, payout, 'provide', details);
    return this.dialogAction.run(this.paymentModal(), { heading: $localize`Manually confirmation`, send: ({ details }) => send(details) });
  }

  /**
   * Opens the same modal with `most`, so it asks for an amount up to the balance. Unlike
   * `provide`, this records a payment for the user and not for a particular payout.
   */
  private async pay(user: number, most: number): Promise<boolean> {
    const data = {
      heading: $localize`Mark as paid`,
      most,
      send: (payment: { amount: number; details: string }) => this.affiliateAdminApi.makePayouts(user, payment),
    };
    const isRecorded = await this.dialogAction.run(this.paymentModal(), data, $localize`The payment has been recorded`);
    // This action belongs to the page, so the list does not learn of the new payment by itself. A
    // cancelled dialog needs no reload.
    if (isRecorded) this.list.reload();
    return isRecorded;
  }

  /**
   * Imported on demand, so the modal and its form code are fetched only when a payment is about to
   * be entered. Both `pay` and `provide` hand the promise on unresolved.
   */
  private paymentModal() {
    return import('./affiliate-payment-modal.component').then((file) => file.AffiliatePaymentModalComponent);
  }
}

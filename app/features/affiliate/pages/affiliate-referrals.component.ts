/*
 * Shows whom the affiliate has invited or brought, as three counts above a list. The counts and
 * the rows are loaded by separate requests, so one can fail while the other is shown. Rows get
 * their state from their dates, and those who haven't signed up yet can be sent the invitation
 * again, after a confirmation. The layout around them is the one that all affiliate tabs share.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type ListFigure, ListFiguresComponent } from '@app/ui/patterns/list/list-figures.component';
import { drawnBy } from '@app/ui/patterns/table/column';
import type { Referral } from '../api/affiliate';
import { AffiliateApi } from '../api/affiliate.api';
import { affiliateListFilter } from './affiliate-list.filter';
import { AffiliateLayoutComponent } from './affiliate-layout.component';

/**
 * The keys have to match what the Status column returns, signed or invited.
 */
const statuses: EStatusOptions = {
  signed: { text: $localize`Signed`, color: 'primary' },
  invited: { text: $localize`Invited`, color: 'progress' },
};
/**
 * For the Subscription column, which returns yes or no. The icons tell the two apart without
 * relying on colour.
 */
const answers: EStatusOptions = {
  yes: { text: $localize`Qualified`, color: 'primary', icon: 'ri-check-line' },
  no: { text: $localize`Not yet`, color: 'inactive', icon: 'ri-close-line' },
};

/** Whom an affiliate has brought. */
@Component({
  selector: 'affiliate-referral',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AffiliateLayoutComponent, ListFiguresComponent, ListPageModule],
  template: `
    <affiliate-layout i18n-name name="Referrals">
      <p i18n>The list of referred customers that have signed up via the email invitation and a unique link.</p>
      <list-figures [figures]="counts()" />
      <list-rows [list]="list" [texts]="texts" />
    </affiliate-layout>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class AffiliateReferralsComponent {
  private readonly affiliateApi = inject(AffiliateApi);
  private readonly confirmAction = inject(ConfirmActionService);

  /**
   * Has no params that could change, so it loads once for the page, and nothing here asks for it
   * again.
   */
  private readonly statistic = rxResource({ stream: () => this.affiliateApi.getStatistic() });
  /**
   * Always gives the three figures in the same order, whatever the state of the request, so that
   * the labels stay in place while the numbers come in.
   */
  protected readonly counts = computed((): ListFigure[] => {
    // Keeps failure apart from waiting: after an error each value is null, while during loading
    // the empty object leaves it undefined.
    const none = this.statistic.error() ? { invited: null, signed: null, subscribed: null } : {};
    // hasValue has to be asked first, because reading value() of a resource that has failed
    // throws.
    const { invited, signed, subscribed } = this.statistic.hasValue() ? this.statistic.value() : none;
    return [
      { key: 'qualified-referrals-count', label: $localize`Qualified referrals`, value: subscribed },
      { key: 'signed-up-referrals-count', label: $localize`Signed-up referrals`, value: signed },
      { key: 'invited-referrals-count', label: $localize`Invited referrals`, value: invited },
    ];
  });
  protected readonly texts = {
    icon: 'ri-user-add-line',
    empty: $localize`No referrals`,
    description: $localize`Invite people, or share your link: they appear here.`,
    failed: $localize`The referrals could not be loaded`,
  };
  /**
   * Status and Subscription aren't fields of the record but are drawn from dates: with a signed_at
   * and no subscribed_at, a row reads Signed and Not yet. Subscription is the one of these two
   * that can't be sorted by.
   */
  protected readonly list = new ListPage<Referral>({
    filter: affiliateListFilter,
    // The sort key is left out altogether when no order is chosen, as spreading false adds
    // nothing.
    load: ({ custom, sort }) => this.affiliateApi.getReferrals({ ...custom, ...(!!sort && { sort }) }),
    table: {
      columns: [
        { title: $localize`Email address`, cell: drawnBy(EmailComponent, ({ email }) => ({ value: email })), width: '3fr' },
        { title: $localize`Status`, status: ({ signed_at }) => (signed_at ? 'signed' : 'invited'), options: statuses, sort: 'status' },
        { title: $localize`Signed at`, day: ({ signed_at }) => signed_at, sort: 'signed_at' },
        { title: $localize`Subscription`, status: ({ subscribed_at }) => (subscribed_at ? 'yes' : 'no'), options: answers },
      ],
      // Worked out for each row. The action is shown only until the person has signed up. If
      // can_resend_invite is false it still has its place but carries the reason for the refusal;
      // null means that nothing stands against it.
      actions: ({ can_resend_invite, id, signed_at }) => [
        {
          label: $localize`Resend invite`,
          icon: 'ri-mail-send-line',
          type: 'resend-invite',
          isShown: !signed_at,
          refusal: can_resend_invite
            ? null
            : $localize`You have already sent the invitation to your friend today. You can resend it tomorrow.`,
          run: () => this.resend(id),
        },
      ],
    },
  });

  /**
   * Asks before it sends, and turns the outcome of the confirmation into a plain boolean for the
   * row action that called it.
   */
  private async resend(id: number): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`Resend invite`,
      description: $localize`You are about to resend the email invitation to sign up on ${window.company.title}:organization:.`,
      btnConfirmTitle: $localize`Resend`,
      btnConfirmColor: 'primary',
      // Wrapped in a function so that the request isn't made when the dialog opens, but only when
      // the confirmation calls it.
      send: () => this.affiliateApi.resendInvite(id),
      success: $localize`The invitation has been resent to your referral`,
    }));
  }
}

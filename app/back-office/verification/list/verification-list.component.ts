/*
 * Shows staff the verifications as a table or as cards. The component only configures: it gives a
 * ListPage its filter, its way to load and its columns, and the template passes that object on
 * with the texts for an empty or failed list. The name of the change event goes in as well, so
 * that the list can follow it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { fraudEStatus, fraudStatusOf } from '@app/back-office/users/api/fraud-e-status';
import { staffRoleLabel } from '@app/back-office/users/api/user-state-labels';
import { verificationEStatus } from '@app/features/verification/api/verification-labels';
import { provettaEStatus } from '@app/features/verification/provetta/api/provetta-labels';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { AdminVerificationApi } from '../api/admin-verification.api';
import type { ListedVerification } from '../api/staff-verification';
import { VERIFICATION_CHANGED } from '../api/verification-changed';
import { VerificationReviewRoute } from '../api/verification-review-route';
import { verificationListFilter } from './verification-list.filter';

/** Whoever has handed in something to prove who they are. */
@Component({
  selector: 'verification-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Verifications" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class VerificationListComponent {
  private readonly verificationApi = inject(AdminVerificationApi);

  protected readonly texts = {
    icon: 'ri-shield-check-line',
    empty: $localize`No verifications`,
    description: $localize`Nobody waits for a decision.`,
    failed: $localize`The verifications could not be loaded`,
  };
  /**
   * The columns differ between table and card: the email is a note in the table, but null on a
   * card. The programme may be null, for which that column supplies an empty text.
   */
  protected readonly list = new ListPage<ListedVerification>({
    filter: verificationListFilter,
    take: 12,
    follows: VERIFICATION_CHANGED,
    // Both sets are merged into one flat object, and the later one wins: if filter and custom
    // share a key, the value of custom is sent. getList then makes a number of sortbyname.
    load: ({ custom, filter }) => this.verificationApi.getList({ ...filter, ...custom }),
    table: {
      columns: [
        { title: $localize`User`, person: ({ user }) => user, note: ({ user }, { isCard }) => (isCard ? null : user.email), width: '3fr' },
        { title: $localize`Role`, text: ({ user }) => staffRoleLabel(user), card: 'note' },
        { title: $localize`Requested`, day: ({ requested_at }) => requested_at },
        { title: $localize`Identity`, status: ({ status }) => status, options: verificationEStatus, card: 'corner' },
        { title: 'Provetta', status: ({ programme }) => programme, options: provettaEStatus, none: () => '' },
        { title: $localize`Fraud status`, status: ({ user }) => fraudStatusOf(user), options: fraudEStatus, card: 'none' },
      ],
      // A listed row has no id of its own, so the page is opened by that of its user.
      link: ({ user }) => VerificationReviewRoute.View(user.id),
    },
  });
}

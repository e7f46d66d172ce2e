/*
 * Lists the tenant's applications as cards under their invitations. A ListPage with a take of
 * three gets its rows through the load function and holds the state the template reads: whether it
 * is empty, is loading or has items. Heading and rows are drawn while the list isn't empty; the
 * invitation list stands outside that condition and is drawn either way.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ApplicationEvent } from '../api/application-event';
import { ApplicationJsonApi } from '../api/application-json.api';
import { ApplicationInvitationListComponent } from '../list/application-invitation-list.component';
import { ApplicationListCardComponent } from '../list/application-list-card.component';
import { listedApplications } from '../list/listed-applications';

/** What a tenant has applied for, below those who ask them to. Without either, nothing is there. */
@Component({
  selector: 'home-application',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationInvitationListComponent, ApplicationListCardComponent, ListPageModule, UserNamePipe],
  template: `
    <application-invitation-list />
    @if (!list.isEmpty()) {
      <section [attr.aria-busy]="!list.items() && list.isLoading()">
        <h2 i18n>Applications</h2>
        <list-rows [isTable]="!isMobile()" [texts]="texts">
          <ng-template let-applications [listRows]="list">
            @for (application of applications; track application.id) {
              <application-list-card [attr.data-test]="application.profile.name | userName" [item]="application" />
            }
          </ng-template>
        </list-rows>
      </section>
    }
  `,
  styles: `
    h2 {
      margin-bottom: var(--space-3);
      font-size: var(--text-lg);
    }
  `,
})
export class HomeApplicationComponent {
  private readonly applicationApi = inject(ApplicationJsonApi);

  /**
   * Kept uncalled, as the template calls it: the rows change between table and cards when the
   * answer changes, without any code here.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly texts = { empty: $localize`No applications`, failed: $localize`Your applications could not be loaded` };
  protected readonly list = new ListPage({
    take: 3,
    follows: [ApplicationEvent.Changed, TransactionEvent.Changed],
    // The custom part that the list hands in comes after the shared query, so it replaces a custom
    // of the same name there. The other way round, the shared one would win.
    load: ({ custom }) => this.applicationApi.getList({ ...listedApplications, custom }),
  });
}

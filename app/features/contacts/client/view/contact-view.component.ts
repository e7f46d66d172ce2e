/*
 * Shows one client with a sidebar and two tabs, one for the profile with related requests and one
 * for transactions. `ViewPage` loads the client by id and holds it in `record()`; the tabs and
 * `facts` read it from there. The account's address and the pro's own entry are kept apart: the
 * sidebar gets a copy with the own entry in front, and the profile names the other as the account
 * email.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ContactTransactionsSectionComponent } from '@app/features/accounting/transaction/shared/contact-transactions-section.component';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { MaintenanceRelatedRequestTableComponent } from '@app/features/maintenance/pickers/maintenance-related-request-table.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { ContactEvent } from '../../contact/api/contact-event';
import { clientList } from '../../contact/api/contact-route';
import { mail, nameFacts, reachFacts, site } from '../../contact/shared/view/contact-facts';
import { ContactViewProfileComponent } from '../../contact/shared/view/contact-view-profile.component';
import { ContactViewSidebarComponent } from '../../contact/shared/view/contact-view-sidebar.component';
import type { Client } from '../api/client';
import { ProfessionalContactApi } from '../api/professional-contact.api';
import { ContactActionService } from '../shared/contact-action.service';

/**
 * `timelineProviders()` gives this page its own `TimelineService` with the default config, which a
 * `timelineBtn` below it needs to inject. The tabs read `page.record()!`, so they must not be
 * rendered before a client has loaded.
 */
@Component({
  selector: 'contact-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactTransactionsSectionComponent,
    ContactViewProfileComponent,
    ContactViewSidebarComponent,
    MaintenanceRelatedRequestTableComponent,
    ViewPageModule,
  ],
  template: `
    <view-page isStacked>
      <ng-template let-client [viewSide]="page">
        <contact-view-sidebar channel="client" [contact]="withOwnEntry(client)" />
      </ng-template>
      <ng-template i18n-tab tab="Profile" tabKey="profile">
        <contact-view-profile [facts]="facts()" [files]="page.record()!.files" />
        <div class="view-sections"><maintenance-related-request-table [filter]="{ client_id: [page.record()!.id] }" /></div>
      </ng-template>
      <ng-template i18n-tab tab="Transactions" tabKey="transactions">
        <contact-transactions-section [id]="page.record()!.id" />
      </ng-template>
    </view-page>
  `,
  providers: [timelineProviders()],
})
export class ContactViewComponent {
  private readonly contactActionService = inject(ContactActionService);
  private readonly professionalContactApi = inject(ProfessionalContactApi);

  /**
   * The client's id comes from the page, and the same loader serves the first load and later ones.
   */
  protected readonly page = new ViewPage({
    load: (id) => this.professionalContactApi.getItem(id),
    follows: ContactEvent.ConnectionChanged,
    kind: $localize`Contact`,
    list: clientList,
    // Gives the page the client's name to present it by.
    name: ({ name }) => name,
    // The same menu as in the list, so a rule changed in the service changes in both places.
    actions: (client) => this.contactActionService.actionsFor(client),
  });
  /**
   * Recomputed whenever the record changes, and empty until there is one. The order of the array
   * is the order of the facts: names, account email, website, fax, then the remaining ways to
   * reach the client.
   */
  protected readonly facts = computed((): Fact[] => {
    const client = this.page.record();
    if (!client) return [];
    const { email, fax, website } = client;
    return [
      ...nameFacts(client),
      mail($localize`Account email`, email),
      site($localize`Website`, website),
      { label: $localize`Fax`, value: fax, test: 'fax' },
      // The second address stands beside it.
      ...reachFacts({ ...client, email_2: null }),
    ];
  });

  /** The first address is that of the account. */
  protected readonly withOwnEntry = (client: Client): Client => ({ ...client, email: client.email_2 });
}

import { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { IGNORE_ERROR_NOTIFY } from '@app/core/http/request-context';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { ContactTransactionsSectionComponent } from '@app/features/accounting/transaction/shared/contact-transactions-section.component';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ViewPageComponent, ViewSideDirective } from '@app/ui/patterns/view/view-page.component';
import { TabDirective } from '@app/ui/tabs/tabs.component';
import { defer } from 'rxjs';
import { ContactItemApi } from '../../contact/api/contact-item.api';
import { OwnerRoute } from '../../contact/api/contact-route';
import { ContactViewSidebarComponent } from '../../contact/shared/view/contact-view-sidebar.component';
import type { Owner } from '../api/owner';
import { OwnerTab } from '../api/owner-tab';
import { OwnerQuickActionsComponent } from '../shared/owner-quick-actions.component';
import { OwnerActionService } from '../shared/owner-action.service';
import { OwnerViewAgreementsComponent } from './owner-view-agreements.component';
import { OwnerViewProfileComponent } from './owner-view-profile.component';
import { OwnerViewPropertiesComponent } from './owner-view-properties.component';

@Component({
  selector: 'owner-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactTransactionsSectionComponent,
    ContactViewSidebarComponent,
    OwnerQuickActionsComponent,
    OwnerViewAgreementsComponent,
    OwnerViewProfileComponent,
    OwnerViewPropertiesComponent,
    TabDirective,
    ViewPageComponent,
    ViewSideDirective,
  ],
  template: `
    <view-page isStacked [actions]="actions()" [heading]="page.record()?.name" [kind]="kind" [listLink]="listLink" [listName]="listName">
      <ng-template let-owner [viewSide]="page">
        <contact-view-sidebar channel="owner" [contact]="owner"><owner-quick-actions /></contact-view-sidebar>
      </ng-template>
      <ng-template i18n-tab tab="Profile" [tabKey]="Tab.Profile"><owner-view-profile [owner]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Transactions" [tabKey]="Tab.Transactions"
        ><contact-transactions-section [id]="page.record()!.id"
      /></ng-template>
      <ng-template i18n-tab tab="Properties" [tabKey]="Tab.Properties"><owner-view-properties [owner]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Agreements" [tabKey]="Tab.Agreements"><owner-view-agreements [owner]="page.record()!" /></ng-template>
    </view-page>
  `,
  providers: [timelineProviders(TimelineAssigneeConfig)],
})
export class OwnerViewComponent {
  private readonly contactItemApi = inject(ContactItemApi);
  private readonly ownerActionService = inject(OwnerActionService);
  /** The page itself says that it can't be loaded. */
  private readonly context = new HttpContext().set(IGNORE_ERROR_NOTIFY, true);

  protected readonly Tab = OwnerTab;
  protected readonly kind = userClientRoleI18n[UserClientRole.Owner];
  protected readonly listLink = OwnerRoute.List;
  protected readonly listName = userRolePluralI18n[UserRole.Owner];
  protected readonly page = new RecordPage((id) => defer(() => this.contactItemApi.getItem<Owner>(UserClientRole.Owner, id, this.context)));
  protected readonly actions = computed(() => {
    const owner = this.page.record();
    return owner ? this.ownerActionService.actionsFor(owner) : [];
  });
}

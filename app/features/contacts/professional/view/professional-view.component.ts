import { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { IGNORE_ERROR_NOTIFY } from '@app/core/http/request-context';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { InvoiceRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { ContactTransactionsSectionComponent } from '@app/features/accounting/transaction/shared/contact-transactions-section.component';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ViewPageComponent, ViewSideDirective } from '@app/ui/patterns/view/view-page.component';
import { TabDirective } from '@app/ui/tabs/tabs.component';
import { defer } from 'rxjs';
import { ContactItemApi } from '../../contact/api/contact-item.api';
import { ProfessionalRoute } from '../../contact/api/contact-route';
import { ContactViewSidebarComponent } from '../../contact/shared/view/contact-view-sidebar.component';
import type { Professional } from '../api/professional';
import { ProfessionalTab } from '../api/professional-tab';
import { ProfessionalActionService } from '../shared/professional-action.service';
import { ProfessionalViewProfileComponent } from './professional-view-profile.component';

@Component({
  selector: 'professional-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactTransactionsSectionComponent,
    ContactViewSidebarComponent,
    ProfessionalViewProfileComponent,
    TabDirective,
    ViewPageComponent,
    ViewSideDirective,
  ],
  template: `
    <view-page isStacked [actions]="actions()" [heading]="page.record()?.name" [kind]="kind" [listLink]="listLink" [listName]="listName">
      <ng-template let-professional [viewSide]="page"><contact-view-sidebar channel="professional" [contact]="professional" /></ng-template>
      <ng-template i18n-tab tab="Profile" [tabKey]="Tab.Profile"><professional-view-profile [professional]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Transactions" [tabKey]="Tab.Transactions">
        <contact-transactions-section [addLink]="addInvoiceLink" [id]="page.record()!.id" />
      </ng-template>
    </view-page>
  `,
  providers: [timelineProviders(TimelineAssigneeConfig)],
})
export class ProfessionalViewComponent {
  private readonly contactItemApi = inject(ContactItemApi);
  private readonly professionalActionService = inject(ProfessionalActionService);
  /** The page itself says that it can't be loaded. */
  private readonly context = new HttpContext().set(IGNORE_ERROR_NOTIFY, true);

  protected readonly Tab = ProfessionalTab;
  protected readonly addInvoiceLink = InvoiceRoute.Expense;
  protected readonly kind = userClientRoleI18n[UserClientRole.Professional];
  protected readonly listLink = ProfessionalRoute.List;
  protected readonly listName = userRolePluralI18n[UserRole.Professional];
  protected readonly page = new RecordPage((id) =>
    defer(() => this.contactItemApi.getItem<Professional>(UserClientRole.Professional, id, this.context)),
  );
  protected readonly actions = computed(() => {
    const professional = this.page.record();
    return professional ? this.professionalActionService.actionsFor(professional) : [];
  });
}

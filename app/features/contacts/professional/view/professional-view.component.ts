/*
 * Puts together the page of one service pro: a sidebar with the verification status, and tabs for
 * the profile and the transactions. A single page object, made from the actions of service pros,
 * feeds them all: the sidebar gets the record through its template, and the tabs read it from the
 * page. The timeline providers belong to this component, so their instances live and die with the
 * page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { InvoiceRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { ContactTransactionsSectionComponent } from '@app/features/accounting/transaction/shared/contact-transactions-section.component';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { VerificationStatusComponent } from '@app/features/verification/shared/verification-status.component';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { contactPage } from '../../contact/shared/view/contact-page';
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
    VerificationStatusComponent,
    ViewPageModule,
  ],
  template: `
    <view-page isStacked>
      <ng-template let-professional [viewSide]="page"
        ><contact-view-sidebar channel="professional" [contact]="professional">
          <verification-status [provetta]="professional.provetta" [verification]="professional.verification" />
        </contact-view-sidebar>
      </ng-template>
      <ng-template i18n-tab tab="Profile" [tabKey]="Tab.Profile"><professional-view-profile [professional]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Transactions" [tabKey]="Tab.Transactions">
        <contact-transactions-section [addLink]="addInvoiceLink" [id]="page.record()!.id" />
      </ng-template>
    </view-page>
  `,
  providers: [timelineProviders(TimelineAssigneeConfig)],
})
export class ProfessionalViewComponent {
  /**
   * Templates reach members of the class and not imported names, hence this copy of the enum for
   * the tab keys.
   */
  protected readonly Tab = ProfessionalTab;
  protected readonly addInvoiceLink = InvoiceRoute.Expense;
  /**
   * The tabs read page.record() with a non-null assertion, so they count on a record being there
   * when they are rendered. Code that renders a tab earlier has to handle the empty case.
   */
  protected readonly page = contactPage<Professional>(inject(ProfessionalActionService));
}

/*
 * Puts an owner's page together: a side with contact details, quick actions and money, and four
 * tabs for profile, transactions, properties and agreements. The page object holds the loaded
 * owner; the side gets the owner as a template variable, while the tabs read the record signal and
 * pass down the owner or just the id. A change in the payment settings reloads the record.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ContactTransactionsSectionComponent } from '@app/features/accounting/transaction/shared/contact-transactions-section.component';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { PaymentSettingsWidgetComponent } from '@app/features/payments/shared/payment-settings-widget.component';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { contactPage } from '../../contact/shared/view/contact-page';
import { ContactViewSidebarComponent } from '../../contact/shared/view/contact-view-sidebar.component';
import type { Owner } from '../api/owner';
import { OwnerTab } from '../api/owner-tab';
import { OwnerQuickActionsComponent } from '../shared/owner-quick-actions.component';
import { OwnerActionService } from '../shared/owner-action.service';
import { OwnerViewAgreementsComponent } from './owner-view-agreements.component';
import { OwnerViewInvoiceActionsComponent } from './owner-view-invoice-actions.component';
import { OwnerViewMoneyComponent } from './owner-view-money.component';
import { OwnerViewProfileComponent } from './owner-view-profile.component';
import { OwnerViewPropertiesComponent } from './owner-view-properties.component';

/**
 * The tabs assert that a record is there, so they must not be rendered before the owner has
 * loaded, or reading the id throws. The money block checks for itself, since it requires
 * statistics and an owner may come without them. The timeline providers sit on this component so
 * that its children can inject them.
 */
@Component({
  selector: 'owner-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactTransactionsSectionComponent,
    ContactViewSidebarComponent,
    OwnerQuickActionsComponent,
    OwnerViewAgreementsComponent,
    OwnerViewInvoiceActionsComponent,
    OwnerViewMoneyComponent,
    OwnerViewProfileComponent,
    OwnerViewPropertiesComponent,
    PaymentSettingsWidgetComponent,
    ViewPageModule,
  ],
  template: `
    <view-page isStacked>
      <ng-template let-owner [viewSide]="page">
        <contact-view-sidebar channel="owner" [contact]="owner">
          <owner-quick-actions [id]="owner.id" />
          @if (owner.owner_statistics; as statistics) {
            <owner-view-money [ownerId]="owner.id" [statistics]="statistics" />
          }
        </contact-view-sidebar>
      </ng-template>
      <ng-template i18n-tab tab="Profile" [tabKey]="Tab.Profile"
        ><owner-view-profile [owner]="page.record()!">
          <payment-settings-widget [contact]="page.record()!" (changed)="page.reload()" /> </owner-view-profile
      ></ng-template>
      <ng-template i18n-tab tab="Transactions" [tabKey]="Tab.Transactions"
        ><contact-transactions-section [id]="page.record()!.id"
          ><owner-view-invoice-actions addInvoice [id]="page.record()!.id" /></contact-transactions-section
      ></ng-template>
      <ng-template i18n-tab tab="Properties" [tabKey]="Tab.Properties"><owner-view-properties [id]="page.record()!.id" /></ng-template>
      <ng-template i18n-tab tab="Agreements" [tabKey]="Tab.Agreements"><owner-view-agreements [id]="page.record()!.id" /></ng-template>
    </view-page>
  `,
  providers: [timelineProviders(TimelineAssigneeConfig)],
})
export class OwnerViewComponent {
  /**
   * A template reaches only members of its class, so the tab keys are exposed here.
   */
  protected readonly Tab = OwnerTab;
  /**
   * Has to stay in a field initialiser or the constructor, because inject works only in an
   * injection context.
   */
  protected readonly page = contactPage<Owner>(inject(OwnerActionService));
}

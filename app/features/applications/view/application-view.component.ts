/*
 * Shows one application in full and offers what can be done with it. The record lives in the
 * store: the record page dispatches a fetch, the store's signal feeds the result back as the held
 * record, and the computed signals read it from there. Edits that update the store therefore show
 * up without another request. ActionEventService is provided on this component, so the events that
 * make the page leave come from its own instance. The store is reset on destroy, as its state
 * outlasts the component.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { TimelineBtnDirective } from '@app/features/calendar/timeline/shared/timeline-btn.directive';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { storeWith } from '@app/core/store-with';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { CheckoutService } from '@app/features/payments/api/checkout.service';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { BtnPrintDirective } from '@app/shell/waiting/btn-print.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { NextStepsComponent } from '@app/ui/patterns/view/next-steps.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { WayBack } from '@app/core/router/way-back';
import { firstValueFrom } from 'rxjs';
import type { Application } from '../api/application';
import { ApplicationEvent } from '../api/application-event';
import { ApplicationFeeService } from '../api/application-fee.service';
import { ApplicationRoute } from '../api/application-route';
import { applicationViewQuery } from '../api/application-view-query';
import { ApplicationState, ApplicationStateFetch, ApplicationStateReset } from '../api/application.state';
import { LandlordApplicationApiConfig } from '../api/landlord-application.api';
import { SettingsApplicationRoute } from '../api/settings-application-route';
import { ApplicationMessageButtonComponent } from '../list/application-message-button.component';
import { RenterApplicationActionMenuComponent } from '../list/renter-application-action-menu.component';
import { ApplicationActionMenuComponent } from '../shared/application-action-menu.component';
import { ApplicationActionService } from '../shared/application-action.service';
import { applicationActions } from '../shared/application-actions';
import { ApplicationToolsDirective } from '../shared/application-frame';
import { ApplicationViewBodyComponent } from './application-view-body.component';
import { ApplicationViewMainComponent } from './application-view-main.component';
import { ApplicationViewSections } from './application-view.sections';

/** An application as it was handed in: its landlord decides about it, the renter adds what is missing. */
@Component({
  selector: 'application-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationActionMenuComponent,
    ApplicationMessageButtonComponent,
    ApplicationToolsDirective,
    ApplicationViewBodyComponent,
    ApplicationViewMainComponent,
    BtnIconDirective,
    BtnPrintDirective,
    CurrencyFormatPipe,
    ExplanationBannerModule,
    LinkDirective,
    NextStepsComponent,
    PermissionTooltipDirective,
    RecordFailureComponent,
    RenterApplicationActionMenuComponent,
    RouterLinkDirective,
    TimelineBtnDirective,
  ],
  templateUrl: './application-view.component.html',
  styleUrl: './application-view.component.css',
  providers: [ActionEventService, timelineProviders(TimelineAssigneeConfig)],
})
export class ApplicationViewComponent {
  private readonly actionService = inject(ApplicationActionService);
  private readonly applicationFeeService = inject(ApplicationFeeService);
  private readonly checkoutService = inject(CheckoutService);
  private readonly store = storeWith(ApplicationState);
  private readonly wayBack = inject(WayBack);

  /**
   * Taken once at creation; isEmptyForm below relies on it as a plain boolean, not as a signal.
   */
  protected readonly isLandlord = inject(UserService).isLandlordStack();
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly list = { name: $localize`Applications`, link: ApplicationRoute.Main };
  protected readonly kind = EntityKind.Application;
  protected readonly print = LandlordApplicationApiConfig.PRINT;
  protected readonly printExportOptions = { file_url: true };
  protected readonly messageRight = { section: PermissionSection.Messages, action: PermissionAction.Create };
  protected readonly templateLink = SettingsApplicationRoute.Form;

  /**
   * Declared ahead of the page, whose options build on it. It holds the application of the store,
   * which is also what other parts change when they dispatch an update.
   */
  private readonly held = this.store.selectSignal(ApplicationState.application);
  protected readonly page = new RecordPage<Application>({
    param: 'application_id',
    follows: ApplicationEvent.Changed,
    held: computed(() => this.held() ?? undefined),
    // Returns nothing on purpose of the flow: the record arrives through the held signal above,
    // which turns the store's null into undefined for a page that has no record yet.
    load: async (id) => {
      // Awaiting the dispatch keeps the load pending until the fetch action is through. If the
      // action fails, firstValueFrom rejects and so does the load, which lets the page learn of
      // the failure.
      await firstValueFrom(this.store.dispatch(new ApplicationStateFetch(id, applicationViewQuery)));
    },
  });

  /**
   * The assertion holds only once a record is there. A computed signal is lazy, so this one and
   * the two below must not be read before the page has its record. The menu entries are rebuilt
   * whenever the record changes, for instance after its status did.
   */
  protected readonly actions = computed(() => applicationActions(this.page.record()!, this.actionService, false));
  /**
   * Stays false for renters whatever the form contains, because the landlord check comes first and
   * the record is then not even read.
   */
  protected readonly isEmptyForm = computed(() => this.isLandlord && ApplicationViewSections.isEmptyForm(this.page.record()!));
  /**
   * Depends on the landlord of the application and on the currency of its property, so a change of
   * property may change the answer.
   */
  protected readonly isOnlineFeeEnabled = computed(() => {
    const { landlord_id, property } = this.page.record()!;
    // An application without a property still gets an answer: the service is then asked with an
    // empty currency.
    return this.applicationFeeService.isOnlineFeeEnabled(landlord_id, property?.currency ?? '');
  });

  constructor() {
    // It ends with this page, which the news of a deletion may have closed before its menu says that it worked.
    inject(ActionEventService).action$.subscribe(() => this.leave());
    // Whoever opens another application must not see this one.
    inject(DestroyRef).onDestroy(() => this.store.dispatch(new ApplicationStateReset()));
  }

  /**
   * Runs for each event of the action menu and can be called from the template as well. It only
   * navigates; clearing the store is left to the destroy hook, so other ways of leaving the page
   * clear it too.
   */
  protected leave(): void {
    // Passes the link of the applications list to WayBack as the place to go to.
    this.wayBack.go(this.list.link);
  }

  /** The host knows what has become of it: an approval may have come in between. */
  protected async payFee(): Promise<void> {
    // The checkout takes a numeric id, hence the conversion. The record must be loaded by now, or
    // reading its id throws.
    const product = { key: PaymentProduct.ApplicationFee, item_id: Number(this.page.record()!.id) };
    // Reloads only when the checkout reports success with a truthy result; after a cancelled
    // payment the page stays as it is. The fee's state is fetched anew and not patched into the
    // record here.
    if (await this.checkoutService.checkoutProduct({ product })) this.page.reload();
  }
}

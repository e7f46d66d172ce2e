/*
 * Loads one job by its id and offers what a service pro can do with it: ask a question, request
 * it, cancel the request or, once hired, open the maintenance request. RecordPage holds the loaded
 * bid and the loading state, and the template chooses between failure, job and spinner from it. A
 * failed load replaces the job only if the record is gone or there was none. Actions go through
 * the bid action service and then either reload the page or emit closed, leaving it to the host to
 * close the view.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, output, untracked } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { LoadingSpinnerComponent } from '@app/ui/display/loading-spinner.component';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { MaintenanceRoute } from '../../api/maintenance-route';
import { type MaintenanceBid, MaintenanceBidEvent } from '../api/maintenance-bid';
import { MaintenanceBidApi } from '../api/maintenance-bid.api';
import { MaintenanceBidDataState, MaintenanceBidHelper } from '../api/maintenance-bid.helper';
import { ProfessionalJobQuery } from '../api/professional-job-query';
import { MaintenanceBidViewGeneralInfoComponent } from './maintenance-bid-view-general-info.component';
import { MaintenanceBidViewMainComponent } from './maintenance-bid-view-main.component';
import { ProfessionalBidActionService } from './professional-bid-action.service';

/** The chosen job, with what can be done about it. */
@Component({
  selector: 'maintenance-bid-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    BtnIconDirective,
    ExplanationBannerModule,
    LoadingSpinnerComponent,
    MaintenanceBidViewGeneralInfoComponent,
    MaintenanceBidViewMainComponent,
    RecordFailureComponent,
    RouterLinkDirective,
  ],
  template: `
    <div class="head">
      <button
        btn-icon
        color="neutral"
        data-test="back"
        i18n-title
        icon="ri-arrow-left-line"
        title="Back to the jobs"
        transparent
        type="button"
        (click)="closed.emit()"
      ></button>
      <h1 i18n tabindex="-1">Job</h1>
      @if (!page.isGone() && !hiredLink() && page.record(); as bid) {
        <button
          btn-icon
          color="neutral"
          data-test="message"
          i18n-title
          icon="ri-chat-3-line"
          title="Ask a question"
          transparent
          type="button"
          (click)="bidActionService.sendMessage(bid)"
        ></button>
        @if (bid.meta.has_bid_request) {
          <button btn-default color="danger" data-test="cancel-request" i18n type="button" (click)="cancel(bid)">Cancel request</button>
        } @else {
          <button btn data-test="request-job" i18n type="button" (click)="request(bid)">Request job</button>
        }
      }
    </div>
    @if (page.hasFailed() && (page.isGone() || !page.record())) {
      <record-failure [list]="jobs" [page]="page" />
    } @else if (page.record(); as bid) {
      @if (hiredLink(); as link) {
        <explanation-banner data-test="hired" type="info">
          <explanation-banner-title i18n>You are hired</explanation-banner-title>
          <explanation-banner-description i18n>All that you need to know stands in the request.</explanation-banner-description>
          <explanation-banner-actions><a btn i18n [routerLink]="link">Open the request</a></explanation-banner-actions>
        </explanation-banner>
      }
      <div class="job" [attr.aria-busy]="page.isFormer()" [attr.inert]="page.isFormer() ? '' : null">
        <maintenance-bid-view-main [bid]="bid" />
        <maintenance-bid-view-general-info [bid]="bid" />
      </div>
    } @else {
      <loading-spinner />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      align-content: start;
    }

    .head {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }

    h1 {
      flex: 1;
      font-size: var(--text-lg);
      outline: 0;
    }

    .job {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export class MaintenanceBidViewComponent {
  /**
   * Handed to RecordPage below as a signal, not as a value, so it has to be declared before page
   * is initialised.
   */
  readonly bidId = input<MaintenanceBid['id'] | null>(null);
  readonly closed = output();
  /** As the host knows it by now. */
  readonly bidChange = output<MaintenanceBid>();

  private readonly bidApi = inject(MaintenanceBidApi);
  private readonly user = inject(UserService).user;
  /**
   * Protected because the template calls sendMessage on it; requesting and cancelling go through
   * the methods below, which also deal with the result.
   */
  protected readonly bidActionService = inject(ProfessionalBidActionService);

  protected readonly jobs = { name: $localize`Find a Job`, link: MaintenanceRoute.Search };
  /**
   * While isFormer holds, the template keeps the job visible but marks it busy and inert, so that
   * nothing in it can be clicked or focused.
   */
  protected readonly page = new RecordPage({
    id: this.bidId,
    // Names the fields wanted for the bid requests. The first of those is shown as the pro's own
    // offer by maintenance-bid-view-general-info, so a change here can affect that price.
    load: (id) =>
      this.bidApi.getItem(
        id,
        new ProfessionalJobQuery({ fields: { maintenance_request_bid_request: ['amount', 'price_type', 'status'] } }),
      ),
    follows: MaintenanceBidEvent.Changed,
  });

  /**
   * Serves as link and as switch: a value shows the banner about being hired and removes the
   * message, request and cancel buttons. It is null while nothing is loaded and while nobody is
   * hired.
   */
  protected readonly hiredLink = computed(() => {
    const id = this.page.record()?.meta.hired_request_id;
    return id ? MaintenanceRoute.View(id) : null;
  });

  constructor() {
    // Runs after the first load and again whenever the record changes, for example after a reload,
    // so the host can keep its own copy up to date.
    effect(() => {
      const bid = this.page.record();
      // Listeners run synchronously inside emit. Without untracked, signals they read would become
      // dependencies of this effect and make it emit again when they change. Nothing is emitted
      // before a record exists.
      if (bid) untracked(() => this.bidChange.emit(bid));
    });
  }

  protected async request(bid: MaintenanceBid): Promise<void> {
    // A falsy result leaves the view as it is. After a request the reload fetches has_bid_request
    // anew, which decides whether the template offers to request or to cancel.
    if (await this.bidActionService.request(bid)) this.page.reload();
  }

  protected async cancel(bid: MaintenanceBid): Promise<void> {
    // Stops here if the request wasn't cancelled, so the view neither reloads nor closes.
    // Otherwise the user's data state decides: Ready reloads the job, which can then be requested
    // again, and any other state emits closed.
    if (!(await this.bidActionService.cancelRequest(bid))) return;
    // Others see jobs only while they have bid on them.
    if (MaintenanceBidHelper.getDataState(this.user()) === MaintenanceBidDataState.Ready) this.page.reload();
    else this.closed.emit();
  }
}

/*
 * Draws the cards about people and papers tied to an account: verification, team administrator,
 * landlords, insurance policies and the source the user came from. The stats come in from the
 * parent, and the template leaves out a card whose part of them is missing. An empty list is
 * something else: its card stays and says that there is nothing. The only state kept here is how
 * many landlords are shown.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { UserViewBtnComponent } from '@app/back-office/shell/shared/user-view-btn.component';
import { VerificationPermission } from '@app/back-office/shell/api/staff-permissions';
import { VerificationReviewRoute } from '@app/back-office/verification/api/verification-review-route';
import { UserService } from '@app/core/user/user.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { shownVerification } from '../api/user-state-labels';
import { paymentPlanI18n } from '@app/features/insurance/api/insurance-labels';
import { verificationEStatus } from '@app/features/verification/api/verification-labels';
import { VerificationStatusComponent } from '@app/features/verification/shared/verification-status.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import type { UserStats } from '../api/user-stats';
import { acquisitionExport } from '../api/user-stats.api';

/**
 * Both the first number of landlords shown and the step by which each click adds more.
 */
const PER_PAGE = 6;

/** Who and what belongs to an account, beside its figures: each a card of the page around. */
@Component({
  selector: 'user-people',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DateFormatPipe,
    EStatusComponent,
    HomeWidgetModule,
    LinkDirective,
    RouterLinkDirective,
    UserViewBtnComponent,
    VerificationStatusComponent,
  ],
  template: `
    @let user = stats().user_info;
    <home-widget data-test="verification">
      <home-widget-header>
        <home-widget-title i18n>Verification</home-widget-title>
        @if (maySeeVerification) {
          <home-widget-header-right><a i18n link [routerLink]="verificationLink(user.id)">View</a></home-widget-header-right>
        }
      </home-widget-header>
      <home-widget-body widgetList>
        <div widgetListItem>
          @if (verificationOf(user); as status) {
            <e-status [options]="verification" [status]="status" /> {{ user.verification?.verified_at | dateFormat: 'datetime' }}
          } @else {
            <ng-container i18n>Not verified</ng-container>
          }
          <verification-status [provetta]="user.provetta" />
        </div>
      </home-widget-body>
    </home-widget>
    @if (user.master; as master) {
      <home-widget data-test="team-administrator">
        <home-widget-header>
          <home-widget-title i18n>Team Administrator</home-widget-title>
          <home-widget-header-right><user-view-btn size="sm" [item]="master" /></home-widget-header-right>
        </home-widget-header>
        <home-widget-body widgetList>
          <div widgetListItem>
            <b>{{ master.name }}</b><br />
            <a link-contact [href]="'mailto:' + master.email">{{ master.email }}</a>
          </div>
        </home-widget-body>
      </home-widget>
    }
    @if (stats().connected_landlords; as landlords) {
      <home-widget data-test="landlords">
        <home-widget-header><home-widget-title i18n>Landlords</home-widget-title></home-widget-header>
        @if (landlords.length) {
          <home-widget-body widgetList>
            @for (landlord of shown(); track landlord.id) {
              <div class="person" widgetListItem>
                <span>{{ landlord.name }}</span> <user-view-btn size="sm" [item]="landlord" />
              </div>
            }
            @if (landlords.length > shown().length) {
              <div widgetListItem><button i18n link type="button" (click)="showMore()">Show more</button></div>
            }
          </home-widget-body>
        } @else {
          <home-placeholder>
            <home-placeholder-title i18n>No landlords</home-placeholder-title>
            <home-placeholder-description i18n>There are no connected landlords on this page</home-placeholder-description>
          </home-placeholder>
        }
      </home-widget>
    }
    @if (stats().assurants; as policies) {
      <home-widget data-test="assurant">
        <home-widget-header><home-widget-title i18n>Assurant</home-widget-title></home-widget-header>
        @if (policies.length) {
          <home-widget-body widgetList>
            @for (policy of policies; track $index) {
              <div widgetListItem>
                @if (policy.payments; as payments) {
                  <ng-container i18n>Package: {{ plans[payments] }}</ng-container
                  ><br />
                }
                <ng-container i18n>Date: {{ policy.created_at | dateFormat: 'date' }}</ng-container>
              </div>
            }
          </home-widget-body>
        } @else {
          <home-placeholder>
            <home-placeholder-title i18n>No insurance</home-placeholder-title>
            <home-placeholder-description i18n>There are no insurances on this page</home-placeholder-description>
          </home-placeholder>
        }
      </home-widget>
    }
    @if (user.referer_visitor; as visitor) {
      <home-widget data-test="acquisition">
        <home-widget-header><home-widget-title i18n>Acquisition Source</home-widget-title></home-widget-header>
        <home-widget-body widgetList>
          <div widgetListItem>
            <b>{{ visitor.source }}</b><br />
            <button i18n link type="button" (click)="download()">Download acquisition history</button>
          </div>
        </home-widget-body>
      </home-widget>
    }
  `,
  styles: `
    .person {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }
  `,
})
export class UserPeopleComponent {
  /**
   * Required, so the parent has to have the stats before it draws this component. The initializers
   * below must not read it at once, as an input has no value yet while the class is being built;
   * the computed and the methods read it later.
   */
  readonly stats = input.required<UserStats>();

  private readonly waitingService = inject(WaitingService);
  /**
   * Read once, when the component is created. It only decides whether the link to the verification
   * is drawn.
   */
  protected readonly maySeeVerification = VerificationPermission.view(inject(UserService).user().role);
  /**
   * Templates reach only what the class holds, so imported tables and functions are put on fields.
   * This one is looked up by the payments of a policy, and a policy without them skips the line.
   */
  protected readonly plans = paymentPlanI18n;
  /**
   * Kept as a function, as the id it needs is known only once the template has the user.
   */
  protected readonly verificationLink = VerificationReviewRoute.View;
  protected readonly verification = verificationEStatus;
  /**
   * The template calls this with the user and draws a status only for a truthy result; otherwise
   * it says that the user isn't verified.
   */
  protected readonly verificationOf = shownVerification;
  /**
   * A limit rather than the number of landlords there are, so it may well be larger than the list.
   */
  private readonly count = signal(PER_PAGE);
  /**
   * Follows both the stats and the limit. Of 14 landlords 6 are shown, then 12, then 14. The
   * button is drawn while the full list is longer than this one, so it goes after the second
   * click. The empty fallback is for accounts without such a list, whose card isn't drawn anyway.
   */
  protected readonly shown = computed(() => (this.stats().connected_landlords ?? []).slice(0, this.count()));

  protected showMore(): void {
    // No upper bound is needed, since slice stops at the end of the list by itself.
    this.count.update((count) => count + PER_PAGE);
  }

  protected download(): void {
    // The id is read at the click, so it belongs to the stats then shown. The result isn't waited
    // for: void marks that as meant, and nothing here depends on how it ends.
    void this.waitingService.print(acquisitionExport(this.stats().user_info.id), { params: { file_url: true } });
  }
}

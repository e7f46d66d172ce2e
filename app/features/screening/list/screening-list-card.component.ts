/*
 * Shows one screening request as a card with its applicant, package, one date, status and menu of
 * actions. The request comes in as a signal input, and both the menu and the link are computed
 * from it, so a new request object refreshes them together. The status goes through the expiry
 * pipe before it reaches the badge, which keeps the card in step with the table. The date line
 * holds the expiry if there is one, else the day of the request.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { CardModule } from '@app/ui/display/cards/card.module';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { MomentFormatPipe } from '@app/ui/services/dates/moment-format.pipe';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { ScreeningActionService } from '../api/screening-action.service';
import { screeningPackageI18n } from '../api/screening-package-labels';
import type { ScreeningRequest } from '../api/screening-request';
import { ScreeningRoute } from '../api/screening-route';
import { screeningStatusWithExpiredEStatus } from '../api/screening-status-labels';
import { ScreeningStatusWithExpiredPipe } from '../api/screening.pipes';

/** A row for phones and lanes. */
@Component({
  selector: 'screening-list-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    CardModule,
    EStatusComponent,
    MenuBtnIconDirective,
    MomentFormatPipe,
    RouterLinkDirective,
    ScreeningStatusWithExpiredPipe,
    UserNamePipe,
    ViewholderPipe,
  ],
  template: `
    @let shown = item();
    <card align="horizontal">
      <card-header-right>
        <action-menu [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>
      </card-header-right>
      <card-title>
        <a cardLink data-test="profile-name" [routerLink]="link()">{{ shown.application.profile.name | userName | viewholder }}</a>
      </card-title>
      <card-description>
        {{ packages[shown.package_type] }} ·
        @if (shown.expires_at; as end) {
          <ng-container i18n>Expires on {{ end | momentFormat: 'date' }}</ng-container>
        } @else {
          <ng-container i18n>Requested on {{ shown.created_at | momentFormat: 'date' }}</ng-container>
        }
      </card-description>
      <card-footer><e-status isIcon [options]="statuses" [status]="shown | screeningStatusWithExpired" /></card-footer>
    </card>
  `,
})
export class ScreeningListCardComponent {
  /**
   * Must be bound by the parent: reading a required input before that throws, so it is read in
   * computed signals and the template, not in field initializers.
   */
  readonly item = input.required<ScreeningRequest>();

  private readonly screeningActionService = inject(ScreeningActionService);
  protected readonly packages = screeningPackageI18n;
  /**
   * Has to have an entry for the virtual Expired status as well, since the pipe in the template
   * can return it.
   */
  protected readonly statuses = screeningStatusWithExpiredEStatus;
  /**
   * Computed, so actionsFor isn't asked again on each render while the request and the signals it
   * read stay the same.
   */
  protected readonly actions = computed(() => this.screeningActionService.actionsFor(this.item()));
  /**
   * The view is addressed by the request and its application together, so both ids are needed.
   */
  protected readonly link = computed(() => ScreeningRoute.View(this.item().id, this.item().application_id));
}

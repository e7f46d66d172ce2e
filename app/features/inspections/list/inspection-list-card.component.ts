/*
 * Shows one inspection as a card that links to its page, in two shapes: a column with the status
 * on top, or a row with the status in its footer. What the title or a lane's header already says
 * is left out below. The values shown are computed from `item`, so a new item refreshes name,
 * link, menu and dates together.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { MomentFormatPipe } from '@app/ui/services/dates/moment-format.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { InspectionItem } from '../api/inspection';
import { InspectionActionService } from '../api/inspection-action.service';
import { inspectionEStatus, inspectionTypeI18n, inspectionTypeShortI18n } from '../api/inspection-labels';
import { InspectionRoute } from '../api/inspection-route';
import { InspectionHelper } from '../api/inspection.helper';

@Component({
  selector: 'inspection-list-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BadgeComponent,
    CardModule,
    DateFormatPipe,
    MomentFormatPipe,
    EStatusComponent,
    MenuBtnIconDirective,
    PropertyNamePipe,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  template: `
    @let shown = item();
    <card [align]="isRow() ? 'horizontal' : 'column'">
      @if (!isRow()) {
        <card-header-left><e-status isIcon [options]="statuses" [status]="shown.status" /></card-header-left>
      }
      <card-header-right>
        <action-menu [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>
      </card-header-right>
      @if (!isRow() || !isMobile()) {
        <card-avatar><short-info-avatar data-test="avatar-image" icon="ri-list-check" [size]="isRow() ? 'sm' : 'xl'" /></card-avatar>
      }
      <card-title>
        <a cardLink data-test="view" [routerLink]="link()"
          ><span data-test="full-name">{{ inspectedUser() ?? types[shown.type] }}</span></a
        >
      </card-title>
      <card-description>
        @if (inspectedUser()) {
          {{ (isRow() ? shortTypes : types)[shown.type] }} ·
        }
        @if (!isRow()) {
          <ng-container i18n
            >Requested on: <b>{{ shown.requested_at | momentFormat: 'date' }}</b></ng-container
          >
        } @else if (!isExpiring()) {
          {{ shown.requested_at | momentFormat: 'date' }}
        }
        @if (isExpiring()) {
          @if (!isRow()) {
            ·
          }
          <ng-container i18n
            >Expires: <b>{{ shown.expired_at | dateFormat: 'date' }}</b></ng-container
          >
        }
      </card-description>
      @if (isRow() || !isSwimlane()) {
        <card-footer>
          @if (isRow()) {
            <e-status isIcon [options]="statuses" [status]="shown.status" />
          }
          @if (!isSwimlane()) {
            <badge color="info">{{ shown.inspection.property | propertyName: shown.inspection.unit.name }}</badge>
          }
        </card-footer>
      }
    </card>
  `,
  styles: `
    :host {
      display: grid;
    }

    card-footer {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }
  `,
  host: { '[class.is-swimlane]': 'isSwimlane()' },
})
export class InspectionListCardComponent {
  /**
   * Required, so it can't be read before the parent has set it. The computed values below are lazy
   * and first read it when the template is rendered.
   */
  readonly item = input.required<InspectionItem>();
  /**
   * The transform lets the bare attribute `isRow` count as true. A row has a smaller picture, and
   * none at all on mobile, and uses the short names of the kinds.
   */
  readonly isRow = input(false, { transform: booleanAttribute });
  /** Then the home stands above it. */
  readonly isSwimlane = input(false, { transform: booleanAttribute });

  private readonly inspectionActionService = inject(InspectionActionService);
  /**
   * The signal itself, not its present value: the template calls it, and so follows a change of
   * the window's size.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly statuses = inspectionEStatus;
  protected readonly shortTypes = inspectionTypeShortI18n;
  protected readonly types = inspectionTypeI18n;
  protected readonly actions = computed(() => this.inspectionActionService.actionsFor(this.item()));
  /**
   * Signed inspections no longer show their last day, while pending and expired ones do. A
   * move-out has `expired_at` null and gives false. A row has room for one date, so there the last
   * day replaces the day of the request, while a column shows both.
   */
  protected readonly isExpiring = computed(() => !!this.item().expired_at && !InspectionHelper.isReady(this.item().status));
  /**
   * Undefined when the person is hidden from the user. The kind then becomes the title, and the
   * description leaves it out so that it doesn't appear twice.
   */
  protected readonly inspectedUser = computed(() => InspectionHelper.getInspectedUser(this.item()));
  /**
   * The kind doubles as the page's tab: item 1 of a move-in leads to `/inspection/1/view/in`.
   */
  protected readonly link = computed(() => InspectionRoute.View(this.item().id, this.item().type));
}

/*
 * Shows one record with its condition, element, description, repair, media and, while the
 * inspection is open, a menu. The repair line has two forms: an existing maintenance request, as a
 * link or as plain text, or a note that one will be reported on signing. The second appears only
 * without a request and only while open. The menu's actions come from the action service, which
 * this component merely feeds with its inputs.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { MediaGalleryComponent } from '@app/ui/media/media-gallery.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { InspectionElement, InspectionSection } from '../api/inspection';
import { elementName, inspectionConditionEStatus } from '../api/inspection-labels';
import { InspectionReportActionService } from './inspection-report-action.service';

/** What was found of one element: in columns that are the same in all rooms, and a card on phones. */
@Component({
  selector: 'inspection-view-record',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, EStatusComponent, MediaGalleryComponent, LinkDirective, MenuBtnIconDirective, RouterLinkDirective],
  template: `
    @let shown = record();
    <e-status data-test="condition" isIcon [options]="conditions" [status]="shown.condition" />
    <div class="found">
      <h3 data-test="element">{{ name() }}</h3>
      @if (shown.description) {
        <p data-test="description">{{ shown.description }}</p>
      }
      @if (shown.maintenance_request; as request) {
        <p class="repair" data-test="maintenance-request">
          <i aria-hidden="true" class="ri-tools-line"></i>
          @if (requestLink(); as link) {
            <a link [routerLink]="link">{{ request.title }}</a>
          } @else {
            {{ request.title }}
          }
        </p>
      } @else if (shown.need_to_create_mr && isOpen()) {
        <p class="repair">
          <i aria-hidden="true" class="ri-tools-line"></i> <ng-container i18n>Reported for repair when you sign</ng-container>
        </p>
      }
    </div>
    @if (shown.photos.length || shown.video) {
      <media-gallery [images]="shown.photos" [video]="shown.video" />
    }
    @if (isOpen()) {
      <action-menu data-test="dots-menu" [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>
    }
  `,
  styleUrl: './inspection-view-record.component.css',
})
export class InspectionViewRecordComponent {
  /**
   * An element's description, request and video may be missing, and their parts of the view are
   * then left out. photos has to be a list, since its length is read without a check.
   */
  readonly record = input.required<InspectionElement>();
  /**
   * Not displayed here. It is passed on with the record, because the form and gallery dialogs ask
   * for both.
   */
  readonly section = input.required<InspectionSection>();
  /** The user is filling it in. */
  readonly isOpen = input(false, { transform: booleanAttribute });

  private readonly inspectionReportActionService = inject(InspectionReportActionService);
  private readonly navigationService = inject(NavigationService);
  /**
   * Looked up by the record's condition; the statistic takes its labels from the same table, so
   * both name a condition alike.
   */
  protected readonly conditions = inspectionConditionEStatus;
  protected readonly name = computed(() => elementName(this.record()));
  /** For whoever may open it. */
  protected readonly requestLink = computed(() => {
    // The assertion holds because the template reads this only inside the check for a maintenance
    // request, and a computed does not run before it is read. Reading it for a record without a
    // request would throw.
    const route = MaintenanceRoute.View(this.record().maintenance_request!.id);
    // Undefined when the navigation does not have the route open for this user; the template then
    // prints the title without a link.
    return this.navigationService.isOpen({ route }) ? route : undefined;
  });
  /**
   * Built anew when the section or the record changes, so the menu never acts on a replaced
   * record. It is read only while open, so a closed inspection builds no actions.
   */
  protected readonly actions = computed(() => this.inspectionReportActionService.actionsFor(this.section(), this.record()));
}

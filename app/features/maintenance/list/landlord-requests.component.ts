/*
 * Surrounds a landlord's requests with heading and filter, without knowing how a row looks.
 * Heading, texts and list come from the parent as inputs, and the rows from a template in its
 * content. The value of the list's filter is turned into `place`, and the categories, loaded once
 * for each frame, supply the names for ids in the filter.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, computed, contentChild, input } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { onlyPlace } from '@app/features/properties/shared/place.controls';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type ListTexts, type ShownList, reloadAfterActions } from '@app/ui/patterns/list/list-rows.component';
import { categoryName, filterCategories } from './filter-categories';
import { LandlordMaintenanceActionsComponent } from './landlord-maintenance-actions.component';
import { MaintenanceAssigneeTypeFilterElementComponent } from './maintenance-assignee-type-filter-element.component';
import { MaintenanceCategoriesFilterElementComponent } from './maintenance-categories-filter-element.component';
import { MaintenanceHeaderPageNavComponent } from './maintenance-header-page-nav.component';

/** The frame of the landlord's requests, with its filter. The rows are drawn by the template in it. */
@Component({
  selector: 'landlord-requests',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FilterLimitDirective,
    LandlordMaintenanceActionsComponent,
    ListPageModule,
    MaintenanceAssigneeTypeFilterElementComponent,
    MaintenanceCategoriesFilterElementComponent,
    MaintenanceHeaderPageNavComponent,
    NgTemplateOutlet,
    PropertyFilterElementComponent,
    UserClientSelectComponent,
  ],
  templateUrl: './landlord-requests.component.html',
  // The rows belong to the template around this frame, and so do their menus.
  providers: [ActionEventService],
})
export class LandlordRequestsComponent {
  readonly heading = input.required<string>();
  readonly texts = input.required<ListTexts>();
  /**
   * Rows are `unknown` because the frame only passes them on to the template. Of the full
   * `ListPage` it needs just `value` besides what every shown list has.
   */
  readonly list = input.required<ShownList<unknown> & Pick<ListPage<unknown>, 'value'>>();

  /**
   * Takes the first template in the content; reading it without one throws.
   */
  protected readonly rowsTemplate = contentChild.required(TemplateRef);
  protected readonly tenants = { roles: [UserClientRole.Tenant] };
  protected readonly place = computed(() => onlyPlace(this.list().value()));

  /**
   * Has to be called while the component is being created, since `filterCategories` uses `inject`.
   * The signal stays undefined if the request fails.
   */
  protected readonly categories = filterCategories();
  /**
   * Reads the signal on each call, so a name that is empty while the categories load fills in when
   * they arrive. An id may be text: "12" finds the category with the number 12.
   */
  protected readonly nameOf = (id: number | string): string => categoryName(this.categories(), id);

  constructor() {
    // Passes the signal and not its value, because a required input is not set yet in the
    // constructor and reading it there would throw.
    reloadAfterActions(this.list);
  }
}

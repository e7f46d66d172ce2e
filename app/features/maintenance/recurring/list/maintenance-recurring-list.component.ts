/*
 * Shows the recurring series as a filtered, sortable page, with a title menu that narrows them to
 * one status. The list's filter value is the single source of truth: the status, the label in the
 * heading and the place handed to the add link are all computed from it. A choice in the title
 * menu goes through show, which patches the filter form, and the computed values follow. Once,
 * after the first load, an empty page of active series falls back to all of them.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { onlyPlace } from '@app/features/properties/shared/place.controls';
import { HeaderPageSettingsComponent } from '@app/ui/lists/header/header-page-settings.component';
import { HeaderPageSortComponent, type HeaderPageSortOption } from '@app/ui/lists/header/header-page-sort.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { type MaintenanceRecurringRecord, MaintenanceRecurringStatus } from '../../api/maintenance-recurring';
import { MaintenanceRecurringStatusI18n } from '../../api/maintenance-recurring-labels';
import { MaintenanceRecurringApi } from '../../api/maintenance-recurring.api';
import { MaintenanceRecurringRoute, MaintenanceSettingsRoute } from '../../api/maintenance-route';
import { categoryName, filterCategories } from '../../list/filter-categories';
import { MaintenanceCategoriesFilterElementComponent } from '../../list/maintenance-categories-filter-element.component';
import { MaintenanceHeaderPageNavComponent } from '../../list/maintenance-header-page-nav.component';
import { maintenanceRecurringTable } from '../../pickers/maintenance-recurring-table';
import { MaintenanceRecurringActionService } from '../maintenance-recurring-action.service';
import { maintenanceRecurringListFilter } from './maintenance-recurring-list.filter';

/**
 * The fixed part of each list request: which fields and relations to fetch, newest first. The
 * query of the list page is spread over it, so these are defaults.
 */
const listed: Partial<JsonApiQuery<MaintenanceRecurringRecord>> = {
  fields: {
    maintenance_request_recurring: ['title', 'period', 'start_date', 'last_date', 'end_date'],
    property: ['name', 'type'],
    units: ['name'],
  },
  include: ['meta', 'property', 'unit'],
  sort: '-created_at',
};

/**
 * Null stands for no status filter, which the menu offers as All.
 */
type Status = MaintenanceRecurringStatus | null;

/** Services that come again, each with the requests that it posts. */
@Component({
  selector: 'maintenance-recurring-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    HeaderPageSettingsComponent,
    HeaderPageSortComponent,
    ListPageModule,
    MaintenanceCategoriesFilterElementComponent,
    MaintenanceHeaderPageNavComponent,
    PropertyFilterElementComponent,
  ],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <maintenance-header-page-nav listHeading [title]="heading" />
      <header-page-sort [activeLabel]="shown()" [sortOptions]="statuses" (dataChange)="show($event.key)" />
      @if (hasSettings()) {
        <header-page-settings [route]="settingsLink" />
      }
      <ng-template listActions>
        <a *permissionTooltip="addRight" btn data-test="add" i18n icon="ri-add-line" [queryParams]="place()" [routerLink]="addLink"
          >Add recurring</a
        >
      </ng-template>
      <ng-template filterContent="property_id" let-control><property-filter-element [formControl]="control" /></ng-template>
      <ng-template filterContent="category_id" let-control let-form="form" [text]="nameOf">
        <maintenance-categories-filter-element
          fieldnameSubCategory="subcategory_id"
          [categories]="categories()"
          [formControl]="control"
          [parentFormGroup]="form"
        />
      </ng-template>
    </list-page>
  `,
})
export class MaintenanceRecurringListComponent {
  private readonly actionService = inject(MaintenanceRecurringActionService);
  private readonly maintenanceRecurringApi = inject(MaintenanceRecurringApi);

  protected readonly addLink = MaintenanceRecurringRoute.Add;
  /**
   * The add button asks for the right to create in Workorders, the section that also guards the
   * list itself.
   */
  protected readonly addRight = { section: PermissionSection.Workorders, action: PermissionAction.Create };
  protected readonly settingsLink = MaintenanceSettingsRoute.Request;
  /**
   * The settings belong to the Requests section, so someone who may see this list doesn't
   * necessarily see the link to them.
   */
  private readonly maySeeSettings = permissionSignal({ section: PermissionSection.Requests, action: PermissionAction.View });
  private readonly isMobile = inject(MediaService).isMobile;
  /** Phones have no room for it. */
  protected readonly hasSettings = computed(() => this.maySeeSettings() && !this.isMobile());
  protected readonly heading = $localize`Recurring`;
  protected readonly texts = {
    icon: 'ri-repeat-line',
    empty: $localize`No recurring requests`,
    description: $localize`There are no recurring requests on this page.`,
    next: $localize`Plan what comes again, such as gutters and boilers: each request is posted by itself, in time.`,
    failed: $localize`The recurring requests could not be loaded`,
  };

  protected readonly list = new ListPage({
    filter: maintenanceRecurringListFilter,
    take: 20,
    right: { section: PermissionSection.Workorders },
    // The spread is shallow: a key in the query, such as sort or fields, replaces the whole entry
    // in the defaults and isn't merged with it.
    load: (query) => this.maintenanceRecurringApi.getList({ ...listed, ...query }),
    table: { ...maintenanceRecurringTable, actions: (recurring) => this.actionService.actionsFor(recurring) },
  });
  /**
   * Goes along as query parameters of the add link, so that the wizard can start with the property
   * that the list is filtered by.
   */
  protected readonly place = computed(() => onlyPlace(this.list.value()));
  protected readonly categories = filterCategories();
  /**
   * An arrow function because the template hands it over as a value for the filter's text. It
   * reads the categories signal at each call, so names are looked up in the categories known at
   * that moment.
   */
  protected readonly nameOf = (id: number | string): string => categoryName(this.categories(), id);

  /**
   * A missing display becomes null, the key of the All option, so that the comparison below finds
   * a match when nothing is filtered.
   */
  private readonly status = computed(() => (this.list.value()['display'] ?? null) as Status);
  /**
   * The array is built once, but isActive is a function that reads the status signal when called,
   * so the active mark follows the filter without a rebuild.
   */
  protected readonly statuses: HeaderPageSortOption<Status>[] = [
    { key: null, value: $localize`All` },
    ...transMapper(MaintenanceRecurringStatusI18n),
  ].map(({ key, value }) => ({ key, label: value, isActive: () => this.status() === key }));
  /**
   * The label of the option whose key equals the status. With display=ended that is the label for
   * ended; a value that matches no option gives an empty string.
   */
  protected readonly shown = computed(() => this.statuses.find(({ isActive }) => isActive())?.label ?? '');

  constructor() {
    // The title menu asks for active ones, also where there are none: then all are shown, or how to begin.
    const first = effect(() => {
      // Reading the signal here makes the effect run again when loading ends. Before that an empty
      // list says nothing about whether there are series.
      if (this.list.isLoading()) return;
      // Stops after the first finished load, so a user who later picks the active ones from the
      // menu keeps that choice even when the page is empty. The constant is already set here,
      // because an effect runs after the constructor and not within it.
      first.destroy();
      // Only the active status falls back; another status with no series stays as asked. The
      // untracked call keeps signals that are read while the form is patched from becoming
      // dependencies of the effect.
      if (this.list.isEmpty() && this.status() === MaintenanceRecurringStatus.Active) untracked(() => this.show(null));
    });
  }

  /**
   * Patches the one field, so the other filters the user has set stay as they are. Null removes
   * the status filter.
   */
  protected show(display: Status): void {
    this.list.form.patchValue({ display });
  }
}

/*
 * Shows the page of keys, as a plain list or in lanes by property. ListPage holds the filter, the
 * loaded rows and the state of the page; the template draws the rows through `tell`, which turns a
 * key into what a shared card needs. The filter starts with assigned keys, and the constructor
 * drops it once if the first answer is empty and the address asked for nothing special.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, signal, untracked } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { AlignService } from '@app/ui/lists/header/align.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { UIRouter } from '@uirouter/core';
import { type PropertyKey, PropertyKeyAssignmentStatus, type PropertyKeyRecord } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';
import { PropertyKeyRoute } from '../../api/property-route';
import { PortfolioHeaderPageNavComponent } from '../../pickers/portfolio-header-page-nav.component';
import { PropertyFilterElementComponent } from '../../pickers/property-filter-element.component';
import { type AssignableCard, AssignableCardsComponent } from '../../shared/assignable-cards.component';
import { onlyPlace } from '../../shared/place.controls';
import { propertiesWith } from '../../shared/properties-with';
import { PropertyKeyActionService } from '../property-key-action.service';
import { propertyKeyListFilter } from './property-key-list.filter';

/** What a card tells of a key. The newest come first. */
const shown: Partial<JsonApiQuery<PropertyKeyRecord>> = {
  fields: { property_key: ['keyname', 'type'], property: ['name', 'type'], units: ['name'] },
  include: ['avatar', 'unit', 'property'],
  sort: '-id',
};

/**
 * The listRows template serves both layouts: `isInLane` tells the cards which one they stand in.
 */
@Component({
  selector: 'property-key-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AssignableCardsComponent, ListPageModule, PortfolioHeaderPageNavComponent, PropertyFilterElementComponent],
  template: `
    <list-page heading="Keys" i18n-heading [texts]="texts">
      <portfolio-header-page-nav i18n-title listHeading title="Keys" />
      <header-page-align [alignId]="alignId" [(align)]="align" />
      <ng-template listActions>
        <a *permissionTooltip="addRight" btn data-test="add-key" i18n icon="ri-add-line" [queryParams]="place()" [routerLink]="addLink"
          >Add key</a
        >
      </ng-template>
      <ng-template filterContent="property_id" let-control>
        <property-filter-element type="multiple" [formControl]="control" />
      </ng-template>
      <ng-template let-isInLane="isInLane" let-keys [listRows]="list">
        <assignable-cards [align]="align()" [isInLane]="isInLane" [items]="keys" [tell]="tell" />
      </ng-template>
    </list-page>
  `,
})
export class PropertyKeyListComponent {
  private readonly alignService = inject(AlignService);
  private readonly propertyKeyActionService = inject(PropertyKeyActionService);
  private readonly propertyKeyApi = inject(PropertyKeyApi);

  protected readonly addLink = PropertyKeyRoute.Add;
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  protected readonly texts = {
    icon: 'ri-key-2-line',
    empty: $localize`No keys`,
    description: $localize`There are no keys on this page.`,
    next: $localize`Add the keys of your properties, so that everybody finds the right one.`,
    failed: $localize`The keys could not be loaded`,
  };
  /**
   * Names the stored alignment. The header control gets the same id as the lookup below, so both
   * must keep using this one field.
   */
  protected readonly alignId = 'property-key';
  /**
   * Starts from what AlignService holds for the id, with Horizontal as the default, and is then
   * bound both ways to the header control.
   */
  protected readonly align = signal(this.alignService.get(this.alignId, { default: AlignType.Horizontal }));

  /**
   * Field initialisers run from top to bottom, but the callbacks in here run later, so they may
   * use members declared further down.
   */
  protected readonly list = new ListPage({
    filter: propertyKeyListFilter,
    take: 12,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    // The page's query is spread last and wins: a `sort` in it replaces '-id'. The merge is
    // shallow, so `fields` or `include` in the query would replace the whole value from `shown`
    // and not add to it.
    load: (query) => this.propertyKeyApi.getList({ ...shown, ...query }),
    lanes: {
      key: Swimlane.PropertyKey,
      by: propertiesWith('keys'),
      noun: { single: $localize`Key`, plural: $localize`Keys` },
      // Lanes are made of properties, and a key without one would have no lane to stand in. So
      // they are possible just while the filter asks for assigned keys, and not once that filter
      // is cleared.
      isPossible: ({ assignment_status }) => assignment_status === PropertyKeyAssignmentStatus.Assigned,
    },
  });

  /**
   * Goes to the Add link as its query parameters, so that the form can open with this place.
   */
  protected readonly place = computed(() => onlyPlace(this.list.value()));
  /**
   * An arrow function in a field, because the template hands it over as a value: `this` stays
   * bound, and the cards get the same function on every check.
   */
  protected readonly tell = (key: PropertyKey): AssignableCard => ({
    name: key.keyname,
    kind: propertyKeyTypeI18n[key.type],
    icon: 'ri-key-2-line',
    link: PropertyKeyRoute.View(key.id),
    actions: this.propertyKeyActionService.actionsFor(key),
    tests: { link: 'view-key-btn', kind: 'key-type' },
  });

  /**
   * Falls back from assigned keys to the unfiltered list, at most once in the life of the page.
   */
  constructor() {
    // Read once, before the page can change the address. A search or a status given there is a
    // deliberate question, and its empty answer has to stand.
    const { search, assignment_status } = inject(UIRouter).globals.params;
    // Whoever has assigned no key yet sees the free ones, or that there are none.
    const first = effect(() => {
      // Reading the signal here makes the effect run again when it changes, so it waits until
      // there is a question.
      if (!this.list.question()) return;
      // The callback first runs after `first` has been assigned, so it can end itself. Otherwise a
      // later empty result, such as after a user's own filter, would clear that filter too.
      first.destroy();
      // For example, an empty first list with neither parameter in the address clears the filter,
      // while one opened with a search keeps it. Untracked, so that signals read while clearing do
      // not become reasons to run again.
      if (this.list.isEmpty() && !search && !assignment_status) untracked(() => this.list.clearFilter());
    });
  }
}

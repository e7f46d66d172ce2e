/*
 * Loads the owner's properties page by page and lays them out as cards in a grid. ListPage holds
 * the rows and calls load, the list-page element shows them or the matching text, and each row is
 * drawn by a property-list-item, tracked by its id.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { OwnerPropertyApi } from '../api/owner-property.api';
import { PropertyListItemComponent } from './property-list-item.component';

/** The homes of an owner, with whoever manages them. */
@Component({
  selector: 'property-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, PropertyListItemComponent],
  template: `
    <list-page heading="Properties" i18n-heading [texts]="texts">
      <ng-template let-properties [listRows]="list">
        <div class="cards">
          @for (property of properties; track property.id) {
            <property-list-item data-test="property-list-item" [property]="property" />
          }
        </div>
      </ng-template>
    </list-page>
  `,
  styles: `
    .cards {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 440px), 1fr));
      gap: var(--space-4);
    }
  `,
})
export class PropertyListComponent {
  private readonly propertyApi = inject(OwnerPropertyApi);

  /**
   * Tells an empty list from a failed one: the first is explained by the managers, who have to
   * link the owner to a property, the second by the request.
   */
  protected readonly texts = {
    icon: 'ri-building-line',
    empty: $localize`No properties`,
    description: $localize`Your property managers have not associated you to any property`,
    failed: $localize`The properties could not be loaded`,
  };
  protected readonly list = new ListPage({
    filter: new ListFilter({}, { searchKey: '' }),
    // Only the page is taken from custom and passed on; other values in it do not reach the
    // request.
    load: ({ custom: { page } }) => this.propertyApi.getList({ page }),
  });
}

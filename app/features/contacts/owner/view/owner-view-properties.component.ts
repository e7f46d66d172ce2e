/*
 * Lists the properties of one owner as cards. The list page object supplies the values for the
 * request, the load function adds the owner's id, and the loaded rows come back to the template,
 * one card each. The cards stand in a single column, and in three from 768 pixels on.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import type { Owner } from '../api/owner';
import { OwnerTab } from '../api/owner-tab';
import { OwnerViewApi } from '../api/owner-view.api';
import { OwnerViewPropertyCardComponent } from './owner-view-property-card.component';

@Component({
  selector: 'owner-view-properties',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, OwnerViewPropertyCardComponent, ViewSectionComponent],
  template: `
    <div class="view-sections">
      <view-section data-test="owner-view-properties" heading="Properties" i18n-heading icon="ri-building-line">
        <list-rows [texts]="texts">
          <ng-template let-properties [listRows]="list">
            <div class="cards">
              @for (property of properties; track property.id) {
                <owner-view-property-card data-test="property-card" [property]="property" />
              }
            </div>
          </ng-template>
        </list-rows>
      </view-section>
    </div>
  `,
  styles: `
    .cards {
      display: grid;
      gap: var(--space-3);

      @media (min-width: 768px) {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }
    }
  `,
})
export class OwnerViewPropertiesComponent {
  readonly id = input.required<Owner['id']>();

  private readonly ownerViewApi = inject(OwnerViewApi);
  protected readonly texts = {
    empty: $localize`No properties assigned`,
    failed: $localize`The properties could not be loaded`,
  };
  /**
   * Viewing properties is a right apart from viewing contacts: without it the section says that it
   * is hidden, and no request is sent.
   */
  protected readonly list = new ListPage({
    tab: OwnerTab.Properties,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    // Reads the id only when called, since a required input has no value yet while fields are set
    // up. The list's own values are passed on whole; for page 2 the request asks for page 2, 20 at
    // a time.
    load: ({ custom }) => this.ownerViewApi.getProperties(this.id(), custom),
  });
}

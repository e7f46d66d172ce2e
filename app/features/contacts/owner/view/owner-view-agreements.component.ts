/*
 * Lists the agreements of one owner as cards, with a link for adding another. The list page object
 * supplies the page number, the load function adds the owner's id, and the template gets the
 * loaded rows back and hands each to a card along with that id. A followed event makes the list
 * load anew, and changed agreements then reach the cards through their inputs.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { OwnerAgreementEvent } from '@app/features/agreements/api/owner-agreement-event';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { OwnerRoute } from '../../contact/api/contact-route';
import type { Owner } from '../api/owner';
import { OwnerTab } from '../api/owner-tab';
import { OwnerViewApi } from '../api/owner-view.api';
import { OwnerViewAgreementCardComponent } from './owner-view-agreement-card.component';

/**
 * Cards are tracked by agreement id, so while the rows stay rendered a reload reuses a card and
 * gives it the new agreement, which also resets the status the card keeps for itself.
 */
@Component({
  selector: 'owner-view-agreements',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkAddDirective,
    ListPageModule,
    OwnerViewAgreementCardComponent,
    PanelPieceDirective,
    PermissionTooltipDirective,
    RouterLinkDirective,
    ViewSectionComponent,
  ],
  template: `
    <div class="view-sections">
      <view-section data-test="owner-view-agreements" heading="Agreements" i18n-heading icon="ri-file-text-line">
        <panel-main-actions>
          <a *permissionTooltip="right" data-test="add-agreement" i18n link-add [routerLink]="addLink()">Add agreement</a>
        </panel-main-actions>
        <list-rows [texts]="texts">
          <ng-template let-agreements [listRows]="list">
            <div class="cards">
              @for (agreement of agreements; track agreement.id) {
                <owner-view-agreement-card data-test="agreement-card" [agreement]="agreement" [ownerId]="id()" />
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
    }
  `,
})
export class OwnerViewAgreementsComponent {
  readonly id = input.required<Owner['id']>();

  private readonly ownerViewApi = inject(OwnerViewApi);
  /**
   * Adding an agreement asks for the right to create in the contacts section; the permission
   * directive on the add link gets it from here.
   */
  protected readonly right = { section: PermissionSection.Contacts, action: PermissionAction.Create };
  protected readonly addLink = computed(() => OwnerRoute.Agreements(this.id()));
  protected readonly texts = {
    empty: $localize`No agreements added`,
    failed: $localize`The agreements could not be loaded`,
  };
  protected readonly list = new ListPage({
    tab: OwnerTab.Agreements,
    namesFirstPage: true,
    // Owners sign on their side.
    follows: OwnerAgreementEvent.Changed,
    // The id is read inside the function and not while the field is set up, because a required
    // input throws when read before the parent has bound it. For owner 7 on page 1 the request
    // carries owner_id 7 and page 1.
    load: ({ custom: { page } }) => this.ownerViewApi.getAgreements({ owner_id: this.id(), page }),
  });
}

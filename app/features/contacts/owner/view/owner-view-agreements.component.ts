import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListRowsComponent, ListRowsDirective } from '@app/ui/patterns/list/list-rows.component';
import { switchMap, take } from 'rxjs';
import type { Owner } from '../api/owner';
import { OwnerTab } from '../api/owner-tab';
import { OwnerViewApi } from '../api/owner-view.api';
import { OwnerViewAgreementCardComponent } from './owner-view-agreement-card.component';

@Component({
  selector: 'owner-view-agreements',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ListRowsComponent,
    ListRowsDirective,
    OwnerViewAgreementCardComponent,
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelPieceDirective,
  ],
  template: `
    <div class="view-sections">
      <panel-main data-test="owner-view-agreements" type="details">
        <panel-main-header>
          <panel-main-icon icon="ri-file-text-line" /><panel-main-title i18n>Agreements</panel-main-title>
        </panel-main-header>
        <panel-main-body>
          <list-rows [texts]="texts">
            <ng-template let-agreements [listRows]="list">
              <div class="cards">
                @for (agreement of agreements; track agreement.id) {
                  <owner-view-agreement-card data-test="agreement-card" [agreement]="agreement" />
                }
              </div>
            </ng-template>
          </list-rows>
        </panel-main-body>
      </panel-main>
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
  readonly owner = input.required<Owner>();

  private readonly ownerViewApi = inject(OwnerViewApi);
  /** The list begins before the inputs are there. */
  private readonly owner$ = toObservable(this.owner);
  protected readonly texts = {
    icon: 'ri-file-text-line',
    empty: $localize`No agreements`,
    description: $localize`There are no agreements on this page.`,
    failed: $localize`The agreements could not be loaded`,
  };
  protected readonly list = new ListPage({
    tab: OwnerTab.Agreements,
    namesFirstPage: true,
    load: ({ custom: { page } }) =>
      this.owner$.pipe(
        take(1),
        switchMap(({ id }) => this.ownerViewApi.getAgreements({ owner_id: id, page })),
      ),
  });
}

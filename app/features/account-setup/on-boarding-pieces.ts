import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { OnBoardingStatisticButlerComponent } from './on-boarding-statistic-butler.component';
import { OnBoardingStatisticStoreService } from './on-boarding-statistic-store.service';
import { OnBoardingWidgetComponent } from './widget/on-boarding-widget.component';

// Most landlords have closed the checklist: they load no more of it than this.

@Component({
  selector: 'on-boarding-home-piece',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingWidgetComponent],
  template: `
    @if (store.isShown()) {
      @defer (on immediate) {
        <on-boarding-widget />
      }
    }
  `,
})
export class OnBoardingHomePieceComponent {
  protected readonly store = inject(OnBoardingStatisticStoreService);
}

@Component({
  selector: 'on-boarding-sidebar-piece',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingStatisticButlerComponent],
  template: `
    @if (store.isShown() && !store.isFinished()) {
      @defer (on immediate) {
        <on-boarding-statistic-butler />
      }
    }
  `,
})
export class OnBoardingSidebarPieceComponent {
  protected readonly store = inject(OnBoardingStatisticStoreService);
}

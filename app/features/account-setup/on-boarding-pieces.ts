/*
 * Puts the checklist on the home page and into the sidebar. Both pieces read the same store and
 * render nothing of the checklist until it has arrived, is active and has steps; only then is the
 * deferred component inside them loaded.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { areAllPassed } from './api/on-boarding-statistic';
import { OnBoardingStatisticButlerComponent } from './on-boarding-statistic-butler.component';
import { OnBoardingStatisticStoreService } from './shared/on-boarding-statistic-store.service';
import { OnBoardingWidgetComponent } from './widget/on-boarding-widget.component';

// Most landlords have closed the checklist: they load no more of it than this.

@Component({
  selector: 'on-boarding-home-piece',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.aria-busy]': 'store.isAwaited()' },
  imports: [OnBoardingWidgetComponent],
  template: `
    @if (store.isShown()) {
      @defer (on immediate) {
        <on-boarding-widget [close]="close" [steps]="store.steps()" />
      } @placeholder {
        <div aria-busy="true"></div>
      }
    }
  `,
})
export class OnBoardingHomePieceComponent {
  protected readonly store = inject(OnBoardingStatisticStoreService);
  /**
   * An arrow function, since it is handed to the widget as an input and called there without its
   * owner.
   */
  protected readonly close = () => this.store.close();
}

@Component({
  selector: 'on-boarding-sidebar-piece',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingStatisticButlerComponent],
  template: `
    @if (isShown()) {
      @defer (on immediate) {
        <on-boarding-statistic-butler [data]="store.steps()" />
      }
    }
  `,
})
export class OnBoardingSidebarPieceComponent {
  protected readonly store = inject(OnBoardingStatisticStoreService);
  /**
   * Goes as soon as the last step is passed, while the home piece stays until the checklist is
   * closed.
   */
  protected readonly isShown = computed(() => this.store.isShown() && !areAllPassed(this.store.steps()));
}

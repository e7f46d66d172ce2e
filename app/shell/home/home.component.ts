/*
 * Renders the page that `homePage` picks for the user's role; the outlet stays empty until its
 * code has arrived. In production it also schedules `loadAhead` after `REST`, and calls it off
 * when the component is destroyed.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, DestroyRef, NgZone, type Type, inject, signal } from '@angular/core';
import { environment } from '@app/core/environment';
import { FEATURES } from '@app/core/portals/feature';
import { portalOf } from '@app/core/portals/portal';
import { UserService } from '@app/core/user/user.service';
import { homePage } from './home-page';

/** After so many milliseconds, the page has all that it needs itself. */
const REST = 4000;

/** The page at "/". */
@Component({
  selector: 'home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgComponentOutlet],
  template: '<ng-container [ngComponentOutlet]="page()" />',
})
export class HomeComponent {
  protected readonly page = signal<Type<unknown> | null>(null);

  constructor() {
    const [features, portal] = [inject(FEATURES), portalOf(inject(UserService).user().role)];
    void homePage(features, portal)().then((page) => this.page.set(page));

    // In development each module is a file.
    if (!environment.production) return;
    const left = new AbortController();
    const ahead = async () => (await import('./load-ahead')).loadAhead(features, portal, left.signal);
    // Outside the zone, the pending timer neither triggers change detection nor keeps the app from
    // counting as stable.
    const timer = inject(NgZone).runOutsideAngular(() => setTimeout(() => void ahead().catch(() => undefined), REST));
    // Leaving early clears the timer; leaving later aborts the signal, which `loadAhead` checks
    // before each component it loads.
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(timer);
      left.abort();
    });
  }
}

/*
 * Puts the banner of a running maintenance and the announcement of a coming one into a single
 * sticky strip. The date comes from the newest socket announcement or, before there is one, from
 * the schedule in the user's meta data. While the strip exists it is registered with the socket
 * service, which then holds back the messages it would otherwise show for the same events.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, ViewEncapsulation, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core/user/user.service';
import { map } from 'rxjs';
import { GlobalAppDownComponent } from './global-app-down.component';
import { GlobalMaintenanceModeComponent } from './global-maintenance-mode.component';
import { MaintenanceModeSocketService } from './maintenance-mode-socket.service';

/** What concerns everybody stays at the foot of the window, above each other and never over the end of the page. */
@Component({
  selector: 'global-banners',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // It stands above the bottom navigation of the shell around it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'fixed-bottom alert-wrap', role: 'status' },
  imports: [GlobalAppDownComponent, GlobalMaintenanceModeComponent],
  template: `
    <global-app-down />
    @if (maintenance(); as date) {
      <!-- It brings the library for dates. -->
      @defer (on immediate) {
        <global-maintenance-mode [date]="date" />
      }
    }
  `,
  styles: `
    .l-container:has(.is-at-foot:not([hidden])) {
      display: flex;
      flex-direction: column;
    }

    .alert-wrap {
      position: sticky;
      bottom: 0;
      z-index: 80;

      @media (max-width: 767.98px) {
        .with-mobile-navigation & {
          bottom: calc(var(--mobile-nav) + env(safe-area-inset-bottom));
        }

        /* There the next step of a record has the foot. */
        :has(.is-at-foot:not([hidden])) > & {
          position: static;
          order: -1;
        }
      }

      .explanation-banner {
        border-radius: 0;
        box-shadow: 0 -1px 0 var(--line);
      }
    }
  `,
})
export class GlobalBannersComponent {
  /**
   * Undefined until the first announcement and then the date of the latest. The socket events are
   * heard from construction on, before the deferred banner has been loaded.
   */
  private readonly announced = toSignal(
    inject(MaintenanceModeSocketService).maintenanceModeWasEnabled$.pipe(map(({ data }) => data.mode_enables_at.datetime)),
  );
  /**
   * Read once, at construction: a later change of the meta data does not reach the strip, only an
   * announcement does.
   */
  private readonly known = inject(UserService).meta().maintenance_schedule;
  /** The phone apps announce it in their own way. */
  protected readonly maintenance = computed(() => (window.isApp ? undefined : (this.announced() ?? this.known)));

  constructor() {
    // The registration ends with this component's `DestroyRef`. Without it, users would get the
    // strip and a notification for the same event.
    inject(MaintenanceModeSocketService).leaveToBar(inject(DestroyRef));
  }
}

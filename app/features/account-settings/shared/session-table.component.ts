/*
 * Draws one row for each session: device, IP address, time since it began, and either a note for
 * the current device or a button to sign out. A missing address or time becomes a dash. The table
 * ends nothing itself; a click emits the session and the parent acts on it. The layout follows the
 * width of the table's own container, not that of the window, so it also fits narrow columns.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { LoginSession } from '../api/login-session';
import { SessionService } from '../api/session.service';
import { TimePassedPipe } from '../api/time-passed';

/** Where somebody is signed in, with a button that ends it there. */
@Component({
  selector: 'session-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, TimePassedPipe],
  template: `
    <ul>
      @for (session of collection(); track session.id) {
        <li data-test="session">
          <b>{{ sessionService.getDevice(session) }}</b>
          <span>{{ session.ip || '—' }}</span>
          <time>{{ session.time ? (session.time | timePassed) : '—' }}</time>
          @if (session.is_current) {
            <em i18n>This device</em>
          } @else {
            <button
              link
              data-test="sign-out"
              type="button"
              [attr.aria-label]="signOutLabel + ': ' + sessionService.getDevice(session)"
              (click)="signOut.emit({ item: session, index: $index })"
            >
              {{ signOutLabel }}
            </button>
          }
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }

    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: grid;
      grid-template-columns: minmax(0, 3fr) minmax(0, 2fr) minmax(0, 2fr) 90px;
      gap: 2px var(--space-4);
      align-items: center;
      min-height: 48px;

      + li {
        border-top: 1px solid var(--line);
      }

      > :last-child {
        justify-self: end;
      }
    }

    b {
      color: var(--ink);
      font-weight: 600;
    }

    em {
      color: var(--muted);
      font-style: normal;
    }

    /* Beside its heading on tablets, and on phones. */
    @container (max-width: 520px) {
      li {
        grid-template-columns: auto minmax(0, 1fr) auto;
        padding: var(--space-3) 0;

        > b {
          grid-column: 1 / 3;
        }

        > span,
        > time {
          grid-row: 2;
          color: var(--muted);
          font-size: var(--text-sm);
        }

        > :last-child {
          grid-row: 1 / 3;
          grid-column: 3;
        }
      }
    }
  `,
})
export class SessionTableComponent {
  /**
   * Rows are tracked by `session.id`, so ids have to be unique within the collection; after a
   * reload, sessions with a known id keep their elements. The order is the parent's, as nothing is
   * sorted here.
   */
  readonly collection = input.required<readonly LoginSession[]>();
  /**
   * `index` counts from zero within the collection. The current session is never emitted, because
   * its row has no button.
   */
  readonly signOut = output<{ item: LoginSession; index: number }>();

  /**
   * Names the device both in the row and in the button's label for screen readers, where the
   * buttons would otherwise all sound alike.
   */
  protected readonly sessionService = inject(SessionService);
  /**
   * Serves as the button's text and as the start of its `aria-label`, so the spoken name begins
   * with the visible one.
   */
  protected readonly signOutLabel = $localize`Sign out`;
}

/*
 * Lays out one row with its heading and state, its details and its tools side by side; on narrow
 * screens the details move below, over the full width. Callers fill it by projection: an e-status
 * goes under the heading, an element with rowTool to the tools, and the rest into the details.
 * Only direct children are sorted this way, so an e-status inside a list stays in the details.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** One step: its name and state, what was handed in, and the way to the details. */
@Component({
  selector: 'verification-row',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <header>
      <i aria-hidden="true" [class]="icon()"></i>
      <div>
        <h2>{{ heading() }}</h2>
        <ng-content select="e-status" />
      </div>
    </header>
    <div class="details"><ng-content /></div>
    <div class="tools"><ng-content select="[rowTool]" /></div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 200px minmax(0, 1fr) auto;
      gap: var(--space-4);
      padding: var(--space-4) var(--space-5);
      border-bottom: 1px solid var(--line);
    }

    header {
      display: flex;
      gap: var(--space-3);
    }

    i {
      color: var(--muted);
      font-size: 20px;
      line-height: 1.2;
    }

    h2 {
      margin: 0 0 var(--space-1);
      font-size: var(--text-md);
    }

    .details {
      display: grid;
      gap: var(--space-4);
      min-width: 0;
    }

    .tools {
      display: flex;
      flex-direction: column;
      gap: var(--space-2);
      align-items: flex-end;
    }

    @media (max-width: 767.98px) {
      :host {
        grid-template-columns: minmax(0, 1fr) auto;
        padding: var(--space-4);
      }

      .details {
        grid-row: 2;
        grid-column: 1 / -1;
      }
    }
  `,
})
export class VerificationRowComponent {
  readonly heading = input.required<string>();
  /**
   * Becomes the class of the icon element, so a whole class name is needed, such as
   * ri-profile-line.
   */
  readonly icon = input.required<string>();
}

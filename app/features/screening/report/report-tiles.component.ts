/*
 * Shows a list of labelled figures as tiles in a grid that fits as many columns as the width
 * allows.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';

export interface ReportTile {
  label: string;
  /**
   * Handed to the `viewholder` pipe as it is. The credit view passes null instead of a count of 0.
   */
  value: number | string | null;
}

/** A few figures at a glance. */
@Component({
  selector: 'report-tiles',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ViewholderPipe],
  template: `
    <dl>
      @for (tile of tiles(); track tile.label) {
        <div>
          <dt>{{ tile.label }}</dt>
          <dd>{{ tile.value | viewholder }}</dd>
        </div>
      }
    </dl>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(118px, 1fr));
      gap: var(--space-2);
      margin: 0;
    }

    div {
      padding: var(--space-2) var(--space-3) var(--space-3);
      border-radius: var(--radius);
      background: var(--surface-hover);
    }

    dt {
      color: var(--muted);
      font-size: var(--text-sm);
      font-weight: 400;
    }

    dd {
      margin: 2px 0 0;
      color: var(--ink);
      font-size: 18px;
      font-weight: 650;
    }
  `,
})
export class ReportTilesComponent {
  readonly tiles = input.required<readonly ReportTile[]>();
}

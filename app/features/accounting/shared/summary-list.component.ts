/*
 * Shows labelled values in groups, each group a list of its own with a line above it. The groups
 * are filtered in one computed signal, and the template draws just what is left, with a link where
 * a row has one.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';

export interface SummaryRow {
  label: string;
  value: string | null | undefined;
  link?: string;
  /**
   * Rows are tracked by this as well, so it must differ within a group.
   */
  test: string;
}

/** What else is known of an invoice, line by line. What has no value is left out. */
@Component({
  selector: 'summary-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PanelPieceDirective, RouterLinkDirective],
  template: `
    @for (rows of shown(); track $index) {
      <panel-main-list>
        @for (row of rows; track row.test) {
          <panel-main-item>
            {{ row.label }}
            <panel-main-item-text [attr.data-test]="row.test">
              @if (row.link) {
                <a link-contact [routerLink]="row.link">{{ row.value }}</a>
              } @else {
                {{ row.value }}
              }
            </panel-main-item-text>
          </panel-main-item>
        }
      </panel-main-list>
    }
  `,
  styles: `
    panel-main-list {
      padding-top: var(--space-4);
      border-top: 1px solid var(--line);

      & + & {
        margin-top: var(--space-4);
      }
    }

    panel-main-item-text {
      min-width: 0;
      font-variant-numeric: tabular-nums;
      overflow-wrap: anywhere;
    }
  `,
})
export class SummaryListComponent {
  readonly groups = input.required<readonly (readonly SummaryRow[])[]>();

  /**
   * Rows go first, then groups left empty, so that no bare line is drawn: `[[5.00, null], ['']]`
   * becomes `[[5.00]]`. The text `0` stays, as only empty text is falsy.
   */
  protected readonly shown = computed(() =>
    this.groups()
      .map((rows) => rows.filter(({ value }) => value))
      .filter(({ length }) => length),
  );
}

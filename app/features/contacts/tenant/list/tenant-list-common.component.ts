/*
 * Lays out a list of tenants as cards, one tenant-list-card for each, in a grid or in rows. Both
 * flags go on to the cards unchanged.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import type { UserClientItem } from '../../contact/api/user-client';
import { TenantListCardComponent } from './tenant-list-card.component';

/** Cards beside each other, or lying as rows. */
@Component({
  selector: 'tenant-list-common',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TenantListCardComponent],
  template: `
    <div [class]="isRows() ? 'rows' : 'card-grid'">
      @for (tenant of tenants(); track tenant.id) {
        <tenant-list-card data-test="main-card" [isRow]="isRows()" [isSwimlane]="isSwimlane()" [item]="tenant" />
      }
    </div>
  `,
  styles: `
    .rows {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 420px), 1fr));
      gap: var(--space-2);
    }
  `,
})
export class TenantListCommonComponent {
  readonly tenants = input.required<readonly UserClientItem[]>();
  /**
   * Rows still share a line where there is room: a column is at least 420px, or the full width of
   * a narrower container. With a small gap, 1000px holds two and 400px one.
   */
  readonly isRows = input(false, { transform: booleanAttribute });
  readonly isSwimlane = input(false, { transform: booleanAttribute });
}

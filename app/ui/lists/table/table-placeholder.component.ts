import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input, numberAttribute } from '@angular/core';

/** Stands in for the rows of a table that is only a part of its page: they load, or there are none. Its content says which. */
@Component({
  selector: 'tbody[tablePlaceholder]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (isLoading()) {
      @for (row of rows; track row) {
        <tr aria-hidden="true">
          @for (cell of cells(); track cell) {
            <td><div class="skeleton-animation"></div></td>
          }
        </tr>
      }
    } @else {
      <tr>
        <td class="nothing" [attr.colspan]="columns()">
          @if (isShowEmptyStub()) {
            <ng-content><ng-container i18n>Nothing here yet</ng-container></ng-content>
          } @else {
            <ng-container i18n>Nothing found</ng-container>
          }
        </td>
      </tr>
    }
  `,
  host: { '[attr.aria-busy]': 'isLoading()' },
  styles: `
    .skeleton-animation {
      height: 14px;
      border-radius: var(--radius-sm);
    }

    .nothing {
      color: var(--muted);
      text-align: center;
    }
  `,
})
export class TablePlaceholderComponent {
  readonly columns = input(4, { transform: numberAttribute });
  readonly isLoading = input(false, { transform: booleanAttribute });
  /** Off: there are rows, but none fits the filters. */
  readonly isShowEmptyStub = input(true, { transform: booleanAttribute });

  protected readonly rows = [0, 1, 2];
  protected readonly cells = computed(() => Array.from({ length: this.columns() }, (_, index) => index));
}

/*
 * Lays out a help center list with a heading, a button from the host and rows that can be
 * reordered. It shows the loading state of the page while there is no record, then the rows or a
 * text for an empty list. A move is shown at once in a local order and then handed to the host's
 * sort function. If that fails, the page is reloaded, so that the rows come from the server again.
 */
import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { type HelpRow, HelpRowsComponent } from './help-rows.component';

/** A list of the help center that can be put in order. Its button is the content. */
@Component({
  selector: 'help-list-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    HelpRowsComponent,
    PanelMainPlaceholderComponent,
    RecordShareComponent,
  ],
  template: `
    <header-page>
      <header-page-left
        ><header-page-title>{{ heading() }}</header-page-title></header-page-left
      >
      <header-page-right>
        @if (isMain) {
          <ng-content />
        }
      </header-page-right>
    </header-page>
    @if (!page().record()) {
      <record-share [page]="page()" />
    } @else if (rows().length) {
      <help-rows [rows]="sorted()" (sorted)="move($event)" />
    } @else {
      <div class="m-panel-main-shadow none">
        <panel-main-placeholder>{{ empty() }}</panel-main-placeholder>
      </div>
    }
  `,
  styles: `
    .none {
      margin-top: var(--space-4);
      padding: var(--space-5);
    }
  `,
})
export class HelpListPageComponent {
  readonly heading = input.required<string>();
  readonly page = input.required<RecordPage<unknown>>();
  /**
   * New rows from the host replace the local order, since sorted is linked to this input.
   */
  readonly rows = input.required<readonly HelpRow[]>();
  readonly empty = input.required<string>();
  /** Keeps the new order. */
  readonly sort = input.required<(ids: number[]) => Promise<void>>();

  /** Others read the same, and change nothing. */
  protected readonly isMain = window.company.isKS;
  /** The last order, before the host has it. */
  protected readonly sorted = linkedSignal(() => this.rows());
  /**
   * The end of the chain of requests; it starts out resolved, so the first one needn't wait.
   */
  private sorting = Promise.resolve();

  /** Orders are kept one after the other: the last one counts. */
  protected move(ids: number[]): void {
    // Rows 1, 2, 3 with the ids [2, 3, 1] become 2, 3, 1. The ids have to be those of the rows
    // shown, or a place would be left undefined.
    this.sorted.update((rows) => ids.map((id) => rows.find((row) => row.id === id)!));
    // A second move made during the first request waits for it, so an older order can't arrive
    // last and win. Catching at the end of each link keeps the chain resolved; otherwise one
    // failure would skip the later requests.
    this.sorting = this.sorting
      .then(() => this.sort()(ids))
      .catch((error: unknown) => {
        this.page().reload();
        ignoreFailedRequest(error);
      });
  }
}

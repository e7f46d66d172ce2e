import { ChangeDetectionStrategy, Component, type ResourceRef, input } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { type HelpRow, HelpRowsComponent } from './help-rows.component';

/** A list of the help center that can be put in order. Its button is the content. */
@Component({
  selector: 'help-list-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FailurePlaceholderComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    HelpRowsComponent,
    PanelMainPlaceholderComponent,
  ],
  template: `
    <header-page>
      <header-page-left
        ><header-page-title>{{ heading() }}</header-page-title></header-page-left
      >
      <header-page-right><ng-content /></header-page-right>
    </header-page>
    @if (found().error()) {
      <failure-placeholder (retry)="found().reload()" />
    } @else if (!found().hasValue()) {
      <div aria-busy="true" class="skeleton-animation"></div>
    } @else if (rows().length) {
      <help-rows [rows]="rows()" (sorted)="move($event)" />
    } @else {
      <div class="m-panel-main-shadow none">
        <panel-main-placeholder>{{ empty() }}</panel-main-placeholder>
      </div>
    }
  `,
  styles: `
    .skeleton-animation {
      height: 320px;
      margin-top: var(--space-4);
    }

    .none {
      margin-top: var(--space-4);
      padding: var(--space-5);
    }
  `,
})
export class HelpListPageComponent {
  readonly heading = input.required<string>();
  readonly found = input.required<ResourceRef<readonly { id: number }[] | undefined>>();
  readonly rows = input.required<readonly HelpRow[]>();
  readonly empty = input.required<string>();
  /** Keeps the new order. */
  readonly sort = input.required<(ids: number[]) => Promise<void>>();

  private sorting = Promise.resolve();

  /** Orders are kept one after the other: the last one counts. */
  protected move(ids: number[]): void {
    const found = this.found();
    found.update((all) => ids.map((id) => all!.find((each) => each.id === id)!));
    this.sorting = this.sorting
      .then(() => this.sort()(ids))
      .catch((error: unknown) => {
        found.reload();
        ignoreFailedRequest(error);
      });
  }
}

/*
 * Shows the state of a running or finished import and the rows that were left out. The component
 * asks nothing of the server itself: its parent hands in the latest `ImportProgress`, and icon,
 * title, bar and hints are computed from it. The link to the list is there in both states.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDirective } from '../buttons/btn.directive';
import { ProgressLineComponent } from '../display/small/progress-line.component';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '../display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '../display/placeholders/placeholder.component';
import { IMPORT_CONFIG } from './import-config';
import type { ImportProgress } from './import-record';

/** How far an import is. It goes on without anybody who watches. */
@Component({
  selector: 'import-progress',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    ProgressLineComponent,
    RouterLinkDirective,
  ],
  template: `
    <placeholder columns="1" [icon]="isDone() ? 'ri-checkbox-circle-line' : 'ri-upload-cloud-2-line'">
      <placeholder-title role="status">
        @if (isDone()) {
          <span data-test="import-done" i18n>Your file has been imported</span>
        } @else {
          <ng-container i18n>Your file is being imported</ng-container>
        }
      </placeholder-title>
      @if (leftOut(); as rows) {
        <placeholder-description data-test="left-out" i18n>
          These rows of the file could not be taken over: {{ rows }}.
        </placeholder-description>
      }
      @if (!isDone()) {
        <placeholder-description i18n>You may leave this page: it goes on in the background.</placeholder-description>
      }
      <placeholder-actions>
        @if (!isDone()) {
          <progress-line [percent]="percent()" />
        }
        <a btn i18n [routerLink]="listLink">Go to the list</a>
      </placeholder-actions>
    </placeholder>
  `,
  styles: `
    placeholder-actions {
      display: grid;
      gap: var(--space-5);
      justify-items: center;
    }

    progress-line {
      width: 260px;
    }
  `,
})
export class ImportProgressComponent {
  /** What the server has said since the start. */
  readonly progress = input<ImportProgress>();

  /**
   * The same link to which the page goes when the user quits, so both ways out end at one list.
   */
  protected readonly listLink = inject(IMPORT_CONFIG).listLink;
  /**
   * Before the first message there is no progress, and the bar stands at 0.
   */
  protected readonly percent = computed(() => this.progress()?.percent ?? 0);
  /**
   * Goes by `started`, not by `percent`: at 100 percent with `started` still false, the title
   * keeps saying that the file is being imported. No progress at all counts as not done.
   */
  protected readonly isDone = computed(() => !!this.progress()?.started);
  /**
   * The numbers 3, 7 and 12 become "3, 7, 12". A missing or empty list gives a falsy result, so
   * the template omits the sentence. It does not wait for `isDone`: rows are named as soon as a
   * message lists them.
   */
  protected readonly leftOut = computed(() => this.progress()?.left_out?.join(', '));
}

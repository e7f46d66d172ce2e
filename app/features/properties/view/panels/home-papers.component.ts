/*
 * Shows a home's description and its attachments as two panels. The description panel disappears
 * when there is no text, while the attachments panel stays and shows a placeholder in place of an
 * empty list. The host is laid out with display: contents, so it makes no box of its own and both
 * panels take part directly in the layout of the parent.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FilesComponent } from '@app/ui/files/list/files.component';
import type { FileRecord } from '@app/ui/services/media/file-record';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { UnitPanelViewDetailsComponent } from './unit-panel-view-details.component';

/** What has been written and attached about a home. */
@Component({
  selector: 'home-papers',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilesComponent, RichTextComponent, PanelMainPlaceholderComponent, UnitPanelViewDetailsComponent],
  template: `
    @if (description(); as text) {
      <unit-panel-view-details data-test="description" hideCounter i18n-panelTitle panelIcon="ri-file-text-line" panelTitle="Description">
        <rich-text slot="body" [text]="text" />
      </unit-panel-view-details>
    }
    <unit-panel-view-details
      data-test="attachments"
      i18n-panelTitle
      panelIcon="ri-attachment-2"
      panelTitle="Attachments"
      [count]="files().length"
    >
      <ng-container slot="body">
        @if (files().length) {
          <files [files]="files()" />
        } @else {
          <panel-main-placeholder i18n>No attachments added</panel-main-placeholder>
        }
      </ng-container>
    </unit-panel-view-details>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class HomePapersComponent {
  /**
   * Optional: undefined, null and an empty text all leave the panel out.
   */
  readonly description = input<string | null>();
  /**
   * Its length feeds the panel's counter as well as the choice between list and placeholder, so
   * the two agree.
   */
  readonly files = input.required<readonly FileRecord[]>();
}

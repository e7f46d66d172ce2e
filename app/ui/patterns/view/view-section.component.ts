/*
 * Frames projected content as a `panel-main` of type `details`. Content matching
 * `panel-main-actions` lands in the header beside the heading, and whatever else is projected
 * falls into the body. The note is tested for truth, so a count of 0, an empty text or no note at
 * all leaves the header without it, whereas 3 is shown.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PanelMainBodyDirective, PanelMainComponent } from '../../panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '../../panels/panel-pieces';

/** A part of what a tab of `view-page` shows: `<view-section heading="Files" icon="ri-attachment-line" [note]="files.length">…</view-section>`. */
@Component({
  selector: 'view-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PanelMainBodyDirective, PanelMainComponent, PanelMainIconDirective, PanelPieceDirective],
  template: `
    <panel-main type="details">
      <panel-main-header>
        <panel-main-icon [icon]="icon()" />
        <panel-main-title data-test="panel-title">{{ heading() }}</panel-main-title>
        @if (note()) {
          <panel-main-title-info data-test="panel-subtitle">{{ note() }}</panel-main-title-info>
        }
        <ng-content select="panel-main-actions" />
      </panel-main-header>
      <panel-main-body><ng-content /></panel-main-body>
    </panel-main>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class ViewSectionComponent {
  /**
   * Required like the icon, so a template that leaves either out does not compile.
   */
  readonly heading = input.required<string>();
  readonly icon = input.required<string>();
  /** Beside the heading: how many there are, if any. */
  readonly note = input<number | string>();
}

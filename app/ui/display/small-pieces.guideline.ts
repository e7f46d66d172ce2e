/*
 * Shows small display pieces on one page of the guideline: notes, a widget with a spinner, a video
 * preview, click directives and a table. The notes are drawn from the enum of types, so a new type
 * appears here by itself. The click section is live: the output of one directive feeds a counter,
 * and the link beside it shows a click without its default.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { LinkDirective } from '../buttons/link.directive';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from './explanation-message/explanation-message.component';
import { GalleryPreviewYoutubeComponent } from './gallery-preview-youtube.component';
import { InfoType } from './info-type.options';
import { LoadingSpinnerComponent } from './loading-spinner.component';
import { ClickAnywhereButHereDirective } from './small/click-anywhere-but-here.directive';
import { ClickPreventDefaultDirective } from './small/click-prevent-default.directive';
import { TableAlignLastDirective } from './table-align-last.directive';
import { WidgetBodyDirective, WidgetComponent, WidgetHeaderComponent } from './widget/widget.component';

/**
 * The link carries clickPreventDefault without a value, which arrives as an empty string and
 * counts as on, so the browser does not follow the href. Preventing the default does not stop the
 * event on its way to the document, so a click on the link also raises the counter above it.
 */
@Component({
  selector: 'guideline-small-pieces',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ClickAnywhereButHereDirective,
    ClickPreventDefaultDirective,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    GalleryPreviewYoutubeComponent,
    LinkDirective,
    LoadingSpinnerComponent,
    TableAlignLastDirective,
    WidgetBodyDirective,
    WidgetComponent,
    WidgetHeaderComponent,
  ],
  template: `
    <section>
      <h2>Notes</h2>
      @for (type of types; track type) {
        <explanation-message [type]="type">
          <explanation-message-title>The type "{{ type }}"</explanation-message-title>
          <explanation-message-description>A word of explanation beside a field.</explanation-message-description>
        </explanation-message>
      }
    </section>
    <section>
      <h2>Frame of figures</h2>
      <widget>
        <widget-header title="Occupancy">96 %</widget-header>
        <widget-body>Two of fifty units are free. <loading-spinner /></widget-body>
      </widget>
    </section>
    <section>
      <h2>Video</h2>
      <gallery-preview-youtube url="" style="width: 260px" />
    </section>
    <section>
      <h2>Clicks</h2>
      <p (clickAnywhereButHere)="elsewhere.set(elsewhere() + 1)">Clicked {{ elsewhere() }} times elsewhere</p>
      <a clickPreventDefault href="/guideline" link>A link that leads nowhere</a>
    </section>
    <section>
      <h2>Table</h2>
      <table tableAlignLast>
        <tr>
          <th>Rent</th>
          <td>$1,200.00</td>
        </tr>
      </table>
    </section>
  `,
  styles: `
    section {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export default class SmallPiecesGuideline {
  /**
   * Goes from 0 to 1 with the first click outside the paragraph; clicks on the paragraph itself
   * leave it alone.
   */
  protected readonly elsewhere = signal(0);
  /**
   * Read once when the page is created. The values serve both as the input of a note and as the
   * key by which the loop tracks it, so they must be distinct.
   */
  protected readonly types = Object.values(InfoType);
}

import { ChangeDetectionStrategy, Component } from '@angular/core';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from './explanation-message/explanation-message.component';
import { GalleryPreviewYoutubeComponent } from './gallery-preview-youtube.component';
import { InfoType } from './info-type.options';
import { LoadingSpinnerComponent } from './loading-spinner.component';
import { WidgetBodyDirective, WidgetComponent, WidgetHeaderComponent } from './widget/widget.component';

@Component({
  selector: 'guideline-small-pieces',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    GalleryPreviewYoutubeComponent,
    LoadingSpinnerComponent,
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
  `,
  styles: `
    section {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export default class SmallPiecesGuideline {
  protected readonly types = Object.values(InfoType);
}

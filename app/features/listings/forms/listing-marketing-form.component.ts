import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { ListingForm } from './listing-form';

/** The description and the address of the video tour, or one of them alone. */
@Component({
  selector: 'listing-marketing-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, VellumEditorComponent],
  template: `
    <div class="grid-form" [formGroup]="parentFormGroup()">
      @if (parentFormGroup().get('description')) {
        <vellum-editor
          data-test="marketing-description"
          formControlName="description"
          i18n-label
          i18n-placeholder
          label="Description"
          placeholder="Add the marketing description here."
          type="light"
          validationField
        />
      }
      @if (parentFormGroup().get('video_tour_link')) {
        <pickline-input
          data-test="video-tour-link"
          formControlName="video_tour_link"
          i18n-label
          label="YouTube video URL"
          placeholder="https://www.youtube.com/watch?v="
          validationField
        />
      }
    </div>
  `,
})
export class ListingMarketingFormComponent extends ListingForm {}

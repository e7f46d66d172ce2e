/*
 * Shows the photo and video fields of an inspection record side by side, with a count of the
 * photos above them. The parent owns the form group and passes it in; both fields bind to its
 * controls by name and write their values there. The header reads the `photos` control through a
 * signal, so the count follows uploads and removals without an event from the field.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormControl, type FormGroup, ReactiveFormsModule } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { ImageType } from '@app/ui/services/media/image-type';
import { VideoType } from '@app/ui/services/media/video-type';
import { InspectionLimits } from '../../api/inspection-terms';
import { InspectionPhotosComponent } from './inspection-photos.component';
import { InspectionVideoComponent } from './inspection-video.component';

/**
 * The group must hold controls named `photos` and `video`, since `formControlName` looks them up
 * by these strings at run time and the compiler doesn't check them.
 */
@Component({
  selector: 'inspection-view-attachment-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InspectionPhotosComponent, InspectionVideoComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <header>
      <span class="pkl-label" i18n>Photos and video</span>
      <span data-test="photo-count" i18n>{{ photos().length }} of {{ most }} photos</span>
    </header>
    <div [formGroup]="parentFormGroup()">
      <inspection-photos formControlName="photos" name="photos" validationField [fileType]="photoType" [maxCount]="most" />
      <inspection-video formControlName="video" name="video" validationField [fileType]="videoType" />
    </div>
  `,
  styles: `
    header {
      display: flex;
      justify-content: space-between;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    div {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--space-2);
    }
  `,
  host: { class: 'pkl-form' },
})
export class InspectionViewAttachmentFormComponent {
  /** With `attachmentControls`. */
  readonly parentFormGroup = input.required<FormGroup>();

  /**
   * Feeds both the header and `maxCount`, so the limit that is shown is the one the field is
   * given.
   */
  protected readonly most = InspectionLimits.PHOTOS;
  /**
   * Templates reach class members but not imports, hence these copies of the enum values.
   */
  protected readonly photoType = ImageType.InspectionRecordPhoto;
  protected readonly videoType = VideoType.InspectionRecordVideo;
  /**
   * Passed as a function because the required input has no value yet while fields are initialised.
   * The cast is unchecked: the header reads `length`, so the control must hold an array, empty
   * when there are no photos, and not null.
   */
  protected readonly photos = controlValueSignal(() => this.parentFormGroup().controls['photos'] as FormControl<StoredFile[]>);
}

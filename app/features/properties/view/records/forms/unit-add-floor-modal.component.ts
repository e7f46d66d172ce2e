/*
 * Dialog for one floor record with type, description and pictures. Its values go from the modal
 * data into an inner group, bound by an ng-container so that no extra element lands in the page,
 * and from there into the 'floors' entry of the outer group on the form element. The shared dialog
 * around it decides between the add and edit texts.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { UploadGalleryComponent } from '@app/ui/files/gallery/upload-gallery.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ImageType } from '@app/ui/services/media/image-type';
import type { Floor } from '../../../api/home-records';
import { PropertyFormLimits } from '../../../api/property-form-limits';
import { RecordFormComponent, recordFormGroup } from '../record-form.component';
import type { RecordFormData } from '../record-kind';

@Component({
  selector: 'unit-add-floor-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RecordFormComponent, UploadGalleryComponent],
  template: `
    <form edits recordForm [formGroup]="form" [heading]="heading" [note]="note" [send]="data.save">
      <ng-container [formGroup]="fields">
        <pickline-input formControlName="type" i18n-label label="Floor type" validationField />
        <pickline-textarea formControlName="description" i18n-label label="Description" validationField />
        <upload-gallery formControlName="files" i18n-label label="Pictures" name="files" validationField [fileType]="imageType" />
      </ng-container>
    </form>
  `,
})
export class UnitAddFloorModalComponent extends ModalBase<RecordFormData<Floor>, unknown> {
  protected readonly data = this.modalRef.data;
  protected readonly imageType = ImageType.Flooring;
  protected readonly heading = { add: $localize`Add a new floor`, edit: $localize`Edit floor` };
  protected readonly note = $localize`You can add up to ${PropertyFormLimits.floors}:count: floors.`;

  /**
   * Pictures start as an empty list rather than undefined, and being non-nullable the control
   * returns to its starting list on a reset. Just the type must be given; 256 characters there or
   * 501 in the description are refused.
   */
  protected readonly fields = new FormGroup({
    type: new FormControl(this.data.item?.type ?? '', [Validators.required, Validators.maxLength(255)]),
    description: new FormControl(this.data.item?.description, Validators.maxLength(500)),
    files: new FormControl(this.data.item?.files ?? [], { nonNullable: true }),
  });
  /**
   * Built last, since it takes both data and fields, and class fields initialise in the order
   * written.
   */
  protected readonly form = recordFormGroup('floors', this.data.item, this.fields);
}

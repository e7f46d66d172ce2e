/*
 * Draws the drop area and the hidden file input for a field that is handed in whole, and keeps no
 * state itself. Identifiers, accepted extensions, errors and the uploader are read from that
 * field, so dropped and chosen files reach the same uploader. While the field is disabled, the
 * drop directive gets no uploader and the input is disabled too.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FileDropDirective } from '../engine/file-drop.directive';
import { FileSelectDirective } from '../engine/file-select.directive';
import type { UploaderBase } from './uploader-base';

/** Where files are dropped or chosen. Its content says which. */
@Component({
  selector: 'upload-zone',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FileDropDirective, FileSelectDirective],
  host: { '[class.disabled]': 'field().isDisabled()', '[class.invalid]': 'field().isShowError' },
  template: `
    <div gen2File2Drop [uploader]="field().isDisabled() ? undefined : field().uploader">
      <input
        class="visually-hidden"
        gen2File2Select
        [accept]="field().acceptExtensions()"
        [attr.aria-describedby]="field().isShowError ? field().errorId : null"
        [attr.aria-invalid]="field().isShowError || null"
        [attr.data-test]="field().name() || null"
        [attr.name]="field().name() || null"
        [disabled]="field().isDisabled()"
        [id]="field().inputId"
        [multiple]="field().isMultiple"
        [uploader]="field().uploader"
        (click)="field().choose($event)"
      />
      <label [for]="field().inputId"><ng-content /></label>
      <p aria-hidden="true" class="drop"><i class="ri-upload-cloud-fill"></i> <ng-container i18n>Drop your file here</ng-container></p>
    </div>
  `,
  styleUrl: './upload-zone.component.css',
})
export class UploadZoneComponent {
  /**
   * The zone never touches the field's value, so its value type is left as never. The field must
   * have run its ngOnInit before this template reads inputId, which needs the uploader's id.
   */
  readonly field = input.required<UploaderBase<never>>();
}

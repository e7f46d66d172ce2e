/*
 * Puts the shared file list into a row for the photo ID. It decides nothing itself: photos and
 * user id go straight to private-files, which draws the picture and the buttons.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { PrivateFilesComponent } from './private-files.component';
import { VerificationRowComponent } from './verification-row.component';

/** Photos of an ID, which older verifications have asked for. */
@Component({
  selector: 'verification-view-id',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PrivateFilesComponent, VerificationRowComponent],
  template: `
    <verification-row data-test="photo-id-section" heading="Photo ID" i18n-heading icon="ri-profile-line">
      <private-files [files]="photos()" [userId]="userId()" />
    </verification-row>
  `,
})
export class VerificationViewIdComponent {
  readonly photos = input.required<readonly StoredFile[]>();
  /**
   * Needed for the buttons, as file links are asked for by user and file.
   */
  readonly userId = input.required<number>();
}

/*
 * Shows a select inside a dialog, where its list has to work within another layer. The options are
 * not built here: whoever opens the dialog passes them as its data, and the template reads them
 * from modalRef.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ModalBase } from '../../modal/modal-base';
import { ModalModule } from '../../modal/modal.module';
import type { SelectOption } from '../options/select-option';
import { PicklineSelectComponent } from './pickline-select.component';

@Component({
  selector: 'select-guideline-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineSelectComponent, ReactiveFormsModule],
  template: `
    <modal size="sm">
      <modal-title i18n>A select in a dialog</modal-title>
      <modal-body><pickline-select allowClear label="Unit" [formControl]="unit" [options]="modalRef.data" /></modal-body>
      <modal-footer><button btn modalClose i18n type="button">Done</button></modal-footer>
    </modal>
  `,
})
export class SelectGuidelineModalComponent extends ModalBase<SelectOption[]> {
  /**
   * Matches an option only if the data passed in holds the key 2.
   */
  protected readonly unit = new FormControl(2);
}

/*
 * Supplies the sample options, form controls and settings for a page that demonstrates the select.
 * The options are built in memory, and the controls start in different states: empty and required,
 * filled, with several keys, or disabled. The settings catch the popup on opening so that a button
 * under the list can close it, and openModal shows the same units in a dialog.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { ModalService } from '../../modal/modal.service';
import type { SelectOption } from '../options/select-option';
import { SelectType } from '../options/select-type.options';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { PicklineSelectComponent } from './pickline-select.component';
import { SelectEntryDirective } from './select-entry.directive';
import { SelectGuidelineModalComponent } from './select-guideline-modal.component';
import type { SelectPopup, SelectSettings } from './select-settings';

/**
 * Keys count from 1, so numbered(12, 'Unit') runs from key 1, "Unit 1", to key 12, "Unit 12".
 */
const numbered = (count: number, name: string): SelectOption[] =>
  Array.from({ length: count }, (_, index) => ({ key: index + 1, value: `${name} ${index + 1}` }));

@Component({
  selector: 'guideline-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, PicklineSelectComponent, ReactiveFormsModule, SelectEntryDirective, ValidationFieldDirective],
  templateUrl: './select.guideline.html',
})
export default class SelectGuideline {
  protected readonly SelectType = SelectType;

  protected readonly units = numbered(12, 'Unit');
  /**
   * Enough to show that the list draws just a part of its rows; the control for it starts far
   * down, at 4000.
   */
  protected readonly many = numbered(5000, 'Property');
  protected readonly grouped: SelectOption[] = ['Maple Court', 'Oak House'].flatMap((group) =>
    ['4A', '4B', '12'].map((unit) => ({
      key: `${group} ${unit}`,
      value: `${group}, ${unit}`,
      html: `<b>Unit ${unit}</b><br><small>${group}</small>`,
      group,
    })),
  );

  protected readonly unit = new FormControl<number | null>(null, Validators.required);
  protected readonly property = new FormControl(4000);
  protected readonly several = new FormControl([2, 3]);
  /**
   * Has to equal a key built above from group and unit: "Oak House" and "4B".
   */
  protected readonly home = new FormControl('Oak House 4B');
  protected readonly status = new FormControl('active');
  protected readonly locked = new FormControl({ value: 1, disabled: true });

  protected readonly statuses: SelectOption[] = [
    { key: 'active', value: 'Active' },
    { key: 'archived', value: 'Archived' },
  ];

  private readonly modalService = inject(ModalService);
  private popup?: SelectPopup;
  /**
   * The list works out scroll positions from itemHeight, so rows must really be 46 pixels high.
   */
  protected readonly settings: SelectSettings = {
    itemHeight: 46,
    // Kept for the button, whose handler looks it up when pressed, after the list has opened.
    onOpen: (_event, popup) => (this.popup = popup),
    responsive: { xsmall: { buttons: [{ text: 'Create property', handler: () => this.popup?.close() }] } },
  };

  protected openModal(): void {
    this.modalService.open(SelectGuidelineModalComponent, { data: this.units });
  }
}

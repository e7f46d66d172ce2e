/*
 * Turns the radio group into one with several choices by changing a single default, while writing,
 * toggling and the template stay inherited. It is also provided under the class of the radio
 * group, because the choices inside inject that class and would otherwise not find it.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, forwardRef, input } from '@angular/core';
import { provideControl } from '../controls/kit-control-base';
import { SelectType } from '../options/select-type.options';
import { ControlRadioGroupComponent } from './control-radio-group.component';

/** Boxes of which any number can be ticked. Its value is the list of their keys. */
@Component({
  selector: 'control-checkbox-group',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  templateUrl: './control-radio-group.component.html',
  styleUrl: './control-radio-group.component.css',
  providers: [
    ...provideControl(() => ControlCheckboxGroupComponent),
    { provide: ControlRadioGroupComponent, useExisting: forwardRef(() => ControlCheckboxGroupComponent) },
  ],
})
export class ControlCheckboxGroupComponent extends ControlRadioGroupComponent {
  /**
   * With this default isMultiple is true, so the form gets an array of keys.
   */
  override readonly type = input<SelectType | `${SelectType}`>(SelectType.Multiple);
}

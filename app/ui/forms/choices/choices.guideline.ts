/*
 * Holds the sample data of a page that shows the choice controls. Nearly all of it is form
 * controls with a value to begin with, so each sample shows a state at once. Nothing is loaded or
 * saved, and a reload brings the first state back. Only the chips need more, since the list that
 * is drawn and the list of keys in a form are separate and change separately.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import type { ChipItem } from './chip-item';
import { ChipControlModule } from './chip-control.module';
import { ControlCheckboxGroupComponent } from './control-checkbox-group.component';
import { ControlCheckboxItemComponent } from './control-checkbox-item.component';
import { ControlConfirmCodeComponent } from './control-confirm-code.component';
import { ControlRadioBoxComponent } from './control-radio-box.component';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardImageComponent,
  ControlRadioCardTitleDirective,
} from './control-radio-card-slots';
import { ControlRadioCardComponent } from './control-radio-card.component';
import { ControlRadioColorComponent } from './control-radio-color.component';
import { ControlRadioGroupComponent } from './control-radio-group.component';
import { ControlRadioImageCardComponent } from './control-radio-image-card.component';
import { ControlRadioPointComponent } from './control-radio-point.component';
import { ControlRadioScenarioShortComponent } from './control-radio-scenario-short.component';
import { ControlRadioScenarioComponent } from './control-radio-scenario.component';
import { ControlRadioTagComponent } from './control-radio-tag.component';
import { EmailComponent } from './email.component';

@Component({
  selector: 'guideline-choices',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ChipControlModule,
    ControlCheckboxGroupComponent,
    ControlCheckboxItemComponent,
    ControlConfirmCodeComponent,
    ControlRadioBoxComponent,
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardImageComponent,
    ControlRadioCardTitleDirective,
    ControlRadioColorComponent,
    ControlRadioGroupComponent,
    ControlRadioImageCardComponent,
    ControlRadioPointComponent,
    ControlRadioScenarioComponent,
    ControlRadioScenarioShortComponent,
    ControlRadioTagComponent,
    EmailComponent,
    ReactiveFormsModule,
    TooltipDirective,
    ValidationFieldDirective,
  ],
  templateUrl: './choices.guideline.html',
})
export default class ChoicesGuideline {
  protected readonly invitation = new FormControl('now');
  protected readonly reporting = new FormControl(true);
  protected readonly source = new FormControl('card');
  protected readonly templates = ['Tenant agreement', 'Tenant notice', 'Owner agreement'];
  /**
   * Repeats an entry of `templates`: if that is reworded, this has to follow, or the sample starts
   * with a value that is not in the list.
   */
  protected readonly template = new FormControl('Tenant notice');
  /**
   * Invalid from the start, because `null` does not meet `required`, so this sample can show its
   * error without being changed first.
   */
  protected readonly priority = new FormControl(null, Validators.required);
  protected readonly by = new FormControl('landlord');
  /**
   * A list, even with one entry, because several keys can be ticked at once.
   */
  protected readonly periods = new FormControl(['day']);
  protected readonly amenities = new FormControl(['Pool']);
  protected readonly color = new FormControl('blue');

  /**
   * A signal, so that removing a chip redraws the page. The first chip has a router state to lead
   * to and the second has none, which shows both kinds.
   */
  protected readonly chips = signal<ChipItem[]>([
    { key: 1, value: 'Replace the boiler', state: 'guideline', params: { name: 'welcome' } },
    { key: 2, value: 'Paint the fence' },
  ]);
  /**
   * These are the keys of `chips`, not their positions: a key without a chip would stay in the
   * form unseen.
   */
  protected readonly tasks = new FormControl([1, 2]);
  /**
   * The position serves as the key: 'Cats' is 0, 'Small dogs' 1 and 'Large dogs' 2. So 0 is a real
   * key here, and a test for truthiness would lose it.
   */
  protected readonly pets: ChipItem[] = ['Cats', 'Small dogs', 'Large dogs'].map((value, key) => ({ key, value }));
  protected readonly chosen = new FormControl([1]);
  /**
   * The pattern looks at the first character alone: '123456' passes and '012345' does not. It lets
   * an empty value through, which is why `required` stands beside it.
   */
  protected readonly code = new FormControl('', [Validators.required, Validators.pattern(/^[^0]/)]);
  protected readonly sent = signal(0);

  protected house(color: string): string {
    const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64" fill="${color}"><path d="M32 8 6 32h8v24h36V32h8z"/></svg>`;
    // Encoding is needed for the colour as well as for the markup: a bare '#' would begin the
    // fragment of the address and cut the picture off there. '#f00' becomes '%23f00'.
    return `data:image/svg+xml,${encodeURIComponent(picture)}`;
  }

  protected remove(key: ChipItem['key']): void {
    // Builds a new array, since a signal given the same one back would see no change. This takes
    // away the drawn chip alone: the control has already taken the key out of its own list when it
    // emits the action.
    this.chips.update((chips) => chips.filter((chip) => chip.key !== key));
  }
}

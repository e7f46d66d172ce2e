/*
 * Puts the sample card above the ribbon field and joins them through the control named `ribbon`:
 * the field writes it, the signal reads it, and the card draws the signal's value.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ListingForm } from '../listing-form';
import { ListingRibbonCardComponent } from './listing-ribbon-card.component';
import { RibbonFieldComponent } from './ribbon-field.component';

/** The card follows what is chosen. */
@Component({
  selector: 'listing-ribbon-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListingRibbonCardComponent, PicklineFormsModule, RibbonFieldComponent],
  template: `
    <listing-ribbon-card [avatar]="listing().avatar" [ribbon]="ribbon()" />
    <ng-container [formGroup]="parentFormGroup()"><ribbon-field formControlName="ribbon" validationField /></ng-container>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export class ListingRibbonFormComponent extends ListingForm {
  /**
   * Passed as a function because the group is an input and has no value yet while the fields are
   * set up.
   */
  protected readonly ribbon = controlValueSignal(() => this.parentFormGroup().controls['ribbon']!);
}

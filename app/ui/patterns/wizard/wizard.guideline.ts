/*
 * Shows a wizard that first loads what an earlier visit entered, with observables in place of a
 * server. The loaded property fills the `home` form, then the `Wizard` is built around the same
 * controls that the template binds, so both sides share one state. Sending hands the answers back
 * after a pause, and a notification prints them.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { delay, of } from 'rxjs';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '../../display/explanation-message/explanation-message.component';
import { PicklineAmountComponent } from '../../forms/controls/pickline-amount.component';
import { PicklineInputComponent } from '../../forms/controls/pickline-input.component';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { NotifyService } from '../../notify/notify.service';
import { Wizard } from '../../wizard/wizard';
import { KsWizardStepDirective, WizardLayoutComponent } from './wizard-layout.component';
import { WizardPage } from './wizard-page';

@Component({
  selector: 'guideline-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    KsWizardStepDirective,
    PicklineAmountComponent,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './wizard.guideline.html',
})
export default class WizardGuideline {
  private readonly notifyService = inject(NotifyService);

  /**
   * Filled by `begin` once the load has answered. Only the name is required, so an empty unit does
   * not hold up the step.
   */
  protected readonly home = new FormGroup({ name: new FormControl('', Validators.required), unit: new FormControl('') });
  protected readonly rent = new FormGroup({ amount: new FormControl<number | null>(null, Validators.required) });
  /**
   * Three states: null is not answered yet, while true and false are answers. The late fee below
   * works alike.
   */
  private readonly isSplit = new FormControl<boolean | null>(null);
  protected readonly shares = new FormGroup({
    first: new FormControl<number | null>(null, Validators.required),
    second: new FormControl<number | null>(null, Validators.required),
  });
  private readonly hasLateFee = new FormControl<boolean | null>(null);

  /** The first step has been done on an earlier visit. */
  protected readonly page = new WizardPage({
    param: null,
    // Without a parameter there is no id to use. Once the wizard exists, `WizardPage` answers a
    // reload with the record it has and does not call this again.
    load: () => of({ name: 'Maple Court', unit: '2A' }).pipe(delay(600)),
    // The values go in before the wizard is made, so its first step, marked as completed, already
    // holds them. `setValue` on a group wants exactly its keys: a loaded object with a missing or
    // additional one would throw.
    begin: (home) => {
      this.home.setValue(home);
      return new Wizard({
        categories: { home: 'Property', rent: 'Rent and deposit', fees: 'Late fees' },
        steps: [
          { id: 'home', category: 'home', title: 'Which property is it?', control: this.home, isCompleted: true },
          { id: 'rent', category: 'rent', title: 'How much is the rent?', control: this.rent },
          {
            id: 'isSplit',
            category: 'rent',
            title: 'Do you want to split the rent by the number of tenants?',
            description: 'Divide it equally into separate invoices or let them pay jointly.',
            control: this.isSplit,
            isChoice: true,
          },
          {
            id: 'shares',
            category: 'rent',
            title: 'How much does each tenant pay?',
            control: this.shares,
            // Both null and false leave the step out, so the shares are asked for only after a
            // yes.
            when: () => !!this.isSplit.value,
          },
          { id: 'hasLateFee', category: 'fees', title: 'Is there a fee for late payments?', control: this.hasLateFee, isChoice: true },
        ],
        storageKey: 'guideline',
        // Echoes the answers, which makes the notification below show exactly what would have been
        // sent.
        send: (answers) => of(answers).pipe(delay(600)),
        sent: (lease) => this.notifyService.success(`Sent: ${JSON.stringify(lease)}`),
      });
    },
  });
}

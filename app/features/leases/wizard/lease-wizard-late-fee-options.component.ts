/*
 * Lets the user pick a one-time or a daily late fee, drawn as two cards from one list. Normally
 * both cards share a radio group bound to the parent's control. When the control holds 'both',
 * each card gets its own group with its own key as the value, so both look chosen. A click on
 * either then writes that single type into the control, and the template goes over to the shared
 * group.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { LeasesWizardLateFeeType } from './lease-wizard-step';
import type { LateFeeChoice } from './lease-wizard.form';

/** One kind of late fee. A lease from elsewhere may have both: then each card is a group of its own, and both are chosen. */
@Component({
  selector: 'lease-wizard-late-fee-options',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    ControlRadioCardComponent,
    PicklineFormsModule,
  ],
  template: `
    @if (type().value === 'both') {
      <div class="both">
        @for (card of cards; track card.key) {
          <control-radio-group
            [attr.aria-label]="card.title"
            [name]="'late_fee_' + card.key"
            [ngModel]="card.key"
            (click)="choose(card.key)"
          >
            <control-radio-card [attr.data-test]="card.key" [key]="card.key">
              <control-radio-card-icon [class]="card.icon" />
              <control-radio-card-title>{{ card.title }}</control-radio-card-title>
              <control-radio-card-description>{{ card.description }}</control-radio-card-description>
            </control-radio-card>
          </control-radio-group>
        }
      </div>
    } @else {
      <control-radio-group aria-labelledby="late_fee_options-title" class="both" name="late_fee_type" [formControl]="type()">
        @for (card of cards; track card.key) {
          <control-radio-card [attr.data-test]="card.key" [key]="card.key">
            <control-radio-card-icon [class]="card.icon" />
            <control-radio-card-title>{{ card.title }}</control-radio-card-title>
            <control-radio-card-description>{{ card.description }}</control-radio-card-description>
          </control-radio-card>
        }
      </control-radio-group>
    }
  `,
  styles: `
    .both {
      display: grid;
      gap: var(--space-4);

      @media (min-width: 768px) {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }
    }
  `,
})
export class LeaseWizardLateFeeOptionsComponent {
  /**
   * The control belongs to the parent. Once a card is clicked, nothing here sets it back to
   * 'both'.
   */
  readonly type = input.required<FormControl<LateFeeChoice | null>>();

  /**
   * The key does several jobs: it is the value written to the control, the tracking key, the test
   * hook and, with 'both', part of the group's name. Both branches of the template draw this list,
   * so a new card appears in each.
   */
  protected readonly cards = [
    {
      key: LeasesWizardLateFeeType.Onetime,
      icon: 'ri-money-dollar-circle-line',
      title: $localize`One-time`,
      description: $localize`Once for each rent that is late.`,
    },
    {
      key: LeasesWizardLateFeeType.Daily,
      icon: 'ri-calendar-line',
      title: $localize`Daily`,
      description: $localize`Every day until the rent is paid, up to a limit.`,
    },
  ];

  /**
   * Used only while the control holds 'both'. Each group already has its card's key as its value,
   * so the click carries the choice, not a change of the model.
   */
  protected choose(type: LeasesWizardLateFeeType): void {
    this.type().setValue(type);
    // setValue from code leaves a control pristine. Marking it dirty makes this count as an edit
    // by the user, as it would with a bound field.
    this.type().markAsDirty();
  }
}

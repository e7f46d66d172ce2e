/*
 * Lets the manager choose between an agreement with a single owner and one with a group of joint
 * owners. Both choices are written straight into the form that is passed in; the component keeps
 * no state of its own. The owner decides whether the solo card can be picked, and the relations
 * whether the other one can. The list of groups is drawn only while the type in the form is the
 * joint one.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { Owner } from '@app/features/contacts/owner/api/owner';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { ControlRadioCardDescriptionDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { type AgreementOwner, OwnerAgreementType } from '../api/owner-agreement-record';
import type { OwnerAgreementOwnersForm } from './owner-agreement.form';

/** Whether an owner agrees alone, or with whom. */
@Component({
  selector: 'owner-agreement-ownership',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    ReactiveFormsModule,
    UserInfoComponent,
  ],
  template: `
    <user-info [item]="{ name: owner().name }" />
    <control-radio-group aria-label="Agreement type" i18n-aria-label name="type" [formControl]="form().controls.type">
      <control-radio-card data-po="solo-owner-option" [disabled]="!owner().has_sole_ownership" [key]="Type.SoleOwner">
        <control-radio-card-title i18n>Solo owner</control-radio-card-title>
        <control-radio-card-description i18n
          >Select this option to create a single agreement for a single property owner with the 100% ownership of the
          Property.</control-radio-card-description
        >
      </control-radio-card>
      <control-radio-card data-po="ownership-option" [disabled]="!relations().length" [key]="Type.Ownerships">
        <control-radio-card-title i18n>Ownerships</control-radio-card-title>
        <control-radio-card-description i18n
          >Select this option to create a single agreement for multiple property owners with the joint ownership of the
          Property.</control-radio-card-description
        >
      </control-radio-card>
    </control-radio-group>
    @if (value().type === Type.Ownerships) {
      <h2 id="select-ownership" i18n>Select ownership</h2>
      <control-radio-group aria-labelledby="select-ownership" name="group" [formControl]="form().controls.group">
        @for (group of relations(); track $index) {
          <control-radio-card data-test="relation" [key]="$index">
            <control-radio-card-title>{{ namesOf(group) }}</control-radio-card-title>
          </control-radio-card>
        }
      </control-radio-group>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    h2 {
      font-size: var(--text-md);
    }
  `,
})
export class OwnerAgreementOwnershipComponent {
  readonly form = input.required<OwnerAgreementOwnersForm>();
  readonly owner = input.required<Owner>();
  /**
   * Each entry is one group of owners. The form stores the position of the chosen group and not
   * its members, so whoever reads the form must use this same list in the same order: a value of 1
   * means the second group. An empty list disables the joint option.
   */
  readonly relations = input.required<readonly AgreementOwner[][]>();

  /**
   * Templates reach only members of the class, so the enum is exposed as one.
   */
  protected readonly Type = OwnerAgreementType;
  /**
   * Gets the input itself and not its value, because a required input cannot be read yet while the
   * fields are being set up.
   */
  protected readonly value = controlValueSignal(this.form);

  /**
   * The title of a group's card, such as 'Ann, Ben' for two owners. An empty group would give an
   * empty title.
   */
  protected namesOf(group: readonly AgreementOwner[]): string {
    return group.map(({ name }) => name).join(', ');
  }
}

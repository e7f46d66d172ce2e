/*
 * Collects the insured person's name and phone, and on request the name of one more person. That
 * name is picked from the roommates or typed, and both ways write to the same control of the
 * parent's form. Which way is open depends on the user's choice and on whether there is anybody to
 * pick. Changing the way empties the name, so the form doesn't keep one from the field that has
 * gone.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { InsurancePurchaseForm } from './insurance-purchase.form';
import type { InsuredRental } from './insured-rental';

/** Who is insured, and who besides. */
@Component({
  selector: 'insurance-holder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PicklineFormsModule],
  template: `
    <div class="grid-form" [formGroup]="form()">
      <pickline-input
        autocomplete="given-name"
        class="g-col-md-12"
        data-test="first-name"
        formControlName="insuredFirstName"
        i18n-label
        label="First name"
        validationField
      />
      <pickline-input
        autocomplete="additional-name"
        class="g-col-md-12"
        data-test="middle-name"
        formControlName="insuredMiddleInitial"
        i18n-label
        label="Middle name"
        validationField
      />
      <pickline-input
        autocomplete="family-name"
        class="g-col-md-12"
        data-test="last-name"
        formControlName="insuredLastName"
        i18n-label
        label="Last name"
        validationField
      />
      <pickline-phone
        class="g-col-md-12"
        data-test="phone"
        formControlName="insuredHomePhone"
        i18n-label
        label="Phone number"
        validationField
      />
      <div>
        <control-checkbox data-test="additional" formControlName="hasAdditional" i18n isBoolean>
          Add additional name to the policy
        </control-checkbox>
        <p i18n>
          Additional insured is a person that is not related to the named insured but resides in the same location. This person would like
          protection under this policy
        </p>
      </div>
      @if (hasAdditional()) {
        @if (isTyped()) {
          <pickline-input
            data-test="additional-name"
            formControlName="additionalInsuredName"
            i18n-label
            label="Type additional name to the policy"
            validationField
          />
        } @else {
          <pickline-select
            data-test="additional-roommate"
            formControlName="additionalInsuredName"
            i18n-label
            label="Additional name"
            validationField
            [options]="roommates()"
          />
        }
        @if (roommates().length) {
          <button data-test="type-manually" link type="button" (click)="toggle()">
            @if (isTyped()) {
              <ng-container i18n>Select from the list</ng-container>
            } @else {
              <ng-container i18n>Type manually</ng-container>
            }
          </button>
        }
      }
    </div>
  `,
  styles: `
    p {
      margin-top: var(--space-1);
      color: var(--muted);
      font-size: var(--text-sm);
    }

    button {
      justify-self: start;
    }
  `,
})
export class InsuranceHolderComponent {
  readonly form = input.required<InsurancePurchaseForm['holder']>();
  readonly rental = input.required<InsuredRental>();

  private readonly userService = inject(UserService);
  /**
   * The user's wish to type, kept outside the form because it is no part of the purchase. It
   * starts as false, so the list comes first where there is one.
   */
  private readonly isManual = signal(false);
  /**
   * Takes a function because the required input is not set yet while fields are being initialised,
   * and reading it then would throw.
   */
  protected readonly hasAdditional = controlValueSignal(() => this.form().controls.hasAdditional);
  /** Whoever has a policy needs no place on this one. */
  protected readonly roommates = computed(() => {
    // The buyer is the named insured already and must not be offered as the additional one.
    const { id } = this.userService.user();
    // Both ids are turned into numbers, so a tenant_id of '7' matches a user id of 7 and drops
    // out. The name serves as key and value: the control then holds a name, just as it does when
    // somebody types.
    return this.rental()
      .roommates.filter(({ meta, tenant_id }) => !meta.has_insurance && Number(tenant_id) !== Number(id))
      .map(({ name }) => ({ key: name, value: name }));
  });
  /**
   * With nobody to pick, typing is the one way left, whatever isManual says. Take two roommates,
   * the user and one with a policy: both are filtered out, so the text field appears, and the
   * button for switching is left out too.
   */
  protected readonly isTyped = computed(() => this.isManual() || !this.roommates().length);

  protected toggle(): void {
    // Flips the wish, not isTyped. The two agree whenever the button is there, since it is drawn
    // just when roommates has entries.
    this.isManual.update((isManual) => !isManual);
    // A typed name need not be among the select's options, so the value can't be carried over. The
    // control is reset in both directions.
    this.form().controls.additionalInsuredName.reset();
  }
}

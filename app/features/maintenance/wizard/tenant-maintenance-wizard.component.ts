/*
 * Adds the questions of a tenant to what MaintenanceWizardPage asks: which home, whether somebody
 * may enter and when. Two yes-or-no controls decide whether the steps for the details appear,
 * through functions that read the current answer. Apart from that the rentals are loaded at the
 * start: isWithoutHome is undefined until they arrive and false when loading fails, so nothing but
 * an empty list makes it true. The controls must be declared above the page, which receives them
 * while the fields are being initialised.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { catchError, map, of } from 'rxjs';
import { maintenanceResidencePetsI18n } from '../api/maintenance-labels';
import type { MaintenanceResidencePet } from '../api/maintenance-terms';
import type { Rental } from '@app/features/leases/api/rental';
import { RentalApi } from '@app/features/leases/api/rental.api';
import { availabilityRows } from '../availability/availability-rows';
import { MaintenanceAvailabilityComponent } from '../availability/maintenance-availability.component';
import { RentalSelectComponent } from '../pickers/rental-select.component';
import { MaintenanceWizardPage } from './maintenance-wizard-page';
import { MaintenanceWizardStep as Step } from './maintenance-wizard-step';
import { MaintenanceWizardModule } from './maintenance-wizard.module';

/** A tenant tells the landlord what is broken, and when somebody may come. */
@Component({
  selector: 'tenant-maintenance-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ControlRadioGroupComponent,
    ControlRadioTagComponent,
    MaintenanceAvailabilityComponent,
    MaintenanceWizardModule,
    PicklineInputComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RentalSelectComponent,
    RouterLinkDirective,
  ],
  templateUrl: './tenant-maintenance-wizard.component.html',
})
export class TenantMaintenanceWizardComponent {
  /**
   * The signal itself and not its value, so the template follows a change of the user.
   */
  protected readonly user = inject(UserService).user;
  /** Told at once: the wizard asks for the home after all that there is to say about the damage. */
  protected readonly isWithoutHome = toSignal(
    inject(RentalApi)
      .getRentals()
      .pipe(
        map((rentals) => !rentals.length),
        catchError(() => of(false)),
      ),
  );
  /**
   * The unit is what the tenant must choose. The property follows from it through take() and has
   * no validator of its own.
   */
  protected readonly rental = new FormGroup({
    unit_id: new FormControl<number | null>(null, Validators.required),
    property_id: new FormControl<number | null>(null),
  });
  /**
   * Null means not answered yet, which differs from false, a clear 'No'. It stands outside the
   * residence group because it steers the steps and isn't one of the details.
   */
  private readonly mayEnter = new FormControl<boolean | null>(null);
  /**
   * An alarm code may be left out but not exceed 50 characters. The pets are nonNullable, so a
   * reset gives the empty list and not null.
   */
  protected readonly residence = new FormGroup({
    residence_alarm_code: new FormControl<string | null>(null, Validators.maxLength(50)),
    residence_pets: new FormControl<MaintenanceResidencePet[]>([], { nonNullable: true }),
  });
  private readonly hasDates = new FormControl<boolean | null>(null);
  /**
   * Starts with one blank row, so there is something to fill in as soon as the step opens.
   */
  protected readonly availability = new FormGroup({ available_on: availabilityRows([{ date: '', periods: [] }]) });

  protected readonly pets = transMapper(maintenanceResidencePetsI18n);
  /**
   * Taken once; a wizard left open past midnight keeps the day on which it was opened.
   */
  protected readonly today = toDateTime();

  /**
   * Each question stands right before the step that depends on it, so a 'Yes' leads straight to
   * its details.
   */
  protected readonly page = new MaintenanceWizardPage({
    title: $localize`Home`,
    steps: [
      { id: Step.Rental, title: $localize`Which home is it about?`, control: this.rental, isNextHeld: true },
      {
        id: Step.AuthorisationAsk,
        title: $localize`Authorization to enter`,
        description: $localize`Do you allow us to use our key while you are absent?`,
        control: this.mayEnter,
        isChoice: true,
      },
      {
        id: Step.Authorisation,
        title: $localize`What should we know before we enter?`,
        control: this.residence,
        isSecret: true,
        // A function, because the answer changes after the page has been built. Null and false
        // both hide the step, so it appears with 'Yes' and goes again when the tenant returns and
        // says 'No'.
        when: () => !!this.mayEnter.value,
      },
      {
        id: Step.DateAsk,
        title: $localize`Do you want to set up date & time?`,
        description: $localize`Let's find your availability.`,
        control: this.hasDates,
        isChoice: true,
      },
      {
        id: Step.Date,
        title: $localize`Availability details`,
        description: $localize`Please provide the possible options below.`,
        control: this.availability,
        isNextHeld: true,
        // As above, but for the dates: without a 'Yes' nobody is asked for rows that would then be
        // required.
        when: () => !!this.hasDates.value,
      },
    ],
  });

  constructor() {
    // On a list, required looks at the length: one row passes, none makes the group invalid.
    // Adding a validator doesn't check again by itself, which does no harm here as the list starts
    // with a row.
    this.availability.controls.available_on.addValidators(Validators.required);
  }

  /**
   * Receives the whole rental, since the form keeps just ids. With no rental the property becomes
   * null, so that of an earlier choice doesn't stay behind; unit_id isn't touched here.
   */
  protected take(rental: Rental | undefined): void {
    this.rental.patchValue({ property_id: rental?.property_id ?? null });
  }
}

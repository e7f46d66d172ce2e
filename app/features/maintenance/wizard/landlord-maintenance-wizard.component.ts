/*
 * Adds the landlord's own question, where the problem is, to the wizard that reports a request.
 * The form group made here becomes the control of a single step, and MaintenanceWizardPage puts
 * that step between the details and the priority.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { askedPlace } from '@app/features/properties/shared/place.controls';
import { MaintenanceWizardPage } from './maintenance-wizard-page';
import { MaintenanceWizardStep as Step } from './maintenance-wizard-step';
import { MaintenanceWizardModule } from './maintenance-wizard.module';

/** A landlord, or somebody of the team, reports something at one of their properties. */
@Component({
  selector: 'landlord-maintenance-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MaintenanceWizardModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    UnitSelectComponent,
  ],
  templateUrl: './landlord-maintenance-wizard.component.html',
})
export class LandlordMaintenanceWizardComponent {
  /**
   * The names of the controls are those of the request, because the wizard merges the value of the
   * group into it as it stands: { property_id: 5, unit_id: null } sets exactly these two. The
   * property is required and starts from askedPlace, the unit may stay null. This field must stay
   * above the page, which reads it while it is being set up.
   */
  protected readonly place = new FormGroup({
    property_id: new FormControl<number | null>(askedPlace().property_id, Validators.required),
    unit_id: new FormControl<number | null>(null),
  });
  /**
   * The title names the section in the wizard, the one of the step its question.
   */
  protected readonly page = new MaintenanceWizardPage({
    title: $localize`Property`,
    steps: [
      {
        id: Step.Property,
        title: $localize`Where is it?`,
        description: $localize`Select the property and, if it concerns a single home, its unit.`,
        control: this.place,
        isNextHeld: true,
      },
    ],
  });
}

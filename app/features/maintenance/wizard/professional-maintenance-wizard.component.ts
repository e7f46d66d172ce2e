/*
 * Adds the questions of a service pro, the place of the job and the client, to what
 * MaintenanceWizardPage asks. Each form group is handed to the page as the control of its step,
 * and the field initialisers run from top to bottom, so the country must come before the location
 * and both groups before the page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { UserClientRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { ContactSelectCreateDirective } from '@app/features/contacts/pickers/contact-select-create.directive';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { GeoAddressFormModel } from '@app/ui/forms/address/geo-address-form.model';
import { GeoGroupControlComponent } from '@app/ui/forms/address/geo-group-control.component';
import { MaintenanceWizardPage } from './maintenance-wizard-page';
import { MaintenanceWizardStep as Step } from './maintenance-wizard-step';
import { MaintenanceWizardModule } from './maintenance-wizard.module';

/** A service pro keeps a job of their own, which no landlord sees. */
@Component({
  selector: 'professional-maintenance-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactSelectCreateDirective, GeoGroupControlComponent, MaintenanceWizardModule, UserClientSelectComponent],
  templateUrl: './professional-maintenance-wizard.component.html',
})
export class ProfessionalMaintenanceWizardComponent {
  /**
   * Read once when the component is created; a later change of the user's country doesn't reach
   * the address form.
   */
  private readonly country = inject(UserService).user().country;
  /**
   * The nesting is that of the request, where the address arrives as property.address.
   */
  protected readonly location = new FormGroup({
    property: new FormGroup({ address: new GeoAddressFormModel({ country: this.country }, true).formGroup }),
  });
  /**
   * May stay null: without a validator the group is valid, and a job can be kept without a client.
   */
  protected readonly client = new FormGroup({ client: new FormGroup({ id: new FormControl<number | null>(null) }) });
  protected readonly clients = { roles: [UserClientRole.Client] };

  /**
   * Location comes first and has to be filled in; the client step names its own button text, which
   * the other leaves to the page.
   */
  protected readonly page = new MaintenanceWizardPage({
    title: $localize`Job`,
    steps: [
      { id: Step.Location, title: $localize`Where is the job?`, control: this.location, isNextHeld: true },
      {
        id: Step.Client,
        title: $localize`Client information`,
        description: $localize`Keep the record of order history per client. (This request is visible to you only and not shared with your client)`,
        control: this.client,
        nextText: $localize`Next`,
      },
    ],
  });
}

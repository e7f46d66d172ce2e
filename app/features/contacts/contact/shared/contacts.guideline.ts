/*
 * Brings the contact parts together on one page, fed by the real services. The upper section shows
 * the address book menu, the actions of up to five tenants and two buttons that start creating a
 * contact. The lower section is an add form made of the name and address controls and a list of
 * emergency contacts. Pressing the menu actions or the create buttons goes through the action
 * services, while sending the form stores nothing.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { FormRows } from '@app/ui/forms/model/form-rows';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { ProfessionalActionService } from '../../professional/shared/professional-action.service';
import { TenantListQuery } from '../../tenant/api/tenant-list-query';
import { TenantActionService } from '../../tenant/shared/tenant-action.service';
import { tenantFormLimits } from '../api/contact-form-limits';
import { UserClientApi } from '../api/user-client.api';
import { ContactAddressComponent } from './contact-address.component';
import { addressControls, nameControls } from './contact-form.model';
import { ContactHeaderPageNavComponent } from './contact-header-page-nav.component';
import { ContactNamesComponent } from './contact-names.component';
import { EmergencyContactComponent } from './emergency-contact.component';
import { EmergencyContactFormModel } from './emergency-contact.form';

/**
 * Makes a new group on every call. Rows that shared one group would also share what is typed into
 * them.
 */
const newEmergencyContact = () => new EmergencyContactFormModel(null, tenantFormLimits.emergencyDetails).formGroup;

/** With the tenants of whoever is signed in. */
@Component({
  selector: 'guideline-contacts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BtnDefaultDirective,
    ContactAddressComponent,
    ContactHeaderPageNavComponent,
    ContactNamesComponent,
    EmergencyContactComponent,
    FormFrameDirective,
    FormListComponent,
    FormListItemDirective,
    FormSectionComponent,
    MenuBtnIconDirective,
    ReactiveFormsModule,
  ],
  template: `
    <section>
      <contact-header-page-nav title="Contacts" />
      @for (tenant of tenants(); track tenant.id) {
        <p>
          {{ tenant.name }}
          <action-menu [actions]="actionsFor(tenant)"><button menuBtnIcon type="button"></button></action-menu>
        </p>
      }
      <button btn-default type="button" (click)="create()">Create a tenant</button>
      <button btn-default type="button" (click)="createProfessional()">Create a service pro</button>
    </section>
    <section>
      <form [formGroup]="form" [send]="save">
        <form-section><contact-names [parentFormGroup]="form" /></form-section>
        <contact-address [parentFormGroup]="form" />
        <form-section>
          <form-list addText="Add emergency contact" name="Emergency contact" [most]="most">
            <ng-template let-contact [formListItem]="form.controls.emergency_contacts">
              <emergency-contact [parentFormGroup]="contact" [requireFields]="['name', 'email', 'phone']" />
            </ng-template>
          </form-list>
        </form-section>
        <footer><button btn-default type="submit">Check</button></footer>
      </form>
    </section>
  `,
  styles: `
    p {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      margin: var(--space-2) 0;
    }

    footer {
      padding: 0 var(--space-5) var(--space-5);
    }
  `,
})
export default class ContactsGuideline {
  private readonly professionalActionService = inject(ProfessionalActionService);
  private readonly tenantActionService = inject(TenantActionService);
  /**
   * Subscribes once, while the page is created, and ends with it. The signal is undefined until
   * the answer arrives, and if the request fails, reading it throws that error.
   */
  private readonly found = toSignal(inject(UserClientApi).getList(new TenantListQuery({ custom: { take: 5 } })));

  protected readonly tenants = computed(() => this.found()?.list);
  /**
   * The spreads put names and address side by side in a single group, because `contact-names` and
   * `contact-address` look up their controls by key on the group they are given. Nesting the
   * address in a group of its own would leave its fields unfound.
   */
  protected readonly form = new FormGroup({
    ...nameControls(),
    ...addressControls(null, tenantFormLimits.address),
    emergency_contacts: new FormRows(newEmergencyContact, [undefined]),
  });
  /**
   * Passed to `form-list` as its `most`; the template cannot read the imported limits itself.
   */
  protected readonly most = tenantFormLimits.emergency_contacts;
  /**
   * The type of a tenant is taken from the signal above, so it follows whatever the query returns.
   * `NonNullable` drops the undefined of the time before the answer.
   */
  protected readonly actionsFor = (tenant: NonNullable<ReturnType<typeof this.tenants>>[number]) =>
    this.tenantActionService.actionsFor(tenant);
  /**
   * Resolves at once without a request, so the Check button can be tried without creating a
   * tenant.
   */
  protected readonly save = async () => undefined;

  /**
   * `void` marks the promise as deliberately not awaited. Nothing here asks for the list again
   * once a tenant has been created.
   */
  protected create(): void {
    void this.tenantActionService.create();
  }

  /**
   * The list above is asked for tenants, so a new service pro has no place in it.
   */
  protected createProfessional(): void {
    void this.professionalActionService.createProfessional();
  }
}

/*
 * Asks for the three values a new organization can't do without and creates it. The form is
 * checked and sent by the modal form in the template, which calls the save function; its result
 * then closes the dialog and so reaches the opener, which needs the slug to go on to the new
 * organization's page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CompanyApi } from '../api/company.api';

/**
 * Shared by the three controls. The constant type of the flag lets each control be typed as a
 * plain string, never null, so the form's raw value fits the API call without checks.
 */
const needed = { nonNullable: true as const, validators: Validators.required };

/**
 * Takes no data from its opener and closes with an object that holds the slug. Cancelling closes
 * it without that result.
 */
@Component({
  selector: 'company-configuration-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add a new organization</modal-title>
      <modal-body>
        <p i18n>
          Fill in the basic configurations of the organization you would like to create. You can add more configurations for this
          organization later.
        </p>
        <div class="grid-form">
          <pickline-input
            class="g-col-md-12"
            data-test="organization-name"
            formControlName="name"
            i18n-label
            label="Organization name"
            name="name"
            validationField
          />
          <pickline-input
            class="g-col-md-12"
            data-test="organization-short-name"
            formControlName="short_name"
            i18n-label
            label="Organization short name"
            name="short_name"
            validationField
          />
          <pickline-input
            data-test="organization-host"
            formControlName="host"
            i18n-label
            label="Organization host"
            name="host"
            placeholder="oakline.localhost"
            validationField
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="add-organization-button" i18n icon="ri-add-line" type="submit">Add organization</button>
      </modal-footer>
    </form>
  `,
})
export class CompanyAddModalComponent extends ModalBase<undefined, { slug: string }> {
  private readonly companyApi = inject(CompanyApi);

  /**
   * The keys have to match the formControlName values in the template, and they are also the field
   * names sent to the API. Each starts empty, so the required check fails until all three are
   * filled in.
   */
  protected readonly form = new FormGroup({
    name: new FormControl('', needed),
    short_name: new FormControl('', needed),
    host: new FormControl('', needed),
  });
  /**
   * An arrow function, because the template hands it over as a value and it must keep its tie to
   * this component when called from there.
   */
  protected readonly save = () => this.companyApi.add(this.form.getRawValue());
}

/*
 * One modal for the records of all sections. The section in its data picks the form model, the
 * API, the texts and the fields to draw, while the customization of the application decides which
 * fields are required. On submit a record that was passed in is updated and otherwise a new one is
 * created; the saved record closes the modal as its result.
 */
import { ChangeDetectionStrategy, Component, afterNextRender, computed, inject } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { EmergencyContactComponent } from '@app/features/contacts/contact/shared/emergency-contact.component';
import { EmergencyContactFormModel } from '@app/features/contacts/contact/shared/emergency-contact.form';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ImageType } from '@app/ui/services/media/image-type';
import type { Application } from '../api/application';
import { requiredFields } from '../api/customization';
import { recordApis } from '../api/profile-record.api';
import { type RecordOf, type RecordSection, sectionKeys } from '../api/record-section';
import { DependentFieldsComponent } from '../forms/dependent-fields.component';
import { DependentFormModel } from '../forms/dependent.form';
import { IncomeFieldsComponent } from '../forms/income-fields.component';
import { IncomeFormModel } from '../forms/income.form';
import { ReferenceFieldsComponent } from '../forms/reference-fields.component';
import { ReferenceFormModel } from '../forms/reference.form';
import { ResidenceFieldsComponent } from '../forms/residence-fields.component';
import { ResidenceFormModel } from '../forms/residence.form';
import { PetFormModel, VehicleFormModel } from '../shared/belongings';
import { PetFieldsComponent } from '../shared/pet-fields.component';
import { VehicleFieldsComponent } from '../shared/vehicle-fields.component';
import { recordTexts } from './record-texts';

/**
 * What the opener passes in. Record and section have to match, since the types here don't tie them
 * to each other.
 */
export interface RecordFormData {
  section: RecordSection;
  /** None for a new one. */
  record?: RecordOf;
  /**
   * The customization holds the demands, the profile and the application id name the owner of a
   * new record, and the property gives the currency.
   */
  application: Pick<Application, 'id' | 'customization' | 'profile' | 'property'>;
}

/**
 * The mapped type asks for an entry per section, so a new section without a form is a compile
 * error here. It also ties each model to the record type of its own section.
 */
const forms: { readonly [Section in RecordSection]: new (record?: RecordOf<Section>) => { formGroup: FormGroup } } = {
  additional_occupants: DependentFormModel,
  pets: PetFormModel,
  vehicles: VehicleFormModel,
  residences: ResidenceFormModel,
  incomes: IncomeFormModel,
  emergency_contacts: EmergencyContactFormModel,
  references: ReferenceFormModel,
};

/** Adds or changes one record of an application. */
@Component({
  selector: 'application-record-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DependentFieldsComponent,
    EmergencyContactComponent,
    IncomeFieldsComponent,
    ModalModule,
    PetFieldsComponent,
    PicklineFormsModule,
    ReferenceFieldsComponent,
    ResidenceFieldsComponent,
    VehicleFieldsComponent,
  ],
  template: `
    <form modal [edits]="data.record" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ data.record ? texts.editTitle : texts.addTitle }}</modal-title>
      <modal-body>
        @switch (data.section) {
          @case ('additional_occupants') {
            <dependent-fields [parentFormGroup]="form" [requireFields]="required()" />
          }
          @case ('pets') {
            <pet-fields [imageType]="petPhoto" [parentFormGroup]="form" [requireFields]="required()" />
          }
          @case ('vehicles') {
            <vehicle-fields [parentFormGroup]="form" [requireFields]="required()" />
          }
          @case ('residences') {
            <residence-fields [currency]="currency" [parentFormGroup]="form" [requireFields]="required()" />
          }
          @case ('incomes') {
            <income-fields [currency]="currency" [parentFormGroup]="form" [requireFields]="required()" />
          }
          @case ('emergency_contacts') {
            <emergency-contact [parentFormGroup]="form" [requireFields]="required()" />
          }
          @case ('references') {
            <reference-fields [parentFormGroup]="form" [requireFields]="required()" />
          }
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        @if (data.record) {
          <button btn data-test="confirm" i18n type="submit">Update</button>
        } @else {
          <button btn data-test="confirm" i18n type="submit">Add</button>
        }
      </modal-footer>
    </form>
  `,
})
export class ApplicationRecordModalComponent extends ModalBase<RecordFormData, RecordOf> {
  /**
   * Stands first because the fields below read it in their initialisers.
   */
  protected readonly data = this.modalRef.data;
  /**
   * The section also serves to choose the injection token, so one field stands for the APIs of all
   * sections.
   */
  private readonly recordApi = inject(recordApis[this.data.section]);

  protected readonly texts = recordTexts[this.data.section];
  /**
   * Without a property, or with one that has no currency, the user's own applies. The user service
   * is injected just in that case, which is allowed because a field initialiser runs in the
   * injection context.
   */
  protected readonly currency = this.data.application.property?.currency ?? inject(UserService).user().currency;
  protected readonly petPhoto = ImageType.ApplicationPets;
  // Each section has a form of its own.
  protected readonly form = new forms[this.data.section](this.data.record as never).formGroup;
  private readonly value = controlValueSignal(this.form);
  /**
   * Reads the current value of the form as well, because a demand can depend on what was entered:
   * choosing another kind of income changes what is asked for. Without the signal the answer would
   * stay that of the first moment.
   */
  protected readonly required = computed(() =>
    requiredFields(this.data.application.customization, sectionKeys[this.data.section].template, this.value()),
  );

  /**
   * An arrow function, as the template passes it on as a value.
   */
  protected readonly save = async (entered: Entered<FormGroup>): Promise<RecordOf> => {
    const { application, record, section } = this.data;
    // Somebody who lives there hangs on the application, as its root; a record of another section
    // hangs on the applicant's profile. With application 5, a new occupant is sent with a root of
    // id 5, and a pet with the id of the profile instead.
    const owner = section === 'additional_occupants' ? { root: { id: application.id } } : { profile: { id: application.profile.id } };
    // An update leaves the owner out, so editing can't move a record. In a new one the owner is
    // spread last and can't be replaced by something entered.
    const saved = await (record ? this.recordApi.update(record.id, entered) : this.recordApi.create({ ...entered, ...owner }));
    // The answer tells nothing of a photo.
    return { ...saved, ...(section === 'pets' && { avatar: this.form.getRawValue().avatar }) };
  };

  constructor() {
    // Has to come first, as the fields that read the modal's data are set up during this call and
    // right after it.
    super();
    // Whoever comes because something is missing sees what.
    if (this.data.record) afterNextRender(() => this.form.triggerValidation());
  }
}

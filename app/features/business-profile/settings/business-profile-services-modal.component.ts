/*
 * Asks for the category, services and description of a service pro in a modal. The opener passes
 * in the profile and a save function, so the modal knows nothing of how saving works. The form
 * starts from that profile, and the chosen category decides which services are offered. Once the
 * form reports that it was sent, the modal closes with true.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { ProfessionalProfile } from '../api/professional-profile';
import { ProfessionalServicesForm } from '../api/professional-services-form';

interface Data {
  profile: ProfessionalProfile;
  /**
   * The form waits for this promise, which belongs to the opener.
   */
  save: (changes: Partial<ProfessionalProfile>) => Promise<void>;
}

@Component({
  selector: 'business-profile-services-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, PicklineSelectComponent],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Professional services</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-select
            data-test="category"
            formControlName="category"
            i18n-label
            label="Category"
            validationField
            [options]="categories"
          />
          @if (services().length) {
            <pickline-select
              data-test="subcategories"
              formControlName="subcategories"
              i18n-label
              label="Services"
              select="multiple"
              validationField
              [options]="services()"
            />
          }
          @if (form.controls.other_text.enabled) {
            <pickline-input data-test="other-text" formControlName="other_text" i18n-label label="What else do you do?" validationField />
          }
          <pickline-textarea data-test="description" formControlName="description" i18n-label label="Description" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
})
export class BusinessProfileServicesModalComponent extends ModalBase<Data, boolean> {
  private readonly categoriesService = inject(ProfessionalCategoriesService);
  protected readonly categories = this.categoriesService.getMainCategoryOptions();
  protected readonly form = new ProfessionalServicesForm(this.modalRef.data.profile).formGroup;
  /**
   * valueChanges emits on a change and not on subscribing, so the initial value is needed: without
   * it a profile that already has a category would show no services until the category was
   * touched.
   */
  private readonly category = toSignal(this.form.controls.category.valueChanges, { initialValue: this.form.controls.category.value });
  /**
   * Without a category the list is empty, and the template then leaves the services field out. The
   * same happens for a category that has no subcategories.
   */
  protected readonly services = computed(() => {
    const category = this.category();
    return category ? this.categoriesService.getSubCategoryOptions(category) : [];
  });

  /** Own words are gone where nobody asks for them. */
  protected readonly save = () => {
    // The value of a group leaves out disabled controls, so other_text is missing whenever it is
    // not asked for, and the default turns that into null. Going from Other to Cleaning therefore
    // sends other_text: null, which overwrites the old words. Leaving the key out would send no
    // word of them, and getRawValue would send them again.
    const { other_text = null, ...services } = this.form.value;
    return this.modalRef.data.save({ ...services, other_text });
  };
}

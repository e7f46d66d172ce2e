/*
 * Asks for the name of a category in a modal and saves it, either as a new category or as a new
 * name for an existing one. Whether the modal's data holds a category decides the title, the
 * starting name and the request. The form calls save on submit, and once that is sent the modal
 * closes with true, which tells the opener that something has changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FaqAdminApi } from '../api/faq-admin.api';
import type { HelpItemCategory } from '../api/help-admin';

export interface EditedCategory {
  /** Nothing for a new one. */
  category?: HelpItemCategory;
  /** Those beside it, whose names are taken. */
  categories: readonly HelpItemCategory[];
  /**
   * Sent as parent_id when a category is added; an update doesn't use it.
   */
  sectionId: number;
  /**
   * Sent as it is with a new category, null included.
   */
  parentCategoryId: number | null;
}

@Component({
  selector: 'help-center-category-edit-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title>{{ title }}</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-input data-test="category-name" formControlName="name" i18n-label label="Category name" name="name" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit" [disabled]="form.invalid">Save</button>
      </modal-footer>
    </form>
  `,
})
export class HelpCenterCategoryEditModalComponent extends ModalBase<EditedCategory, true> {
  private readonly faqAdminApi = inject(FaqAdminApi);

  protected readonly title = this.modalRef.data.category ? $localize`Edit category` : $localize`Add category`;
  /**
   * The taken names are read once, when the modal opens. The edited category must not be among
   * them, or its own unchanged name would count as taken.
   */
  protected readonly form = new FormGroup({
    name: new FormControl(this.modalRef.data.category?.name ?? '', {
      nonNullable: true,
      validators: [
        Validators.required,
        Validators.maxLength(100),
        FormValidators.notIncludedIn(this.modalRef.data.categories.map(({ name }) => name)),
      ],
    }),
  });
  /**
   * An arrow function keeps this when the template hands save to the form as a value.
   */
  protected readonly save = () => {
    const { category, parentCategoryId, sectionId } = this.modalRef.data;
    const { name } = this.form.getRawValue();
    // An update sends the name alone, so renaming doesn't touch the section or the parent
    // category.
    return category
      ? this.faqAdminApi.updateCategory(category.id, { name })
      : this.faqAdminApi.addCategory({ name, parent_id: sectionId, parent_category_id: parentCategoryId });
  };
}

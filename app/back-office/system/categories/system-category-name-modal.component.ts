/*
 * Asks for the name of a category and, where the opener allows it, for a picture. The opener
 * supplies the texts, the starting values and the send function, so the same form serves for
 * adding and renaming without knowing which request is made. Whether avatar is undefined decides
 * three things together: the upload field, the check for an unchanged name, and the avatar key in
 * what is sent. Once sending has succeeded the modal closes with true.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { UploadFileComponent } from '@app/ui/files/fields/upload-file.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FileOther } from '@app/ui/services/media/file-other';
import type { SystemCategory } from '../api/system-category';

/**
 * A missing avatar is not the same as an empty one: undefined means that the category takes no
 * picture, null that it could have one but has none.
 */
export type NamedCategory = Pick<SystemCategory, 'name'> & Partial<Pick<SystemCategory, 'avatar'>>;

/**
 * When parent is given, it is shown above the field as the main category; otherwise the old name
 * is shown, if there is one.
 */
interface CategoryNaming extends Partial<NamedCategory> {
  title: string;
  text: string;
  /** The name of the one that it belongs to. */
  parent?: string;
  /** The name and the picture are those of the one that is renamed. */
  send: (named: NamedCategory) => Promise<unknown>;
}

/** Names a category that everybody gets to see. */
@Component({
  selector: 'system-category-name-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, UploadFileComponent],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title>{{ data.title }}</modal-title>
      <modal-body>
        <p>{{ data.text }}</p>
        @if (data.parent ?? data.name; as before) {
          <p>
            @if (data.parent) {
              <ng-container i18n>Main Category</ng-container>:&ngsp;
            }
            <b>{{ before }}</b>&ngsp;<i aria-hidden="true" class="ri-arrow-down-line"></i>
          </p>
        }
        <pickline-input
          data-test="name"
          formControlName="name"
          i18n-label
          i18n-placeholder
          label="Name"
          name="name"
          placeholder="Type here..."
          validationField
        />
        @if (data.avatar !== undefined) {
          @if (form.value.avatar?.file_url; as picture) {
            <img alt="Category" i18n-alt [src]="picture" />
          }
          <upload-file data-test="picture" formControlName="avatar" name="avatar" validationField [fileType]="fileType">
            <ng-template #title i18n>Picture</ng-template>
            <ng-template #description i18n>Take svg file</ng-template>
          </upload-file>
        }
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" type="submit">{{ confirmText }}</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }

    img {
      display: block;
      height: 64px;
      margin-bottom: var(--space-3);
    }
  `,
})
export class SystemCategoryNameModalComponent extends ModalBase<CategoryNaming, true> {
  /**
   * The fields below read this while they are initialized, so it has to stay above them.
   */
  protected readonly data = this.modalRef.data;
  /**
   * An absent or an empty name both count as adding and give Confirm.
   */
  protected readonly confirmText = this.data.name ? $localize`Rename` : $localize`Confirm`;
  protected readonly fileType = FileOther.CategoryPicture;
  /**
   * The avatar control holds null both for no picture and for no picture allowed. That is why the
   * code asks data.avatar, not the control, whether a picture belongs to the category. With a
   * picture field, the old name must pass, or a new picture could not be saved alone.
   */
  protected readonly form = new FormGroup({
    name: new FormControl(this.data.name ?? '', {
      nonNullable: true,
      validators: [
        Validators.required,
        Validators.maxLength(100),
        // The picture alone may be new.
        ...(this.data.avatar === undefined ? [FormValidators.notInitValue(this.data.name)] : []),
      ],
    }),
    avatar: new FormControl(this.data.avatar ?? null),
  });

  /**
   * The avatar key is left out when no picture was offered. Data with only the name "Pets" sends {
   * name }, while data with avatar null sends { name, avatar }, even if the avatar is still null.
   * The promise is returned so that the form can wait for it.
   */
  protected readonly save = () => {
    const { avatar, name } = this.form.getRawValue();
    return this.data.send({ name, ...(this.data.avatar !== undefined && { avatar }) });
  };
}

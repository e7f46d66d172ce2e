import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

export interface NamedCategory {
  title: string;
  text: string;
  /** The name of the one that it belongs to. */
  parent?: string;
  /** Of the one that is renamed. */
  name?: string;
  send: (name: string) => Promise<unknown>;
}

/** Names a category that everybody gets to see. */
@Component({
  selector: 'system-category-name-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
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
  `,
})
export class SystemCategoryNameModalComponent extends ModalBase<NamedCategory, true> {
  protected readonly data = this.modalRef.data;
  protected readonly confirmText = this.data.name ? $localize`Rename` : $localize`Confirm`;
  protected readonly form = new FormGroup({
    name: new FormControl(this.data.name ?? '', {
      nonNullable: true,
      validators: [Validators.required, Validators.maxLength(100), FormValidators.notInitValue(this.data.name)],
    }),
  });

  protected readonly save = () => this.data.send(this.form.getRawValue().name);
}

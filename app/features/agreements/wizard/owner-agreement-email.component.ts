/*
 * Asks for one email address per owner in a dialog and saves them all in one call. The owners come
 * in as the data of the modal, and the form gets one control for each, in the same order. Once the
 * save has gone through, the dialog closes with true, which tells the opener that it may go on.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { OwnerApi } from '@app/features/contacts/owner/api/owner.api';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { AgreementOwner } from '../api/owner-agreement-record';

const rules = [Validators.required, Validators.email, Validators.maxLength(100)];

@Component({
  selector: 'owner-agreement-email',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Provide owner email</modal-title>
      <modal-body>
        <p i18n>The invitation to sign is sent there.</p>
        @for (owner of owners; track owner.id; let index = $index) {
          <pickline-input
            data-test="email"
            type="email"
            validationField
            [formControl]="form.controls.emails.controls[index]!"
            [label]="owner.name"
            [name]="'owners.' + index + '.email'"
          />
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class OwnerAgreementEmailComponent extends ModalBase<readonly AgreementOwner[], true> {
  private readonly ownerApi = inject(OwnerApi);

  protected readonly owners = this.modalRef.data;
  /**
   * Built from the owners, so that field must stay declared above this one. Position is the only
   * link between an address and its owner.
   */
  protected readonly form = new FormGroup({
    emails: new FormArray(this.owners.map(() => new FormControl('', { nonNullable: true, validators: rules }))),
  });

  /**
   * Pairs by index: the address at 1 goes to the id of the owner at 1. Being an arrow function, it
   * keeps its this when the template passes it on.
   */
  protected readonly save = () =>
    this.ownerApi.updateEmails(this.form.getRawValue().emails.map((email, index) => ({ id: this.owners[index]!.id, email })));
}

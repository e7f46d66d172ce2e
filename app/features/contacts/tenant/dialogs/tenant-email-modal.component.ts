/*
 * Asks for the email addresses of the tenants handed to the dialog, one required field for each.
 * Saving sends all addresses in one request, and the dialog closes with the list of ids and
 * emails, so the opener can go on with them.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { emergencyContactLimits } from '../../contact/api/contact-form-limits';
import { TenantApi, type TenantEmail } from '../api/tenant.api';
import type { NamedTenant } from '../shared/tenant-action.service';

@Component({
  selector: 'tenant-email-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Provide tenant email</modal-title>
      <modal-body>
        <p i18n>Please enter the email address</p>
        @for (tenant of tenants; track tenant.id; let index = $index) {
          <pickline-input
            data-test="email"
            type="email"
            validationField
            [formControl]="form.controls.emails.controls[index]!"
            [label]="tenant.name"
            [name]="'tenants.' + index + '.email'"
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
export class TenantEmailModalComponent extends ModalBase<readonly NamedTenant[], TenantEmail[]> {
  private readonly tenantApi = inject(TenantApi);

  protected readonly tenants = this.modalRef.data;
  /**
   * Made from the tenants, which is why that field has to be declared first. Controls and tenants
   * match by position: the third control belongs to the third tenant. Template and save both rely
   * on this, so neither list may be reordered or filtered alone.
   */
  protected readonly form = new FormGroup({
    emails: new FormArray(
      this.tenants.map(
        () =>
          new FormControl('', {
            nonNullable: true,
            validators: [Validators.required, Validators.email, Validators.maxLength(emergencyContactLimits.email)],
          }),
      ),
    ),
  });

  protected readonly save = async () => {
    // An id may arrive as a string, while the request type wants a number: '7' becomes 7. The name
    // is left out, so just id and email are sent.
    const emails = this.form.getRawValue().emails.map((email, index) => ({ id: Number(this.tenants[index]!.id), email }));
    await this.tenantApi.updateEmail(emails);
    // Reached after the request has succeeded; if it fails, the error goes to the form and the
    // dialog gets no result from here.
    return emails;
  };
}

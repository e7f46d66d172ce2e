import { ChangeDetectionStrategy, Component, computed, inject, input, viewChild } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { ESignatureMainComponent } from '@app/features/documents/signature/shared/e-signature-main.component';
import { ESignatureTermsComponent } from '@app/features/documents/signature/shared/e-signature-terms.component';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { TenantRental } from '../api/lease-agreement';

/** Who has signed, and the tenant's own signature. */
@Component({
  selector: 'agreement-wizard-signature',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlCheckboxComponent,
    DateFormatPipe,
    ESignatureMainComponent,
    ESignatureTermsComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  template: `
    <ul role="list">
      @for (signer of signers(); track $index) {
        <li [attr.data-po]="signer.po + (signer.isLandlord ? '' : '-item')">
          <span
            ><small [attr.data-test]="signer.isLandlord ? 'manager-role' : null">{{ signer.title }}</small
            ><b [attr.data-test]="signer.isLandlord ? 'manager-name' : null">{{ signer.name }}</b></span
          >
          @if (signer.signed_at && signer.signature; as signature) {
            <span data-test="signature-block" [attr.data-po]="signer.po + '-signature'">
              <img alt="Signature" height="60" i18n-alt [src]="signature.file_url" />
              <small data-test="sign-date" i18n>Date: {{ signer.signed_at | dateFormat: 'date' }}</small>
            </span>
          } @else {
            <span class="open" i18n [attr.data-po]="signer.po + '-not-signed'">Not signed</span>
          }
        </li>
      }
    </ul>
    <ng-container [formGroup]="form()">
      <e-signature-main formControlName="signature" validationField [validationFieldOptions]="{ showMessage: false }">
        <e-signature-terms />
      </e-signature-main>
      <control-checkbox data-test="agree" formControlName="confirm" i18n isBoolean validationField
        >I have read and agree to all terms of the lease agreement.</control-checkbox
      >
    </ng-container>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    ul {
      display: grid;
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-4);
      align-items: center;
      justify-content: space-between;
      padding: var(--space-3) 0;
      border-bottom: 1px solid var(--line);
    }

    li > span {
      display: grid;
    }

    small,
    .open {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
  // The fields of the signature are a form of its own.
  host: { '(document:submit)': 'main().formGroup.triggerValidation()' },
})
export class AgreementWizardSignatureComponent {
  readonly rental = input.required<TenantRental>();
  readonly form = input.required<FormGroup>();

  private readonly userI18n = inject(UserI18nService);
  private readonly userService = inject(UserService);
  protected readonly main = viewChild.required(ESignatureMainComponent);
  protected readonly signers = computed(() => {
    const { roommates, userLandlord } = this.rental();
    const others = roommates.filter(
      ({ is_signature_required, tenant_id }) => is_signature_required && tenant_id !== this.userService.user().id,
    );
    const title = this.userI18n.getUserRoleI18n({ role: UserRole.Landlord, mode: userLandlord.mode });
    return [
      { ...userLandlord, title, isLandlord: true, po: 'landlord' },
      ...others.map((tenant) => ({ ...tenant, title: $localize`Tenant`, isLandlord: false, po: 'tenant' })),
    ];
  });
}

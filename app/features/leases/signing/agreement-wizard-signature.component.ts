/*
 * Shows the last step of signing, in which the tenant gives a signature and accepts the terms next
 * to the list of the other parties. The form belongs to the wizard, which checks and sends it, so
 * nothing is stored here. The list is worked out from the lease and follows both the lease and the
 * signed-in user.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { FormControl, FormGroup } from '@angular/forms';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import type { TenantRental } from '../api/lease-agreement';
import { type ShownSigner, SignatureBlockComponent } from '@app/features/documents/signature/shared/signature-block.component';

/** Those who sign the agreements of a lease. */
@Component({
  selector: 'agreement-wizard-signature',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [SignatureBlockComponent],
  template: `
    @let controls = form().controls;
    <signature-block i18n [confirm]="controls.confirm" [signature]="controls.signature" [signers]="signers()"
      >I have read and agree to all terms of the lease agreement.</signature-block
    >
  `,
})
export class AgreementWizardSignatureComponent {
  readonly rental = input.required<TenantRental>();
  /**
   * The controls are passed on to the signature block as they are, so what is entered there is at
   * once in the wizard's form.
   */
  readonly form = input.required<FormGroup<{ signature: FormControl<SignatureValue | null>; confirm: FormControl<boolean | null> }>>();

  private readonly userI18n = inject(UserI18nService);
  private readonly userService = inject(UserService);
  protected readonly signers = computed((): ShownSigner[] => {
    const { roommates, userLandlord } = this.rental();
    // Roommates who needn't sign are left out, and so is the tenant, who signs in this very step.
    // The comparison uses `tenant_id`, the id of the account, because a roommate's own `id` is a
    // different number.
    const others = roommates.filter(
      ({ is_signature_required, tenant_id }) => is_signature_required && tenant_id !== this.userService.user().id,
    );
    const title = this.userI18n.getUserRoleI18n({ role: UserRole.Landlord, mode: userLandlord.mode });
    // The landlord comes first and is listed whether or not they have signed, followed by the
    // tenants in the order of the lease.
    return [
      { ...userLandlord, title, isLandlord: true, po: 'landlord' },
      ...others.map((tenant) => ({ ...tenant, title: $localize`Tenant`, isLandlord: false, po: 'tenant' })),
    ];
  });
}

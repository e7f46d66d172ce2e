import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserRole } from '@app/core/user/user-role';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import type { TenantNotice } from '../../api/notice';
import { type ShownSigner, SignatureBlockComponent } from '@app/features/documents/signature/shared/signature-block.component';

/** For notices that are signed below their text. */
@Component({
  selector: 'notice-signature',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [SignatureBlockComponent],
  template: `
    <signature-block [confirm]="terms()" [signature]="signature()" [signers]="signers()">
      <h3 i18n slot="heading">Electronic Signature Notice</h3>
      <ng-container i18n>I have read and agree to all terms of the notice.</ng-container>
    </signature-block>
  `,
})
export class NoticeSignatureComponent {
  readonly item = input.required<Pick<TenantNotice, 'user' | 'landlordSignature'>>();
  readonly signature = input.required<FormControl<SignatureValue | null>>();
  readonly terms = input.required<FormControl<boolean | null>>();

  private readonly userI18n = inject(UserI18nService);
  protected readonly signers = computed((): ShownSigner[] => {
    const { user, landlordSignature } = this.item();
    const title = this.userI18n.getUserRoleI18n({ role: UserRole.Landlord, mode: user.mode });
    const { signature = null, signed_at = null } = landlordSignature ?? {};
    return [{ title, name: user.name, isLandlord: true, signature, signed_at, po: 'landlord' }];
  });
}

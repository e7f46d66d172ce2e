/*
 * Offers a switch for sending the agreement to the owners, and below it, while the switch is on,
 * the manager's own signature and consent. When the step opens without a signature, the one stored
 * for the manager is fetched and put into the form.
 */
import { ChangeDetectionStrategy, Component, type OnInit, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { SignatureBlockComponent } from '@app/features/documents/signature/shared/signature-block.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { catchError, of } from 'rxjs';
import { OwnerAgreementApi } from '../api/owner-agreement.api';
import type { OwnerAgreementSignatureForm } from './owner-agreement.form';

/** Whether the owners sign, and then the manager's own signature. */
@Component({
  selector: 'owner-agreement-signature',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineSwitchComponent, ReactiveFormsModule, SignatureBlockComponent],
  template: `
    @let controls = form().controls;
    <pickline-switch data-test="send-to-sign" i18n [formControl]="controls.is_signature_required">Send to sign</pickline-switch>
    @if (value().is_signature_required) {
      <signature-block [confirm]="controls.agreeTerms" [signature]="controls.signature" [signers]="[]">
        <h2 i18n slot="heading">Electronic Signature Agreement</h2>
        <ng-container i18n>I have read and agree to these Terms Of Use.</ng-container>
      </signature-block>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    h2 {
      font-size: var(--text-md);
    }
  `,
})
export class OwnerAgreementSignatureComponent implements OnInit {
  readonly form = input.required<OwnerAgreementSignatureForm>();

  private readonly ownerAgreementApi = inject(OwnerAgreementApi);
  protected readonly value = controlValueSignal(this.form);

  ngOnInit(): void {
    const { signature } = this.form().controls;
    // A signature that is already in the form, for instance after coming back to this step, is
    // kept and nothing is fetched.
    if (signature.value) return;
    this.ownerAgreementApi
      .getSignature()
      .pipe(catchError(() => of({ signature: undefined, initials: undefined })))
      .subscribe(({ signature: drawn, initials }) => {
        // The answer may arrive after the manager has begun to sign; a control that is no longer
        // pristine keeps their input. Using reset leaves the control pristine, so the filled-in
        // signature does not count as a change.
        if (signature.pristine) signature.reset({ dataUrl: drawn?.file_url ?? '', initials: initials?.base_name ?? '', is_draw: true });
      });
  }
}

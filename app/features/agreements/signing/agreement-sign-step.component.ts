/*
 * Shows the texts of an agreement with its attachments, and below them the signature block with
 * the list of signers. The optional form decides the mode: with it, the block gets its signature
 * and consent controls and the review box can appear; without it, the step is only read. The
 * checks themselves live in the form, so showing the review box here does not make it mandatory.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserService } from '@app/core/user/user.service';
import { type ShownSigner, SignatureBlockComponent } from '@app/features/documents/signature/shared/signature-block.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { AgreementHelper } from '../api/agreement-helper';
import type { OwnAgreement } from '../api/owner-agreement-record';
import type { AgreementSignForm } from './agreement-sign.form';

/** The texts of an agreement, who has signed them, and the place to sign. */
@Component({
  selector: 'agreement-sign-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlCheckboxComponent,
    FilesComponent,
    ReactiveFormsModule,
    RichTextComponent,
    SignatureBlockComponent,
    ValidationFieldDirective,
  ],
  template: `
    @for (template of agreement().templates; track template.id) {
      <section data-test="agreement-text">
        <h2>{{ template.document.name }}</h2>
        <rich-text [text]="template.text" />
      </section>
    }
    @if (agreement().files.length) {
      <section data-test="attachments">
        <h2 i18n>Attachments</h2>
        <files [files]="agreement().files" />
      </section>
    }
    @let controls = form()?.controls;
    @if (controls && mustReview()) {
      <control-checkbox data-test="review" i18n isBoolean validationField [formControl]="controls.confirmFileReview"
        >I have looked at the attached files.</control-checkbox
      >
    }
    <signature-block i18n [confirm]="controls?.confirm" [signature]="controls?.signature" [signers]="signers()"
      >I have read and agree to all terms of this agreement.</signature-block
    >
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }

    h2 {
      margin-bottom: var(--space-3);
      font-size: var(--text-md);
    }
  `,
})
export class AgreementSignStepComponent {
  readonly agreement = input.required<OwnAgreement>();
  /** Of whoever can sign now. */
  readonly form = input<AgreementSignForm>();

  private readonly userI18n = inject(UserI18nService);
  /**
   * Read once when the component is created, so it stays the same for the life of the step.
   */
  private readonly userId = inject(UserService).user().id;
  protected readonly mustReview = computed(() => AgreementHelper.isFileReviewMandatory(this.agreement()));
  protected readonly signers = computed((): ShownSigner[] => {
    const { landlordSignature, ownerClients, user } = this.agreement();
    // While the reader can sign, their own entry is left out, because they have the signature
    // fields instead; without a form every owner is listed. Both ids go through Number, so '7' and
    // 7 match. An owner with no linked user gives NaN, which equals nothing, and stays in the
    // list.
    const isShown = ({ realUser }: (typeof ownerClients)[number]) => !this.form() || Number(realUser?.id) !== Number(this.userId);
    const unsigned = { signature: null, signed_at: null };
    // The manager comes first. The empty values are spread before the landlord's signature, so
    // they hold only until a signature overwrites them; spreading null or undefined would add
    // nothing.
    return [
      { ...unsigned, ...landlordSignature, name: user.name, title: this.userI18n.getUserRoleI18n(user), isLandlord: true, po: 'landlord' },
      ...ownerClients.filter(isShown).map((owner) => ({ ...owner, title: $localize`Owner`, isLandlord: false, po: 'owner' })),
    ];
  });
}

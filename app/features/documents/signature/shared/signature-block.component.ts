/*
 * Lists the signers, each with picture and date or a note that the signature is open, and below
 * them offers the reader's own signature and consent. Both controls are handed in and belong to
 * the parent's form; each part is left out when its control is missing. The inner form of
 * `e-signature-main` isn't part of the parent's, so a submit anywhere in the document is what
 * makes it show its missing fields.
 */
import { ChangeDetectionStrategy, Component, input, viewChild } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { ESignatureMainComponent } from './e-signature-main.component';
import { ESignatureTermsComponent } from './e-signature-terms.component';
import type { SignatureValue } from '../../template/api/signature';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';

export interface ShownSigner {
  readonly title: string;
  readonly name: string;
  /**
   * Changes nothing that a reader sees. It only picks test attributes: the manager ones for a
   * landlord, the `-item` suffix on `data-po` for others.
   */
  readonly isLandlord: boolean;
  /**
   * Shown only together with `signed_at`: if either is null, the row says "Not signed".
   */
  readonly signature: Pick<StoredFile, 'file_url'> | null;
  /**
   * Stands first in the template's condition, so that the condition yields the file, which `as
   * signature` then names, and not the date.
   */
  readonly signed_at: string | null;
  /**
   * Stem of the `data-po` attributes: for a signer who isn't the landlord, `tenant` gives
   * `tenant-item` on the row and `tenant-signature` or `tenant-not-signed` inside.
   */
  readonly po: string;
}

/** Who has signed, and the reader's own signature. To what they agree is its content. */
@Component({
  selector: 'signature-block',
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
    <ng-content select="[slot=heading]" />
    @if (signature(); as control) {
      <e-signature-main validationField [formControl]="control" [validationFieldOptions]="{ showMessage: false }">
        <e-signature-terms />
      </e-signature-main>
    }
    @if (confirm(); as control) {
      <control-checkbox data-test="agree" isBoolean validationField [formControl]="control"><ng-content /></control-checkbox>
    }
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
  host: { '(document:submit)': 'main()?.formGroup?.triggerValidation()' },
})
export class SignatureBlockComponent {
  /**
   * Rows are tracked by position, so the same person may be listed twice.
   */
  readonly signers = input.required<readonly ShownSigner[]>();
  /** Nothing for whoever only looks at it. */
  readonly signature = input<FormControl<SignatureValue | null>>();
  /**
   * The component's default content is the label of this checkbox, so without the control that
   * content isn't shown either. The heading slot is independent of it.
   */
  readonly confirm = input<FormControl<boolean | null>>();

  /**
   * Undefined as long as no `signature` control is given, hence the optional chaining in the
   * submit listener.
   */
  protected readonly main = viewChild(ESignatureMainComponent);
}

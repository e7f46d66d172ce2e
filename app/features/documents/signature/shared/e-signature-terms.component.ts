/*
 * Puts the consent text on the page in small print; without inputs, it shows the same wording
 * wherever it is used.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ESignatureConsentText } from '../api/e-signature-consent-text';

/** What everybody agrees to who signs. */
@Component({
  selector: 'e-signature-terms',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '{{ text }}',
  styles: `
    :host {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class ESignatureTermsComponent {
  protected readonly text = ESignatureConsentText;
}

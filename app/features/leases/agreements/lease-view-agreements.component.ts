/*
 * Lists the agreements of a lease with their status, and below them the tenants who have to sign.
 * Everything is derived from the `lease` input; nothing is loaded or changed here. An agreement
 * with a signed file links to it, and one without a status is shown as `shared`.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import type { Lease } from '../api/lease';
import { SignatureStatus } from '../api/lease-agreement';
import { LeasePanelComponent } from '../shared/view/lease-panel.component';
import { agreementEStatus, signatureEStatus } from './lease-agreement-labels';

/** What was sent to the tenants, and who has signed. */
@Component({
  selector: 'lease-view-agreements',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, LeasePanelComponent, LinkDirective],
  template: `
    <lease-panel
      empty="No agreements sent"
      heading="Agreements"
      i18n-empty
      i18n-heading
      icon="ri-file-text-line"
      [count]="lease().agreements.length"
    >
      <ul>
        @for (agreement of lease().agreements; track agreement.id) {
          <li data-test="agreement">
            @if (agreement.signed_file; as file) {
              <a link target="_blank" [href]="file.file_url">{{ agreement.name }}</a>
            } @else {
              <span>{{ agreement.name }}</span>
            }
            <e-status [options]="statuses" [status]="agreement.status ?? 'shared'" />
          </li>
        }
      </ul>
      @if (signers().length) {
        <h3 i18n>Signatures</h3>
        <ul>
          @for (signer of signers(); track signer.id) {
            <li data-test="signer">
              <span>{{ signer.contact.name }}</span>
              <e-status [options]="signerStatuses" [status]="signer.meta.was_signed ? Status.Signed : Status.Pending" />
            </li>
          }
        </ul>
      }
    </lease-panel>
  `,
  styles: `
    ul {
      display: grid;
      gap: var(--space-3);
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
      overflow-wrap: anywhere;
    }

    h3 {
      margin: var(--space-5) 0 var(--space-2);
      font-size: var(--text-md);
    }
  `,
})
export class LeaseViewAgreementsComponent {
  /**
   * Signals compare objects by identity, so the view follows a new lease object but not a change
   * made inside the old one.
   */
  readonly lease = input.required<Lease>();

  /**
   * Templates reach only members of the class, so the enum has to be one to be used there.
   */
  protected readonly Status = SignatureStatus;
  protected readonly statuses = agreementEStatus;
  protected readonly signerStatuses = signatureEStatus;
  /**
   * Tenants who only get the agreements to read are left out. If nobody has to sign, the list is
   * empty and the heading "Signatures" goes with it.
   */
  protected readonly signers = computed(() => this.lease().roommates.filter(({ is_signature_required }) => is_signature_required));
}

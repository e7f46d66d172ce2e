import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { Lease } from '../api/lease';
import { SignatureStatus } from '../api/lease-agreement';
import { LeaseRules } from '../api/lease-rules';
import { LeasePanelComponent } from '../view/shared/lease-panel.component';
import { LeaseAgreementApi } from './lease-agreement.api';
import { agreementEStatus, signatureEStatus } from './lease-agreement-labels';

/** What was sent to the tenants, and who has signed. */
@Component({
  selector: 'lease-view-agreements',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, LeasePanelComponent, LinkIconDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <lease-panel
      empty="No agreements sent"
      heading="Agreements"
      i18n-empty
      i18n-heading
      icon="ri-file-text-line"
      [count]="lease().agreements.length"
    >
      <div class="actions" panelAction>
        @if (canSend()) {
          <a
            *permissionTooltip="right"
            data-test="send-agreements"
            link-icon
            size="sm"
            [icon]="isPending() ? 'ri-pencil-line' : 'ri-add-circle-line'"
            [routerLink]="link()"
          >
            @if (isPending()) {
              <ng-container i18n>Edit</ng-container>
            } @else {
              <ng-container i18n>Send</ng-container>
            }
          </a>
        }
        @if (isPending()) {
          <button
            *permissionTooltip="right"
            color="danger"
            data-test="cancel-agreements"
            i18n
            icon="ri-close-circle-line"
            link-icon
            size="sm"
            type="button"
            (click)="cancelAgreements()"
          >
            Cancel
          </button>
        }
      </div>
      <ul>
        @for (agreement of lease().agreements; track agreement.id) {
          <li data-test="agreement">
            @if (agreement.signed_file; as file) {
              <a target="_blank" [href]="file.file_url">{{ agreement.name }}</a>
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
    .actions {
      display: flex;
      gap: var(--space-4);
    }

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
  readonly lease = input.required<Lease>();
  readonly tenantId = input.required<string>();

  private readonly confirmAction = inject(ConfirmActionService);
  private readonly events = inject(ActionEventService);
  private readonly leaseAgreementApi = inject(LeaseAgreementApi);

  protected readonly Status = SignatureStatus;
  protected readonly statuses = agreementEStatus;
  protected readonly signerStatuses = signatureEStatus;
  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
  protected readonly link = computed(() => TenantRoute.LeaseAgreement(this.tenantId(), this.lease().id));
  protected readonly isPending = computed(() => this.lease().agreements.some(({ status }) => status === SignatureStatus.Pending));
  protected readonly signers = computed(() => this.lease().roommates.filter(({ is_signature_required }) => is_signature_required));
  /** Whoever wants others once somebody has signed cancels first, and is told what is lost. */
  protected readonly canSend = computed(() => {
    const isBeingSigned = this.isPending() && this.signers().some(({ meta }) => meta.was_signed);
    return LeaseRules.canSendAgreements(this.lease().lease_status) && !isBeingSigned;
  });

  protected async cancelAgreements(): Promise<void> {
    const isCancelled = await this.confirmAction.run({
      title: $localize`You're about to cancel these agreements`,
      description: $localize`Are you sure you want to take them back? The tenants can't sign them any more, and signatures that were given already are lost.`,
      success: $localize`The agreements have been cancelled`,
      send: () => this.leaseAgreementApi.cancel(this.lease().id),
    });
    if (isCancelled) this.events.action$.next({ type: 'agreements' });
  }
}

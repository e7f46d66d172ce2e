/*
 * Warns before a tenant is moved out of a lease, listing what that tenant will lose. It removes
 * nobody itself: the answer goes back to the opener, which has to act on it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

/**
 * The danger button closes with true, while Cancel passes no such value.
 * LeaseClassicActionService.removeTenant turns the outcome into a plain boolean with `!!`, so a
 * dismissed dialog counts as no.
 */
@Component({
  selector: 'lease-remove-tenant-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <modal size="sm">
      <modal-title>
        <i aria-hidden="true" class="ri-alert-fill"></i>&ngsp;<ng-container i18n
          >You're about to move out {{ modalRef.data.name }}</ng-container
        >
      </modal-title>
      <modal-body>
        <p i18n>Are you sure you want to do this? Your tenant will permanently lose information about:</p>
        <ul>
          <li i18n>Lease Details</li>
          <li i18n>Lease Attachments</li>
          <li i18n>Lease Transactions</li>
          <li i18n>Maintenance Requests</li>
        </ul>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn color="danger" data-test="confirm" i18n type="button" [modalClose]="true">Yes, I'm sure</button>
      </modal-footer>
    </modal>
  `,
  styles: `
    ul {
      margin: var(--space-3) 0 0;
      padding-left: var(--space-5);
    }

    li::marker {
      color: var(--danger);
    }
  `,
})
export class LeaseRemoveTenantModalComponent extends ModalBase<{ name: string }, boolean> {}

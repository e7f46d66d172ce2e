/*
 * Shows the embedded onboarding of one legal entity in a modal. The opener passes the entity's id
 * as the modal's data, and leaving the onboarding closes the modal without a result, so the opener
 * learns nothing from it about what was entered.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { StripeConnectEmbeddedOnboardingComponent } from './stripe-connect-embedded-onboarding.component';

@Component({
  selector: 'stripe-connect-account-entity-provide-information-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, StripeConnectEmbeddedOnboardingComponent],
  template: `
    <modal>
      <modal-title i18n>Provide information</modal-title>
      <modal-body>
        <stripe-connect-embedded-onboarding [entityId]="modalRef.data" (onExit)="modalRef.close()" />
      </modal-body>
    </modal>
  `,
})
export class StripeConnectAccountEntityProvideInformationModalComponent extends ModalBase<string> {}

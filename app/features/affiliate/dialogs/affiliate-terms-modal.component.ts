/*
 * Wraps the affiliate terms in a medium-sized modal. The text comes from AffiliateTermsComponent,
 * so this class adds a title and a frame but no logic, takes no input and gives no result.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { AffiliateTermsComponent } from './affiliate-terms.component';

@Component({
  selector: 'affiliate-terms-condition-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AffiliateTermsComponent, ModalModule],
  template: `
    <modal size="md">
      <modal-title i18n>Terms & Conditions</modal-title>
      <modal-body><affiliate-terms-condition-text /></modal-body>
    </modal>
  `,
})
export class AffiliateTermsModalComponent extends ModalBase<undefined, never> {}

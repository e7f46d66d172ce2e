import { ChangeDetectionStrategy, Component } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import type { TenantRental } from '../api/lease-agreement';

/** After the signature. */
@Component({
  selector: 'agreement-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description i18n
        >You have successfully signed the lease agreement(s) for Lease <b>#{{ rental.name }}</b> at
        <b>{{ rental.property.name }}</b>.</well-done-description
      >
      <well-done-actions><a i18n modalClose wellDoneLink [routerLink]="homeLink">Back to dashboard</a></well-done-actions>
    </well-done-modal>
  `,
})
export class AgreementWellDoneModalComponent extends ModalBase<TenantRental> {
  protected readonly rental = this.modalRef.data;
  protected readonly homeLink = HomeRoute.View;
}

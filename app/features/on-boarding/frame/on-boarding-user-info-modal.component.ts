/*
 * Shows the user info block in a dialog, under the company's logo. The opener hands over the user
 * and the role flag as the data of the dialog, and the template passes both on to the block as its
 * inputs.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import type { User } from '@app/core/user/user';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';
import { OnBoardingUserInfoComponent } from './on-boarding-user-info.component';

@Component({
  selector: 'on-boarding-user-info-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CompanyMediaUrlPipe, ModalModule, OnBoardingUserInfoComponent],
  template: `
    <modal>
      <modal-title><img height="20" width="111" [alt]="title" [src]="'logo_svg' | companyMediaUrl" /></modal-title>
      <modal-body><on-boarding-user-info [canChangeRole]="data.canChangeRole" [item]="data.user" /></modal-body>
    </modal>
  `,
  styles: `
    img {
      display: block;
      margin: auto;
    }
  `,
})
export class OnBoardingUserInfoModalComponent extends ModalBase<{ user: User; canChangeRole: boolean }> {
  /**
   * Set at opening: OnBoardingUserComponent reads its signals before it passes the values.
   */
  protected readonly data = this.modalRef.data;
  protected readonly title = window.company.title;
}

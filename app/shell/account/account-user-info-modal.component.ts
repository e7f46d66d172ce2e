/*
 * Wraps the account menu's content in a dialog headed by the company's logo. The opener's data
 * passes through the modal reference into the inner component, which does the actual work.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import type { User } from '@app/core/user/user';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';
import { AccountUserInfoComponent } from './account-user-info.component';

/**
 * What the opener must hand over as the dialog's data; the template reads both fields without a
 * check.
 */
export interface AccountUserInfoData {
  user: User;
  profileLink: string;
}

/**
 * Suspended users get the dialog without the list of linked accounts.
 */
@Component({
  selector: 'account-user-info-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountUserInfoComponent, CompanyMediaUrlPipe, ModalModule],
  template: `
    <modal>
      <modal-title><img height="20" width="111" [alt]="title" [src]="'logo_svg' | companyMediaUrl" /></modal-title>
      <modal-body
        ><account-user-info [isShowMultiAccounts]="!data.user.is_suspended" [item]="data.user" [profileLink]="data.profileLink"
      /></modal-body>
    </modal>
  `,
  styles: `
    img {
      display: block;
      margin: auto;
    }
  `,
})
export class AccountUserInfoModalComponent extends ModalBase<AccountUserInfoData> {
  protected readonly data = this.modalRef.data;
  /**
   * Read once when the dialog is created, so `window.company` must be set before then; it serves
   * as the logo's alternative text.
   */
  protected readonly title = window.company.title;
}

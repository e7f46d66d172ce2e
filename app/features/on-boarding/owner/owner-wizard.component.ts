import { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { IGNORE_ERROR_NOTIFY, IGNORE_LOADING_BAR } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { firstValueFrom } from 'rxjs';
import { OnBoardingDataService } from '../api/on-boarding-data.service';
import { OnBoardingApi } from '../api/on-boarding.api';
import { OnBoardingConnectComponent } from '../connect/on-boarding-connect.component';
import { OnBoardingEndService } from '../end/on-boarding-end.service';
import { OwnerOnBoardingCategory, ownerDone } from './owner-on-boarding';

/** For owners whom nobody has invited: who manages for them? */
@Component({
  selector: 'on-boarding-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingConnectComponent],
  template: `<on-boarding-connect [description]="description" [end]="end" [title]="title" />`,
})
export class OwnerWizardComponent {
  private readonly onBoardingEndService = inject(OnBoardingEndService);
  private readonly progress$ = inject(OnBoardingDataService).onBoardingProgress$;

  protected readonly title = inject(UserI18nService).getUserRoleI18n({ role: UserRole.Landlord, mode: UserLandlordMode.PM });
  protected readonly description = $localize`You need to connect with your property manager to collaborate.`;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb(this.title);
    // Without it, the next visit leads here all the same.
    const silent = new HttpContext().set(IGNORE_ERROR_NOTIFY, true).set(IGNORE_LOADING_BAR, true);
    inject(OnBoardingApi)
      .setProgress({ step: OwnerOnBoardingCategory.Connect }, silent)
      .catch(() => undefined);
  }

  protected readonly end = async () => this.onBoardingEndService.end(ownerDone(await firstValueFrom(this.progress$)));
}

import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { InfoType } from '@app/ui/display/info-type.options';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Autopay, AutopayTerms } from '../api/autopay';
import { RentalAutopayApi } from './rental-autopay.api';

@Injectable({ providedIn: 'root' })
export class RentalAutopayActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly rentalAutopayApi = inject(RentalAutopayApi);

  async enable(autopay: AutopayTerms & { recurring_id: number }): Promise<Autopay> {
    const saved = await this.rentalAutopayApi.enable(autopay);
    await this.notifySuccessEnable();
    return saved;
  }

  async update(autopay: Autopay): Promise<Autopay> {
    const saved = await this.rentalAutopayApi.update(autopay);
    if (autopay.is_enabled) this.notifyService.success($localize`Changes have been saved`);
    else await this.notifySuccessEnable();
    return saved;
  }

  async disable(autopay: Pick<Autopay, 'id'>): Promise<boolean> {
    const isConfirmed = await this.modalService.confirm({
      description: $localize`Are you sure you want to turn off the auto pay? You would need to pay the future invoices manually.`,
      btnConfirmColor: 'danger',
      btnConfirmTitle: $localize`Yes, I'm sure`,
    });
    if (!isConfirmed) return false;
    await this.rentalAutopayApi.disable(autopay);
    this.notifyService.success($localize`Changes have been saved`);
    return true;
  }

  private async notifySuccessEnable(): Promise<void> {
    await this.modalService.confirm({
      type: InfoType.Info,
      title: $localize`Auto pay`,
      description: $localize`You have successfully set up an automatic payments. You can change it at any time by modifying the settings.`,
      btnConfirmTitle: $localize`Ok, got it!`,
      btnCancelShow: false,
    });
  }
}

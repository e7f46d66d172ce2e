import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import { MessengerChannelName } from '@app/features/messenger/api/messenger-channel';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Transition } from '@uirouter/core';
import { SignatureStatus } from '../../api/lease-agreement';
import type { TenantNotice } from '../../api/notice';

const HOME = 'home.main';

/** Only what waits for a signature is signed. All else is found in the conversation with the landlord. */
@Injectable({ providedIn: 'root' })
export class NoticeSignGuard extends BaseGuard {
  private readonly notifyService = inject(NotifyService);

  canActivate(transition: Transition): GuardResult {
    const notice = transition.injector().get<TenantNotice | null>('item');
    if (!notice) return this.reject(transition, { redirectState: HOME, fallbackState: HOME });
    const { lease, status, user } = notice;
    if (!lease) {
      this.notifyService.warning($localize`Lease has been deleted by your landlord. Please contact your landlord for the details.`);
      return this.reject(transition, { redirectState: HOME, fallbackState: HOME });
    }
    if (status === SignatureStatus.Pending) return true;
    const conversation = { name: 'messenger.main', params: { clientId: user.id, channel: MessengerChannelName.Tenant } };
    return this.reject(transition, { redirectState: conversation, fallbackState: conversation });
  }
}

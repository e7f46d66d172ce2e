import { Injectable, inject } from '@angular/core';
import { TransitionHookUtil } from '@app/core/router/transition-hook.util';
import { TransitionService } from '@uirouter/core';
import { take } from 'rxjs';
import { NotifyService } from '../../notify/notify.service';
import { LoadingService } from '../../services/progress/loading.service';
import type { DataOf, ModalContent, OptionsFor } from '../modal-base';
import { ModalService } from '../modal.service';

/** Tells a success on the page that the user is taken to. To be called right before the navigation. */
@Injectable({ providedIn: 'root' })
export class WellDoneService {
  private readonly loadingService = inject(LoadingService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly transitions = inject(TransitionService);

  /** The code of the modal may still be on its way. */
  openAfterNavigate<Content extends ModalContent>(content: Content | Promise<Content>, data?: DataOf<Content>): void {
    this.callAfterNavigate(async () => {
      const loaded: Content = await this.loadingService.withLoader<Content>(Promise.resolve(content), false);
      // The notice of the same success would stand beside the modal.
      this.notifyService.clear();
      this.modalService.open(loaded, ...([{ data }] as OptionsFor<Content>));
    });
  }

  callAfterNavigate(call: () => void): void {
    TransitionHookUtil.getHookObservable(this.transitions.onFinish).pipe(take(1)).subscribe(call);
  }
}

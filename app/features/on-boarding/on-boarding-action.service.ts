/*
 * Changes the account type in a fixed order: ask the user, call the host, tell the subscribers of
 * changeRole$, reload the page. A failed request rejects before the last two, so callers have to
 * catch it.
 */
import { Injectable, inject } from '@angular/core';
import { AuthApi } from '@app/core/auth/auth.api';
import { PageLocationService } from '@app/core/http/page-location.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { Subject } from 'rxjs';

@Injectable({ providedIn: 'root' })
export class OnBoardingActionService {
  private readonly authApi = inject(AuthApi);
  private readonly modalService = inject(ModalService);
  private readonly pageLocationService = inject(PageLocationService);

  /** The account has no type any more. A new page follows. */
  readonly changeRole$ = new Subject<void>();

  /** Resolves true when the account begins anew. */
  async changeRole(): Promise<boolean> {
    const isConfirmed = await this.modalService.confirm({
      title: $localize`Change your account type`,
      description: $localize`Are you sure you want to change your account type? Please note that all the information you have entered so far will be reset. You will need to start over with the new account type selection.`,
    });
    // Nothing has been sent yet, so the account stays as it was.
    if (!isConfirmed) return false;
    await this.authApi.changeRole();
    // A Subject calls its subscribers synchronously, so they have run before the reload is asked
    // for.
    this.changeRole$.next();
    this.pageLocationService.reload();
    return true;
  }
}

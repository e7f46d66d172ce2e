/*
 * Builds the menu for a co-applicant and carries out the two entries that take somebody out of the
 * application. Both go through one private method, which asks the user first, lets the dialog send
 * the request and then removes the record from the store. Nothing is fetched again: whoever reads
 * the section from the store sees the change by the dispatched action.
 */
import { Injectable, inject } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { Applicant } from '../api/application';
import { ApplicationDependentApi } from '../api/application-dependent.api';
import { ApplicationRoute } from '../api/application-route';
import { ApplicationRecordDeleted, ApplicationState } from '../api/application.state';

/** What can be done with somebody who applies as well, on an application of their own. */
@Injectable({ providedIn: 'root' })
export class ApplicationCoApplicantActionService {
  private readonly applicationDependentApi = inject(ApplicationDependentApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly store = storeWith(ApplicationState);

  /**
   * The entries are always the same three, and the rules that came with the applicant decide
   * through isShown which of them apply. Somebody without an invitation gets false for the second,
   * as the optional chain ends in undefined.
   */
  actionsOf(applicant: Applicant): Action[] {
    return [
      {
        label: $localize`View application`,
        icon: 'ri-file-list-3-line',
        isShown: applicant.rules.view.allowed,
        link: ApplicationRoute.View(applicant.id),
      },
      {
        label: $localize`Cancel invitation`,
        icon: 'ri-mail-close-line',
        isShown: !!applicant.invitation?.rules.cancel.allowed,
        isDanger: true,
        run: () => this.cancelInvitation(applicant),
      },
      {
        label: $localize`Unlink applicant`,
        icon: 'ri-link-unlink',
        isShown: applicant.rules.unlink_applicant.allowed,
        isDanger: true,
        run: () => this.unlinkApplicant(applicant),
      },
    ];
  }

  /**
   * Two ids are in play: the request names the invitation, while the store looks for the applicant
   * who holds it. Swapping them would leave the card in place.
   */
  private cancelInvitation({ id, invitation }: Applicant): Promise<void> {
    return this.takeOut(id, {
      title: $localize`You’re about to cancel the invitation`,
      description: $localize`Are you sure you want to cancel the invitation? This co-applicant will be removed from this application process.`,
      // The assertion rests on isShown above, which is false without an invitation. Calling this
      // from elsewhere needs the same check.
      send: () => this.applicationDependentApi.cancelInvitation(invitation!.id),
    });
  }

  private unlinkApplicant({ id }: Applicant): Promise<void> {
    return this.takeOut(id, {
      title: $localize`You’re about to unlink the invitation`,
      description: $localize`Are you sure you want to unlink the invitation? This co-applicant will be removed from this application and will be able to continue their individual application process.`,
      send: () => this.applicationDependentApi.unlink(id),
    });
  }

  /**
   * The id is that of the applicant in both cases, whatever send uses for its request.
   */
  private async takeOut(id: string, question: { title: string; description: string; send: () => Promise<void> }): Promise<void> {
    const texts = { btnCancelTitle: $localize`Cancel`, btnConfirmTitle: $localize`Yes, I’m sure` };
    // The store changes after a confirmed answer and not before, so giving up leaves the record
    // where it is.
    if (await this.confirmAction.run({ ...question, ...texts }))
      this.store.dispatch(new ApplicationRecordDeleted('additional_occupants', id));
  }
}

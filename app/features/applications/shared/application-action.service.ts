/*
 * Carries out what a landlord chooses for a rental application and tells the caller how it ended.
 * Most methods give DialogActionService a component that is imported on demand, the dialog's input
 * and a success text. Plain status changes go through the private `confirm`, which passes a title,
 * a question and a sending function to ConfirmActionService and reduces the outcome to a boolean.
 * Moving in takes two steps: it first settles for whom it counts, then navigates to the lease form
 * with that choice in the query. No state is kept between calls.
 */
import { Injectable, inject } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import { LeaseRoute } from '@app/features/leases/api/lease-route';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import type { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Applicant } from '../api/application';
import type { ApplicationStatus } from '../api/application-status';
import { getDecidedWith } from '../api/co-applicant';
import { ApplicationActionType } from '../api/information-request';
import { LandlordApplicationApi } from '../api/landlord-application.api';
import { SharedApplicationActionService } from '../edit/shared-application-action.service';

/**
 * Keys of the host's rule results. The menu uses the same strings as the type of its entries, so a
 * renamed key no longer finds its rule and its entry disappears. `accept` belongs to the entry “In
 * review” and leads to `inReview`.
 */
type Rule =
  | 'request_fee'
  | 'cancel_request_fee'
  | 'request_information'
  | 'approve'
  | 'accept'
  | 'decline'
  | 'move_in'
  | 'archive'
  | 'unarchive'
  | 'delete';

/**
 * The name is required while e-mail and phone may be absent; all three keep the types they have on
 * an applicant's profile.
 */
export type DecidedProfile = Pick<Applicant['profile'], 'name'> & Partial<Pick<Applicant['profile'], 'email' | 'phone'>>;

/** What the menu of an application reads of it. */
export interface ActedApplication {
  id: number | string;
  /**
   * Takes the plain string values of the status as well as the enum members, so a literal such as
   * 'submitted' fits without a cast.
   */
  status: `${ApplicationStatus}`;
  /**
   * A missing object, a missing key and null all mean that the host said nothing about the rule;
   * `isOffered` then hides the entry.
   */
  rules?: Partial<Record<Rule, ActionRuleResult>> | null;
  screenings?: readonly { status: ScreeningStatus }[] | null;
  meta?: { requestable_screening_package_types?: readonly ScreeningPackageType[] | null } | null;
  profile?: DecidedProfile;
  /** The others of the same application. */
  applicants?: readonly Applicant[];
  property_id?: number | null;
  unit_id?: number | null;
  preferred_move_in_date?: string | null;
  property?: { currency?: string } | null;
}

type Id = ActedApplication['id'];

/** What landlords do with an application. Each answers with something true once it is done, and with nothing when the user gives it up. */
@Injectable({ providedIn: 'root' })
export class ApplicationActionService {
  private readonly confirmActionService = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly landlordApplicationApi = inject(LandlordApplicationApi);
  private readonly modalService = inject(ModalService);
  private readonly router = inject(HybridRouter);
  private readonly sharedApplicationActionService = inject(SharedApplicationActionService);
  private readonly tagManagerService = inject(TagManagerService);

  /**
   * The import starts with the call, and the runner receives the promise of the component class,
   * so the dialog's code isn't needed until someone asks for it.
   */
  feeRequest(application: ActedApplication): Promise<unknown> {
    return this.dialogAction.run(
      import('../decisions/application-fee-request-modal.component').then((file) => file.ApplicationFeeRequestModalComponent),
      application,
      $localize`The fee has been requested`,
    );
  }

  /**
   * The request is wrapped in a function, so calling this method sends nothing by itself;
   * ConfirmActionService is given it to run.
   */
  feeCancel(id: Id): Promise<unknown> {
    return this.confirm(
      $localize`Cancel application fee`,
      $localize`Would you like to cancel application fee?`,
      $localize`The fee request has been cancelled`,
      () => this.landlordApplicationApi.feeCancel(id),
    );
  }

  requestInfo(application: ActedApplication): Promise<unknown> {
    return this.dialogAction.run(
      import('../decisions/application-request-info-modal.component').then((file) => file.ApplicationRequestInfoModalComponent),
      application,
      $localize`Request information has been sent`,
    );
  }

  approve(application: ActedApplication): Promise<unknown> {
    return this.dialogAction.run(
      import('../decisions/application-approve-modal.component').then((file) => file.ApplicationApproveModalComponent),
      application,
      $localize`The application has been approved`,
    );
  }

  inReview(id: Id): Promise<unknown> {
    const text = $localize`Would you like to change the status of this rental application to In Review?`;
    return this.confirm($localize`Change status`, text, $localize`The application is in review`, () =>
      this.landlordApplicationApi.inReview(id),
    );
  }

  /**
   * This dialog gets the bare id, whereas those for approving and for requesting a fee or
   * information get the whole application.
   */
  decline(id: Id): Promise<unknown> {
    return this.dialogAction.run(
      import('../decisions/application-decline-modal.component').then((file) => file.ApplicationDeclineModalComponent),
      id,
      $localize`The application has been declined`,
    );
  }

  /** Goes on in the form of a lease, which begins with their data. */
  async moveIn(application: ActedApplication): Promise<void> {
    const { id, property_id, unit_id } = application;
    // Has to come before the navigation: the answer becomes part of the address, and an empty one,
    // as from a dismissed dialog, ends the method with the user still on the page.
    const action_type = await this.chooseWhoMovesIn(application);
    if (!action_type) return;
    // URLSearchParams takes strings, hence `String(id)`. It also escapes the values when put into
    // the address; id 7 gives `application_id=7&action_type=…`.
    const query = new URLSearchParams({ application_id: String(id), action_type });
    await this.router.navigateByUrl(`${LeaseRoute.Classic(property_id!, unit_id!)}?${query}`);
  }

  /**
   * Asks in a dialog when `getDecidedWith` finds others whom the move-in concerns, and returns the
   * dialog's answer as it is. With nobody else there is nothing to choose, so the move-in is sent
   * from here for this application alone.
   */
  private async chooseWhoMovesIn(application: ActedApplication): Promise<ApplicationActionType | null | undefined> {
    if (getDecidedWith(application, 'move_in').length) {
      return this.modalService.ask(
        import('../decisions/application-move-in-modal.component').then((file) => file.ApplicationMoveInModalComponent),
        application,
      );
    }
    // Awaited so that a failed request rejects here and `moveIn` never reaches the lease form.
    await this.landlordApplicationApi.moveIn(application.id, ApplicationActionType.OnlyThis);
    return ApplicationActionType.OnlyThis;
  }

  archive(id: Id): Promise<unknown> {
    const text = $localize`Would you like to change the status of this rental application to Archived?`;
    return this.confirm($localize`Change status`, text, $localize`The application has been archived`, () =>
      this.landlordApplicationApi.archive(id),
    );
  }

  /**
   * Sent without a question beforehand. The literal true tells the menu that something was done; a
   * failed request rejects instead and passes to the caller.
   */
  async unarchive(id: Id): Promise<unknown> {
    await this.landlordApplicationApi.unarchive(id);
    return true;
  }

  delete(id: Id): Promise<unknown> {
    return this.sharedApplicationActionService.deleteApplication(String(id), $localize`Changes have been saved`);
  }

  /**
   * The event is pushed before the dialog opens, so it counts openings, including those the user
   * gives up, and not sent invitations.
   */
  inviteApply(listingId?: number): Promise<unknown> {
    this.tagManagerService.pushEvent('leads-invite-applications');
    return this.dialogAction.run(
      import('../decisions/application-invite-apply-modal.component').then((file) => file.ApplicationInviteApplyModalComponent),
      listingId,
      $localize`The invitations have been sent`,
    );
  }

  /**
   * Common path of cancelling a fee, putting in review and archiving. The texts differ per caller,
   * while the buttons and the look stay the same.
   */
  private async confirm(title: string, description: string, success: string, send: () => Promise<void>): Promise<boolean> {
    const done = await this.confirmActionService.run({
      type: InfoType.Success,
      title,
      description,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      btnConfirmColor: 'primary',
      success,
      send,
    });
    // Turns whatever the runner resolved with into a strict boolean, so undefined after a
    // cancelled question becomes false.
    return !!done;
  }
}

/*
 * Builds the row actions for a flagged listing and carries them out. Unflag and decline ask first,
 * hand their request to the dialog as `send`, and lower the reported-listings counter only after a
 * truthy outcome. Details merely shows the reports and changes nothing.
 */
import { Injectable, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { ListingReportReasonLabels } from '@app/features/listings/search/api/listing-report-labels';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { type FlaggedListing, FlaggedListingStatus, type ListingReport } from '../api/flagged-listing';
import { FlaggedListingApi } from '../api/flagged-listing.api';

const preset = $localize`Make sure your listing is complete, has photos, and has the complete address (with unit number where applicable), and proper contact information. Edit and resubmit the listing.`;

/** Each question names what it is about: the list behind it moves when colleagues decide. */
@Injectable({ providedIn: 'root' })
export class FlaggedListingActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly counterService = inject(CounterService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly flaggedListingApi = inject(FlaggedListingApi);
  private readonly modalService = inject(ModalService);

  actionsFor(listing: FlaggedListing): Action[] {
    const { status, unresolved_reports: reports } = listing;
    // Both decisions are open only while the listing is pending, whereas Details depends on the
    // reports alone. A listing that is no longer pending but has two unresolved reports therefore
    // shows Details and nothing else.
    const isShown = status === FlaggedListingStatus.Pending;
    return [
      { label: $localize`Details`, icon: 'ri-flag-line', type: 'details', isShown: reports.length > 0, run: () => this.details(reports) },
      { label: $localize`Unflag`, icon: 'ri-check-line', type: 'unflag', isShown, run: () => this.unflag(listing) },
      { label: $localize`Decline`, icon: 'ri-close-line', type: 'decline', isDanger: true, isShown, run: () => this.decline(listing) },
    ];
  }

  private async unflag({ id, title }: FlaggedListing): Promise<boolean> {
    const isDone = await this.confirmAction.run({
      type: InfoType.Info,
      description: `${title}\n${$localize`Do you confirm this listing is safe?`}`,
      btnConfirmColor: 'primary',
      send: () => this.flaggedListingApi.unflag(id),
      success: $localize`Listing has been unflagged`,
    });
    // A falsy outcome resolves to `false` and skips the counter, so the number moves only with a
    // decision that went through.
    return !!isDone && this.count();
  }

  private async decline({ id, title }: FlaggedListing): Promise<boolean> {
    // The import starts when someone declines, and the promise itself is passed on, so the
    // dialog's code is no part of the list's first load.
    const dialog = import('../shared/decline-modal.component').then((file) => file.DeclineModalComponent);
    const data = {
      title: $localize`Decline listing`,
      description: `${title}\n${$localize`Are you sure you want to decline this listing?`}`,
      limit: 5000,
      preset,
      send: (reason: string) => this.flaggedListingApi.decline(id, reason),
    };
    return (await this.dialogAction.run(dialog, data, $localize`Listing has been declined`)) && this.count();
  }

  private async details(reports: readonly ListingReport[]): Promise<void> {
    // Reshapes listing reports into the form the modal shares with profile reports: `message`
    // becomes `text`, and the report type becomes its label. No name is passed, so the modal shows
    // the email alone.
    await this.modalService.ask(
      import('./report-details-modal.component').then((file) => file.ReportDetailsModalComponent),
      reports.map(({ created_at, message: text, report_type, reporter_email: email }) => ({
        created_at,
        email,
        text,
        reason: ListingReportReasonLabels[report_type],
      })),
    );
  }

  /**
   * Returns `true` so that it can end an `&&` chain and leave the caller with a boolean. Each call
   * lowers the counter again, so call it once per decision.
   */
  private count(): true {
    this.counterService.minus(CounterType.ReportedListing);
    return true;
  }
}

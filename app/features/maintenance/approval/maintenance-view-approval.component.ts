/*
 * Lays out an approval in a request panel: status, person, quotes and the owner's comment.
 * Everything drawn from the approval goes through `asked`, so a canceled one loses its badge,
 * quotes and comment together, and the card says that nothing is requested. A change of the
 * `approval` input runs through the computed signals in turn.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { maintenanceApprovalEStatus } from '../api/maintenance-labels';
import { MaintenanceApprovalStatus } from '../api/maintenance-terms';
import { RequestPanelComponent } from '../view/shared/request-panel.component';
import type { MaintenanceApproval } from './api/maintenance-approval.api';
import { type ApprovalPerson, MaintenanceApprovalCardComponent } from './maintenance-approval-card.component';

/** What an owner says to the quotes. Whatever bears `headerAction` stands beside the title. */
@Component({
  selector: 'maintenance-view-approval',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, EStatusComponent, FilesComponent, MaintenanceApprovalCardComponent, RequestPanelComponent],
  template: `
    <request-panel data-test="approval" heading="Owner approval" i18n-heading icon="ri-auction-line" [facts]="facts()">
      @if (asked()) {
        <e-status isIcon ngProjectAs="[summary]" [options]="statuses" [status]="asked()!.status" />
      }
      <ng-content ngProjectAs="[headerAction]" select="[headerAction]" />
      <maintenance-approval-card before [item]="asked()" [linkUrl]="linkUrl()" [user]="user()" />
      @if (bids().length) {
        <ol>
          @for (bid of bids(); track bid.id) {
            <li [attr.data-test]="bid.number + '-bid'">
              <span i18n>Quote {{ bid.number }}</span>
              <b [attr.data-test]="bid.number + '-bid-amount'">{{ bid.amount | currencyFormat: bid.currency }}</b>
              @if (bid.file) {
                <files [files]="[bid.file]" />
              }
            </li>
          }
        </ol>
      }
    </request-panel>
  `,
  styles: `
    ol {
      display: grid;
      gap: var(--space-3);
      margin: 0;
      padding: var(--space-4) 0 0;
      border-top: 1px solid var(--line);
      list-style: none;
    }

    li {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      justify-content: space-between;
    }

    files {
      flex-basis: 100%;
    }
  `,
})
export class MaintenanceViewApprovalComponent {
  readonly approval = input.required<MaintenanceApproval | null>();
  /**
   * Handed on to the card untouched, like `linkUrl`; the panel itself reads neither.
   */
  readonly user = input<ApprovalPerson | null>();
  readonly linkUrl = input<string>();

  protected readonly statuses = maintenanceApprovalEStatus;
  /**
   * The card applies the same rule to what it is given. The two have to agree, or the panel could
   * show a badge and quotes beside a card that says nothing is requested.
   */
  protected readonly asked = computed(() => {
    const approval = this.approval();
    return approval?.status === MaintenanceApprovalStatus.Canceled ? null : approval;
  });
  /** The approved one stands for all. */
  protected readonly bids = computed(() => {
    // Without an approval the empty object stands in, and `bids` falls back to an empty list, so
    // the template draws no `ol`.
    const { approved_bid, bids = [] } = this.asked() ?? {};
    // Numbered before the filter below, so that a quote keeps its number: when the second of two
    // is approved, it still reads as Quote 2 and not as Quote 1.
    const numbered = bids.map((bid, index) => ({ ...bid, number: index + 1 }));
    // While no quote is approved, as in a pending or declined approval, all of them stay listed.
    // The match goes by id, as the entries here are copies and would never equal `approved_bid` as
    // objects.
    return approved_bid ? numbered.filter(({ id }) => id === approved_bid.id) : numbered;
  });
  /**
   * A missing or empty comment gives no fact at all, so that no label stands without text.
   */
  protected readonly facts = computed((): Fact[] => {
    const { comment } = this.asked() ?? {};
    return comment ? [{ label: $localize`Comment`, value: comment, isWide: true, test: 'approval-comment' }] : [];
  });
}

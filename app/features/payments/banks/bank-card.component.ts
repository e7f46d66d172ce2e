/*
 * Holds what the card of one bank account shows. The parent hands over the account and the menu
 * entries, and may add a currency, a holder and the main mark. Whether the bank waits for
 * verification or has failed it is worked out from the account alone.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AccordionModule } from '@app/ui/display/accordion/accordion.module';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { BankSource } from '../api/customer-source';
import { StripeConnectSourceService } from '../api/stripe-connect-source.service';

/** A bank account, whatever it is used for. */
@Component({
  selector: 'bank-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccordionModule, ActionMenuComponent, BadgeComponent, DateFormatPipe, LinkDirective, MenuBtnIconDirective],
  templateUrl: './bank-card.component.html',
  styleUrl: './bank-card.component.css',
})
export class BankCardComponent {
  /**
   * The source that the payer's side knows, not the payout record: a parent that has the latter
   * must take the source out of it first.
   */
  readonly bank = input.required<BankSource>();
  readonly actions = input.required<readonly Action[]>();
  /**
   * Decided by the parent, as `bank` alone does not settle it here.
   */
  readonly isMain = input(false);
  /** Of banks to which somebody is paid. */
  readonly currency = input<string>();
  readonly holder = input<string>();

  /** The name of one that its owner has given none. */
  protected readonly mainAccount = $localize`Main account`;
  protected readonly fileDownloadService = inject(FileDownloadService);
  /**
   * The item component shows its `Verify` entry by the same check, so the card and its menu agree.
   */
  protected readonly isWaiting = computed(() => StripeConnectSourceService.isBankRequiresAction(this.bank()));
  protected readonly hasFailed = computed(() => StripeConnectSourceService.isBankVerificationFailed(this.bank()));
}

/*
 * Offers what can be done with a recurring invoice, as a menu and as methods that can be called by
 * themselves. `actionsFor` joins each entry with the rule that the record brings for it and with
 * the right that the user needs. Its entries call `postNextInvoice`, `end` and `delete`, which
 * hand a question and a request to the confirm service and turn its answer into a boolean. Cloning
 * is a link and changes nothing here.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { byRule } from '../../transaction/actions/rule-action';
import type { Recurring } from '../api/recurring';
import { TransactionRecurringApi } from '../api/recurring.api';
import { recurringCodeI18n } from '../api/recurring-code-i18n';
import { RecurringRoute } from '../api/recurring-route';

/**
 * Bound to the accounting section, so the entries below name just the action. Posting and cloning
 * both ask for the right to create.
 */
const right = rightsIn(PermissionSection.Accounting);

/** Each tells whether it has happened, so that the caller can load anew. */
@Injectable({ providedIn: 'root' })
export class RecurringActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly transactionRecurringApi = inject(TransactionRecurringApi);

  /** The menu of one, read with its `rules`. */
  actionsFor(recurring: Recurring): Action[] {
    const { id, rules } = recurring;
    // The rule is spread into each entry before `right` and `type`, so these win should it bring
    // the same keys. A reason is looked up by its code in `recurringCodeI18n`.
    return [
      {
        label: $localize`Post next invoice`,
        icon: 'ri-calendar-check-line',
        run: () => this.postNextInvoice(recurring),
        ...byRule(rules.can_post_next_invoice, recurringCodeI18n),
        right: right(PermissionAction.Create),
        type: 'post-next-invoice',
        isNext: true,
      },
      {
        label: $localize`End`,
        icon: 'ri-stop-circle-line',
        run: () => this.end(recurring),
        ...byRule(rules.can_end, recurringCodeI18n),
        right: right(PermissionAction.Edit),
        type: 'end',
        isButton: true,
      },
      {
        label: $localize`Clone`,
        icon: 'ri-file-copy-line',
        link: RecurringRoute.Clone(id),
        ...byRule(rules.can_clone, recurringCodeI18n),
        right: right(PermissionAction.Create),
        type: 'clone',
      },
      deleteAction({
        // Label and icon aren't given here; `deleteAction` builds the entry from the rest.
        run: () => this.delete(recurring),
        ...byRule(rules.can_delete, recurringCodeI18n),
        right: right(PermissionAction.Delete),
      }),
    ];
  }

  /**
   * Needs a recurring with a `next_date`: the assertion below only quiets the compiler and checks
   * nothing.
   */
  async postNextInvoice({ id, currency, next_amount, next_date }: Recurring): Promise<boolean> {
    // Sum and day are formatted before the question is asked, the sum in the currency of the
    // recurring and not in a general one.
    const sum = this.currencyService.getAmount(next_amount, currency);
    const day = this.dateFormatService.format(next_date!, 'date');
    const done = await this.confirmAction.run({
      title: $localize`Publish next invoice`,
      description: $localize`The invoice of ${sum}:amount: that is due on ${day}:date: is posted now. It won't be posted again on its day.`,
      btnConfirmColor: 'primary',
      // Passed as a function, so building the question sends nothing yet.
      send: () => this.transactionRecurringApi.postNextInvoice(id),
    });
    return !!done;
  }

  async end({ id }: Recurring): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`End recurring invoice`,
      description: $localize`It ends today and posts no more invoices. Those that are posted stay.`,
      send: () => this.transactionRecurringApi.end(id),
    });
    // Whatever the confirm service resolves with, callers get a plain true or false.
    return !!done;
  }

  async delete({ id }: Recurring): Promise<boolean> {
    // The only one of the three that hands over a `success` text.
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this recurring invoice`,
      description: $localize`It posts no more invoices. Those that are posted stay. This action can not be undone.`,
      success: $localize`Recurring invoice has been deleted`,
      send: () => this.transactionRecurringApi.delete(id),
    });
    return !!done;
  }
}

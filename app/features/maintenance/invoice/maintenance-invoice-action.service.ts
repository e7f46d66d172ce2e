/*
 * Offers the menu entries that turn a request into bookkeeping, and carries out the service fee.
 * Expense and income are links that take the request's id along, while the service fee runs the
 * action its caller passes in. addServiceFee is such an action: it shows the amount in a dialog
 * and leaves the charge itself to the API.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TransactionRequestRoute } from '@app/features/accounting/transaction/api/transaction-route';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { LandlordMaintenanceApi } from '../api/landlord-maintenance.api';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceServiceFeeHelper } from './api/maintenance-service-fee.helper';

/**
 * All three entries share this right, so they are open or closed to a user together.
 */
const right = { section: PermissionSection.Accounting, action: PermissionAction.Create };

/** How the costs of a request come into the books. */
@Injectable({ providedIn: 'root' })
export class MaintenanceInvoiceActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly currencyService = inject(CurrencyService);
  private readonly landlordMaintenanceApi = inject(LandlordMaintenanceApi);

  /**
   * The caller decides whether a fee is due and what a click does, since this method knows
   * neither.
   */
  actionsFor({ id, meta }: MaintenanceRequest, serviceFee: Pick<Action, 'isShown' | 'run'>): Action[] {
    // The order inside the first entry matters: isShown comes after the spread, so it replaces the
    // caller's value with a stricter one. A fee that is due is still hidden here once the request
    // has transactions.
    return [
      {
        type: 'service-fee',
        label: $localize`Service fee`,
        icon: 'ri-percent-line',
        ...serviceFee,
        isShown: serviceFee.isShown && !meta.has_transactions,
        right,
      },
      { type: 'expense', label: $localize`Add expense`, icon: 'ri-arrow-right-up-line', link: TransactionRequestRoute.Expense(id), right },
      { type: 'income', label: $localize`Add income`, icon: 'ri-arrow-left-down-line', link: TransactionRequestRoute.Income(id), right },
    ];
  }

  async addServiceFee(request: MaintenanceRequest): Promise<void> {
    // This amount is only for the words of the dialog. It is worked out by the same helper as the
    // reminder on the request's page, so both show the same figure.
    const amount = this.currencyService.getAmount(MaintenanceServiceFeeHelper.getAmount(request), request.property?.currency);
    await this.confirmAction.run({
      title: $localize`Service fee`,
      description: $localize`The owners of this property get an invoice for ${amount}:amount:.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Create`,
      btnConfirmColor: 'primary',
      success: $localize`Invoice has been created`,
      // Wrapped in a function, so that building these options does not start the charge yet. Only
      // the id goes out, not the amount shown above.
      send: () => this.landlordMaintenanceApi.addServiceFee(request.id),
    });
  }
}

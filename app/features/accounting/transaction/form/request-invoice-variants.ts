/*
 * Describes invoices that belong to a maintenance request: income, expense, a clone of either, and
 * what a service pro bills. Each variant has a `find` that gives the form its pattern.
 * `forRequest` makes an empty one from the request in the address, whereas the clone loads an
 * invoice first and then its request. Both pass the request through `placeOf`, so the `id` of the
 * pattern is that of the request, and `place` in `common` can build its link from it.
 */
import { inject } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import type { MaintenanceRequest } from '@app/features/maintenance/api/maintenance';
import { MaintenanceRoute, maintenanceList } from '@app/features/maintenance/api/maintenance-route';
import { MaintenanceApi } from '@app/features/maintenance/api/maintenance.api';
import { map, switchMap } from 'rxjs';
import { TransactionAccount as Account, TransactionAccountSection as Section } from '../api/transaction-account';
import { TransactionItemQuery } from '../api/transaction-queries';
import { transactionList } from '../api/transaction-route';
import { TransactionCategory as Category } from '../api/transaction-terms';
import { TransactionApi } from '../api/transaction.api';
import { LandlordTransactionApi, ProfessionalTransactionApi } from '../api/transaction-write.api';
import type { InvoiceSource, InvoiceVariant, InvoiceVariants } from './invoice-variant';
import { invoices, payeeTexts, payerTexts } from './invoice-variants';

/** What the form shows of the request, and what the invoice takes over. */
const asked = {
  fields: {
    maintenance_request: ['category_id', 'landlord_id', 'original_id', 'property_id'],
    property: ['currency', 'name', 'type'],
    units: ['name'],
    userClient: ['name'],
  },
  include: ['client', 'property', 'unit'],
} satisfies Parameters<MaintenanceApi['getItem']>[1];

/** Known by the number of the request, to whose page it leads. */
const placeOf = (request: MaintenanceRequest) => ({
  id: request.id,
  item_id: Number(request.id),
  property_id: request.property_id,
  unit_id: Number(request.unit?.id) || null,
  ...(request.property && { currency: request.property.currency }),
  request,
});

/** An empty invoice for the request of the address. */
const forRequest = (sectionOf: (request: MaintenanceRequest) => Section, accounts?: Partial<Record<Section, Account>>) => () => {
  // Injected in the outer function, which runs in an injection context; the inner one is called
  // with an id later and just uses the service.
  const maintenanceApi = inject(MaintenanceApi);
  return (id: string) =>
    maintenanceApi.getItem(id, asked).pipe(
      map((request) => {
        // The section decides the rest. A service pro's request with a `landlord_id` gives the
        // property expense section, the category expense and the account for pro services; without
        // one it is property income, the category income and the account for maintenance repairs.
        // `requestIncome` and `requestExpense` pass no accounts, so theirs starts as null.
        const section = sectionOf(request);
        // A request with id '42' and no unit gives an `item_id` of 42 and a `unit_id` of null,
        // because the NaN from the missing unit falls through to null. The currency is set only if
        // the request has a property.
        return {
          ...placeOf(request),
          account_id: accounts?.[section] ?? null,
          amount: null,
          category: section === Section.PropertyExpense ? Category.Expense : Category.Income,
          client: request.client,
          details: null,
          files: [],
          is_public: true,
          meta: { account_section: section },
        } as InvoiceSource;
      }),
    );
};

/**
 * Spread first in each variant below, so that one can still replace a part, as
 * `professionalInvoice` does with `list`.
 */
const common = {
  done: invoices.done,
  list: transactionList,
  link: MaintenanceRoute.View,
  // The request is there because each `find` in these variants adds it through `placeOf`. The name
  // and the link use different numbers: a request with id 42 and `original_id` 7 is called #7 but
  // opens by 42.
  place: ({ id, request }: InvoiceSource) => ({ name: `#${request!.original_id}`, link: MaintenanceRoute.View(id) }),
};

/**
 * Also the base of `expense` and of the service pro's invoice, so a field added here appears in
 * `expense` as well, but not in the latter, which lists its own.
 */
const income: InvoiceVariant = {
  ...payerTexts,
  page: { heading: $localize`Add income`, hint: $localize`What somebody pays you for this request.` },
  category: Category.Income,
  sections: [{ section: Section.PropertyIncome, api: LandlordTransactionApi }],
  payers: [UserClientRole.Tenant, UserClientRole.Professional, UserClientRole.Client],
  fields: ['is_public', 'paid', 'request'],
};

/**
 * Takes only `fields` from `income`; everything else is replaced after the spread.
 */
const expense: InvoiceVariant = {
  ...income,
  ...payeeTexts,
  page: { heading: $localize`Add expense`, hint: $localize`What this request costs you, such as work or material.` },
  category: Category.Expense,
  sections: [{ section: Section.PropertyExpense, api: LandlordTransactionApi }],
  payers: [UserClientRole.Professional, UserClientRole.Tenant, UserClientRole.Client],
};

/**
 * The section is fixed, whatever the request holds, because the address has already said that it
 * is income.
 */
export const requestIncome: InvoiceVariants = { ...common, income, find: forRequest(() => Section.PropertyIncome) };
export const requestExpense: InvoiceVariants = { ...common, expense, find: forRequest(() => Section.PropertyExpense) };

/**
 * Has both sides, as the category of the invoice that is cloned picks one of them.
 */
export const requestClone: InvoiceVariants = {
  ...common,
  income,
  expense,
  clone: { heading: $localize`Transaction clone`, crumb: $localize`Transactions clone`, hint: invoices.clone.hint },
  // Both services are injected up front, since the second call happens only after the first has
  // answered, long past the injection context.
  find: () => {
    const [maintenanceApi, transactionApi] = [inject(MaintenanceApi), inject(TransactionApi)];
    // The invoice comes first because its `item_id` names the request. `placeOf` is spread last
    // and wins: cloning invoice 90 of request 42 gives an `id` of 42, while the amount, account
    // and description stay those of invoice 90.
    return (id) =>
      transactionApi
        .getItem(id, new TransactionItemQuery())
        .pipe(
          switchMap((source) =>
            maintenanceApi.getItem(source.item_id!, asked).pipe(map((request) => ({ ...source, ...placeOf(request) }))),
          ),
        );
  },
};

/** Service pros bill whoever they have worked for. A landlord finds it among the expenses of the request, other clients hear of it from them. */
export const professionalInvoice: InvoiceVariants = {
  ...common,
  income: {
    ...income,
    page: { heading: $localize`Invoice a client`, hint: $localize`What you ask for this job.` },
    sections: [{ section: Section.PropertyIncome, api: ProfessionalTransactionApi }],
    payers: [],
    fields: ['request'],
  },
  list: maintenanceList,
  find: forRequest(({ landlord_id }) => (landlord_id ? Section.PropertyExpense : Section.PropertyIncome), {
    [Section.PropertyExpense]: Account.ExpenseProServices,
    [Section.PropertyIncome]: Account.IncomeMaintenanceRepairs,
  }),
};

/*
 * Routes of an open report: a parent state takes the report's id from the URL, and two child
 * states show the statement and the registry inside it. Opening the parent alone redirects to the
 * statement. Each child adds the URL part and the params of its own filter, so what is filtered
 * can be read back from the address.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { reconciliationAccess } from '../reconciliation-access';
import { registryFilter } from '../registry/registry.filter';
import { statementFilter } from '../review/statement.filter';
import { ReconciliationReportComponent } from './reconciliation-report.component';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'reconciliation_report',
    parent: 'app.root',
    url: '/reconciliation/report/:id',
    redirectTo: 'reconciliation_report.statement',
    component: ReconciliationReportComponent,
    ...reconciliationAccess,
  },
  {
    name: 'reconciliation_report.statement',
    url: `/statement${statementFilter.url}`,
    params: statementFilter.params,
    // The component is imported only when its tab is needed, so neither tab loads the code of the
    // other.
    loadComponent: () =>
      import('../review/reconciliation-report-statement.component').then((file) => file.ReconciliationReportStatementComponent),
  },
  {
    name: 'reconciliation_report.registry',
    url: `/registry${registryFilter.url}`,
    params: registryFilter.params,
    loadComponent: () =>
      import('../registry/reconciliation-report-registry.component').then((file) => file.ReconciliationReportRegistryComponent),
  },
];

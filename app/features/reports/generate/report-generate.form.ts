/*
 * Holds the choices of a report page in two groups that together make up one flat record. The
 * constructor joins the groups under `formGroup` and ties three controls to the ones they depend
 * on. A change of category, property or tenant thus clears its sub-category, unit or lease, and
 * `values` reads both groups once that has happened.
 */
import { FormControl, FormGroup } from '@angular/forms';
import type { DateRange } from '@app/ui/forms/dates/date-range.helper';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { ReportGroupByType, ReportValues } from '../api/report-filters';

type Id = FormControl<number | null>;
const id = (): Id => new FormControl<number | null>(null);
const choice = () => new FormControl<string | null>(null);

/** What depends on another choice is given up with it, or it would go on as a filter that nobody sees. */
const dependents = { category_id: 'sub_category_id', property_id: 'unit_id', tenant_id: 'lease_id' } as const;

/** `main` chooses the rows, `optional` how they are shown. */
export class ReportGenerateForm extends FormModel {
  override readonly formGroup;
  readonly main = new FormGroup({
    date: new FormControl<DateRange | null>(null),
    accounting_type: new FormControl<ReportValues['accounting_type'] | null>(null),
    property_id: id(),
    unit_id: id(),
    owner_id: id(),
    provider_id: id(),
    tenant_id: id(),
    lease_id: id(),
    active_leases: new FormControl<boolean | null>(null),
    category_id: id(),
    sub_category_id: id(),
    role: choice(),
    listing_id: choice(),
    professional_id: choice(),
    priority: choice(),
    status: choice(),
    include_hidden_invoices: new FormControl<boolean | null>(null),
    schedule_e: new FormControl<boolean | null>(null),
  });
  readonly optional = new FormGroup({
    optional_columns: new FormControl<Record<string, boolean>>({}, { nonNullable: true }),
    group_by: new FormControl(false, { nonNullable: true }),
    group_by_type: new FormControl<ReportGroupByType | null>(null),
  });

  constructor() {
    super();
    this.formGroup = new FormGroup({ main: this.main, optional: this.optional });
    for (const [name, dependent] of Object.entries(dependents)) {
      // Clearing is silent, and it runs before the group itself announces the change, so listeners
      // on the group hear once and already see the null. Setting several values at once goes
      // through their keys in order: a `unit_id` given before its `property_id` would be cleared
      // again.
      this.main.get(name)!.valueChanges.subscribe(() => this.main.controls[dependent].setValue(null, { emitEvent: false }));
    }
  }

  /** As one record, without what a kind doesn't ask for. */
  get values(): ReportValues {
    const all = { ...this.main.getRawValue(), ...this.optional.getRawValue() };
    // Null alone is dropped; `false` and an empty record stay. A fresh form with property 102
    // gives `{ property_id: 102, optional_columns: {}, group_by: false }`.
    return Object.fromEntries(Object.entries(all).filter(([, value]) => value !== null)) as ReportValues;
  }
}

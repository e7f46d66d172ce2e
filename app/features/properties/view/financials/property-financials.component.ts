/*
 * Shows and edits the insurances, loans and purchase records of a property. They are not expected
 * with the property at first: while `insurances` is missing, the template shows a record page
 * whose load dispatches a fetch to the store. The result comes back through the store's property,
 * and saving goes to the API first and then repeats the fetch.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportRoute } from '@app/features/reports/api/report-route';
import { ReportType } from '@app/features/reports/api/report-type';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { Store } from '@ngxs/store';
import { firstValueFrom } from 'rxjs';
import type { Loan } from '../../api/home-records';
import type { Property } from '../../api/property';
import { PropertyApi } from '../../api/property.api';
import { FetchPropertyFinancials, PropertyState } from '../property.state';
import { insuranceKind, loanKind, purchaseKind } from '../records/financial-kinds';
import { HomeRecordsComponent } from '../records/home-records.component';

@Component({
  selector: 'property-financials',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeRecordsComponent, RecordShareComponent],
  template: `
    @if (property().insurances) {
      <div class="view-sections">
        <home-records [currency]="property().currency" [kind]="insuranceKind" [records]="property().insurances ?? []" [save]="save" />
        <home-records
          [currency]="property().currency"
          [kind]="loanKind"
          [more]="toAmortization"
          [records]="property().loans ?? []"
          [save]="save"
        />
        <home-records
          [currency]="property().currency"
          [kind]="purchaseKind"
          [more]="toDepreciation"
          [records]="property().purchase ?? []"
          [save]="save"
        />
      </div>
    } @else {
      <record-share [page]="page" />
    }
  `,
})
export class PropertyFinancialsComponent {
  readonly property = input.required<Property>();

  /**
   * The kinds are handed to the same `home-records` component three times; each tells it which
   * sort of record it deals with.
   */
  protected readonly insuranceKind = insuranceKind;
  protected readonly loanKind = loanKind;
  protected readonly purchaseKind = purchaseKind;

  /**
   * A signal, so the report links follow the permission when it is read inside a template or
   * another reactive context.
   */
  private readonly isReportOpen = permissionSignal({ section: PermissionSection.Reports, action: PermissionAction.View });
  private readonly propertyApi = inject(PropertyApi);
  private readonly store = inject(Store);
  /**
   * Emits no property itself: the data lands in the store, and `page` watches it there through
   * `held`.
   */
  private readonly load = (id: string) => this.store.dispatch(new FetchPropertyFinancials(id));
  /**
   * Reads `load` and `store` while it is being built, so both have to be declared above it.
   */
  protected readonly page = new RecordPage({ load: this.load, held: this.store.selectSignal(PropertyState.property) });
  /**
   * Called with a loan, since the amortization report is for one loan: property 101 and loan 5
   * give a query of `property_id=101&loan_id=5`. As an arrow function it keeps `this` when the
   * template passes it on.
   */
  protected readonly toAmortization = ({ id }: Loan): Fact[] => [
    {
      label: $localize`Repayment`,
      value: reportTypeI18n[ReportType.Amortization],
      link: `${ReportRoute.Amortization}?property_id=${this.property().id}&loan_id=${id}`,
      isShown: this.isReportOpen(),
    },
  ];
  /**
   * Takes no record, because the depreciation report is asked for the property as a whole.
   */
  protected readonly toDepreciation = (): Fact[] => [
    {
      label: $localize`Depreciation by year`,
      value: reportTypeI18n[ReportType.Depreciation],
      link: `${ReportRoute.Depreciation}?property_id=${this.property().id}`,
      isShown: this.isReportOpen(),
    },
  ];
  /**
   * Resolves only after the fetch is done, so a caller that waits for it finds the store up to
   * date. If the update fails, the fetch is not sent and the rejection goes to the caller.
   */
  protected readonly save = async (changes: object) => {
    // All three record lists save through this one call, so `changes` has to say which of them it
    // is about.
    await this.propertyApi.updateFinancials(this.property().id, changes);
    // New records have got their ids.
    await firstValueFrom(this.load(this.property().id));
  };
}

/*
 * Lists the screenings of one landlord in a modal. The caller passes the landlord's id, the name
 * for the title and the filter, which goes out as the query so that the list matches the figures
 * it was opened from. The backend answers with a bare array, and load wraps it in the shape that
 * ListPage expects.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { screeningPackageI18n } from '@app/features/screening/api/screening-package-labels';
import type { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { Currency } from '@app/ui/services/currency/currency.options';
import { map } from 'rxjs';

/**
 * The price is stored with the sale itself and is shown in US dollars, whatever the package costs
 * now.
 */
interface SoldScreening {
  id: number;
  package_type: ScreeningPackageType;
  price: number;
  tenant_email: string;
  created_at: string;
}

/** What a landlord has ordered, at the price of that time. */
@Component({
  selector: 'screening-orders-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, ModalModule],
  template: `
    <modal size="lg">
      <modal-title>{{ modalRef.data.name }}</modal-title>
      <modal-body><list-rows [list]="list" [texts]="texts" /></modal-body>
    </modal>
  `,
})
export class ScreeningOrdersModalComponent extends ModalBase<{ id: number; name: string; filter: object }> {
  private readonly apiService = inject(ApiService);

  protected readonly texts = { empty: $localize`No screenings`, failed: $localize`The screenings could not be loaded` };
  /**
   * isWhole goes with the load below, which fetches all rows in one request and takes no notice of
   * a page number.
   */
  protected readonly list = new ListPage<SoldScreening>({
    isWhole: true,
    load: () => {
      // Read when the list loads and not when the field is set, so the modal's data has to be in
      // place by then.
      const { id, filter } = this.modalRef.data;
      return this.apiService.get<{ screenings_by_landlord: SoldScreening[] }>(`/admin/stats/screenings/${id}`, { params: filter }).pipe(
        map(({ screenings_by_landlord: list }) => {
          const { length: total } = list;
          // Describes the array as one full page: 3 screenings give per_page, count and total of 3
          // on page 1 of 1. An empty array gives 0 for these three and still one page.
          return { list, pagination: { current_page: 1, per_page: total, count: total, total, total_pages: 1 } };
        }),
      );
    },
    table: {
      columns: [
        { title: $localize`Package`, text: ({ package_type }) => screeningPackageI18n[package_type] },
        { title: $localize`Price`, key: 'price', amount: ({ price }) => ({ amount: price, currency: Currency.USA }) },
        {
          title: $localize`Tenant`,
          key: 'tenant',
          cell: drawnBy(EmailComponent, (sold: SoldScreening) => ({ value: sold.tenant_email })),
          width: '2fr',
        },
        { title: $localize`Date`, key: 'date', moment: ({ created_at }) => created_at },
      ],
    },
  });
}

import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { Store } from '@ngxs/store';
import { firstValueFrom } from 'rxjs';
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
        <home-records [currency]="property().currency" [kind]="loanKind" [records]="property().loans ?? []" [save]="save" />
        <home-records [currency]="property().currency" [kind]="purchaseKind" [records]="property().purchase ?? []" [save]="save" />
      </div>
    } @else {
      <record-share [page]="page" />
    }
  `,
})
export class PropertyFinancialsComponent {
  readonly property = input.required<Property>();

  protected readonly insuranceKind = insuranceKind;
  protected readonly loanKind = loanKind;
  protected readonly purchaseKind = purchaseKind;

  private readonly propertyApi = inject(PropertyApi);
  private readonly store = inject(Store);
  private readonly load = (id: string) => this.store.dispatch(new FetchPropertyFinancials(id));
  protected readonly page = new RecordPage({ load: this.load, held: this.store.selectSignal(PropertyState.property) });
  protected readonly save = async (changes: object) => {
    await this.propertyApi.updateFinancials(this.property().id, changes);
    // New records have got their ids.
    await firstValueFrom(this.load(this.property().id));
  };
}

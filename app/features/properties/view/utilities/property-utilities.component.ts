/*
 * Shows a property's providers together with its default maintenance assignee, and the
 * responsibility panel if the property has a `unitSingle`. The whole view waits for `providers` to
 * be set on the property; until then a record page stands in, whose loader dispatches the fetch.
 * Saving sends the changes to the API and then dispatches the same fetch.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { Store } from '@ngxs/store';
import { firstValueFrom } from 'rxjs';
import type { Property } from '../../api/property';
import { PropertyApi } from '../../api/property.api';
import { UnitResponsibilityComponent } from '../panels/unit-responsibility.component';
import { FetchPropertyProviders, PropertyState } from '../property.state';
import { HomeRecordsComponent } from '../records/home-records.component';
import { providerKind } from '../records/provider-kind';
import { PropertyUtilitiesAssigneeComponent } from './property-utilities-assignee.component';

/** Each of several units has payers of its own. */
@Component({
  selector: 'property-utilities',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeRecordsComponent, PropertyUtilitiesAssigneeComponent, RecordShareComponent, UnitResponsibilityComponent],
  template: `
    @if (property().providers; as providers) {
      <div class="view-sections">
        <property-utilities-assignee [property]="property()" />
        @if (property().unitSingle; as unit) {
          <unit-responsibility [unit]="unit" />
        }
        <home-records [currency]="property().currency" [kind]="kind" [records]="providers" [save]="save" />
      </div>
    } @else {
      <record-share [page]="page" />
    }
  `,
})
export class PropertyUtilitiesComponent {
  readonly property = input.required<Property>();

  private readonly propertyApi = inject(PropertyApi);
  private readonly store = inject(Store);
  /**
   * Shared by the record page and `save`. It is declared above `page` because that initializer
   * already reads it.
   */
  private readonly load = (id: string) => this.store.dispatch(new FetchPropertyProviders(id));
  protected readonly kind = providerKind;
  protected readonly page = new RecordPage({ load: this.load, held: this.store.selectSignal(PropertyState.property) });
  /**
   * Handed to the records component as a value, so it is an arrow function that keeps `this`. A
   * rejected update skips the fetch and reaches the caller.
   */
  protected readonly save = async (changes: object) => {
    await this.propertyApi.updateUtilities(this.property().id, changes);
    // Waited for, so that the promise given to the caller settles after the fetch action has
    // finished, not as soon as the update is stored.
    await firstValueFrom(this.load(this.property().id));
  };
}

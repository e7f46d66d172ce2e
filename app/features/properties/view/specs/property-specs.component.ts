/*
 * Shows a property's specs once `paints` is set on it, and a record page until then. The page's
 * loader and the reload after a save dispatch the same fetch action. An empty array of paints
 * would count as loaded.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { Store } from '@ngxs/store';
import { firstValueFrom } from 'rxjs';
import type { Property } from '../../api/property';
import { PropertyApi } from '../../api/property.api';
import { FetchPropertySpecs, PropertyState } from '../property.state';
import { HomeSpecsComponent } from '../records/home-specs.component';

@Component({
  selector: 'property-specs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeSpecsComponent, RecordShareComponent],
  template: `
    @if (property().paints) {
      <home-specs [place]="{ propertyId: property().id }" [reload]="reload" [save]="save" [specs]="property()" />
    } @else {
      <record-share [page]="page" />
    }
  `,
})
export class PropertySpecsComponent {
  readonly property = input.required<Property>();

  private readonly propertyApi = inject(PropertyApi);
  private readonly store = inject(Store);
  /**
   * Has to stand above `page`, whose initializer reads it: fields are set from top to bottom.
   */
  private readonly load = (id: string) => this.store.dispatch(new FetchPropertySpecs(id));
  protected readonly page = new RecordPage({ load: this.load, held: this.store.selectSignal(PropertyState.property) });
  protected readonly reload = () => firstValueFrom(this.load(this.property().id));
  /**
   * An arrow function, since the child receives it as a plain value and `this` must still be the
   * component. If the update fails, the error goes to the caller and nothing is fetched.
   */
  protected readonly save = async (changes: object) => {
    await this.propertyApi.updateSpecs(this.property().id, changes);
    // New records have got their ids.
    await this.reload();
  };
}

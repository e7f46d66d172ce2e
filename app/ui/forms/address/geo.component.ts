import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type OnInit, inject, input } from '@angular/core';
import { type FormGroup, NgControl, ReactiveFormsModule } from '@angular/forms';
import { withoutBar } from '@app/core/http/request-context';
import { type Observable, defer, tap } from 'rxjs';
import { ImageUrlPipe } from '../../services/media/image-url.pipe';
import { ControlAutocompleteListComponent } from '../autocomplete/control-autocomplete-list.component';
import { SuggestControlBase } from '../autocomplete/suggest-control-base';
import { FieldClearComponent } from '../controls/field-clear.component';
import { FieldFrameComponent } from '../controls/field-frame.component';
import { FieldInputDirective } from '../controls/field-input.directive';
import { FieldPopup } from '../controls/field-popup';
import { provideControl } from '../controls/kit-control-base';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { controlPath } from '../frame/control-path';
import { AddressFormatter } from './address-formatter';
import { GeoItemComponent } from './geo-item.component';
import { GeoApi, type GeoPlace, type GeoSuggestion } from './geo.api';
import { MissingControlNameError } from './missing-control-name-error';

/** The street of an address. A chosen suggestion fills the other fields of the form too. */
@Component({
  selector: 'geo',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlAutocompleteListComponent,
    FieldClearComponent,
    FieldFrameComponent,
    FieldInputDirective,
    ImageUrlPipe,
    NgComponentOutlet,
    ReactiveFormsModule,
  ],
  templateUrl: '../autocomplete/suggest-field.html',
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: [FieldPopup, provideControl(() => GeoComponent)],
})
export class GeoComponent extends SuggestControlBase<GeoSuggestion> implements OnInit {
  readonly parentFormGroup = input.required<FormGroup>();
  /** The form's key of the street, where this field is bound to something else. */
  readonly fieldnameAddress = input('');
  /** The form's key of the postal code, unless it is `zip` or `postal_code`. */
  readonly fieldnameZip = input('');
  /** What narrows the search, such as a country. */
  readonly params = input<object>();

  protected readonly item = GeoItemComponent;
  protected readonly listLabel = $localize`Addresses`;
  private readonly geoApi = inject(GeoApi);
  /** One search, from its first letter to the chosen address. */
  private sessiontoken = crypto.randomUUID();

  ngOnInit(): void {
    const bound = this.injector.get(NgControl, null, { self: true, optional: true });
    if (!this.name() && !bound?.name && !controlPath(bound?.control)) {
      throw new MissingControlNameError();
    }
  }

  protected override parse(text: string): string {
    return text.trim();
  }

  protected override search(query: string): Observable<GeoSuggestion[]> {
    const params = { ...this.params(), query, sessiontoken: this.sessiontoken };
    return defer(() => this.geoApi.autocomplete({ params, context: withoutBar() }));
  }

  protected override choose({ place_id }: GeoSuggestion): Observable<unknown> {
    const params = { place_id, sessiontoken: this.sessiontoken };
    this.sessiontoken = crypto.randomUUID();
    return defer(() => this.geoApi.getPlace({ params })).pipe(tap((place) => this.fill(place)));
  }

  /** What a place lacks, such as a postal code, becomes empty: nothing of the address before may stay. */
  private fill(place: Partial<GeoPlace>): void {
    const { locality = '', state_code = '', postal_code = '', country_code = '', county = '', viewport } = place;
    const street = [place.street_number, place.street_name].filter(Boolean).join(' ');
    if (!street) {
      return;
    }
    this.writeValue(street);
    this.onChange(street);
    const address = { city: locality, state: state_code, zip: postal_code, country: country_code, county };
    // A form takes the keys that it has.
    this.parentFormGroup().patchValue({
      ...address,
      postal_code,
      viewport_coordinates: viewport ? [viewport.west, viewport.south, viewport.east, viewport.north] : null,
      formatted_address: AddressFormatter.getFormatted({ ...address, street_address: street }),
      ...(this.fieldnameAddress() && { [this.fieldnameAddress()]: street }),
      ...(this.fieldnameZip() && { [this.fieldnameZip()]: postal_code }),
    });
  }
}

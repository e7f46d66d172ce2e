/*
 * Holds the form of a key together with the functions that fill it, save it and say where to go
 * next. The `page` input tells the two cases apart: with a loaded record the key is updated,
 * without one it is created. `read` turns a key into form values, and `save` turns the entered
 * values back into the body of a request.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { FormPageComponent, FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import { type PropertyKey, PropertyKeyAssignmentStatus } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';
import { PropertyKeyRoute } from '../../api/property-route';
import { PropertyGroupMultiDirective } from '../../pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '../../pickers/property-group.component';
import { PropertySelectComponent } from '../../pickers/property-select.component';
import { UnitSelectComponent } from '../../pickers/unit-select.component';
import { chosenPlace } from '../../shared/place.controls';
import { PropertyKeyForm } from './property-key.form';

/** Adds a key, or changes the one that the page has loaded. */
@Component({
  selector: 'property-key-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormPageComponent,
    FormSectionComponent,
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    UnitSelectComponent,
    UploadImageComponent,
    VellumEditorComponent,
  ],
  templateUrl: './property-key-add.component.html',
})
export class PropertyKeyAddComponent {
  /**
   * Left out when a key is added. The links and `save` all depend on it.
   */
  readonly page = input<RecordPage<PropertyKey>>();

  private readonly propertyKeyApi = inject(PropertyKeyApi);
  protected readonly imageType = ImageType.PropertyKeyImg;
  protected readonly sizes = [ImageSize.Tiny, ImageSize.Size_150x150, ImageSize.Size_70x70];
  protected readonly types = transMapper(propertyKeyTypeI18n);
  protected readonly texts = {
    add: $localize`Create key`,
    added: $localize`Key has been created`,
    edit: $localize`Edit key`,
    edited: $localize`Changes have been saved`,
  };
  protected readonly listLink = PropertyKeyRoute.List;
  /**
   * Built without a key, so it starts from the defaults of PropertyKeyForm.
   */
  protected readonly form = new PropertyKeyForm().formGroup;
  /**
   * Undefined while there is no record, since a key that doesn't exist yet has no view to return
   * to.
   */
  protected readonly cancelLink = computed(() => {
    const key = this.page()?.record();
    return key && PropertyKeyRoute.View(key.id);
  });

  /**
   * A second, short-lived PropertyKeyForm does the mapping, so control names and defaults are laid
   * down in one place for the empty form and for a loaded key. A key without a name, for example,
   * reads as an empty string.
   */
  protected readonly read = (key: PropertyKey) => new PropertyKeyForm(key).formGroup.getRawValue();
  protected readonly save = (entered: Entered<typeof this.form>) => {
    // The place and the type are taken out because the body needs them in another form; the rest
    // goes in as entered.
    const { property_id, unit_id, type, ...key } = entered;
    // chosenPlace turns the two ids into the place that the body carries, so property_id and
    // unit_id don't appear in it by way of `key`. The assertion on the type relies on its required
    // validator.
    const body = { ...key, type: type!, ...chosenPlace({ property_id, unit_id }) };
    // Read at the time of saving, so it is the record that the page holds then.
    const id = this.page()?.record()?.id;
    return id ? this.propertyKeyApi.update(id, body) : this.propertyKeyApi.create(body);
  };
  /** The list shows assigned keys, unless it is asked for the free ones. */
  protected readonly doneLink = ({ id, property }: PropertyKey) => {
    // After an edit the key's own view opens. The rest concerns a new key: one with a property
    // goes to the plain list, one without needs the filter, or it would be missing from the list
    // that opens.
    if (this.page()) return PropertyKeyRoute.View(id);
    return property ? PropertyKeyRoute.List : `${PropertyKeyRoute.List}?assignment_status=${PropertyKeyAssignmentStatus.Unassigned}`;
  };
}

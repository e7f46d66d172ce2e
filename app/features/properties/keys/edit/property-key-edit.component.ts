/*
 * Connects the form of a key to a FormPage, which is told how to load a key, how to read it into
 * the form and where to go afterwards. `save` asks the page for an id: with one it updates that
 * key, without one it creates a key. Before that, the constructor fills in the place that
 * askedPlace supplies, so a new key can start out at a given property.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { PropertyKeyApi } from '../../api/property-key.api';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';
import { PropertyKeyRoute, keyList } from '../../api/property-route';
import { PropertyGroupMultiDirective } from '../../pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '../../pickers/property-group.component';
import { PropertySelectComponent } from '../../pickers/property-select.component';
import { PropertySelectCreateDirective } from '../../pickers/property-select-create.directive';
import { UnitSelectComponent } from '../../pickers/unit-select.component';
import { askedPlace, chosenPlace, listWith } from '../../shared/place.controls';
import { PropertyKeyForm } from './property-key.form';

/** Adds a key, or changes the one that the address names. */
@Component({
  selector: 'property-key-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormPageModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    UnitSelectComponent,
    UploadImageComponent,
    VellumEditorComponent,
  ],
  templateUrl: './property-key-edit.component.html',
})
export class PropertyKeyEditComponent {
  private readonly propertyKeyApi = inject(PropertyKeyApi);
  protected readonly imageType = ImageType.PropertyKeyImg;
  protected readonly sizes = [ImageSize.Tiny, ImageSize.Size_150x150, ImageSize.Size_70x70];
  protected readonly types = transMapper(propertyKeyTypeI18n);
  /**
   * Declared before `page`, whose callbacks read it, and shared by `save` and the constructor.
   */
  protected readonly form = new PropertyKeyForm().formGroup;
  protected readonly page = new FormPage({
    // The image, the unit and the property are requested along with the key, because the form
    // covers them too.
    load: (id) => this.propertyKeyApi.getItem(id, { include: ['avatar', 'unit', 'property'] }),
    list: keyList,
    link: ({ id }) => PropertyKeyRoute.View(id),
    name: ({ keyname }) => keyname,
    // Evaluated when it is called, so it follows the place in the form at that moment. A key added
    // at property 101 leads to `/keys?property_id=101`, one without a property to
    // `/keys?assignment_status=unassigned`.
    next: () => listWith(keyList.link, this.form.value),
    add: { heading: $localize`Add key`, done: $localize`Key has been created` },
    edit: { heading: $localize`Edit key` },
    // Passes the loaded key through the same model as the empty form, so both have the same
    // controls and defaults.
    read: (key) => new PropertyKeyForm(key).formGroup.getRawValue(),
    waitsForChange: true,
  });

  protected readonly save = (entered: Entered<typeof this.form>) => {
    // Splits off what can't be sent as entered: the two ids of the place, and the type, which may
    // be null in the form.
    const { property_id, unit_id, type, ...key } = entered;
    // The type's assertion needs a valid form. The ids reach the host only through chosenPlace.
    const body = { ...key, type: type!, ...chosenPlace({ property_id, unit_id }) };
    // Decides between the two requests: no id means that the key is new.
    const id = this.page.id();
    return id ? this.propertyKeyApi.update(id, body) : this.propertyKeyApi.create(body);
  };

  constructor() {
    // Fields are initialised before the constructor body, so the form exists by now. patchValue
    // sets just the controls that askedPlace names and leaves the other defaults alone.
    this.form.patchValue(askedPlace());
  }
}

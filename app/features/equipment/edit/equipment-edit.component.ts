/*
 * Runs one form page for both adding and changing equipment; whether the page has an id decides
 * which request is sent. FormPage gets the loading, links and texts, and turns a loaded record
 * into form values through read. On the way back, save folds the two category fields into one id
 * and the place fields into what chosenPlace makes of them. The form is a single instance that
 * page, save and the constructor share.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { askedPlace, chosenPlace, listWith } from '@app/features/properties/shared/place.controls';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { FileOther } from '@app/ui/services/media/file-other';
import { ImageType } from '@app/ui/services/media/image-type';
import { EquipmentApi } from '../api/equipment.api';
import { EquipmentRoute, equipmentList } from '../api/equipment-route';
import { EquipmentCategorySelectComponent } from '../category/equipment-category-select.component';
import { chosenCategory } from '../category/equipment-category.controls';
import { EquipmentForm } from './equipment.form';

/** Adds a piece of equipment, or changes the one that the address names. */
@Component({
  selector: 'equipment-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    EquipmentCategorySelectComponent,
    FormPageModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    UnitSelectComponent,
    UploadFilesComponent,
    UploadImageComponent,
    VellumEditorComponent,
  ],
  templateUrl: './equipment-edit.component.html',
})
export class EquipmentEditComponent {
  private readonly equipmentApi = inject(EquipmentApi);
  private readonly userService = inject(UserService);
  /** For what belongs to no property. */
  protected readonly ownCurrency = computed(() => this.userService.master().currency);
  protected readonly imageType = ImageType.PropertyEquipmentAva;
  protected readonly fileType = FileOther.PropertyFile;
  /**
   * Lives as long as the component. It starts without a record; the values of a loaded one come
   * from read below.
   */
  protected readonly form = new EquipmentForm().formGroup;
  /**
   * Follows the control as a signal, so that readers need no subscription of their own.
   */
  protected readonly installed = controlValueSignal(this.form.controls.install_date);
  protected readonly page = new FormPage({
    // Names the related records that the form has fields for. One that is missing from the answer
    // would open its field empty, and save sends avatar and files as they stand in the form.
    load: (id) => this.equipmentApi.getItem(id, { include: ['avatar', 'files', 'unit', 'property'] }),
    list: equipmentList,
    link: ({ id }) => EquipmentRoute.View(id),
    name: ({ make }) => make,
    // A function, so that the form is read when the link is wanted and not while the page is being
    // built.
    next: () => listWith(equipmentList.link, this.form.value),
    add: {
      heading: $localize`Add equipment`,
      hint: $localize`Category and brand are enough to begin. The rest can follow later.`,
      done: $localize`Equipment has been created`,
    },
    edit: { heading: $localize`Edit equipment` },
    // Builds a second form just to reuse its mapping from record to controls, defaults included.
    // It has to be getRawValue: a lifetime warranty disables the expiration date, and value would
    // leave that key out.
    read: (equipment) => new EquipmentForm(equipment).formGroup.getRawValue(),
  });

  /**
   * Splits off the four picker fields, which the request does not carry under these names. The
   * other fields go out as they are called in the form, so a control added to EquipmentForm
   * reaches the request without a change here.
   */
  protected readonly save = (entered: Entered<typeof this.form>) => {
    const { main_category_id, sub_category_id, property_id, unit_id, ...equipment } = entered;
    // The order matters: the spread comes first, so that the expiration date after it wins. With a
    // lifetime warranty, a date of 2026-03-31 still held by the form is sent as null.
    const body = {
      ...equipment,
      category_id: chosenCategory({ main_category_id, sub_category_id }),
      warranty_expiration_date: equipment.life_time_warranty ? null : equipment.warranty_expiration_date,
      ...chosenPlace({ property_id, unit_id }),
    };
    // Without an id the page is adding, and the same body goes to create instead of update.
    const id = this.page.id();
    return id ? this.equipmentApi.update(id, body) : this.equipmentApi.create(body);
  };

  /**
   * Runs after the fields are initialised, so the form is there. patchValue changes just the
   * controls that askedPlace names and leaves the other defaults alone.
   */
  constructor() {
    this.form.patchValue(askedPlace());
  }
}

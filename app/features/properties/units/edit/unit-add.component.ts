/*
 * Holds the form for a unit and saves it, either as a new one or as a change to the record of the
 * `page` passed in. The property comes from that record, or else is loaded by the id that stands
 * in the form. After saving, the id in the answer and the property in the form make up the link to
 * the unit, and a new unit is greeted with a dialog of the action service.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { ImageType } from '@app/ui/services/media/image-type';
import { EMPTY, catchError, filter, startWith, switchMap } from 'rxjs';
import { PropertyApi } from '../../api/property.api';
import { PropertyUnitRoute } from '../../api/property-route';
import { PropertyType } from '../../api/property-terms';
import type { Unit } from '../../api/unit';
import { UnitApi } from '../../api/unit.api';
import { PropertyEditGalleryComponent } from '../../forms/property-edit-gallery.component';
import { UnitActionService } from '../../forms/unit-action.service';
import { UnitEditFormComponent } from '../../forms/unit-edit-form.component';
import { UnitPageFormModel } from '../../forms/unit-page-form.model';
import { PropertySelectCreateDirective } from '../../pickers/property-select-create.directive';
import { PropertySelectComponent } from '../../pickers/property-select.component';

/** Adds a unit to a property, which is chosen here unless the address names it, or changes one. */
@Component({
  selector: 'unit-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormPageComponent,
    PicklineFormsModule,
    PropertyEditGalleryComponent,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    UnitEditFormComponent,
  ],
  templateUrl: './unit-add.component.html',
})
export class UnitAddComponent {
  /**
   * Left out when a unit is added. Whatever differs between adding and changing is decided by it.
   */
  readonly page = input<RecordPage<Unit>>();

  private readonly propertyApi = inject(PropertyApi);
  private readonly unitActionService = inject(UnitActionService);
  private readonly unitApi = inject(UnitApi);

  /**
   * A template reaches only members of its class, so the enum is repeated as one.
   */
  protected readonly ImageType = ImageType;
  protected readonly texts = { add: $localize`Add unit`, edit: $localize`Edit unit` };
  protected readonly listLink = PropertyUnitRoute.List;
  protected readonly several = { type: PropertyType.Multi };

  /** Its name is asked for: there may be a "1" already. */
  protected readonly form = new UnitPageFormModel({ property_id: inject(HybridActivatedRoute).snapshot.params['property_id'], name: '' })
    .formGroup;

  /**
   * `valueChanges` tells only of later changes, so `startWith` brings in the id from the address.
   * `switchMap` drops the answer for a property that is no longer the chosen one. The error is
   * caught inside it, so that a failed request ends only itself and the next choice still loads.
   */
  private readonly chosen = toSignal(
    this.form.controls.property_id.valueChanges.pipe(
      startWith(this.form.value.property_id),
      filter((id) => !!id && !this.page()),
      switchMap((id) => this.propertyApi.getItem(id!).pipe(catchError(() => EMPTY))),
    ),
  );
  protected readonly property = computed(() => this.page()?.record()?.property ?? this.chosen());
  /**
   * Undefined as long as there is no record, so adding gets no link to a unit from here.
   */
  protected readonly cancelLink = computed(() => {
    const unit = this.page()?.record();
    return unit && PropertyUnitRoute.View(unit.property.id, unit.id);
  });

  /**
   * The form knows the property by its id alone: a unit 12 with `property: { id: 5 }` is read as
   * id 12 with `property_id: 5`.
   */
  protected readonly read = ({ property, ...unit }: Unit) => ({ ...unit, property_id: property.id });
  /**
   * The id of the record decides between update and create; the entered values go to either as
   * they are.
   */
  protected readonly save = (entered: Entered<typeof this.form>) => {
    const id = this.page()?.record()?.id;
    return id ? this.unitApi.update(id, entered) : this.unitApi.create(entered);
  };
  /**
   * Only the id is taken from the answer. The property is the one in the form, which must have
   * been chosen by then.
   */
  protected readonly doneLink = ({ id }: { id: number }) => PropertyUnitRoute.View(this.form.value.property_id!, id);

  protected greet({ id, name }: { id: number; name: string }): void {
    if (!this.page()) this.unitActionService.openWellDone({ propertyID: this.form.value.property_id!, name, unitID: id });
  }
}

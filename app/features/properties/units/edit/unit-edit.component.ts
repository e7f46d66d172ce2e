/*
 * Adds or changes a unit with a `FormPage` that it builds itself. The page loads the record and
 * supplies its name, headings and links, while this class holds the form and the saving. The
 * fields build on each other from top to bottom: the page reads the form, and the chosen property
 * reads both. When a unit is added, its property is loaded by the id in the form; otherwise it
 * comes with the record.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { ImageType } from '@app/ui/services/media/image-type';
import { EMPTY, catchError, filter, startWith, switchMap } from 'rxjs';
import { PropertyApi } from '../../api/property.api';
import { PropertyRoute, PropertyUnitRoute, unitList } from '../../api/property-route';
import { PropertyType } from '../../api/property-terms';
import { PropertyHelper } from '../../api/property.helper';
import { UnitApi } from '../../api/unit.api';
import { PropertyEditGalleryComponent } from '../../forms/property-edit-gallery.component';
import { UnitActionService } from '../../forms/unit-action.service';
import { UnitEditFormComponent } from '../../forms/unit-edit-form.component';
import { onlyUnitsElsewhere } from '../only-units-elsewhere';
import { UnitPageFormModel } from '../../forms/unit-page-form.model';
import { PropertySelectCreateDirective } from '../../pickers/property-select-create.directive';
import { PropertySelectComponent } from '../../pickers/property-select.component';

/** Adds a unit to a property, which is chosen here unless the address names it, or changes one. */
@Component({
  selector: 'unit-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPageModule, PropertyEditGalleryComponent, PropertySelectComponent, PropertySelectCreateDirective, UnitEditFormComponent],
  templateUrl: './unit-edit.component.html',
})
export class UnitEditComponent {
  private readonly propertyApi = inject(PropertyApi);
  private readonly unitActionService = inject(UnitActionService);
  private readonly unitApi = inject(UnitApi);

  protected readonly ImageType = ImageType;
  protected readonly several = { type: PropertyType.Multi };

  /** Its name is asked for: there may be a "1" already. */
  protected readonly form = new UnitPageFormModel({ property_id: inject(HybridActivatedRoute).snapshot.params['property_id'], name: '' })
    .formGroup;

  /**
   * Each loaded unit passes through this operator before the page gets it. It stands above `page`,
   * so that it is already set whenever `load` runs.
   */
  private readonly toProperty = onlyUnitsElsewhere((id) => PropertyRoute.Edit(id));
  protected readonly page = new FormPage({
    // `property` has to be included, because the name, the values for the form and `property`
    // below are all taken from it.
    load: (id) => this.unitApi.getItem(id, { include: ['avatar', 'gallery', 'files', 'property'] }).pipe(this.toProperty),
    list: unitList,
    // Read at the time of the call, so it leads to the property that is in the form then, even if
    // another was chosen meanwhile.
    link: ({ id }) => PropertyUnitRoute.View(this.form.value.property_id!, id),
    name: ({ property, name }) => PropertyHelper.getName(property, name),
    add: { heading: $localize`Add unit` },
    edit: { heading: $localize`Edit unit` },
    // Takes the nested property out and puts its id in, under the name of the form's control.
    read: ({ property, ...unit }) => ({ ...unit, property_id: property.id }),
  });

  /**
   * Has to stay below `page`: `toSignal` subscribes at once, and with an id from the address the
   * filter asks for `page.isEdit` while the class is still being built. An emptied choice doesn't
   * pass the filter, so the property loaded last stays.
   */
  private readonly chosen = toSignal(
    this.form.controls.property_id.valueChanges.pipe(
      startWith(this.form.value.property_id),
      filter((id) => !!id && !this.page.isEdit),
      switchMap((id) => this.propertyApi.getItem(id!).pipe(catchError(() => EMPTY))),
    ),
  );
  /**
   * The record goes first. Until there is one, or when a unit is added, what was loaded for the
   * choice counts, and that is undefined before the first answer.
   */
  protected readonly property = computed(() => this.page.record()?.property ?? this.chosen());
  protected readonly save = (entered: Entered<typeof this.form>) => {
    // Without an id in the page there is nothing to update, and the unit is created.
    const id = this.page.id();
    return id ? this.unitApi.update(id, entered) : this.unitApi.create(entered);
  };
  protected greet({ id, name }: { id: number; name: string }): void {
    // Only for a new unit: a change ends without the dialog.
    if (!this.page.isEdit) this.unitActionService.openWellDone({ propertyID: this.form.value.property_id!, name, unitID: id });
  }
}

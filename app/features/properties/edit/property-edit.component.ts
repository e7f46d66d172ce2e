/*
 * Runs the page on which a property is added or edited. The page object loads the record, renames
 * what the form calls differently and supplies the headings and the links. The form starts out
 * empty in both cases. Saving creates or updates depending on whether the page has an id, and a
 * new property is greeted with a dialog on the page that follows. Once transactions exist, the
 * currency is locked.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { FileOther } from '@app/ui/services/media/file-other';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { PropertyApi, type SavedProperty } from '../api/property.api';
import { PropertyManagementStatusLabels } from '../api/property-labels';
import { PropertyRoute, propertyList } from '../api/property-route';
import { PropertyType } from '../api/property-terms';
import { PropertyEditGalleryComponent } from '../forms/property-edit-gallery.component';
import { MlsFieldComponent } from '../forms/mls-field.component';
import { PropertyEditAmenitiesComponent } from '../shared/property-edit-amenities.component';
import { PropertyForm } from '../forms/property-form.model';
import { PropertyEditActionService } from './property-edit-action.service';
import { PropertyEditMultiComponent } from './property-edit-multi.component';
import { PropertyEditSingleComponent } from './property-edit-single.component';
import { PropertyEditSummaryComponent } from './property-edit-summary.component';

/** Creates a property, or changes the one that the address names. */
@Component({
  selector: 'property-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    ExplanationMessageComponent,
    FormPageModule,
    MlsFieldComponent,
    PropertyEditAmenitiesComponent,
    PropertyEditGalleryComponent,
    PropertyEditMultiComponent,
    PropertyEditSingleComponent,
    PropertyEditSummaryComponent,
    UploadFilesComponent,
  ],
  templateUrl: './property-edit.component.html',
  styles: `
    pickline-switch {
      margin-top: var(--space-4);
    }

    explanation-message {
      margin: calc(-1 * var(--space-3)) 0 var(--space-4);
    }
  `,
})
export class PropertyEditComponent {
  private readonly propertyApi = inject(PropertyApi);
  private readonly propertyEditActionService = inject(PropertyEditActionService);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly currencies = inject(CurrencyService).options;
  protected readonly statuses = transMapper(PropertyManagementStatusLabels);
  protected readonly fileType = FileOther.PropertyFile;
  /**
   * Makes the enum available to the template under its own name.
   */
  protected readonly PropertyType = PropertyType;
  /**
   * This asks about listings, not properties: whoever may add a property isn't thereby allowed to
   * list it.
   */
  protected readonly mayList = permissionSignal({ section: PermissionSection.Listings, action: PermissionAction.Create });

  /**
   * Must stay above the signals below, which take their controls from it while the fields are set
   * in order.
   */
  protected readonly form = new PropertyForm().formGroup;
  protected readonly currency = controlValueSignal(this.form.controls.currency);
  protected readonly type = controlValueSignal(this.form.controls.type);

  protected readonly page = new FormPage({
    // The extra parts are needed further down: meta for the count of units and the booked
    // transactions, unitSingle for the unit's form.
    load: (id) => this.propertyApi.getItem(id, { include: ['avatar', 'files', 'gallery', 'meta', 'unitSingle'] }),
    list: propertyList,
    link: ({ id }) => PropertyRoute.View(id),
    add: { heading: $localize`Add property`, hint: $localize`Name, address and type are enough to begin. The rest can follow later.` },
    edit: {
      heading: $localize`Edit property`,
      // A property Oak House with a count of 3 reads "Oak House has 3 units". For a single unit
      // the hint is empty.
      hint: ({ type, meta, name }) =>
        type === PropertyType.Multi ? $localize`${name}:name: has ${meta.units_count}:count: units, each with a page of its own.` : '',
      info: $localize`Whether a property has one unit or several stays as it was created.`,
    },
    // The form knows the unit as unit_single, so the loaded one is moved to that key. The other
    // fields pass unchanged. For a property with several units the value may be null.
    read: ({ unitSingle, ...property }) => ({ ...property, unit_single: unitSingle }),
  });
  /** Its books would say pounds where dollars were paid. */
  protected readonly isBooked = computed(() => !!this.page.record()?.meta.has_transactions);

  constructor() {
    // Runs again once the record has arrived, as isBooked is false before that and for a new
    // property. It just disables: nothing here enables the currency again.
    effect(() => this.isBooked() && this.form.controls.currency.disable());
  }

  /**
   * An arrow function keeps its "this" when it is passed on as a value.
   */
  protected readonly save = (entered: Entered<typeof this.form>) => {
    // The id is read at the moment of saving. Without one the property is created.
    const id = this.page.id();
    return id ? this.propertyApi.update(id, entered) : this.propertyApi.create(entered);
  };

  /**
   * Just the first unit is taken, and it may be missing, hence the optional id. The dialog opens
   * after the next navigation, so this must run before the page is left. Edits are not greeted.
   */
  protected greet({ id, name, units: [unit] }: SavedProperty): void {
    if (!this.page.isEdit) this.propertyEditActionService.openWellDone(id, name, unit?.id);
  }
}

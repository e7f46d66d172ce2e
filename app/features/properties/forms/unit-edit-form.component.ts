/*
 * Arranges the form of a unit's page, and for phones describes the same form as a list of parts
 * that open dialogs. The parent owns the form group; its value is followed through a signal, from
 * which the parts are computed again whenever it changes. Each part carries the form along with a
 * callback that opens the matching dialog through the action service with the current value.
 * Nothing in this class writes a dialog's answer into the form.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { FileOther } from '@app/ui/services/media/file-other';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Property } from '../api/property';
import { MlsFieldComponent } from './mls-field.component';
import { PropertyEditInsuranceComponent } from './property-edit-insurance.component';
import { type FormPart, PropertyEditMobileComponent, attachments, chosen } from './property-edit-mobile.component';
import { UnitActionService } from './unit-action.service';
import { UnitEditBasicsComponent } from './unit-edit-basics.component';
import { UnitEditExtrasComponent } from './unit-edit-extras.component';
import { UnitEditFiguresComponent } from './unit-edit-figures.component';
import { unitFieldCheck } from './unit-field-check';
import { unitOptions } from './unit-options';
import type { UnitPageFormGroup } from './unit-page-form.model';

/** The sections of a unit's own page. */
@Component({
  selector: 'unit-edit-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormSectionComponent,
    MlsFieldComponent,
    PicklineFormsModule,
    PicklineInputStubComponent,
    PropertyEditInsuranceComponent,
    PropertyEditMobileComponent,
    UnitEditBasicsComponent,
    UnitEditExtrasComponent,
    UnitEditFiguresComponent,
    UploadFilesComponent,
  ],
  templateUrl: './unit-edit-form.component.html',
})
export class UnitEditFormComponent {
  /**
   * Has to be the page's group and not the plain unit group, because the files read below exist in
   * the former alone.
   */
  readonly parentFormGroup = input.required<UnitPageFormGroup>();
  /** None while it has yet to be chosen: the field for it is the content. */
  readonly property = input.required<Pick<Property, 'name' | 'address1' | 'country' | 'state' | 'currency'> | undefined>();

  private readonly unitEditActionService = inject(UnitActionService);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly fileType = FileOther.UnitFile;
  protected readonly options = unitOptions;
  /**
   * Works on the type control inside the page's group, so sections follow a change of type without
   * any subscription here.
   */
  protected readonly has = unitFieldCheck(this.parentFormGroup);
  /**
   * Reading the group's value directly inside computed wouldn't be tracked, as a form group is no
   * signal; this makes its changes visible there.
   */
  private readonly value = controlValueSignal(this.parentFormGroup);

  /**
   * Four parts for an apartment: features, details, information and attachments. A parking space
   * has no features, so that part is dropped and three are left.
   */
  protected readonly parts = computed((): FormPart[] => {
    const form = this.parentFormGroup();
    const value = this.value();
    // Built even if it ends up unused; the type check further down decides whether it goes into
    // the list.
    const features: FormPart = {
      icon: 'ri-home-gear-line',
      heading: $localize`Features`,
      ...chosen(value.features, value.custom_features),
      form,
      // The callback holds on to the value of this computation. After a change the parts are built
      // anew, so the next dialog starts from the newer value.
      open: () => this.unitEditActionService.openFeatures(value),
      test: 'features',
    };
    return [
      ...(this.has('features') ? [features] : []),
      {
        icon: 'ri-file-text-line',
        heading: $localize`Details`,
        summary: $localize`Description`,
        isEmpty: !value.description,
        form,
        open: () => this.unitEditActionService.openDetails(value),
        test: 'details',
      },
      {
        icon: 'ri-information-line',
        heading: $localize`Information`,
        summary: $localize`MLS number, parking, laundry, air conditioning`,
        form,
        // Unlike the details, this part doesn't report whether it is empty.
        open: () => this.unitEditActionService.openInformation(value),
        test: 'information',
      },
      attachments(form, value.files, () => this.unitEditActionService.openAttachments(value.files)),
    ];
  });
}

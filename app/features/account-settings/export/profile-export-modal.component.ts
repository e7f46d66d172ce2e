/*
 * Asks which sections, dates and properties go into an export of the account, and starts it. The
 * role picks the list of choices, and the switches of the form are built from that list. Their
 * values run through `controlValueSignal` into `types`, which `start` sends along with the dates
 * and the properties. Choosing among properties is tied to `property_ids` being enabled, which
 * `limit` sees to.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { ExportApi, type StartedExport } from '@app/features/exports/api/export.api';
import { PropertyApi } from '@app/features/properties/api/property.api';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { type DateRange, DateRangeHelper } from '@app/ui/forms/dates/date-range.helper';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { map } from 'rxjs';
import { chosenTypes, landlordChoices, professionalChoices } from './export-choices';

/** What of the account is taken along. Landlords choose among their properties too. */
@Component({
  selector: 'profile-export-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioPointComponent, ModalModule, PicklineFormsModule, TooltipDirective],
  templateUrl: './profile-export-modal.component.html',
  styleUrl: './profile-export-modal.component.css',
})
export class ProfileExportModalComponent extends ModalBase<undefined, StartedExport> {
  private readonly exportApi = inject(ExportApi);
  protected readonly isLandlord = inject(UserService).isLandlord();
  protected readonly choices = this.isLandlord ? landlordChoices : professionalChoices;

  protected readonly ranges = DateRangeHelper.withAllOption(DateRangeHelper.getOptions());

  /**
   * Sections and parts lie side by side in one flat group, all switched on at first. Switching a
   * section off leaves its parts as they are: they stop counting, and come back as they were when
   * it is switched on again.
   */
  protected readonly sections = new FormGroup(
    Object.fromEntries(
      this.choices
        .flatMap(({ key, parts = [] }) => [key, ...parts.map((part) => part.key)])
        .map((key) => [key, new FormControl(true, { nonNullable: true })]),
    ),
  );
  /**
   * `property_ids` starts out disabled to fit `isAllData`, which starts as true. Once enabled, it
   * needs at least one entry, as `Validators.required` refuses an empty array.
   */
  protected readonly form = new FormGroup({
    date: new FormControl<DateRange | null>(null),
    isAllData: new FormControl(true, { nonNullable: true }),
    property_ids: new FormControl<number[]>({ value: [], disabled: true }, { nonNullable: true, validators: Validators.required }),
    sections: this.sections,
  });
  private readonly on = controlValueSignal(this.sections);
  /**
   * Empty when every section is off, whatever its parts say.
   */
  protected readonly types = computed(() => chosenTypes(this.choices, this.on() as Record<string, boolean>));

  /**
   * Undefined for those who aren't landlords, and then no request is made. For landlords it is a
   * signal, which itself gives undefined until the list has arrived. The ids become numbers, as
   * `property_ids` holds numbers.
   */
  protected readonly properties = this.isLandlord
    ? toSignal(
        inject(PropertyApi)
          .getItems({ fields: { property: ['name' as const] }, filter: { display: 'all' as const }, custom: { take: 9999 } })
          .pipe(map(({ list }) => list.map(({ id, name }) => ({ key: Number(id), value: name })))),
      )
    : undefined;

  protected readonly start = (): Promise<StartedExport> => {
    // `value` leaves out disabled controls. With all properties, `property_ids` is therefore
    // undefined; with 3 and 8 chosen, it is [3, 8].
    const { date, property_ids } = this.form.value;
    // A range without `gte` is sent as undefined, the same as no range at all.
    return this.exportApi.account({ types: this.types(), date: date?.gte ? date : undefined, property_ids });
  };

  /** Nothing has to be chosen among all. */
  protected limit(isAll: boolean): void {
    // Disabling takes the ids out of both validation and `value`, but doesn't clear them, so an
    // earlier choice is there again once the control is enabled.
    if (isAll) this.form.controls.property_ids.disable();
    else this.form.controls.property_ids.enable();
  }
}

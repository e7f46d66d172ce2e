/*
 * Edits who pays for each utility of a unit and saves the changes from within the dialog. The form
 * record is the source: it has a control for each utility in use, and list() derives from it the
 * rows to show and the utilities still on offer. Adding and removing change the record first and
 * call list() afterwards, since the signals don't follow the record by themselves.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormRecord } from '@angular/forms';
import { PartySide } from '@app/core/model/party-side';
import { professionalGeneralProviderI18n } from '@app/features/professional-categories/api/general-provider-labels';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Unit } from '../../api/unit';
import { UnitApi } from '../../api/unit.api';
import { UtilityCategories } from '../../api/utility-categories';

type Payers = Unit['options_utilities_payers'];

export interface Responsibility {
  unitId: number | string;
  utilities: Payers;
}

/** Who pays what: a row for each utility in use, and a choice of the others. */
@Component({
  selector: 'unit-responsibility-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, ControlRadioPointComponent, ModalModule, PicklineFormsModule],
  templateUrl: './unit-responsibility-modal.component.html',
  styleUrl: './unit-responsibility-modal.component.css',
})
export class UnitResponsibilityModalComponent extends ModalBase<Responsibility, Payers> {
  private readonly unitApi = inject(UnitApi);

  protected readonly PartySide = PartySide;
  protected readonly labels: Partial<Record<string, string>> = professionalGeneralProviderI18n;
  /**
   * A record and not a group, because its keys, the utility kinds, come and go while the dialog is
   * open.
   */
  protected readonly form = new FormRecord<FormControl<PartySide>>({});
  protected readonly added = new FormControl<number | null>(null);
  protected readonly kinds = signal<string[]>([]);
  protected readonly others = signal(UtilityCategories.utilityOptions);

  constructor() {
    super();
    for (const [kind, payer] of Object.entries(this.modalRef.data.utilities)) this.form.addControl(kind, this.rowOf(payer));
    this.list();
    this.added.valueChanges.subscribe((kind) => {
      if (!kind) return;
      // A new row starts with the landlord as payer. addControl keeps a control that already has
      // this key, so a repeated kind would not lose its payer.
      this.form.addControl(String(kind), this.rowOf(PartySide.Landlord));
      // Adding or removing a control does not make a form dirty in Angular, so it is marked by
      // hand.
      this.form.markAsDirty();
      // Empties the choice for the next pick; without emitEvent: false this handler would be
      // called again with null.
      this.added.reset(null, { emitEvent: false });
      this.list();
    });
  }

  /**
   * Sends the changes it is handed, but resolves with the payers of the rows now in the form. When
   * the update fails, the promise rejects and there is no result.
   */
  protected readonly save = async (changes: Entered<typeof this.form>): Promise<Payers> => {
    await this.unitApi.updateUtilities(this.modalRef.data.unitId, changes);
    return this.form.getRawValue();
  };

  protected remove(kind: string): void {
    this.form.removeControl(kind);
    this.form.markAsDirty();
    this.list();
  }

  private rowOf(payer: PartySide): FormControl<PartySide> {
    return new FormControl(payer, { nonNullable: true });
  }

  /**
   * With controls '1' and '4', kinds becomes ['1', '4'] and the options with these keys leave
   * others. Integer-like keys come out in ascending order, not in the order they were added.
   */
  private list(): void {
    this.kinds.set(Object.keys(this.form.controls));
    this.others.set(UtilityCategories.utilityOptions.filter(({ key }) => !(key in this.form.controls)));
  }
}

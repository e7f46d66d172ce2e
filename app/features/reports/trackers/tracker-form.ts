import { Directive, effect, input, output, untracked } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { isSameValue } from '@app/ui/services/is-same-value';
import { type Observable, firstValueFrom } from 'rxjs';
import type { TrackerData } from '../api/tracker';

/** The form of a tracker: filled with a record of the chosen property, or by hand. */
@Directive()
export abstract class TrackerForm<Data extends TrackerData, Result> {
  readonly data = input.required<Data>();
  readonly parentFormGroup = input.required<FormGroup>();
  readonly currency = input.required<string>();
  /** What was calculated, or nothing once the form is emptied. */
  readonly updateInfo = output<Result | undefined>();

  /** The record that is in the form, or was before the user changed it. */
  private filled?: string;

  protected abstract ask(values: object): Observable<Result>;
  /** What the form takes from a record of the property. */
  protected abstract readRecord(data: Data): { id: number; values: object } | null;

  constructor() {
    effect(() => {
      const data = this.data();
      const form = this.parentFormGroup();
      const record = this.readRecord(data);
      const key = JSON.stringify([data.filters.property_id, record?.id]);
      if (key === this.filled) return;
      this.filled = key;
      if (!record) return;
      untracked(() => {
        form.patchValue(record.values, { emitEvent: false });
        // A record may hold more than can be calculated.
        form.triggerValidation();
      });
    });
  }

  /** What is shown belongs to what stands in the fields: changed meanwhile, they are asked for again. */
  protected readonly calculate = async (): Promise<void> => {
    const form = this.parentFormGroup();
    for (;;) {
      const values: object = form.getRawValue();
      const result = await firstValueFrom(this.ask(values));
      if (isSameValue(values, form.getRawValue())) return this.updateInfo.emit(result);
      if (form.invalid) return;
    }
  };

  protected clear(): void {
    this.parentFormGroup().reset(undefined, { emitEvent: false });
    this.updateInfo.emit(undefined);
  }
}

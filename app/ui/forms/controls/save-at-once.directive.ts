import { Directive, booleanAttribute, effect, inject, input } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';

/**
 * A switch or checkbox that is saved as soon as it is pressed. It goes back when that fails, or when the user has thought better of it:
 *
 *     <pickline-switch [isOn]="settings().reminders" [saveAtOnce]="saveReminders">Remind me</pickline-switch>
 *
 *     protected readonly saveReminders = (reminders: boolean) => this.settingsApi.update({ reminders });
 */
@Directive({ selector: '[saveAtOnce]' })
export class SaveAtOnceDirective {
  /** As it is stored, where another tab may change it. */
  readonly isOn = input.required<boolean>();
  /** What asks first gives `false` when nothing was saved. */
  readonly saveAtOnce = input.required<(isOn: boolean) => Promise<unknown>>();
  readonly isLocked = input(false, { transform: booleanAttribute });

  private readonly control = inject(NG_VALUE_ACCESSOR, { self: true })[0]!;

  constructor() {
    this.control.registerOnChange((value: boolean | number) => void this.save(!!value));
    effect(() => this.control.writeValue(this.isOn()));
    effect(() => this.control.setDisabledState?.(this.isLocked()));
  }

  private async save(isOn: boolean): Promise<void> {
    const answer = await this.saveAtOnce()(isOn).catch((error: unknown) => {
      ignoreFailedRequest(error);
      return false;
    });
    if (answer === false) this.control.writeValue(!isOn);
  }
}

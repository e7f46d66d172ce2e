import { Directive, computed, effect, input, untracked } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { isSameValue } from '../../services/is-same-value';
import { toggleRequired } from '../model/toggle-required';

/** Requires some fields of a group by their paths, where that depends on who asks for them: `[requireFields]="['name', 'address.city']"`. */
@Directive()
export class RequireFieldsDirective {
  readonly parentFormGroup = input.required<FormGroup>();
  readonly requireFields = input<readonly string[]>([]);
  private readonly paths = computed(() => this.requireFields(), { equal: isSameValue });

  constructor() {
    effect((onCleanup) => {
      const controls = this.paths().flatMap((path) => this.parentFormGroup().get(path) ?? []);
      const toggle = (isRequired: boolean) => untracked(() => controls.forEach((control) => toggleRequired(control, isRequired)));
      toggle(true);
      onCleanup(() => toggle(false));
    });
  }
}

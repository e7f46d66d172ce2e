/*
 * Offers the time zones in a `pickline-select` that works directly on the control of the
 * surrounding form. The binding is injected at construction, but its control is read later through
 * the getter. From `ngOnInit` on, changes of the control are also passed to the binding.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, type OnInit, booleanAttribute, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { getBoundControl, injectBoundControl } from '../controls/bound-control';
import { PassThroughControlDirective } from '../controls/pass-through-control.directive';
import { controlPath } from '../frame/control-path';
import { PicklineSelectComponent } from '../select/pickline-select.component';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import type { ValidationMessageTable } from '../validation/validation-messages';
import { timeZoneOptions } from './time-zone.options';

@Component({
  selector: 'time-zone-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineSelectComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <pickline-select
      [allowClear]="allowClear()"
      [formControl]="control"
      [label]="label()"
      [name]="name() || path(control)"
      [options]="options"
      [placeholder]="placeholder()"
      [validationField]="validationMessage()"
    />
  `,
  hostDirectives: [PassThroughControlDirective],
})
export class TimeZoneSelectComponent implements OnInit {
  /**
   * Left empty, the path of the control is used in its place.
   */
  readonly name = input('');
  readonly label = input($localize`Time Zone`);
  readonly placeholder = input('');
  readonly allowClear = input(false, { transform: booleanAttribute });
  readonly validationMessage = input<ValidationMessageTable>({});

  private readonly binding = injectBoundControl();
  protected readonly path = controlPath;
  /**
   * Computed once for each component, so the offsets are those of the moment it was created.
   */
  protected readonly options = timeZoneOptions();
  private readonly destroyRef = inject(DestroyRef);

  /** The binding knows it once the form is there. */
  protected get control(): FormControl {
    // Read anew on each access rather than stored in a field, which would be set too early.
    return getBoundControl(this.binding);
  }

  ngOnInit(): void {
    // `takeUntilDestroyed` needs the `DestroyRef` passed in, because `ngOnInit` runs outside an
    // injection context.
    this.control.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((zone) => this.binding.viewToModelUpdate(zone));
  }
}

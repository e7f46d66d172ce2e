/*
 * Edits a ribbon as three answers, the kind, the words and the colour, kept in an inner form
 * group. The outer form gets only words and colour, or null for no ribbon. `writeValue` works out
 * the kind from the words on the way in, and the constructor's subscriptions report each change on
 * the way out.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { ControlRadioColorComponent } from '@app/ui/forms/choices/control-radio-color.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { ListingRibbon } from '../../api/listing-terms';
import { RibbonColor, RibbonType, ribbonColorI18n, ribbonTypeI18n, standardRibbons } from './ribbon-options';

/**
 * Empty text counts as standard, so a new ribbon opens on the ready-made words. The list is
 * translated, so words saved in another language may not be found in it and then open as the
 * user's own.
 */
const isStandard = (text: string) => !text || standardRibbons.includes(text);

/** Words and colour of a ribbon, or none. */
@Component({
  selector: 'ribbon-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioColorComponent,
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    ControlRadioTagComponent,
    PicklineInputComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './ribbon-field.component.html',
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      justify-items: start;
    }

    .pkl-form,
    .pkl-error {
      margin: 0;
    }
  `,
  host: { class: 'pkl-form pkl-keystead' },
  providers: provideControl(() => RibbonFieldComponent),
})
export class RibbonFieldComponent extends KitControlBase<ListingRibbon> {
  protected readonly RibbonType = RibbonType;
  protected readonly types = transMapper(ribbonTypeI18n);
  protected readonly texts = standardRibbons;
  protected readonly colors = transMapper(ribbonColorI18n);
  protected readonly form = new FormGroup({
    type: new FormControl(RibbonType.Standard, { nonNullable: true }),
    text: new FormControl('', { nonNullable: true }),
    color: new FormControl<string>(RibbonColor.Greenery, { nonNullable: true }),
  });
  /**
   * Repeats the `type` control as a signal for the template. Both places that change the control
   * set it as well.
   */
  protected readonly type = signal(RibbonType.Standard);

  constructor() {
    super();
    const { type, text } = this.form.controls;
    // Going from 'Sea view' back to standard empties the words, as no ready-made choice matches
    // them; 'New' would stay. The group's own event comes after this one, so clearing silently
    // leads to one report that already has the empty text.
    type.valueChanges.pipe(takeUntilDestroyed()).subscribe((chosen) => {
      if (chosen === RibbonType.Standard && !isStandard(text.value)) text.setValue('', { emitEvent: false });
    });
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      const { color, type: chosen, text: words } = this.form.getRawValue();
      this.type.set(chosen);
      // Null means that no ribbon is wanted, while empty text means that the words are still to be
      // chosen. The inner form keeps words and colour under `None`, so they return when another
      // kind is chosen.
      this.onChange(chosen === RibbonType.None ? null : { text: words ?? '', color });
    });
  }

  /**
   * 'Pets welcome' opens as standard and 'Sea view' as custom. Null opens as `None` and leaves the
   * inner words and colour as they were, because `setValue` needs a value for each control. The
   * setting is silent so that the outer form isn't told its own value, which is why the signal is
   * set by hand.
   */
  override writeValue(ribbon: ListingRibbon | null): void {
    const { color, text } = ribbon ?? this.form.getRawValue();
    const type = !ribbon ? RibbonType.None : isStandard(text) ? RibbonType.Standard : RibbonType.Custom;
    this.form.setValue({ type, text, color }, { emitEvent: false });
    this.type.set(type);
  }
}

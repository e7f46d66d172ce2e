/*
 * Shows a picker of sample notes in its variants, each with a form control of its own, and two
 * switches that make the sample host slow or unreachable. The switches write straight into
 * sampleHost, which the pickers' file exports, and not into the pickers.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { PicklineSwitchComponent } from '../../forms/controls/pickline-switch.component';
import { SampleNoteCreateDirective, SampleNoteSelectComponent, sampleHost } from './sample-note-select';

/** A record among thousands: searched on the host, a page at a time. */
@Component({
  selector: 'guideline-picker',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineSwitchComponent, ReactiveFormsModule, SampleNoteCreateDirective, SampleNoteSelectComponent],
  template: `
    <section>
      <div class="grid-form">
        <sample-note-select allowClear class="g-col-md-12" label="One of 5,000" [formControl]="one" />
        <sample-note-select class="g-col-md-12" label="Stored, and on none of the first pages" [formControl]="stored" />
        <sample-note-select allowClear class="g-col-md-12" label="Several" type="multiple" [formControl]="several" />
        <sample-note-select class="g-col-md-12" label="The only one" preselect [filter]="{ place: 'Roof' }" [formControl]="only" />
        <sample-note-select class="g-col-md-12" label="With a button to create one" sampleNoteCreate [formControl]="created" />
      </div>
    </section>
    <section>
      <pickline-switch [formControl]="isSlow">The host is slow</pickline-switch>
      <pickline-switch [formControl]="isAway">The host is away</pickline-switch>
    </section>
  `,
})
export default class PickerGuideline {
  /**
   * Required and yet with allowClear: clearing it makes the control invalid.
   */
  protected readonly one = new FormControl<number | null>(null, Validators.required);
  /**
   * The control holds only the id, so the text for it has to be found apart from the first pages.
   */
  protected readonly stored = new FormControl(4711);
  protected readonly several = new FormControl([1, 2500]);
  /**
   * Starts empty, as preselect never replaces a choice that is there already.
   */
  protected readonly only = new FormControl<number | null>(null);
  protected readonly created = new FormControl<number | null>(null);
  protected readonly isSlow = new FormControl(false);
  protected readonly isAway = new FormControl(false);

  constructor() {
    // Milliseconds. Only a change is told, so sampleHost keeps its own values until a switch is
    // used.
    this.isSlow.valueChanges.subscribe((isSlow) => (sampleHost.delay = isSlow ? 3000 : 300));
    this.isAway.valueChanges.subscribe((isAway) => (sampleHost.isAway = !!isAway));
  }
}

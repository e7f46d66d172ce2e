/*
 * Shows the user search and the time zone select at work in one form, and prints the form's value
 * below them. What a choice or a clearing writes to the form can be read there directly.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TimeZoneSelectComponent } from './time-zone-select.component';
import { UserSearchComponent } from './user-search.component';

@Component({
  selector: 'autocomplete-guideline',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [JsonPipe, ReactiveFormsModule, TimeZoneSelectComponent, UserSearchComponent],
  template: `
    <form class="m-panel-main-shadow" style="padding: 24px; max-width: 640px" [formGroup]="form">
      <user-search allowClear formControlName="user_id" label="User" placeholder="Name or e-mail address" />
      <time-zone-select formControlName="time_zone" />
      <pre data-test="value">{{ form.value | json }}</pre>
    </form>
  `,
})
export default class AutocompleteGuideline {
  /**
   * Both controls start with a value, so the page also shows how each field presents one it did
   * not choose itself.
   */
  protected readonly form = new FormGroup({
    user_id: new FormControl<string | null>('1'),
    time_zone: new FormControl('America/Chicago'),
  });
}

/*
 * Draws whichever component the section names and passes it the listing and the form group.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ListingForm } from './listing-form';
import type { ListingSection } from './listing-sections';

/** The fields of one of the `listingSections`. */
@Component({
  selector: 'listing-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgComponentOutlet],
  template: `
    <ng-container *ngComponentOutlet="section().component; inputs: { listing: listing(), parentFormGroup: parentFormGroup() }" />
  `,
  host: { class: 'grid-form' },
})
export class ListingSectionComponent extends ListingForm {
  /**
   * Its component must declare both inputs under these names, as those that extend `ListingForm`
   * do.
   */
  readonly section = input.required<ListingSection>();
}

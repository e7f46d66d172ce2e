/*
 * Shows the sharing button on a guideline page with sample values; the description has a paragraph
 * tag, so that the removal of markup can be seen in the links.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ListingViewSharingComponent } from './pickers/listing-view-sharing.component';

@Component({
  selector: 'guideline-listings',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListingViewSharingComponent],
  template: `
    <section>
      <h2>Sharing a home</h2>
      <p>It stands on the page of each listing that has a public address.</p>
      <listing-view-sharing description="<p>Bright corner flat &amp; a balcony.</p>" url="https://example.com/maple-court-4a" />
    </section>
  `,
})
export default class ListingsGuideline {}

/*
 * Draws a link that opens a site in a new tab and shows its address without the scheme, while the
 * link itself keeps the full address.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { RowNoteComponent } from '@app/ui/patterns/table/row-note.component';

/** A landlord's site, which opens beside the application. */
@Component({
  selector: 'site-link',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, RowNoteComponent],
  template: `<a link rel="noopener noreferrer" target="_blank" [href]="url()"><row-note [text]="name()" /></a>`,
  styles: `
    /* Else it would be as wide as its address. */
    :host,
    a[link] {
      display: block;
    }
  `,
})
export class SiteLinkComponent {
  readonly url = input.required<string>();

  protected readonly name = computed(() => this.url().replace(/^https?:\/\//, ''));
}

import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** The legal notes under a form. */
@Component({
  selector: 'terms',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  host: { class: 'm-terms', role: 'paragraph' },
  template: `<ng-content />`,
  styles: `
    .m-terms {
      display: block;
      color: #4e647a;
      font-size: 1rem;
      line-height: 1.5;

      a {
        white-space: nowrap;
      }
    }
  `,
})
export class TermsComponent {}

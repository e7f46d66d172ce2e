import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';

/** One offer of the resource center, on a link or a button. */
@Component({
  selector: 'a[resourceCenterItem], button[resourceCenterItem]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its texts belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'resource-center-item' },
  template: `
    <i [class]="icon()" aria-hidden="true"></i>
    <span><ng-content /></span>
  `,
  styleUrl: './resource-center-item.component.css',
})
export class ResourceCenterItemComponent {
  readonly icon = input.required<string>();
}

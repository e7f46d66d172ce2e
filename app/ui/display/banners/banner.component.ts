import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';

/** A larger box that invites to something, or tells how far it is. */
@Component({
  selector: 'banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts belong to the templates that fill it. Pages may place them anew on phones.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'banner', '[class]': 'type()' },
  template: `
    <ng-content select="banner-image" />
    <div class="banner-wrapper">
      <ng-content select="banner-title, [bannerTitle]" />
      <ng-content select="banner-description, [bannerDescription]" />
      <ng-content select="banner-extra-content" />
      <ng-content select="banner-action" />
    </div>
  `,
  styleUrl: './banner.component.css',
})
export class BannerComponent {
  readonly type = input('default');
}

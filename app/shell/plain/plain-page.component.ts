import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';

/** Takes the place of a screen that has yet to be built, so that its address, its guards and the links to it can be tried. */
@Component({
  selector: 'plain-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<h1>{{ title }}</h1>`,
})
export class PlainPageComponent {
  protected readonly title = String(inject(HybridActivatedRoute).snapshot.data['title']);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb(this.title);
  }
}

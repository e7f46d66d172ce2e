import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '../../frame/breadcrumb.service';
import { HybridActivatedRoute } from '../../router/hybrid-activated-route';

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

import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UIRouterModule } from '@uirouter/angular';

/** The view of an abstract state whose child states put theirs into "content". */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [UIRouterModule],
  template: `<div class="flex-height"><ui-view name="content" /></div>`,
  host: { class: 'flex-height' },
})
export class ContentViewComponent {}

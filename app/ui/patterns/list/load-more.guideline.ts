import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ListPage } from './list-page';
import { ListPageModule } from './list-page.module';
import { findSampleNotes } from './sample-notes';

/** A list that is a part of its page. The address holds nothing of it, and "Load more" adds to it. */
@Component({
  selector: 'guideline-load-more',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule],
  template: `
    <list-rows [texts]="{ empty: 'No notes', failed: 'The notes could not be loaded' }">
      <ng-template let-notes [listRows]="list">
        @for (note of notes; track note.id) {
          <p>{{ note.title }}</p>
        }
      </ng-template>
    </list-rows>
  `,
})
export default class LoadMoreGuideline {
  protected readonly list = new ListPage({ appends: true, take: 5, load: findSampleNotes });
}

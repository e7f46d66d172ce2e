/*
 * Shows a board of sample notes inside a list page, with a column for each sample status. One
 * `board` serves both: the list page gets its list, and the board page gets the board through the
 * card template.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListFilter } from '../list/list-filter';
import { ListPageModule } from '../list/list-page.module';
import { type SampleNote, findSampleNotes, sampleStatuses } from '../list/sample-notes';
import { ModalService } from '../../modal/modal.service';
import { Board } from './board';
import { BoardCardDirective, BoardPageComponent } from './board-page.component';

@Component({
  selector: 'guideline-board',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BoardCardDirective, BoardPageComponent, ListPageModule],
  template: `
    <list-page heading="Board" [texts]="{ empty: 'No notes', failed: 'The notes could not be loaded' }">
      <ng-template [listRows]="board.list">
        <board-page>
          <ng-template let-note [boardCard]="board">
            <h3>{{ note.title }}</h3>
          </ng-template>
        </board-page>
      </ng-template>
    </list-page>
  `,
  styles: `
    h3 {
      padding: var(--space-4);
    }
  `,
})
export default class BoardGuideline {
  private readonly modalService = inject(ModalService);
  protected readonly board = new Board<SampleNote, string>({
    filter: new ListFilter(),
    columns: sampleStatuses.map(({ key, value: title }) => ({ key, title })),
    // Turns the key of a column into the filter for its rows: 'new' becomes { status: 'new' }.
    filterOf: (status) => ({ status }),
    load: findSampleNotes,
    // Looks at the note and not at the column it is dragged to: a new note may enter any other
    // column, a note of another status none.
    accepts: ({ status }) => status === 'new',
    // No host keeps it: the note is back after either answer.
    move: () => this.modalService.confirm({ title: 'Is it done?' }),
  });
}

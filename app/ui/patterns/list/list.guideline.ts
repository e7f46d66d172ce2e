/*
 * Shows a complete list page with sample notes: filter, sortable table, figures, row menus and
 * bulk actions. One `ListPage` holds the state, and the figures and the selection are built on it.
 * A figure can filter the list by patching its form, while the actions merely report themselves
 * through `NotifyService`. Fields are initialised from top to bottom, so `statuses` must precede
 * `list`, and `list` must precede `selection`.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import type { EStatusOptions } from '../../display/status/e-status-options';
import { NotifyService } from '../../notify/notify.service';
import type { Action } from '../actions/action-menu.component';
import { type ListFigure, ListFiguresComponent } from './list-figures.component';
import { ListPage } from './list-page';
import { ListPageModule } from './list-page.module';
import { type SampleNote, findSampleNotes, sampleFilter } from './sample-notes';
import { Selection } from './selection';

@Component({
  selector: 'guideline-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListFiguresComponent, ListPageModule],
  template: `
    <list-page heading="Notes" [list]="list" [selection]="selection" [texts]="texts">
      <ng-template listActions><button btn icon="ri-add-line" type="button">Add note</button></ng-template>
      <list-figures listFigures [figures]="figures()" />
      <selection-bar [actions]="bulkActions()" [selection]="selection" />
    </list-page>
  `,
})
export default class ListGuideline {
  private readonly notifyService = inject(NotifyService);

  protected readonly texts = {
    empty: 'No notes',
    description: 'There are no notes on this page.',
    failed: 'The notes could not be loaded',
  };
  /**
   * Read while `list` is being created, for the options of its Status column. The keys are the
   * values that `status` of a note can match.
   */
  protected readonly statuses: EStatusOptions = { new: { text: 'New', color: 'info' }, done: { text: 'Done', color: 'primary' } };
  protected readonly list = new ListPage({
    filter: sampleFilter,
    take: 12,
    load: findSampleNotes,
    table: {
      columns: [
        { title: 'Subject', text: ({ title }) => title, below: { title: 'Number', text: ({ id }) => `#${id}` } },
        { title: 'Status', status: ({ status }) => status, options: this.statuses },
        { title: 'Amount', amount: ({ amount }) => ({ amount }), sort: 'amount', sum: true },
      ],
      link: () => '/guideline/welcome',
      sizeId: 'notes',
      // An arrow function, so that `this` is still the component when the table asks for the
      // actions of a note.
      actions: (note) => this.actionsFor(note),
    },
  });

  /**
   * Only the total follows the list, and it is undefined until there is a pagination. The other
   * two values are fixed.
   */
  protected readonly figures = computed((): ListFigure[] => [
    { key: 'total', label: 'Notes', value: this.list.pagination()?.total },
    { key: 'done', label: 'Done', value: 15, show: () => this.list.form.patchValue({ status: 'done' }) },
    { key: 'amount', label: 'Amount', value: '$15,265.00' },
  ]);

  protected readonly selection = new Selection(this.list);
  /**
   * The count is read when the action runs, not when the array is built: with three rows ticked by
   * then, the message is "Archive: 3".
   */
  protected readonly bulkActions = computed((): Action[] => [
    { label: 'Archive', icon: 'ri-archive-line', run: () => this.notifyService.info(`Archive: ${this.selection.count()}`) },
  ]);

  protected actionsFor({ title, status }: SampleNote): Action[] {
    // Returns a function, so nothing is reported until the action is chosen. For a note titled
    // "Door", `say('Edit')` later reports "Edit: Door".
    const say = (what: string) => () => this.notifyService.info(`${what}: ${title}`);
    return [
      { label: 'Edit', icon: 'ri-pencil-line', run: say('Edit') },
      { label: 'Archive', icon: 'ri-archive-line', run: say('Archive'), refusal: status === 'new' ? 'Mark it as done first.' : null },
      { label: 'Delete', icon: 'ri-delete-bin-line', isDanger: true, run: say('Delete') },
    ];
  }
}

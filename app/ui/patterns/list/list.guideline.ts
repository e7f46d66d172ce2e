import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import type { EStatusOptions } from '../../display/status/e-status-options';
import {
  TableAmountTitleDirective,
  TableCellAlignDirective,
  TableInfoTitleDirective,
  TableMenuBtnIconDirective,
  TableRowIsActiveDirective,
  TableTitleDirective,
} from '../../lists/table/table-pieces';
import { TableRowLinkDirective } from '../../lists/table/table-row-link.directive';
import { TableSortDirective, TableSortGroupDirective } from '../../lists/table/table-sort';
import { TableStatusComponent } from '../../lists/table/table-status.component';
import { TableComponent } from '../../lists/table/table.component';
import { NotifyService } from '../../notify/notify.service';
import { CurrencyFormatPipe } from '../../services/currency/currency-format.pipe';
import { ActionMenuComponent, type Action } from '../actions/action-menu.component';
import { type ListFigure, ListFiguresComponent } from './list-figures.component';
import { ListPage } from './list-page';
import { ListPageModule } from './list-page.module';
import { Selection } from './selection';
import { type SampleNote, findSampleNotes, sampleFilter } from './sample-notes';

@Component({
  selector: 'guideline-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    CurrencyFormatPipe,
    ListFiguresComponent,
    ListPageModule,
    TableAmountTitleDirective,
    TableCellAlignDirective,
    TableComponent,
    TableInfoTitleDirective,
    TableMenuBtnIconDirective,
    TableRowIsActiveDirective,
    TableRowLinkDirective,
    TableSortDirective,
    TableSortGroupDirective,
    TableStatusComponent,
    TableTitleDirective,
  ],
  template: `
    <list-page heading="Notes" isTable [texts]="texts">
      <ng-template listActions><button btn icon="ri-add-line" type="button">Add note</button></ng-template>
      <list-figures listFigures [figures]="figures()" />
      <ng-template let-notes [listRows]="list">
        <selection-bar [actions]="bulkActions()" [selection]="selection" />
        <table table>
          <thead>
            <tr tableSortGroup (sortChange)="list.sort($event)">
              <th><span class="visually-hidden">Choice</span></th>
              <th>Subject</th>
              <th tableSort key="status" [direction]="list.sorted()['status'] ?? null">Status</th>
              <th tableSort key="amount" tableCellAlign="right" [direction]="list.sorted()['amount'] ?? null">Amount</th>
              <th><span class="visually-hidden">Actions</span></th>
            </tr>
          </thead>
          <tbody>
            @for (note of notes; track note.id) {
              <tr tableRowLink="/guideline/welcome" [tableRowIsActive]="selection.has(note)">
                <td>
                  <row-tick [row]="note" [selection]="selection">{{ note.title }}</row-tick>
                </td>
                <td>
                  <table-info-title>{{ note.title }}</table-info-title>
                </td>
                <td><table-status [options]="statuses" [status]="note.status" /></td>
                <td tableCellAlign="right">
                  <table-title>Amount</table-title><table-amount-title>{{ note.amount | currencyFormat }}</table-amount-title>
                </td>
                <td tableCellAlign="right">
                  <action-menu [actions]="actionsFor(note)"><table-menu-btn-icon /></action-menu>
                </td>
              </tr>
            }
          </tbody>
        </table>
      </ng-template>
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
  protected readonly statuses: EStatusOptions = { new: { text: 'New', color: 'info' }, done: { text: 'Done', color: 'primary' } };
  protected readonly list = new ListPage({ filter: sampleFilter, load: findSampleNotes });

  protected readonly figures = computed((): ListFigure[] => [
    { key: 'total', label: 'Notes', value: this.list.pagination()?.total },
    { key: 'done', label: 'Done', value: 15, show: () => this.list.form.patchValue({ status: 'done' }) },
    { key: 'amount', label: 'Amount', value: '$15,265.00' },
  ]);

  protected readonly selection = new Selection(this.list);
  protected readonly bulkActions = computed((): Action[] => [
    { label: 'Archive', icon: 'ri-archive-line', run: () => this.notifyService.info(`Archive: ${this.selection.count()}`) },
  ]);

  protected actionsFor({ title, status }: SampleNote): Action[] {
    const say = (what: string) => () => this.notifyService.info(`${what}: ${title}`);
    return [
      { label: 'Edit', icon: 'ri-pencil-line', run: say('Edit') },
      { label: 'Archive', icon: 'ri-archive-line', run: say('Archive'), refusal: status === 'new' ? 'Mark it as done first.' : null },
      { label: 'Delete', icon: 'ri-delete-bin-line', isDanger: true, run: say('Delete') },
    ];
  }
}

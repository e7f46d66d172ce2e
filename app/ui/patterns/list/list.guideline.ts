import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnDirective } from '../../buttons/btn.directive';
import { MenuBtnIconDirective } from '../../display/menu/menu-btn-icon.directive';
import { NotifyService } from '../../notify/notify.service';
import { CurrencyFormatPipe } from '../../services/currency/currency-format.pipe';
import { ActionMenuComponent, type Action } from '../actions/action-menu.component';
import { ListActionsDirective, ListPageComponent } from './list-page.component';
import { ListPage } from './list-page';
import { ListRowsDirective } from './list-rows.component';
import { type SampleNote, findSampleNotes, sampleFilter } from './sample-notes';

@Component({
  selector: 'guideline-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BtnDirective,
    CurrencyFormatPipe,
    ListActionsDirective,
    ListPageComponent,
    ListRowsDirective,
    MenuBtnIconDirective,
  ],
  template: `
    <list-page heading="Notes" isTable [texts]="texts">
      <ng-template listActions><button btn icon="ri-add-line">Add note</button></ng-template>
      <ng-template let-notes [listRows]="list">
        <table>
          <tr>
            <th>Subject</th>
            <th>Status</th>
            <th>Amount</th>
            <th></th>
          </tr>
          @for (note of notes; track note.id) {
            <tr>
              <td>{{ note.title }}</td>
              <td>{{ note.status }}</td>
              <td>{{ note.amount | currencyFormat }}</td>
              <td>
                <action-menu [actions]="actionsFor(note)"><button menuBtnIcon></button></action-menu>
              </td>
            </tr>
          }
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
  protected readonly list = new ListPage({ filter: sampleFilter, load: findSampleNotes });

  protected actionsFor({ title, status }: SampleNote): Action[] {
    const say = (what: string) => () => this.notifyService.info(`${what}: ${title}`);
    return [
      { label: 'Edit', icon: 'ri-pencil-line', run: say('Edit') },
      { label: 'Archive', icon: 'ri-archive-line', run: say('Archive'), refusal: status === 'new' ? 'Mark it as done first.' : null },
      { label: 'Delete', icon: 'ri-delete-bin-line', isDanger: true, run: say('Delete') },
    ];
  }
}

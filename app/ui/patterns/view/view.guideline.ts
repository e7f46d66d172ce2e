/*
 * Feeds a `ViewPage` from sample notes in memory, so the view pattern runs without a server. The
 * id given to `load` picks the note, whose title then names the page, while the actions are the
 * same whichever note is open.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { delay, of } from 'rxjs';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PanelMainBodyPaddingDirective } from '../../panels/panel-padding';
import { PanelPieceDirective } from '../../panels/panel-pieces';
import { CurrencyFormatPipe } from '../../services/currency/currency-format.pipe';
import type { Action } from '../actions/action-menu.component';
import { sampleNotes } from '../list/sample-notes';
import { ViewPage } from './view-page';
import { ViewPageModule } from './view-page.module';

@Component({
  selector: 'guideline-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, PanelMainBodyPaddingDirective, PanelPieceDirective, ViewPageModule],
  templateUrl: './view.guideline.html',
})
export default class ViewGuideline {
  protected readonly right = { section: PermissionSection.Accounting, action: PermissionAction.View };
  /**
   * Must stand below `right`, which its first entry reads while the fields are initialised in
   * order. The delete entry has a refusal and no `run`, so `ViewPage` passes it on without
   * wrapping it.
   */
  private readonly actions: Action[] = [
    { label: 'Edit', icon: 'ri-pencil-line', link: '/guideline/fields', right: this.right, type: 'edit' },
    { label: 'Mark as done', isNext: true, run: () => true, type: 'done' },
    { label: 'Delete', icon: 'ri-delete-bin-line', isDanger: true, refusal: 'It is an example.', type: 'delete' },
  ];
  protected readonly page = new ViewPage({
    // The id is converted because `===` would never match a text with a number: '3' has to become
    // 3. The delay leaves time to see the loading state.
    load: (id) => of(sampleNotes.find((note) => note.id === Number(id))!).pipe(delay(400)),
    kind: 'Note',
    list: { name: 'Notes', link: '/guideline/list' },
    name: ({ title }) => title,
    actions: () => this.actions,
  });
}

import { ChangeDetectionStrategy, Component } from '@angular/core';
import { delay, of } from 'rxjs';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PanelMainBodyPaddingDirective } from '../../panels/panel-padding';
import { PanelPieceDirective } from '../../panels/panel-pieces';
import { CurrencyFormatPipe } from '../../services/currency/currency-format.pipe';
import { TabDirective } from '../../tabs/tabs.component';
import type { Action } from '../actions/action-menu.component';
import { sampleNotes } from '../list/sample-notes';
import { RecordPage } from '../record/record-page';
import { ViewPageComponent, ViewSideDirective } from './view-page.component';
import { ViewSectionComponent } from './view-section.component';

@Component({
  selector: 'guideline-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    PanelMainBodyPaddingDirective,
    PanelPieceDirective,
    TabDirective,
    ViewPageComponent,
    ViewSectionComponent,
    ViewSideDirective,
  ],
  templateUrl: './view.guideline.html',
})
export default class ViewGuideline {
  protected readonly page = new RecordPage((id) => of(sampleNotes.find((note) => note.id === Number(id))!).pipe(delay(400)));
  protected readonly right = { section: PermissionSection.Accounting, action: PermissionAction.View };
  protected readonly actions: Action[] = [
    { label: 'Edit', icon: 'ri-pencil-line', link: '/guideline/fields', right: this.right, type: 'edit' },
    { label: 'Delete', icon: 'ri-delete-bin-line', isDanger: true, refusal: 'It is an example.', type: 'delete' },
  ];
}

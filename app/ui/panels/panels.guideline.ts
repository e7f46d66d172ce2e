import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BtnDefaultDirective } from '../buttons/btn-default.directive';
import { TabDirective, TabsComponent } from '../tabs/tabs.component';
import { PanelMainBodyDirective, PanelMainComponent } from './panel-main.component';
import { PanelMainPlaceholderComponent, PanelMainPlaceholderTitleDirective } from './panel-main-placeholder.component';
import { PanelMainViewDetailsComponent, PanelMainViewDetailsSideItemComponent } from './panel-main-view-details.component';
import { PanelMainBodyPaddingDirective } from './panel-padding';
import { PanelMainIconDirective, PanelPieceDirective } from './panel-pieces';

@Component({
  selector: 'guideline-panels',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainPlaceholderComponent,
    PanelMainPlaceholderTitleDirective,
    PanelMainViewDetailsComponent,
    PanelMainViewDetailsSideItemComponent,
    PanelPieceDirective,
    TabDirective,
    TabsComponent,
  ],
  templateUrl: './panels.guideline.html',
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export default class PanelsGuideline {
  protected readonly isLoading = signal(false);
}

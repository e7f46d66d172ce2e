/*
 * Holds the state of a demo page for panels: a loading flag and two groups of switches, one for
 * the shadow and one for the padding. Each group goes through controlValueSignal, and the result
 * stands beside it for the template. The state is local to the instance and starts anew with it.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '../buttons/btn-default.directive';
import { ControlCheckboxComponent } from '../forms/checkbox/control-checkbox.component';
import { controlValueSignal } from '../forms/model/control-value-signal';
import { TabDirective, TabsComponent } from '../tabs/tabs.component';
import { PanelMainBodyDirective, PanelMainComponent } from './panel-main.component';
import { PanelMainPlaceholderComponent, PanelMainPlaceholderTitleDirective } from './panel-main-placeholder.component';
import { PanelMainViewDetailsComponent, PanelMainViewDetailsSideItemComponent } from './panel-main-view-details.component';
import { PanelMainBodyPaddingDirective, PanelMainBodyPaddingHorizontalDirective } from './panel-padding';
import { PanelMainIconDirective, PanelPieceDirective } from './panel-pieces';

@Component({
  selector: 'guideline-panels',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ControlCheckboxComponent,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainBodyPaddingHorizontalDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainPlaceholderComponent,
    PanelMainPlaceholderTitleDirective,
    PanelMainViewDetailsComponent,
    PanelMainViewDetailsSideItemComponent,
    PanelPieceDirective,
    ReactiveFormsModule,
    TabDirective,
    TabsComponent,
  ],
  templateUrl: './panels.guideline.html',
  styles: `
    .view {
      display: grid;
      gap: var(--space-5);
      padding-top: var(--space-5);
    }

    form {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-5);
    }
  `,
})
export default class PanelsGuideline {
  /**
   * Static, so it can be read from the class without creating the page.
   */
  static readonly replaced = { what: 'The page of a record, with its sections', by: 'view' };

  /**
   * A signal, so that a change to it has the view checked in spite of OnPush.
   */
  protected readonly isLoading = signal(false);
  protected readonly shadow = new FormGroup({ hasHover: new FormControl(false), isSmall: new FormControl(false) });
  /**
   * Has to stay below `shadow`: fields are initialised in order, and the group must exist when it
   * is passed on. The same goes for `paddingOptions` and `padding`.
   */
  protected readonly shadowOptions = controlValueSignal(this.shadow);
  /**
   * Two independent controls: switching one on does not switch the other off here.
   */
  protected readonly padding = new FormGroup({ hasPadding: new FormControl(true), hasHorizontalPadding: new FormControl(false) });
  protected readonly paddingOptions = controlValueSignal(this.padding);
}

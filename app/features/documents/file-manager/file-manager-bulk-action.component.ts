/*
 * Shows how many files are ticked, a button that unticks them and a menu of actions for them. It
 * keeps no state of its own: the count, the rows and the unticking all go through the Selection
 * handed in, which the page shares with its list. On narrow screens the bar is fixed to the bottom
 * edge, where content-box sizing adds the safe-area padding to the height instead of taking it
 * from the row of buttons.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { Selection } from '@app/ui/patterns/list/selection';
import type { ListedFile } from '../api/listed-file';
import { FileManagerActionService } from './file-manager-action.service';

/** What can be done with the ticked files. On phones it takes the place of the navigation. */
@Component({
  selector: 'file-manager-bulk-action',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnDefaultDirective, LinkDirective, MenuTriggerDirective],
  template: `
    <b data-test="selected-items" i18n role="status">{{ selection().count() }} selected</b>
    <button data-test="deselect-button" i18n link size="sm" type="button" (click)="selection().tickAll(false)">Deselect</button>
    <action-menu [actions]="actions()">
      <button btn-default data-test="bulk-actions" i18n menuTrigger size="sm" type="button">Actions</button>
    </action-menu>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-4);
      align-items: center;
      white-space: nowrap;
    }

    b {
      color: var(--ink);
      font-size: var(--text-sm);
    }

    @media (max-width: 767.98px) {
      :host {
        position: fixed;
        inset: auto 0 0;
        z-index: 96;
        box-sizing: content-box;
        height: var(--mobile-nav);
        padding: 0 var(--space-4) env(safe-area-inset-bottom);
        border-top: 1px solid var(--line);
        background: var(--surface);
      }

      action-menu {
        margin-left: auto;
      }
    }
  `,
})
export class FileManagerBulkActionComponent {
  /**
   * The page creates this component only while something is ticked, so the actions are not asked
   * for an empty selection.
   */
  readonly selection = input.required<Selection<ListedFile>>();

  private readonly fileManagerActionService = inject(FileManagerActionService);
  /**
   * Built anew when a signal read on the way changes, so the menu's closures hold the rows ticked
   * now.
   */
  protected readonly actions = computed(() => this.fileManagerActionService.actionsFor(this.selection().rows()));
}

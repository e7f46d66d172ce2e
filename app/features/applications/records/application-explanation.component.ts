/*
 * Shows the applicant's explanation of their incomes or residences with a menu to edit or delete
 * it, or a button to add one when there is none. The section picks the service, the service names
 * the profile field, and the text is read from the profile in the store. Both services write their
 * changes to that same store, so the view follows without an event or a reload.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ApplicationState } from '../api/application.state';
import { ApplicationIncomeActionService, ApplicationResidenceActionService } from './record-action.services';

/** What the applicant says of a history in their own words. */
@Component({
  selector: 'application-explanation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, LinkAddDirective, MenuBtnIconDirective, TooltipDirective],
  template: `
    @if (text(); as text) {
      <div data-test="explanation">
        <p>{{ text }}</p>
        <action-menu [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>
      </div>
    } @else {
      <span [tooltip]="refusal()" [tooltipDisabled]="!refusal()">
        <button
          data-test="add-additional-information"
          i18n
          link-add
          type="button"
          [disabled]="!!refusal()"
          (click)="service().addExplain()"
        >
          Add additional information
        </button>
      </span>
    }
  `,
  styles: `
    div {
      display: grid;
      grid-template-columns: 1fr auto;
      gap: var(--space-3);
      align-items: start;
      padding: var(--space-3) var(--space-4);
      border-radius: var(--radius);
      background: var(--surface-hover);
    }

    p {
      margin: 6px 0;
      white-space: pre-line;
      overflow-wrap: anywhere;
    }
  `,
})
export class ApplicationExplanationComponent {
  /**
   * Decides which service and which profile field are used; the two keys match those of the
   * services below.
   */
  readonly section = input.required<'incomes' | 'residences'>();
  /** Why it can't be changed now. */
  readonly refusal = input.required<string | null>();

  /**
   * Both are injected up front. A required input can't be read while the fields are being set up,
   * and a computed that runs later has no injection context of its own.
   */
  private readonly services = { incomes: inject(ApplicationIncomeActionService), residences: inject(ApplicationResidenceActionService) };
  private readonly profile = storeWith(ApplicationState).selectSignal(ApplicationState.profile);
  protected readonly service = computed(() => this.services[this.section()]);
  /**
   * Undefined until the profile is in the store. That looks the same as a profile without a text:
   * the button to add one is shown.
   */
  protected readonly text = computed(() => this.profile()?.[this.service().field]);
  /**
   * A refusal is passed on to both entries, and a new one builds the list again. Editing and
   * adding call the same method, which finds out by itself whether a text is there.
   */
  protected readonly actions = computed((): Action[] => [
    editAction({ refusal: this.refusal(), run: () => this.service().addExplain() }),
    // The page around it stays.
    deleteAction({ refusal: this.refusal(), run: async () => void (await this.service().deleteExplain()) }),
  ]);
}

/*
 * Frames one part of a listing with a heading, an icon, a summary and the actions that edit it.
 * Parents pass plain inputs, from which it derives whether to offer a lone action and what to say
 * about gaps. When an action reports a change, it sends a reload event through a shared service,
 * so parents needn't pass a callback.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainViewDetailsComponent, PanelMainViewDetailsSideItemComponent } from '@app/ui/panels/panel-main-view-details.component';
import { PanelPieceDirective, PanelMainIconDirective } from '@app/ui/panels/panel-pieces';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';

/** A part of a listing with what edits it. Phones show one line, which opens the whole. */
@Component({
  selector: 'listing-view-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    LinkIconDirective,
    MenuBtnIconDirective,
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainViewDetailsComponent,
    PanelMainViewDetailsSideItemComponent,
    PanelPieceDirective,
    PermissionTooltipDirective,
  ],
  templateUrl: './listing-view-section.component.html',
  styles: `
    :host {
      display: block;
    }

    .missing {
      margin-bottom: var(--space-3);
    }

    .missing,
    .is-missing {
      color: var(--danger);
    }
  `,
})
export class ListingViewSectionComponent {
  readonly heading = input.required<string>();
  readonly icon = input.required<string>();
  /** On the line of phones. */
  readonly summary = input<string>();
  readonly count = input<number>();
  /** The only one is a button, several make a menu. */
  readonly actions = input<readonly Action[]>([]);
  /** What the home can't be listed without. */
  readonly missing = input<readonly string[]>([]);

  private readonly events = inject(ActionEventService);
  /**
   * Undefined for no action as well as for several, so the template can tell a button from a menu
   * by this value.
   */
  protected readonly single = computed(() => (this.actions().length === 1 ? this.actions()[0] : undefined));
  /**
   * ["rent", "contact"] gives "Still missing: rent, contact"; nothing missing gives an empty text,
   * which is falsy in a template condition.
   */
  protected readonly lack = computed(() => (this.missing().length ? $localize`Still missing: ${this.missing().join(', ')}:fields:` : ''));

  protected async run({ run }: Action): Promise<void> {
    // Reloads on exactly true, so a dismissed dialog, or an action without a run, changes nothing.
    // The function is called apart from its action and must not rely on this.
    if ((await run?.()) === true) this.events.action$.next({ type: 'reload' });
  }
}

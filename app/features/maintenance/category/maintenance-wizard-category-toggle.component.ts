/*
 * Draws a link button that flips a boolean owned by the parent. The label names the mode a click
 * leads to, not the one that is active: while smart search is on, it offers the manual way.
 */
import { ChangeDetectionStrategy, Component, model } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';

/** Between the two ways to a category: step by step, or by typing. */
@Component({
  selector: 'maintenance-wizard-category-toggle',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective],
  template: `
    <span i18n>or</span>
    <button data-test="search-toggle" link type="button" (click)="onToggleClick()">
      <i aria-hidden="true" class="ri-search-line"></i>
      @if (isSmartSearch()) {
        <ng-container i18n>Search manually</ng-container>
      } @else {
        <ng-container i18n>Use smart search</ng-container>
      }
    </button>
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--space-1);
      color: var(--muted);
    }
  `,
})
export class MaintenanceWizardCategoryToggleComponent {
  /**
   * Required and two-way: the parent supplies the starting value, and an update here is emitted
   * back to it.
   */
  readonly isSmartSearch = model.required<boolean>();

  protected onToggleClick(): void {
    this.isSmartSearch.update((isSmartSearch) => !isSmartSearch);
  }
}

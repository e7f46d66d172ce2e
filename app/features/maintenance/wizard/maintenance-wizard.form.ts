import { signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Priority } from '../api/maintenance-terms';
import type { MaintenanceCategoryService } from '../category/api/maintenance-category.service';
import { attachmentControls, descriptionControls } from '../shared/issue-controls';

/** What every wizard asks for. The groups have the names of the request. */
export class MaintenanceWizardForm {
  /** Ids from the main category down. What a search has found stands alone, in the place of the main one. */
  readonly levels = [1, 2, 3, 4].map(() => new FormControl<number | null>(null));
  readonly isSmartSearch = signal(false);
  readonly describe = new FormGroup(descriptionControls());
  readonly files = new FormGroup(attachmentControls());
  readonly priority = new FormControl(Priority.Normal, { nonNullable: true });

  private known = this.ids;

  constructor(private readonly maintenanceCategoryService: MaintenanceCategoryService) {
    for (const level of this.levels) level.valueChanges.subscribe(() => this.follow());
  }

  /** The deepest one. */
  get categoryId(): number | null {
    return this.ids.filter((id) => id).at(-1) ?? null;
  }

  /** What can be chosen on a level; nothing where the one above says it all. */
  optionsOf(level: number) {
    const above = this.levels[level - 1];
    return !above || (above.value && !this.isSmartSearch()) ? this.maintenanceCategoryService.getChildCategories(above?.value) : [];
  }

  /** The category stays the same. */
  turnTo(isSmartSearch: boolean): void {
    const chain = this.maintenanceCategoryService.getParentCategories(this.categoryId).map(({ id }) => id);
    const ids = isSmartSearch ? chain.slice(-1) : chain;
    this.isSmartSearch.set(isSmartSearch);
    this.levels.forEach((level, index) => level.setValue(ids[index] ?? null, { emitEvent: false }));
    this.known = this.ids;
    this.levels[0]!.updateValueAndValidity();
  }

  /** Another choice forgets the deeper ones, and names the request anew. */
  private follow(): void {
    const changed = this.ids.findIndex((id, index) => id !== this.known[index]);
    if (changed < 0) return;
    for (const level of this.levels.slice(changed + 1)) level.reset(null, { emitEvent: false });
    this.known = this.ids;
    // After a reload the answers alone are there.
    if (this.maintenanceCategoryService.getParentCategories(this.ids[0]).length > 1) this.isSmartSearch.set(true);
    this.describe.controls.title.setValue(this.maintenanceCategoryService.getTitle(this.categoryId));
  }

  private get ids(): readonly (number | null)[] {
    return this.levels.map(({ value }) => value);
  }
}

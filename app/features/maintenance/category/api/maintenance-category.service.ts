import { Injectable, inject, signal } from '@angular/core';
import { type Observable, of, tap } from 'rxjs';
import type { MaintenanceCategoryItem } from './maintenance-category';
import { MaintenanceCategoryApi } from './maintenance-category.api';
import { MaintenanceCategoryHelper } from './maintenance-category.helper';

type Id = number | null | undefined;

/** The tree of categories, kept for as long as the page lives. It answers once `getCategories` has. */
@Injectable({ providedIn: 'root' })
export class MaintenanceCategoryService {
  private readonly maintenanceCategoryApi = inject(MaintenanceCategoryApi);
  private readonly categories = signal<MaintenanceCategoryItem[]>([]);

  getCategories(): Observable<MaintenanceCategoryItem[]> {
    const categories = this.categories();
    return categories.length
      ? of(categories)
      : this.maintenanceCategoryApi.getCategories().pipe(tap((loaded) => this.categories.set(loaded)));
  }

  /** From the main category down to the one with this id. */
  getParentCategories(id: Id): MaintenanceCategoryItem[] {
    return MaintenanceCategoryHelper.getParentCategoriesById(id, this.categories());
  }

  /** In their order. Of nothing: the main categories. */
  getChildCategories(id: Id): MaintenanceCategoryItem[] {
    return MaintenanceCategoryHelper.getChildCategories(id, this.categories());
  }

  /** What a new request is called. */
  getTitle(id: Id): string {
    return MaintenanceCategoryHelper.getTitle(this.getParentCategories(id));
  }
}

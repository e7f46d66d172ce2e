import { type Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { EMPTY, catchError, map } from 'rxjs';
import { MaintenanceApi, type MaintenanceFilterCategory } from '../api/maintenance.api';

/** For `maintenance-categories-filter-element`. Nothing while they load; when they can't be, the filter has nothing to offer. */
export const filterCategories = (): Signal<readonly MaintenanceFilterCategory[] | undefined> =>
  toSignal(
    inject(MaintenanceApi)
      .getCategories({ levels: 2 }, inBackground())
      .pipe(
        map(({ list }) => list),
        catchError(() => EMPTY),
      ),
  );

/** As a chip says it. */
export const categoryName = (categories: readonly MaintenanceFilterCategory[] | undefined, id: number | string): string =>
  categories?.find((category) => category.id === Number(id))?.name ?? '';

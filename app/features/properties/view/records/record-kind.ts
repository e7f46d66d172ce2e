import type { ComponentType } from '@angular/cdk/portal';
import type { ModalBase } from '@app/ui/modal/modal-base';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import type { HomeRecord } from '../../api/home-records';

/** Writes values as the account has them. */
export interface RecordFormat {
  date(value: string | null): string | null;
  /** In the currency of the home. */
  amount(value: number | null): string | null;
}

export interface RecordFormData<Item extends HomeRecord> {
  /** None for a new one. */
  item?: Item;
  /** From 0. */
  position: number;
  currency: string;
  isUnit: boolean;
  /** Sends what has changed in the home. */
  save: (changes: object) => Promise<unknown>;
}

export type RecordForm<Item extends HomeRecord> = ComponentType<ModalBase<RecordFormData<Item>, unknown>>;

/** What a home may have several of: everything that tells paints from insurances. */
export interface RecordKind<Item extends HomeRecord> {
  /** As the host calls the list. */
  key: string;
  icon: string;
  heading: string;
  /** While there are none. */
  empty: string;
  most: number;
  title: (item: Item, position: number) => string;
  /** Beside the title: three at most. */
  summary: (item: Item, format: RecordFormat) => Fact[];
  details?: (item: Item, format: RecordFormat) => Fact[];
  /** For tests. */
  test: (item: Item) => string;
  /** Without one, they can only be looked at and deleted. */
  form?: () => Promise<RecordForm<Item>>;
}
